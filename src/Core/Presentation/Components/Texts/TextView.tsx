import { Text, type StyleProp, type TextStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { kitView } from '../Kit/kitView';
import { ThemedText } from './AnimatedTextView';

export interface TextSegment {
  text: string;
  style?: StyleProp<TextStyle>;
}

interface TextViewProps {
  value?: readonly TextSegment[];
  /** A segment was pressed. */
  onClick?: (segment: TextSegment) => unknown;
}

const style = { container: { fontSize: 15, lineHeight: 20 } };

/** One running text whose segments look and answer each in their own way. */
export const TextView = kitView(
  Configuration.ComponentNames.text,
  style,
)(({ value = [], onClick, style: layout }: TextViewProps & BoundProps<typeof style>) => {
  const isMixed = value.some((segment) => segment.style);
  /** Beside links that look like links the rest answers too, but is text to the keyboard and to who listens. */
  const makeLink = (segment: TextSegment) =>
    onClick && {
      role: isMixed && !segment.style ? undefined : ('link' as const),
      onPress: () => void onClick(segment),
    };
  return (
    <Text style={layout.container}>
      {value.map((segment, index) => (
        // eslint-disable-next-line react/no-array-index-key -- nothing else tells two equal segments apart
        <ThemedText key={index} {...makeLink(segment)} textStyle={segment.style}>
          {segment.text}
        </ThemedText>
      ))}
    </Text>
  );
});
