import type { TextStyle } from 'react-native';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { useAnnouncement } from '../Kit/useAnnouncement';
import { useMotionTo } from '../Motion/useAnimation';
import { ThemedText } from '../Texts/AnimatedTextView';
import type { FieldStyle } from './fieldStyles';

interface FieldMessageProps {
  error?: string;
  /** Makes room for an error. */
  hint?: string;
  noErrorPlaceholder?: boolean;
  style: Pick<FieldStyle, 'hint' | 'hintOnDark' | 'errorText' | 'errorTextOnDark'>;
}

/** The line below a field. It stands on the page's own ground. */
export function FieldMessage({ error, hint, noErrorPlaceholder, style }: FieldMessageProps) {
  const isOnDark = useNearestScheme() === 'dark';
  if (error) {
    const color = isOnDark && style.errorTextOnDark;
    return (
      <ErrorLine text={error} style={[style.hint, style.errorText, color, noErrorPlaceholder && { minHeight: 0 }]} />
    );
  }
  return hint ? <ThemedText textStyle={[style.hint, isOnDark && style.hintOnDark]}>{hint}</ThemedText> : null;
}

/** Fades in, and is read out as soon as it is there. */
function ErrorLine({ text, style }: { text: string; style: Array<TextStyle | false | undefined> }) {
  const opacity = useMotionTo(1, { duration: 250, nativeDriver: true });
  useAnnouncement(text);
  return (
    <ThemedText role="alert" textStyle={[style, { opacity }]}>
      {text}
    </ThemedText>
  );
}
