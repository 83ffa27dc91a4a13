import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { SkeletonView } from '#/Core/Presentation/Components/Images/SkeletonView';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { TabButtonView } from './TabButtonView';
import { TAB_HEIGHT } from './tabLayout';
import type { PaymentMethodOption, PaymentMethodsViewData } from './types';

interface Props {
  title: string;
  viewData: PaymentMethodsViewData;
  style: Record<'tabs' | 'loadingTabs' | 'tab', ViewStyle>;
  /** Of what is loading: at 0 the placeholders show alone. */
  opacity: Animated.Value;
  onPress: (option: PaymentMethodOption) => void;
}

/** The methods, one below the other in narrow windows and else side by side. */
export function MethodTabsView({ title, viewData, style, opacity, onPress }: Props) {
  const { options, initLoading, tabsDisabled } = viewData;
  return (
    <View>
      <Animated.View aria-hidden={initLoading} style={{ opacity }}>
        <ArrowKeys role="tablist" aria-label={title} style={[style.tabs, initLoading && style.loadingTabs]}>
          {options.map((option) => {
            const { id, payload, value } = option;
            return (
              <TabButtonView
                key={id}
                title={payload.title}
                image={payload.icon_image_url}
                icon={payload.requires_paymethod ? 'kq-credit-card-card-payment' : 'kq-cash'}
                value={value}
                tab_style={payload.style}
                disabled={tabsDisabled}
                containerStyle={style.tab}
                onPress={() => onPress(option)}
              />
            );
          })}
        </ArrowKeys>
      </Animated.View>
      <View style={[style.tabs, styles.placeholders]}>
        {Array.from({ length: options.length || 2 }, (_, index) => (
          <SkeletonView key={index} hideLogo visible={initLoading} containerStyle={[styles.placeholder, style.tab]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  placeholders: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  placeholder: { flexGrow: 1, flexBasis: 0, height: TAB_HEIGHT, borderRadius: RADIUS, overflow: 'hidden' },
});
