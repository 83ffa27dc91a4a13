import { lateScreens } from './lateScreens';
import { RootScreenView } from './RootScreenView';

/** For hosts that place the screens themselves. Each is loaded when it is taken. */
export const accountViews = {
  get RootScreenView() {
    return RootScreenView;
  },
  get AccountDetailsScreenComponent() {
    return lateScreens('AccountDetailsScreenComponent');
  },
  get ChangePasswordScreenComponent() {
    return lateScreens('ChangePasswordScreenComponent');
  },
  get AccountSettingsScreenComponent() {
    return lateScreens('AccountSettingsScreenComponent');
  },
};
