/**
 * What the core offers to the other modules, by subject: look here before you write something anew. Nothing is defined
 * here, and the application never imports this file, which would load the whole core at once: take each thing from the
 * file where it stands.
 */

// Loading the core makes it ready, the date operations included.
export * from './index';
export { CoreProviderFactory } from './CoreProviderFactory';
export { LIB_VERSION } from './CoreModuleFactory';

// Container and modules
export * from './Frame/Application/Application';
export * from './Frame/Application/types';
export * from './Frame/Container/asClass';
export * from './Frame/Container/bindLate';
export * from './Frame/Container/injectable';
export * from './Frame/Container/Provider';
export * from './Frame/Container/types';
export * from './Frame/State/CoreConfig';
export * from './Frame/State/CoreConstants';
export * from './Frame/State/StateMap';

// Views and view models
export * from './Frame/Binding/component';
export * from './Frame/Binding/ComponentViewModel';
export * from './Frame/Binding/Configuration';
export * from './Frame/Binding/createMediaQuery';
export * from './Frame/Binding/reactive';
export * from './Frame/Binding/types';
export * from './Frame/Binding/ViewModel';
export * from './Frame/Binding/whileLoading';

// Observable values, and what ends with its owner
export * from './Frame/Observables/EventBus';
export * from './Frame/Observables/hasDiff';
export * from './Frame/Observables/Observable';
export * from './Frame/Observables/ownership';
export * from './Frame/Observables/useObservable';

// What the core does for other modules: ask for it by its token
export * from './Frame/Contracts/analytics';
export * from './Frame/Contracts/application';
export * from './Frame/Contracts/choices';
export * from './Frame/Contracts/configuration';
export * from './Frame/Contracts/debug';
export * from './Frame/Contracts/events';
export * from './Frame/Contracts/images';
export * from './Frame/Contracts/instructions';
export * from './Frame/Contracts/localization';
export * from './Frame/Contracts/navigation';
export * from './Frame/Contracts/payload';
export * from './Frame/Contracts/pushNotifications';
export * from './Frame/Contracts/server';
export * from './Frame/Contracts/session';
export * from './Frame/Contracts/startUp';
export * from './Frame/Contracts/storage';
export * from './Frame/Contracts/theme';
export * from './Frame/Contracts/userApplication';
export * from './Frame/Contracts/validation';
export * from './Data/Analytics/tellAnalytics';
export * from './Data/Analytics/types';
export * from './Data/Configuration/types';
export * from './Data/Cookies/types';
export * from './Data/Events/types';
export * from './Data/Icons/types';
export * from './Data/Images/types';
export * from './Data/Localization/types';
export * from './Data/PushNotifications/types';
export * from './Data/Session/types';
export * from './Data/ShareLinks/types';
export * from './Data/Storage/types';
export * from './Data/Theme/types';
export * from './Data/Validation/types';

// Colours, measures, dates
export * from './Frame/Theme/Color';
export * from './Frame/Theme/colors';
export * from './Frame/Theme/colorScheme';
export * from './Frame/Theme/screen';
export * from './Frame/Theme/Shadow';
export * from './Frame/Theme/shapes';
export * from './Frame/Theme/ThemeContext';
export * from './Frame/Theme/types';
export * from './Frame/Theme/useScreenOrientation';
export * from './Frame/motion';
export * from './Frame/Device';
export * from './Frame/Dates/createDate';
export * from './Frame/Dates/types';
export * from './Frame/Dates/timeZone';

// Waiting, and what runs later or less often
export * from './Frame/Timing/debounce';
export * from './Frame/Timing/limitRate';
export * from './Frame/Timing/noLongerThan';
export * from './Frame/Timing/runOnBackground';
export * from './Frame/Timing/waitForImages';
export * from './Frame/Timing/waitTimeout';
export * from './Frame/Timing/whenIdle';
export * from './Frame/Timing/whenAppIsActive';

