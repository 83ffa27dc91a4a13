/*
 * Draws a button that opens and closes a panel with one text field. Whether it is open is kept in
 * the view data and not here, so that `SignUpFormComponent` can open it too when it is given a
 * code. The same flag turns the icon, sets `aria-expanded` and expands the panel, which keeps the
 * three in step. Closing does not empty `referralCode` in the view model.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { PanelView } from '../Kit/PanelView';
import type { RegistrationFormProps } from './RegistrationFormView';

/** Opens for those who have the code of another customer. */
export function ReferralCodeView({ viewModel, localization, light }: RegistrationFormProps) {
  const { referralCode, isOpenReferalCode } = viewModel.viewData;
  const color = light ? '#fff' : '#2e67cb';
  const target = isOpenReferalCode ? 1 : 0;
  // The initial value is the target itself, so that a form first drawn open has no turn to make.
  const turn = useMotionTo(target, { initialValue: target, duration: 300, nativeDriver: true });
  // At 45 degrees the plus looks like a cross, the sign for closing. Halfway, at 0.5, it stands at
  // 22.5 degrees.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  return (
    <View>
      <PressArea
        role="button"
        aria-expanded={isOpenReferalCode}
        hitSlop={13}
        style={styles.toggle}
        onPress={viewModel.toggleReferalCode}
      >
        <Animated.View style={{ transform: [{ rotate }] }}>
          <IconComponent name="kq-plus-circle" size={16} color={color} />
        </Animated.View>
        <SmallView textStyle={[styles.caption, { color }]}>
          {localization.add_referral_code || 'Add referral code'}
        </SmallView>
      </PressArea>
      <PanelView
        expanded={isOpenReferalCode}
        ExpandComponent={
          <InputView
            label={localization.referral_code || 'Referral code'}
            value={referralCode}
            autoComplete="off"
            returnKeyType="done"
            blurOnSubmit
            containerStyle={styles.field}
            onChangeText={viewModel.updateReferralCode}
          />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  caption: { flexShrink: 1 },
  // Below the label's place on its border.
  field: { paddingTop: 20 },
});
