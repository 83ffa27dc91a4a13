export { lateScreens } from './Presentation/lateScreens';
export { TipScreens, TipModalScreen } from './Presentation/TipScreens';
export { TipConfig } from './TipConfig';
export { TipModuleComponentFactory } from './TipModuleComponentFactory';
export { TipProviderFactory } from './TipProviderFactory';
export { INavigateToTipUseCaseType, TipEventNames, type TipPayload } from './types';
