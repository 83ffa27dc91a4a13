import { useMemo } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H4View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { MarkupView } from '../MarkupView';
import { MediaPlayerView } from '../MediaPlayerSlot';
import type { FormItemProps } from './types';

// Items that ask nothing themselves: they hold what does.

/** Below the customer's contact a question is one caption among several. */
function getCaptionSize(): TextStyle {
  const { fontSize, lineHeight } = (H4View.getStyle() as { container: TextStyle }).container;
  return { fontSize, lineHeight };
}

/** A question, with its answers below it. */
export function QuestionView({ item, list, form: { style, settings, position }, drawItems }: FormItemProps) {
  const { title, description, customize } = item;
  const textAlign: TextStyle['textAlign'] = customize?.text_align ?? (settings?.disable_sidebar ? 'center' : undefined);
  const align = textAlign && { textAlign };
  const isOneOfMany = list.some(({ visible }) => !visible);
  return (
    <View style={[style.content, !item.choice_items?.length && styles.bare]}>
      {title ? (
        <MarkupView
          element="h1"
          style={{ ...(position === 'on_summary' && getCaptionSize()), ...style.title, ...align }}
        >
          {title}
        </MarkupView>
      ) : null}
      {description ? (
        <MarkupView element="p" style={{ ...style.description, ...align }}>
          {description}
        </MarkupView>
      ) : null}
      {drawItems([style.body, isOneOfMany && styles.steady])}
    </View>
  );
}

export const PictureGroupView = ({ item, form: { style }, drawItems }: FormItemProps) => (
  <View style={style.content}>
    {item.image_url ? (
      <AnimatedImageView image={item.image_url} resizeMode="cover" containerStyle={style.image} />
    ) : null}
    {drawItems(style.body)}
  </View>
);

/** A film or a recording. */
export function MediaGroupView({ item, list, form: { style }, drawItems }: FormItemProps) {
  const { title, description, image_url, max_value: duration, value } = item;
  const id = `${list.indexOf(item)}`;
  const type = item.type as 'audio' | 'video';
  const url = value as string | undefined;
  const media = useMemo(() => {
    const pictures = { background_image_url: image_url, list_image_url: image_url };
    // The customer may be listening to something else.
    return url && { id, type, url, title, description, duration, ...pictures, isPlaying: false };
  }, [id, type, url, title, description, duration, image_url]);
  return (
    <View style={style.content}>
      {media ? <MediaPlayerView value={media} containerStyle={style.video} /> : null}
      {drawItems(style.body)}
    </View>
  );
}

/** Add-ons or professionals, each on a card. */
export function CardsGroupView({ item, form: { style }, drawItems }: FormItemProps) {
  const { type, title, description } = item;
  return (
    <View style={style.content}>
      {title ? (
        <MarkupView element="h1" style={style.title}>
          {title}
        </MarkupView>
      ) : null}
      {description ? (
        <H4View role="none" textStyle={style.description}>
          {description}
        </H4View>
      ) : null}
      {drawItems(type === 'pick_unit' ? style.pick_unit_container : style.cross_sell_container)}
    </View>
  );
}

const styles = StyleSheet.create({
  /** Its answers stand beside it in the list, and come next. */
  bare: { marginBottom: 0 },
  /** What stands below stays in its place from one short question to the next. */
  steady: { minHeight: 250 },
});
