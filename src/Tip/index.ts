export { lateScreens } from './Presentation/lateScreens';
export { TipModalScreen } from './Presentation/TipModalScreen';
export { TipConfig } from './TipConfig';
export { TipModuleComponentFactory } from './TipModuleComponentFactory';
export { TipProviderFactory } from './TipProviderFactory';
export { INavigateToTipUseCaseType, TipEventNames, type TipPayload } from './types';
