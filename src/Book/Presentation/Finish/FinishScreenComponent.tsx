import type { ViewStyle } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { getPageWidth } from '../Positions/pageStyle';
import { type BookingRoute, useShownBooking } from '../Positions/useShownBooking';
import { finishStyle } from './finishStyle';
import { RatingView } from './RatingView';
import { getStarsStyle, StarsView } from './StarsView';
import { ThanksView } from './ThanksView';
import { IFinishScreenViewModelType, type IFinishScreenViewModel } from './types';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const { container, selected, icon } = getStarsStyle(colors?.link_color);
  return {
    ...finishStyle,
    container: { padding: 20, ...getPageWidth(media) } as ViewStyle,
    scroll: {} as ViewStyle,
    rateItems: container,
    selectedRateIcon: selected,
    rateIcon: icon,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  navigation?: ScreenNavigation;
  route: BookingRoute;
  viewModel: IFinishScreenViewModel;
}

/** The end of a booking as a screen of its own, for hosts that open it by itself. */
export const FinishScreenComponent = bookView(
  BookConfiguration.ComponentNames.finishScreen,
  getStyle,
  { viewModel: IFinishScreenViewModelType },
  { isPage: true, isPersonal: true },
)(({ navigation, route, viewModel, style, localization }: Props) => {
  const { viewData } = viewModel;
  useShownBooking(viewModel, route);
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={BookConfig.moduleName}
      componentName={BookConfiguration.ComponentNames.finishScreen}
      title={localization.title || localization.checkout || 'Checkout'}
      loading={viewData.loading}
      errorPopUp={viewData.error}
      onErrorDismiss={viewModel.onDismissError}
      onDismiss={viewModel.onDismiss}
    >
      <AnimatedScrollView containerStyle={style.scroll} contentContainerStyle={style.container}>
        <ThanksView
          booking={viewData.bookingTransaction}
          user={viewData.user}
          greeting={localization.prefix || 'Hi'}
          style={style}
          localization={localization}
        />
        <RatingView
          viewModel={viewModel}
          isSent={viewData.isSubmitedRate}
          renderStars={(title) => (
            <StarsView
              aria-label={title}
              value={viewData.rate}
              maxRate={viewData.maxRate}
              onChange={viewModel.selectRate}
              style={{ container: style.rateItems, selected: style.selectedRateIcon, icon: style.rateIcon }}
            />
          )}
          style={style}
          localization={localization}
        />
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});
