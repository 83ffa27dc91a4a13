import { useState } from 'react';
import { type TextStyle, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { MediaLibraryConfiguration } from '../MediaLibraryConfiguration';
import { mediaView } from '../mediaView';

interface BodyProps {
  title?: string;
  description?: string;
  /** Only keeps the space. */
  hideContent?: boolean;
}

const style = {
  content: { flex: 1, paddingTop: '5%', paddingHorizontal: 20, paddingBottom: 10, pointerEvents: 'none' } as ViewStyle,
  // White texts have to be read on a white picture too.
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.55)' } as ViewStyle,
  title: { textAlign: 'center', marginBottom: 10 } as TextStyle,
  description: { textAlign: 'center', marginBottom: 0 } as TextStyle,
};

/** In wide windows the lines would be too long to read. */
const texts: ViewStyle = { flex: 1, width: '100%', maxWidth: 600, alignSelf: 'center', justifyContent: 'center' };

/** What plays, in the middle of the player's controls: as many whole lines as there is room for. */
export const MediaPlayerBodyView = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayerBody,
  style,
)((props: BodyProps & BoundProps<typeof style>) => {
  const { title, description, hideContent, style: look } = props;
  const { fontScale } = useWindowDimensions();
  const [height, setHeight] = useState(Infinity);
  const [titleHeight, setTitleHeight] = useState(0);
  if (hideContent || !(title || description)) return <View style={look.content} />;

  const countLines = (room: number, text: typeof H2View) =>
    Number.isFinite(room) ? Math.floor(room / (text.getStyle().container.lineHeight * fontScale)) : undefined;
  const lines = countLines(height - (title ? titleHeight + Number(look.title.marginBottom ?? 0) : 0), ParagraphView);
  return (
    <View style={[look.content, look.shade]}>
      <View style={texts} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {title ? (
          <H2View
            light
            numberOfLines={Math.max(1, countLines(height, H2View) ?? 0)}
            textStyle={look.title}
            onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}
          >
            {title}
          </H2View>
        ) : null}
        {description && lines !== 0 ? (
          <ParagraphView light numberOfLines={lines} textStyle={look.description}>
            {description}
          </ParagraphView>
        ) : null}
      </View>
    </View>
  );
});
