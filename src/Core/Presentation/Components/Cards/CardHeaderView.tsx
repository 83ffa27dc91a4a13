import { StyleSheet, View } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AnimatedImageView } from '../Images/AnimatedImageView';
import { Ground } from '../Kit/Ground';
import { kitView } from '../Kit/kitView';
import { ThemedText } from '../Texts/AnimatedTextView';
import { topCorners } from './cardStyles';

interface CardHeaderProps {
  /** The picture's address. */
  image?: string;
  /** A word or two on the picture. */
  badge?: string;
}

const layout = {
  container: { position: 'relative' },
  logo: { height: 110, overflow: 'hidden', ...topCorners },
  noImage: { alignItems: 'center', justifyContent: 'center', minHeight: 110, ...topCorners },
  noImageText: { fontSize: 20, lineHeight: 22, textTransform: 'uppercase' },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: '#000', opacity: 0.4, ...topCorners },
  badge: {
    position: 'absolute',
    top: 15,
    left: 15,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderRadius: 2,
    backgroundColor: '#fff',
  },
  text: { fontSize: 9, lineHeight: 16, fontWeight: 'bold', textTransform: 'uppercase' },
} as const;

/** A cover picture for the `header` of a card, darkened, with a badge. */
export const CardHeaderView = kitView(
  Configuration.ComponentNames.cardHeader,
  layout,
)(({ image, badge, style }: CardHeaderProps & BoundProps<typeof layout>) => (
  <View style={style.container}>
    {image ? (
      <AnimatedImageView image={image} resizeMode="cover" containerStyle={style.logo} />
    ) : (
      <View style={style.noImage}>
        <ThemedText textStyle={style.noImageText}>No image</ThemedText>
      </View>
    )}
    <View style={style.overlay} />
    {badge ? (
      <Ground style={style.badge}>
        <ThemedText textStyle={style.text}>{badge}</ThemedText>
      </Ground>
    ) : null}
  </View>
));
