import { ModuleView, type ModuleProps } from '#/Core/Presentation/Navigation/Navigator/ModuleView';
import { MediaLibraryConfiguration } from './MediaLibraryConfiguration';
import { MediaLibraryScreens } from './MediaLibraryScreens';
import { mediaView } from './mediaView';
import { IRootScreenViewModelType } from './RootScreenViewModel';

/** The media library alone, for hosts that don't have its screens among their own. */
export const RootScreenComponent = mediaView(
  MediaLibraryConfiguration.ComponentNames.rootScreen,
  undefined,
  { viewModel: IRootScreenViewModelType },
  { isPage: true },
)(({ navigation }: ModuleProps & { viewModel: object }) => (
  <ModuleView navigation={navigation} screens={MediaLibraryScreens} />
));
