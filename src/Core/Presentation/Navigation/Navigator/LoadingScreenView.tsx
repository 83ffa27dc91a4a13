import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';

/** As a route. The coordinators cover everything instead: that cannot be left behind. */
export const LoadingScreenView = () => <LoadingPopUpView visible />;
