import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';
import type { PaymentFailure } from '#/Payment/types';
import { readMessage } from './dropinPage';
import { DropinPageView } from './DropinPageView';

/** The payment that GoCardless is open for. */
export interface DropinPayment {
  /** Written once: another one would load the page anew while the customer pays. */
  script: string;
  complete: (token: string) => void;
  fail: (failure: PaymentFailure) => void;
  /** The customer leaves it. */
  cancel: () => void;
}

interface Props {
  /** Without one the window is closed. */
  payment?: DropinPayment;
  style: Record<'modal' | 'container' | 'content', ViewStyle>;
  localization: LocalizationTexts;
  onEnd: () => void;
}

/** GoCardless, over the whole window. */
export function DropinWindow({ payment, style, localization, onEnd }: Props) {
  const receive = (text: string) => {
    const outcome = readMessage(text);
    if (!outcome) return;
    if ('error' in outcome) payment?.fail(outcome.error);
    else payment?.complete(outcome.token);
    onEnd();
  };
  const leave = () => {
    payment?.cancel();
    onEnd();
  };
  return (
    <WindowModal visible={!!payment} aria-label="GoCardless">
      <View style={[style.modal, style.container]}>
        {/* GoCardless has one of its own, which a page that does not load never shows. */}
        <DenseButtonView
          aria-label={localization.close || 'Close'}
          testID="close"
          containerStyle={styles.close}
          wrapperStyle={styles.corner}
          onPress={leave}
        >
          <IconComponent name="kq-close-cancel" size={16} color="#fff" />
        </DenseButtonView>
        {payment && <DropinPageView script={payment.script} style={style.content} onMessage={receive} />}
      </View>
    </WindowModal>
  );
}

const styles = StyleSheet.create({
  corner: { alignSelf: 'flex-end' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
