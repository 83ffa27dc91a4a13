import { View, type ViewStyle } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { getFooterStyle } from './pageStyle';
import { PositionFooterView } from './PositionFooterView';
import { IPositionScreenViewModelType, type IPositionScreenViewModel } from './types';
import { type BookingRoute, useShownBooking } from './useShownBooking';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { flex: 1 } as ViewStyle,
  /** Empty, for a theme that wants room or a colour there. */
  header: {} as ViewStyle,
  scroll: {} as ViewStyle,
  body: {} as ViewStyle,
  footer: getFooterStyle(media),
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: BookingRoute;
  viewModel: IPositionScreenViewModel;
}

interface Texts {
  title: (texts: LocalizationTexts) => string;
  submit: (texts: LocalizationTexts) => string;
}

const names = BookConfiguration.ComponentNames;
type Name = (typeof names)[keyof typeof names];

/** A booking that stands at one position. The studio's server does what there is to do: nothing of it is drawn. */
function positionView(componentName: Name, { title, submit }: Texts) {
  const Screen = bookView(
    componentName,
    getStyle,
    { viewModel: IPositionScreenViewModelType },
    { isPage: true },
  )(({ navigation, route, viewModel, style, localization }: Props) => {
    const { viewData } = viewModel;
    useShownBooking(viewModel, route);
    return (
      <BaseScreenComponent
        navigation={navigation}
        moduleName={BookConfig.moduleName}
        componentName={componentName}
        title={title(localization)}
        loading={viewData.loading}
        errorPopUp={viewData.error}
        onErrorDismiss={viewModel.onDismissError}
      >
        <View style={style.container}>
          <View style={style.header} />
          <FooterFrame
            footer={
              <PositionFooterView
                back={localization.back || 'Back'}
                submit={submit(localization)}
                style={style}
                onBack={viewModel.onDismiss}
                onSubmit={() => void viewModel.onSubmit()}
              />
            }
          >
            <AnimatedScrollView containerStyle={style.scroll} contentContainerStyle={style.body} />
          </FooterFrame>
        </View>
      </BaseScreenComponent>
    );
  });
  return () => Screen;
}

const order: Texts = {
  title: (texts) => texts.title || 'Payment',
  submit: (texts) => texts.submit || 'Complete order',
};

/** The screens of the positions before the summary. */
export const positionViews = {
  InitScreenComponent: positionView(names.initScreen, order),
  ConfiguratorScreenComponent: positionView(names.configuratorScreen, {
    title: (texts) => texts.title || '',
    submit: (texts) => texts.submit || 'Next',
  }),
  BeforeAvailabilityScreenComponent: positionView(names.beforeAvailabilityScreen, order),
  OnAvailabilityScreenComponent: positionView(names.onAvailabilityScreen, order),
  AfterAvailabilityScreenComponent: positionView(names.afterAvailabilityScreen, {
    title: (texts) => texts.title || texts.payment || 'Payment',
    submit: (texts) => texts.submit || texts.complete_order || 'Complete order',
  }),
  BeforeSummaryScreenComponent: positionView(names.beforeSummaryScreen, order),
};