// Helpers
export * from './Frame/Helpers/createReasons';
export * from './Frame/Helpers/deepMerge';
export * from './Frame/Helpers/firstLetter';
export * from './Frame/Helpers/isOnline';
export * from './Frame/Helpers/isRecord';
export * from './Frame/Helpers/isReturnAddress';
export * from './Frame/Helpers/isSameId';
export * from './Frame/Helpers/LastAnswer';
export * from './Frame/Helpers/openAddress';
export * from './Frame/Helpers/orCopy';
export * from './Frame/Helpers/parseNumberToString';
export * from './Frame/Helpers/randomHex';
export * from './Frame/Helpers/reportError';
export * from './Frame/Helpers/serverPath';
export * from './Frame/Helpers/serverTexts';
export * from './Frame/Helpers/shortHash';

// Texts
export * from './Presentation/Components/Texts/AnimatedTextView';
export * from './Presentation/Components/Texts/ChatItemView';
export * from './Presentation/Components/Texts/createTextView';
export * from './Presentation/Components/Texts/Html/convertHTMLToViews';
export * from './Presentation/Components/Texts/Html/HtmlTextView';
export * from './Presentation/Components/Texts/Html/HTMLView';
export { objectToStyle } from './Presentation/Components/Texts/Html/inlineStyle';
export { isHTML } from './Presentation/Components/Texts/Html/parseHtml';
export * from './Presentation/Components/Texts/Html/types';
export * from './Presentation/Components/Texts/TextRowView';
export * from './Presentation/Components/Texts/TextView';
export * from './Presentation/Components/Texts/typographicViews';

// Pictures and icons
export * from './Presentation/Components/Images/AnimatedImageView';
export * from './Presentation/Components/Images/CachedImageComponent';
export * from './Presentation/Components/Images/EmptyImageView';
export * from './Presentation/Components/Images/getImageByRatio';
export * from './Presentation/Components/Images/IconComponent';
export * from './Presentation/Components/Images/SkeletonView';
export * from './Presentation/Components/Images/types';

// Buttons
export * from './Presentation/Components/Buttons/Base/BaseButtonView';
export * from './Presentation/Components/Buttons/Base/types';
export * from './Presentation/Components/Buttons/ChipsView';
export * from './Presentation/Components/Buttons/DenseButtonView';
export * from './Presentation/Components/Buttons/FlatButton';
export * from './Presentation/Components/Buttons/InfoButtonView';
export * from './Presentation/Components/Buttons/PressableButtonView';
export * from './Presentation/Components/Buttons/PrimaryButtonView';
export * from './Presentation/Components/Buttons/SecondaryButtonView';
export * from './Presentation/Components/Buttons/SimpleButtonView';
export * from './Presentation/Components/Buttons/TertiaryButtonView';
export * from './Presentation/Components/Buttons/Toggles/FabButtonView';
export * from './Presentation/Components/Buttons/Toggles/ToggleBaseButtonView';
export * from './Presentation/Components/Buttons/Toggles/ToggleButtonView';
export * from './Presentation/Components/Buttons/Toggles/types';
export * from './Presentation/Components/Buttons/UnderlineButtonView';

// Cards
export * from './Presentation/Components/Cards/CardFooterView';
export * from './Presentation/Components/Cards/CardHeaderView';
export * from './Presentation/Components/Cards/CardView';
export * from './Presentation/Components/Cards/CollapseCardView';

