import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';

/** The sign of loading as a route. The coordinators cover everything instead: that cannot be left behind. */
export const LoadingScreenView = () => <LoadingPopUpView visible />;
