import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { getShareAddress, getShareTarget } from './shareTargets';

export interface SharedOption extends ShareOption {
  id: string;
  text: string;
}

interface ShareTargetProps {
  value: SharedOption;
  /** Of the share component. */
  look: { item: ViewStyle; interactionsText: TextStyle };
  /** Once the target has taken over. */
  onShare: (option: SharedOption) => void;
}

/** A place to share to: a button with its first letter. What has no page to share on is an empty circle. */
export function ShareTargetView({ value, look, onShare }: ShareTargetProps) {
  const target = getShareTarget(value.key);
  if (!target) return <View style={look.item} />;
  return (
    <View>
      <View style={look.item}>
        <PrimaryButtonView
          aria-label={target.label}
          testID={value.key}
          text={target.label.charAt(0)}
          bold
          wrapperStyle={styles.wrapper}
          containerStyle={styles.button}
          link={getShareAddress(target, { ...value.params, url: value.text })}
          onPress={() => onShare(value)}
        />
      </View>
      <SmallView aria-hidden textStyle={look.interactionsText}>
        {target.label}
      </SmallView>
    </View>
  );
}

const styles = StyleSheet.create({
  wrapper: StyleSheet.absoluteFill,
  button: { flex: 1, borderRadius: 0 },
});