// Fields
export * from './Presentation/Components/Fields/Date/DatePickerButtonView';
export * from './Presentation/Components/Fields/Date/DatePickerCalendarView';
export * from './Presentation/Components/Fields/Date/DatePickerSelectorView';
export * from './Presentation/Components/Fields/Date/DatePickerView';
export * from './Presentation/Components/Fields/Date/MonthView';
export * from './Presentation/Components/Fields/focusedRef';
export * from './Presentation/Components/Fields/InputView';
export { countries, getCountry } from './Presentation/Components/Fields/Phone/countries';
export * from './Presentation/Components/Fields/Phone/CountriesListView';
export * from './Presentation/Components/Fields/Phone/CountryView';
export * from './Presentation/Components/Fields/Phone/PhoneInputView';
export * from './Presentation/Components/Fields/Phone/phoneNumber';
export * from './Presentation/Components/Fields/Search/SearchItemView';
export * from './Presentation/Components/Fields/Search/SearchView';
export * from './Presentation/Components/Fields/Search/types';
export * from './Presentation/Components/Fields/Select/SelectView';
export * from './Presentation/Components/Fields/Select/useInteractionsSheet';
export * from './Presentation/Components/Fields/types';

// Choices
export * from './Presentation/Components/Choices/ChoiceItemCheckboxView';
export * from './Presentation/Components/Choices/ChoiceItemInputView';
export * from './Presentation/Components/Choices/ChoiceItemSelectView';
export * from './Presentation/Components/Choices/ChoiceItemStepperView';
export * from './Presentation/Components/Choices/ChoiceItemSwitchView';
export * from './Presentation/Components/Choices/ChoiceItemTextView';
export * from './Presentation/Components/Choices/ChoiceItemView';
export * from './Presentation/Components/Choices/ChoiceView';
export * from './Presentation/Components/Choices/SectionRow';
export * from './Presentation/Components/Choices/SwitchView';
export * from './Presentation/Components/Choices/types';
export * from './Presentation/Components/Choices/useDeletion';
export * from './Presentation/Components/Slider/SliderView';

// Progress
export * from './Presentation/Components/Progress/CircleProgressView';
export * from './Presentation/Components/Progress/InlineStepProgressBarView';
export * from './Presentation/Components/Progress/LoadingView';
export * from './Presentation/Components/Progress/ProgressBarStepView';
export * from './Presentation/Components/Progress/ProgressBarView';
export * from './Presentation/Components/Progress/StepProgressBarView';
export * from './Presentation/Components/Progress/TurningView';

// Scrolling
export * from './Presentation/Components/Scrolling/AnimatedScrollView';
export * from './Presentation/Components/Scrolling/createSectionView';
export * from './Presentation/Components/Scrolling/NiceScrollView';
export * from './Presentation/Components/Scrolling/RefreshView';
export * from './Presentation/Components/Scrolling/TabsPanelView';
export * from './Presentation/Components/Scrolling/TabView';

// Motion
export * from './Presentation/Components/Motion/AlternateView';
export * from './Presentation/Components/Motion/AnimatedList';
export * from './Presentation/Components/Motion/AnimatedPressable';
export * from './Presentation/Components/Motion/CollapseView';
export * from './Presentation/Components/Motion/FadeView';
export * from './Presentation/Components/Motion/FoldingTextsView';
export * from './Presentation/Components/Motion/FoldView';
export * from './Presentation/Components/Motion/useAnimation';
export * from './Presentation/Components/Motion/WidthAnimationView';

// Overlays
export * from './Presentation/Components/Overlays/InlineModalView';
export * from './Presentation/Components/Overlays/LoadingPopUpView';
export * from './Presentation/Components/Overlays/ModalView';
export * from './Presentation/Components/Overlays/NotificationView';
export * from './Presentation/Components/Overlays/SidebarView';
export * from './Presentation/Components/Overlays/WindowModal';

// Sound and film
export * from './Presentation/Components/Media/AudioView';
export * from './Presentation/Components/Media/VideoView';

