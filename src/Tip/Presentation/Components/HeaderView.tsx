import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { H2View } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { TipUnit } from '#/Tip/types';
import { TipConfiguration } from '../TipConfiguration';
import { tipView } from '../tipView';
import { AvatarView } from './AvatarView';
import { joinNames } from './joinNames';

const NO_UNITS = require('#/Tip/Assets/empty-team.png') as number;

const layout = {
  units: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', minHeight: 76 } as ViewStyle,
  image: { height: 76 } as ViewStyle,
  /** Lies upon the one before. */
  nextImage: { marginLeft: -34 } as ViewStyle,
  noUnits: { width: '100%', height: 160 } as ViewStyle,
  names: {
    marginTop: 12,
    marginBottom: 0,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'light' as TextStyle['fontWeight'],
    letterSpacing: 1,
    textAlign: 'center',
  } as TextStyle,
};

interface Props extends BoundProps<typeof layout> {
  units?: readonly TipUnit[];
}

/** Whom the tip is for. */
export const HeaderView = tipView(
  TipConfiguration.ComponentNames.header,
  layout,
)(({ units = [], style, assets }: Props) => {
  const names = joinNames(units.map(({ name }) => name));
  const size = Number(style.image.height) || 100;
  return (
    <View>
      <View style={style.units}>
        {units.map(({ id, image_url: image }, index) => (
          <AvatarView key={id} image={image} imageSize={size} containerStyle={index > 0 && style.nextImage} />
        ))}
        {!units.length && (
          <AnimatedImageView
            image={assets.images?.no_units_url}
            fallbackImage={NO_UNITS}
            resizeMode="contain"
            containerStyle={style.noUnits}
          />
        )}
      </View>
      {!!names && <H2View textStyle={style.names}>{names}</H2View>}
    </View>
  );
});
