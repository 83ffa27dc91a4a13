import { View } from 'react-native';
import type { TagDetails } from '#/Book/types';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { ProcessStyle } from './processStyle';

/** What the tags at the times mean. */
export const TagsView = ({ values, style }: { values: readonly TagDetails[]; style: ProcessStyle }) =>
  values.map(({ type, properties: { background_color, text_color, icon_url, icon_color, description } }) => (
    <View key={type} style={[style.tag_details, !!background_color && { backgroundColor: background_color }]}>
      {icon_url ? (
        <AnimatedImageView
          image={icon_url}
          color={icon_color || undefined}
          resizeMode="contain"
          removeSkeleton
          containerStyle={style.tag_details_image}
        />
      ) : null}
      {description ? (
        <ParagraphView textStyle={[style.tag_details_text, !!text_color && { color: text_color }]}>
          {description}
        </ParagraphView>
      ) : null}
    </View>
  ));
