import { useMemo } from 'react';
import { Animated, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ModuleAssets } from '#/Core/Frame/Contracts/configuration';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { SkeletonView } from '#/Core/Presentation/Components/Images/SkeletonView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { PaymentProviderView } from '../Forms/PaymentProviderView';
import { getCards, isAnotherCard } from './cards';
import { getInformation } from './getInformation';
import { PaymethodItemView } from './PaymethodItemView';
import type { IPaymentMethodsViewModel } from './types';

interface Props {
  viewModel: IPaymentMethodsViewModel;
  localization: LocalizationTexts;
  assets: ModuleAssets;
  style: Record<'content' | 'information' | 'informationIcon', ViewStyle> & { informationText: TextStyle };
  /** Of what is loading: at 0 the placeholder shows alone. */
  opacity: Animated.Value;
}

/** What belongs to the chosen method: a word about it, the saved cards, and the form for a new one. */
export function MethodContentView({ viewModel, localization, assets, style, opacity }: Props) {
  const { viewData } = viewModel;
  const { initLoading, paymentSetup } = viewData;
  const { pay_with_another_card: another, card, cash } = localization;
  const cards = useMemo(() => getCards(viewData, another || 'Pay with another Card'), [viewData, another]);
  const information = useMemo(() => getInformation(viewData, { card, cash }), [viewData, card, cash]);
  const method = viewData.options.find(({ value }) => value)?.id;
  const isFormOpen = !cards.length || cards.some((row) => row.default && isAnotherCard(row));
  return (
    <View style={initLoading && !viewData.options.length && styles.loading}>
      <Animated.View aria-hidden={initLoading} style={[initLoading && styles.covered, { opacity }]}>
        {/* Another method gets a fresh form. The same one keeps what has been typed when it is loaded anew. */}
        <FadeView visible key={method} duration={150} style={style.content}>
          {!!information && (
            <Ground style={style.information}>
              <AnimatedImageView
                image={assets.images?.info_url}
                icon={(assets.images?.info_icon as string) || 'kq-info-circle'}
                containerStyle={style.informationIcon}
              />
              <ThemedText textStyle={style.informationText}>{information}</ThemedText>
            </Ground>
          )}
          {cards.length > 0 && (
            <ArrowKeys role="radiogroup" aria-label={localization.saved_cards || 'Saved cards'}>
              {cards.map((row) => (
                <PaymethodItemView
                  key={row.id}
                  value={row}
                  hideIcon={isAnotherCard(row)}
                  onPress={viewModel.onItemPress}
                />
              ))}
            </ArrowKeys>
          )}
          {isFormOpen && paymentSetup && (
            <PaymentProviderView
              value={paymentSetup}
              onPaymentProvider={viewModel.setPaymentProvider}
              onStartLoading={viewModel.onStartProviderLoading}
              onEndLoading={viewModel.onEndProviderLoading}
            />
          )}
        </FadeView>
      </Animated.View>
      <View style={styles.placeholders}>
        {Array.from({ length: 4 }, (_, index) => (
          <SkeletonView
            key={index}
            hideLogo
            visible={initLoading}
            containerStyle={[styles.placeholder, index === 0 && styles.information]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { minHeight: 300 },
  covered: { pointerEvents: 'none' },
  placeholders: { ...StyleSheet.absoluteFill, gap: 20, overflow: 'hidden', pointerEvents: 'none' },
  // A word about the method is expected, and below it the saved cards.
  placeholder: { height: 32, borderRadius: RADIUS, overflow: 'hidden' },
  information: { height: 68 },
});