// Navigation
export * from './Frame/Navigation/askToSignIn';
export * from './Frame/Navigation/CoreRoutes';
export * from './Frame/Navigation/navigationContainer';
export * from './Frame/Navigation/routeRegistry';
export * from './Frame/Navigation/safeAreaProvider';
export * from './Frame/Navigation/SafeAreaProviderView';
export * from './Frame/Navigation/types';
export * from './Frame/Navigation/useNavigationContainerRef';
export * from './Frame/Navigation/useRouteParams';
export * from './Frame/Navigation/whileHere';
export * from './Presentation/Navigation/BaseCoordinator';
export * from './Presentation/Navigation/goBack';
export * from './Presentation/Navigation/keptDialog';
export * from './Presentation/Navigation/loading';
export * from './Presentation/Navigation/navigationState';
export * from './Presentation/Navigation/navigators';
export * from './Presentation/Navigation/routePath';
export * from './Presentation/Navigation/types';
export * from './Presentation/Navigation/useWayBack';
export * from './Presentation/Navigation/PopUps/types';
export * from './Presentation/Navigation/ErrorBoundary';

// Screens and pop-ups
export * from './Presentation/Navigation/CustomScreenView';
export { getHasActionSheetProvider } from './Presentation/Navigation/Navigator/actionSheetProvider';
export * from './Presentation/Navigation/Navigator/ActionSheetProviderView';
export * from './Presentation/Navigation/Navigator/ActionSheetView';
export * from './Presentation/Navigation/Navigator/CoreScreens';
export * from './Presentation/Navigation/Navigator/EmptyScreenView';
export * from './Presentation/Navigation/Navigator/ErrorScreenView';
export * from './Presentation/Navigation/Navigator/LoadingScreenView';
export * from './Presentation/Navigation/lateViews';
export * from './Presentation/Navigation/Navigator/ModuleView';
export * from './Presentation/Navigation/Navigator/NavigationWrapperView';
export * from './Presentation/Navigation/Navigator/NavigatorView';
export * from './Presentation/Navigation/Navigator/PopUpScreenView';
export * from './Presentation/Navigation/Navigator/RootScreenComponent';
export * from './Presentation/Navigation/PopUps/ErrorPopUpView';
export * from './Presentation/Navigation/PopUps/PopUpView';
export * from './Presentation/Navigation/ScreenFrame/AnimatedScreenContainerView';
export * from './Presentation/Navigation/ScreenFrame/BaseScreenComponent';
export * from './Presentation/Navigation/ScreenFrame/ContainerView';
export * from './Presentation/Navigation/ScreenFrame/dismissScreen';
export * from './Presentation/Navigation/ScreenFrame/getOptions';
export * from './Presentation/Navigation/ScreenFrame/HeaderButtonView';
export * from './Presentation/Navigation/ScreenFrame/HeaderView';
export * from './Presentation/Navigation/ScreenFrame/ModalScreenView';
export * from './Presentation/Navigation/ScreenFrame/PictureHeaderView';
export * from './Presentation/Navigation/ScreenFrame/ShellView';
export * from './Presentation/Navigation/ScreenFrame/SidePanelScreenView';
export * from './Presentation/Navigation/ScreenFrame/types';
export * from './Presentation/Navigation/Screens/AppUpdate/AppUpdateScreenComponent';
export * from './Presentation/Navigation/Screens/AppUpdate/types';
export * from './Presentation/Navigation/Screens/CardScreenView';
export * from './Presentation/Navigation/Screens/NotificationsPermission/NotificationsPermissionScreenComponent';
export * from './Presentation/Navigation/Screens/NotificationsPermission/types';
export * from './Presentation/Navigation/Screens/ProfilesList/ProfilesListComponent';
export * from './Presentation/Navigation/Screens/ProfilesList/types';
export * from './Presentation/Navigation/Screens/PushNotification/PushNotificationScreenComponent';
export * from './Presentation/Navigation/Screens/PushNotification/types';
export * from './Presentation/Navigation/Screens/Share/ShareComponent';
export * from './Presentation/Navigation/Screens/Share/ShareScreenComponent';
export * from './Presentation/Navigation/Screens/Share/ShareTargetView';
export * from './Presentation/Navigation/Screens/Share/types';
export * from './Presentation/Navigation/Toasts/ToastView';
