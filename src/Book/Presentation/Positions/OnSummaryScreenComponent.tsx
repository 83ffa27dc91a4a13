import { useRef } from 'react';
import { type TextStyle, View, type ViewStyle, type ScrollViewInstance, type ViewInstance } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import { getTotal } from '#/Book/Data/Booking/getTotal';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { FIELD_LINE } from '#/Core/Frame/Theme/shapes';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { focusControl } from '#/Platform/Focus/focusControl';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { CheckoutView } from '../CheckoutView';
import { BookingTransactionCardView } from '../Summary/BookingTransactionCardView';
import { InfosView } from '../Summary/InfosView';
import { BookingShellView } from './BookingShellView';
import { getFooterStyle, getPageWidth } from './pageStyle';
import { PositionFooterView } from './PositionFooterView';
import { IOnSummaryScreenViewModelType, type IOnSummaryScreenViewModel } from './types';
import { type BookingRoute, useShownBooking } from './useShownBooking';

const row: ViewStyle = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' };

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  scroll: {} as ViewStyle,
  body: { flexGrow: 1, padding: 20, ...getPageWidth(media) } as ViewStyle,
  container: {} as ViewStyle,
  sidebar: { gap: 20 } as ViewStyle,
  card: {} as ViewStyle,
  border: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: FIELD_LINE } as ViewStyle,
  details: { marginTop: 20 } as ViewStyle,
  consent: { ...row, flexShrink: 1, columnGap: 4 } as ViewStyle,
  choiceItemText: { marginBottom: 0 } as TextStyle,
  /** The links of the consent. */
  underlineBtn: {} as ViewStyle,
  error: { color: getColorScheme().value.scheme === 'dark' ? '#ff9d9d' : '#c40000' } as TextStyle,
  captionRow: { ...row, justifyContent: 'space-between', gap: 12, marginTop: 20 } as ViewStyle,
  caption: { marginBottom: 0 } as TextStyle,
  footer: getFooterStyle(media),
  btn: { flexGrow: 1, ...media.sm({ flexGrow: 0 }) } as ViewStyle,
  backBtn: { display: 'none', ...media.sm({ display: 'flex' }) } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: BookingRoute;
  viewModel: IOnSummaryScreenViewModel;
}

/** Reviews and pays a booking whose questions are all answered. */
export const OnSummaryScreenComponent = bookView(
  BookConfiguration.ComponentNames.onSummaryScreen,
  getStyle,
  { viewModel: IOnSummaryScreenViewModelType },
  { isPage: true, isPersonal: true },
)(({ navigation, route, viewModel, style, localization }: Props) => {
  const { viewData, onDismissError } = viewModel;
  const { bookingTransaction: transaction, error, isCanceled } = viewData;
  useShownBooking(viewModel, route);

  const scrollView = useRef<ScrollViewInstance>(null);
  const consent = useRef<ViewInstance>(null);
  const submit = () =>
    void viewModel.onSubmit().catch(() => {
      if (viewModel.viewData.privacyPolicyAgreeError) focusControl(consent.current!);
      // The browser shows what has the focus, and not the error below it.
      scrollView.current?.scrollToEnd();
    });
  const { choiceItemText: choice_item_text, underlineBtn: underline_btn, captionRow: caption_row } = style;
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={BookConfig.moduleName}
      componentName={BookConfiguration.ComponentNames.onSummaryScreen}
      title={localization.title || localization.payment || 'Payment'}
      loading={viewData.loading}
      {...(error && isCanceled ? { popUp: { title: error, onDismiss: onDismissError } } : { errorPopUp: error })}
      onDismiss={viewModel.onDismiss}
      onErrorDismiss={onDismissError}
    >
      <FooterFrame
        footer={
          <PositionFooterView
            back={localization.back || 'Back'}
            submit={localization.submit || localization.complete_order || 'Complete order'}
            disabled={!viewData.canPay}
            style={style}
            onBack={viewModel.onDismiss}
            onSubmit={submit}
          />
        }
      >
        <AnimatedScrollView
          scrollViewRef={(view) => (scrollView.current = view)}
          containerStyle={style.scroll}
          contentContainerStyle={style.body}
        >
          <BookingShellView
            Content={
              <View style={style.container}>
                <CheckoutView
                  viewModel={viewModel}
                  transactionId={route.params?.id}
                  total={getTotal(transaction)}
                  hasAgreed={viewData.privacyPolicyAgree}
                  isConsentMissing={viewData.privacyPolicyAgreeError}
                  consent={consent}
                  style={{ ...style, choice_item_text, underline_btn, caption_row }}
                  localization={localization}
                />
              </View>
            }
            Sidebar={
              <View style={style.sidebar}>
                {transaction && (
                  <View style={style.card}>
                    <BookingTransactionCardView
                      value={transaction}
                      onApplyPromoCode={(code) => void viewModel.onApplyPromoCode(code)}
                      onRemovePromoCode={() => void viewModel.onRemovePromoCode()}
                    />
                  </View>
                )}
                <InfosView values={transaction?.service?.infos} style={style.border} />
              </View>
            }
          />
        </AnimatedScrollView>
      </FooterFrame>
    </BaseScreenComponent>
  );
});
