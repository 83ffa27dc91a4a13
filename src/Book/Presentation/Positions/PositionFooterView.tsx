import { useContext } from 'react';
import { View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';

interface Props {
  back: string;
  submit: string;
  /** What is to be submitted is still loading. */
  disabled?: boolean;
  style: { footer: ViewStyle; btn?: ViewStyle; backBtn?: ViewStyle };
  onBack: () => void;
  onSubmit: () => void;
}

/** The way back, and the one thing to do. */
export function PositionFooterView({ back, submit, disabled, style, onBack, onSubmit }: Props) {
  // Above a host's own bar there is none.
  const inset = useContext(SafeAreaInsetsContext)?.bottom ?? 0;
  return (
    <View style={[style.footer, { paddingBottom: 10 + inset }]}>
      <TertiaryButtonView
        text={back}
        iconLeft="kq-arrow-left"
        wrapperStyle={[style.btn, style.backBtn]}
        onPress={onBack}
      />
      <PrimaryButtonView text={submit} disabled={disabled} wrapperStyle={style.btn} onPress={onSubmit} />
    </View>
  );
}
