import { useState } from 'react';
import { View } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { Announcement } from '#/Core/Presentation/Components/Kit/Announcement';
import { AlternateView } from '#/Core/Presentation/Components/Motion/AlternateView';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { H5View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { CardStyle } from './cardStyle';
import { TextButton } from './TextButton';

interface Props {
  /** The code that counts, if there is one. */
  voucher?: string | null;
  style: CardStyle;
  localization: LocalizationTexts;
  onApply?: (code: string) => void;
  onRemove?: () => void;
}

/** Takes a promo code. What was typed stays until the code counts, and comes back with its removal. */
export function PromoCodeView({ voucher, style, localization, onApply, onRemove }: Props) {
  const [isOpen, setIsOpen] = useState(!!voucher);
  const [typed, setTyped] = useState('');
  /** Stays to be seen while it goes. */
  const [applied, setApplied] = useState(voucher);
  if (voucher && voucher !== applied) setApplied(voucher);

  const target = isOpen ? 1 : 0;
  const turn = useMotionTo(target, { initialValue: target, duration: 300, nativeDriver: true });
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] });
  // The kit's buttons follow the section that they stand in, and not the colours of the whole application.
  const light = useNearestScheme() === 'dark' || undefined;
  const success: string = localization.voucher_code_successful_applied || 'Voucher code applied successfully';
  const apply = () => {
    if (typed) onApply?.(typed);
  };
  return (
    <>
      {/* Not of a code that has been applied before. */}
      <Announcement text={voucher && typed ? success : ''} />
      <TextButton
        aria-expanded={isOpen}
        text={localization.add_promo_code || 'Add promo code'}
        style={style}
        icon="kq-plus"
        iconStyle={{ transform: [{ rotate }] }}
        onPress={() => setIsOpen(!isOpen)}
      />
      <FoldView isOpen={isOpen} duration={200}>
        <View style={style.promo_code_container}>
          <AlternateView isShown={!voucher}>
            <View style={style.promo_code_row}>
              <InputView
                label={localization.enter_promo_code || 'Promo code'}
                value={typed}
                noErrorPlaceholder
                containerStyle={style.promo_code_input}
                returnKeyType="done"
                onChangeText={setTyped}
                onSubmitEditing={apply}
              />
              <TertiaryButtonView
                light={light}
                text={localization.apply || 'Apply'}
                disabled={!typed}
                onPress={apply}
              />
            </View>
          </AlternateView>
          <AlternateView isShown={!!voucher}>
            <View style={style.promo_code_row}>
              <View style={style.voucher}>
                <H5View role="none" textStyle={style.voucher_text}>
                  {applied}
                </H5View>
                <IconComponent name="kq-check-cirlce" size={18} color={style.voucher_icon.color} />
              </View>
              <TertiaryButtonView light={light} text={localization.remove || 'Remove'} onPress={() => onRemove?.()} />
            </View>
            <SmallView textStyle={style.voucher_message}>{success}</SmallView>
          </AlternateView>
        </View>
      </FoldView>
    </>
  );
}
