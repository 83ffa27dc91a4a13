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

const BELOW_TITLE = 10;

const style = {
  content: { flex: 1, paddingTop: '5%', paddingHorizontal: 20, paddingBottom: 10, pointerEvents: 'none' } as ViewStyle,
  // White texts have to be read on a white picture too.
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.55)' } as ViewStyle,
  title: { textAlign: 'center', marginBottom: BELOW_TITLE } as TextStyle,
  description: { textAlign: 'center', marginBottom: 0 } as TextStyle,
};

/** The column of texts. Without a limit its lines would be too long to read in wide windows. */
const texts: ViewStyle = { flex: 1, width: '100%', maxWidth: 600, alignSelf: 'center', justifyContent: 'center' };

/** What plays, in the middle of the player's controls: as many whole lines as there is room for. */
export const MediaPlayerBodyView = mediaView(
  MediaLibraryConfiguration.ComponentNames.mediaPlayerBody,
  style,
)((props: BodyProps & BoundProps<typeof style>) => {
  const { title, description, hideContent, style: look } = props;
  const { fontScale } = useWindowDimensions();
  const [height, setHeight] = useState<number>();
  const [titleHeight, setTitleHeight] = useState(0);
  if (hideContent || !(title || description)) return <View style={look.content} />;

  /** Nothing limits the lines until the room is known. */
  const countLines = (taken: number, text: typeof H2View): number | undefined =>
    height === undefined
      ? undefined
      : Math.max(0, Math.floor((height - taken) / (text.getStyle().container.lineHeight * fontScale)));
  const titleLines = title ? countLines(BELOW_TITLE, H2View) : 0;
  const lines = description ? countLines(titleLines === 0 ? 0 : titleHeight, ParagraphView) : 0;
  return (
    <View style={[look.content, look.shade]}>
      <View style={texts} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {titleLines !== 0 && (
          <View onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}>
            <H2View light numberOfLines={titleLines} textStyle={look.title}>
              {title}
            </H2View>
          </View>
        )}
        {lines !== 0 && (
          <ParagraphView light numberOfLines={lines} textStyle={look.description}>
            {description}
          </ParagraphView>
        )}
      </View>
    </View>
  );
});
