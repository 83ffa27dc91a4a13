import { useState } from 'react';
import { PixelRatio, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { HTMLView } from '#/Core/Presentation/Components/Texts/Html/HTMLView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';

interface ReadMoreProps {
  /** A text with markup. */
  children: string;
}

const style = {
  button: { alignSelf: 'flex-end' } as ViewStyle,
  text: { fontSize: 14, lineHeight: 18 } as TextStyle,
};

interface Line {
  lineHeight?: number;
  marginBottom?: number;
}

/** The line of a text that stands in no paragraph. */
const plain: Line = { lineHeight: 20 };

/** How high the first line is, and the room that the text keeps below itself. */
function measureLine(html: string): Required<Line> {
  const paragraph = (ParagraphView.getStyle() as { container?: Line }).container;
  const { lineHeight = 20, marginBottom = 0 } = (/^\s*<p\b/i.test(html) && paragraph) || plain;
  return { lineHeight: lineHeight * PixelRatio.getFontScale(), marginBottom };
}

/** The first line of a text with markup, which opens to the whole of it. */
export const ReadMoreView = mediaView(
  MediaLibraryConfiguration.ComponentNames.readMore,
  style,
)((props: ReadMoreProps & BoundProps<typeof style>) => {
  const { children, style, localization } = props;
  const [expanded, setExpanded] = useState(false);
  const [height, setHeight] = useState(0);
  const toggle = () => setExpanded(!expanded);
  const { scheme, colors } = getColorScheme().value;
  const color = scheme === 'dark' ? colors.text : colors.primary;
  const { lineHeight, marginBottom } = measureLine(children);
  return (
    <View>
      <FoldView isOpen={expanded} duration={200} closedHeight={lineHeight} onMeasure={setHeight}>
        <PressArea accessible={false} tabIndex={-1} onPress={toggle} style={{ marginBottom: -marginBottom }}>
          <HTMLView value={children} />
        </PressArea>
      </FoldView>
      {height > lineHeight * 1.5 && (
        <PressArea role="button" aria-expanded={expanded} hitSlop={13} style={style.button} onPress={toggle}>
          <ThemedText textStyle={[style.text, { color }]}>
            {expanded ? localization.hide || 'hide' : localization.more || 'more'}
          </ThemedText>
        </PressArea>
      )}
    </View>
  );
});
