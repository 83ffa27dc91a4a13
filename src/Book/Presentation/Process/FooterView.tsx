import { useContext } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { H4View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { StepProps } from './StepProps';
import { takesPromoCode } from './summary';

interface Props extends StepProps {
  /** In place of "Back", which the header has as well. */
  hasSummary: boolean;
  /** Absent as long as it is not known. */
  total?: string;
  onNext: () => void;
}

/** The way on, beside the way back or what opens the summary. */
export function FooterView({ hasSummary, onNext, ...props }: Props) {
  const { viewModel, style, localization } = props;
  // Above a menu there is none.
  const inset = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  return (
    <View style={[style.footer, { paddingBottom: 10 + inset }]}>
      {hasSummary ? (
        <SummaryButton {...props} />
      ) : (
        <TertiaryButtonView
          text={localization.back || 'Back'}
          iconLeft="kq-arrow-left"
          wrapperStyle={style.footer_btn}
          onPress={() => void viewModel.onBack()}
        />
      )}
      <PrimaryButtonView
        text={localization.next || 'Next'}
        disabled={viewModel.disabledNextBtn}
        wrapperStyle={style.footer_btn}
        onPress={onNext}
      />
    </View>
  );
}

const shrinking = { flexShrink: 1 };

function SummaryButton({ viewModel, style, localization, total }: Pick<Props, 'total'> & StepProps) {
  const { viewData, toggleDetails } = viewModel;
  const { booking_transaction: transaction, is_expanded_slider: isOpen } = viewData;
  const voucher = transaction?.voucher
    ? localization.voucher_code_is_applied || 'Voucher code is applied'
    : localization.apply_voucher_code || 'Apply voucher code';
  return (
    <SimpleButtonView aria-expanded={isOpen} containerStyle={style.slider_btn} onPress={toggleDetails}>
      <IconComponent name={isOpen ? 'kq-arrow-down' : 'kq-arrow-up'} size={14} color={style.slider_btn_icon.color} />
      <View style={shrinking}>
        <H4View role="none" numberOfLines={1} textStyle={style.slider_btn_text}>
          {total || localization.see_details || 'See details'}
        </H4View>
        {takesPromoCode(viewData) && (
          <SmallView textStyle={transaction?.voucher ? style.voucher_applied : style.voucher}>{voucher}</SmallView>
        )}
      </View>
    </SimpleButtonView>
  );
}
