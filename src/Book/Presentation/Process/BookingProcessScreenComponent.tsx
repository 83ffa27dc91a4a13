import { useEffect, useMemo, useRef } from 'react';
import { Animated, type HostInstance, View, type ScrollViewInstance } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import { getTotal } from '#/Book/Data/Booking/getTotal';
import type { Id } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { ChangeAnnouncement } from '#/Core/Presentation/Components/Kit/ChangeAnnouncement';
import { useFading } from '#/Core/Presentation/Components/Overlays/useFading';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { focusHeading } from '#/Platform/Focus/focusHeading';
import { hideCovered } from '#/Platform/Focus/hideCovered';
import { UnseenHeading } from '#/Platform/Focus/UnseenHeading';
import { BannerView } from '../Banners/BannerView';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { CheckoutView } from '../CheckoutView';
import { BookingChoiceItemsView } from '../Choices/BookingChoiceItemsView';
import { BookingTransactionCardView } from '../Summary/BookingTransactionCardView';
import { ContactView } from './ContactView';
import { FinishStepView } from './FinishStepView';
import { FooterView } from './FooterView';
import { getPopUp } from './getPopUp';
import { getProcessStyle } from './processStyle';
import { SidebarView } from './SidebarView';
import { SlideUpView } from './SlideUpView';
import type { StepProps } from './StepProps';
import { getServiceDetails, isFirstQuestion, isPriceOutdated, takesPromoCode } from './summary';
import { TagsView } from './TagsView';
import { IBookingProcessScreenViewModelType, type IBookingProcessScreenViewModel } from './types';
import { useProcessHeader } from './useProcessHeader';

interface Props extends BoundProps<typeof getProcessStyle> {
  navigation: ScreenNavigation;
  route: { params?: { id?: Id } };
  viewModel: IBookingProcessScreenViewModel;
}

