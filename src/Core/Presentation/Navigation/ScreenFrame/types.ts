import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ComponentScheme } from '#/Core/Data/Theme/types';
import type { Token } from '#/Core/Frame/Container/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import type { Interaction, PopUpParams } from '#/Core/Frame/Contracts/navigation';

export interface BaseScreenViewData {
  document_title: string;
  /** Whether the content goes on below the header. */
  transparent_header: boolean;
}

export interface IBaseScreenViewModel {
  readonly viewData: BaseScreenViewData;
  /** Tells analytics which screen is shown. */
  readonly submitScreenEvent: (screen: { title?: string }) => Promise<void>;
  /** The default scheme unless both names are given. */
  readonly getColorScheme: (moduleName?: string, componentName?: string) => ComponentScheme;
  /** Tells the host that the customer has left the module. */
  readonly didDismiss: (moduleName?: string) => void;
}

export const IBaseScreenViewModelType: Token<IBaseScreenViewModel> = { description: 'IBaseScreenViewModel' };

/** The core's own; other modules have root view models and tokens of theirs. */
export interface IRootScreenViewModel {
  readonly viewData: object;
}

export const IRootScreenViewModelType: Token<IRootScreenViewModel> = { description: 'IRootScreenViewModel' };

/** What the frame does with a screen's navigation object. */
export type ScreenNavigation = Pick<NativeStackNavigationProp<ParamListBase>, 'setOptions' | 'goBack' | 'getState'>;

/** What a pop-up takes besides its texts and buttons. */
export interface PopUp extends PopUpParams {
  /** Follows any button. */
  onDismiss?: () => unknown;
}

/** What a screen wants of its header. */
export interface ScreenHeaderProps {
  /** "modal", "transparentModal" and "fullScreenModal" have the header in the screen, all others above it. */
  presentation?: string;
  title?: string;
  /** The page's name for screen readers, where it has no title. */
  heading?: string;
  titleStyle?: StyleProp<TextStyle>;
  hideHeader?: boolean;
  hideBackButton?: boolean;
  /** The back or close button stands at the right, the others at the left. */
  reverseHeader?: boolean;
  /** A glyph in place of the arrow. */
  backIcon?: string;
  backImage?: ImageSource;
  /** Shows the back button on the first screen too. */
  forceCanBack?: boolean;
  /** The back button closes. */
  isDismissButton?: boolean;
  /** Further buttons. */
  interactions?: Interaction[];
  /** Of the navigator; they win over the frame's own. */
  options?: NativeStackNavigationOptions;
  /** Takes the back or close press over, and the swipe away. Gets what goes back, and what stays. */
  onDismiss?: (goBack: () => void, stay: () => void) => unknown;
}

export interface BaseScreenProps extends ScreenHeaderProps {
  navigation?: ScreenNavigation;
  /** Told when the first screen is left. With `componentName` it also gives the content's colour scheme. */
  moduleName?: string;
  componentName?: string;
  /** The header lies over the content. */
  headerTransparent?: boolean;
  /** Shown as soon as it is set. */
  popUp?: PopUp;
  errorPopUp?: string | PopUp;
  onErrorDismiss?: () => unknown;
  loading?: boolean;
  /** White header content, or dark. When absent, the colours decide. */
  light?: boolean;
  /** Of the header. */
  backgroundColor?: string;
  /** Of the content. */
  colorScheme?: ComponentScheme;
}

/** The part of the frame's style that the navigator's header is made of. */
export interface ScreenHeaderStyle {
  header: { transparent?: boolean; backgroundColor?: string };
  headerRight: ViewStyle;
  title: TextStyle;
  button: { tintColor?: string };
}
