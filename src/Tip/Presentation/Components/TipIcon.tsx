import type { ColorValue } from 'react-native';
import type { ModuleAssets } from '#/Core/Frame/Contracts/configuration';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { IconView, isValidIcon } from './IconView';

interface Props {
  /** Of the built-in glyph. */
  name: string;
  /** Under which the studio may have a glyph or a picture of its own. */
  assetName?: string;
  assets: ModuleAssets;
  size: number;
  /** Pictures keep their own. */
  color: ColorValue;
}

/** An icon of the tips as the studio wants it: a glyph of their font, else a picture, else the built-in glyph. */
export function TipIcon({ name, assetName = name, assets: { images }, size, color }: Props) {
  const glyph = images?.[`${assetName}_icon`];
  const isGlyph = typeof glyph === 'string' && isValidIcon(glyph);
  const picture = images?.[`${assetName}_icon_url`];
  if (!isGlyph && picture) {
    return <AnimatedImageView image={picture} resizeMode="contain" containerStyle={{ width: size, height: size }} />;
  }
  return <IconView name={isGlyph ? glyph : name} size={size} color={color} />;
}