/** Leads through a booking from the first question to the reference number. */
export const BookingProcessScreenComponent = bookView(
  BookConfiguration.ComponentNames.bookingProcess,
  getProcessStyle,
  { viewModel: IBookingProcessScreenViewModelType },
  { isPage: true },
)(({ navigation, route: { params }, viewModel, style, assets, localization, getAppConfigurationUseCase }: Props) => {
  const { open, viewData } = viewModel;
  const { process_step, booking_transaction: transaction, settings, error, is_canceled } = viewData;
  // New parameters may stand for another booking, also when they hold the same id or none.
  useEffect(() => void open(params?.id), [open, params]);

  const scrollView = useRef<ScrollViewInstance>(null);
  const keepScrollView = (view: ScrollViewInstance) => {
    scrollView.current = view;
    viewModel.setScrollView(view);
  };
  const isSummary = transaction?.state?.position === 'on_summary';
  const question = [process_step, isSummary, viewData.choice_items.find(({ visible }) => visible)?.id].join();
  const isAsking = process_step !== 'init';
  useEffect(() => {
    if (isAsking) focusHeading(scrollView.current as unknown as HostInstance);
  }, [isAsking, question]);
  const goOn = () => void viewModel.continue().catch(() => scrollView.current?.scrollToEnd());

  const header = useProcessHeader({ settings, assets, style, onClose: viewModel.onClose });
  const countryCode = useObservable(getAppConfigurationUseCase.configuration).customer?.settings?.country_code;
  const choices = transaction?.service?.choices;
  const details = useMemo(
    () => getServiceDetails(choices, viewData.choice_items, isSummary),
    [choices, viewData.choice_items, isSummary],
  );
  // Customers who change an answer read its price, which the total does not contain yet.
  const isOutdated = isPriceOutdated(viewData);
  const total = isOutdated ? undefined : getTotal(transaction);
  const card = transaction && {
    value: transaction,
    details,
    isPriceOutdated: isOutdated,
    hasTip: !!viewData.tip,
    expandDetails: process_step === 'booking',
    disabledPromoCode: !takesPromoCode(viewData),
    onTip: viewModel.onTip,
    onEdit: viewModel.onEditChoiceItem,
    onApplyPromoCode: viewModel.onApplyPromoCode,
    onRemovePromoCode: viewModel.onRemovePromoCode,
  };
  const opacity = useFading(viewData.show_details, 150);
  const isFirst = isFirstQuestion(viewData);
  const footerOpacity = useFading(viewData.show_details || isFirst, 150);
  const isNarrow = style.sidebar.display === 'none';
  const hasSummary = !settings.disable_sidebar && !!card;
  const canSlideUp = !!opacity && isNarrow && hasSummary;
  const step: StepProps = { viewModel, style, localization };
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={BookConfig.moduleName}
      componentName={BookConfiguration.ComponentNames.initScreen}
      heading={transaction?.service?.title}
      hideBackButton={!viewData.can_go_back}
      forceCanBack
      options={header}
      loading={viewData.loading}
      errorPopUp={is_canceled ? undefined : error}
      popUp={getPopUp(step)}
      onErrorDismiss={viewModel.onDismissError}
      onDismiss={() => void viewModel.onBack()}
    >
      <ChangeAnnouncement text={total ? `${total.name}: ${total.value}` : ''} />
      <View style={style.root}>
        <View style={style.content}>
          <FooterFrame
            footer={
              footerOpacity && (
                <Animated.View style={{ opacity: footerOpacity }}>
                  <FooterView
                    {...step}
                    hasSummary={isNarrow && hasSummary && !isFirst}
                    total={total?.value}
                    onNext={goOn}
                  />
                </Animated.View>
              )
            }
          >
            <View style={style.content}>
              <View {...hideCovered(canSlideUp && viewData.is_expanded_slider)} style={style.content}>
                <FooterFrame footer={<TagsView values={viewData.banners} style={style} />}>
                  <AnimatedScrollView scrollViewRef={keepScrollView} contentContainerStyle={style.body}>
                    {process_step === 'booking' && (
                      <>
                        {viewData.primary_banners
                          .filter(({ show_on }) => show_on.section?.includes('body'))
                          .map((banner) => (
                            <BannerView key={banner.id} value={banner} containerStyle={style.primary_banner} />
                          ))}
                        {isSummary && <ContactView {...step} countryCode={countryCode} />}
                        <BookingChoiceItemsView
                          value={viewData.choice_items}
                          settings={settings}
                          transactionId={transaction?.id}
                          position={transaction?.state?.position}
                          containerStyle={{ opacity: viewModel.opacity }}
                          onChange={viewModel.onChoiceItemsChange}
                          onSubmit={goOn}
                          beforeNext={viewModel.beforeNext}
                          holdNext={viewModel.holdNext}
                          onLoadingStart={viewModel.onStartLoading}
                          onLoadingEnd={viewModel.onEndLoading}
                        />
                      </>
                    )}
                    {process_step === 'checkout' && (
                      <>
                        <UnseenHeading title={localization.payment || 'Payment'} />
                        <CheckoutView
                          {...step}
                          transactionId={transaction?.id}
                          total={total}
                          hasAgreed={viewData.privacy_policy_agree}
                          isConsentMissing={viewData.privacy_policy_agree_error}
                        />
                      </>
                    )}
                    {process_step === 'finish' && <FinishStepView {...step} />}
                  </AnimatedScrollView>
                </FooterFrame>
              </View>
              {canSlideUp && (
                <SlideUpView isOpen={viewData.is_expanded_slider} style={style.slider}>
                  <BookingTransactionCardView {...card} compact />
                </SlideUpView>
              )}
            </View>
          </FooterFrame>
        </View>
        {opacity && !isNarrow && !settings.disable_sidebar && (
          <Animated.View style={[style.sidebar, { opacity }]}>
            <SidebarView {...step}>
              {card && (
                <View style={style.card}>
                  <BookingTransactionCardView {...card} />
                </View>
              )}
            </SidebarView>
          </Animated.View>
        )}
      </View>
    </BaseScreenComponent>
  );
});
