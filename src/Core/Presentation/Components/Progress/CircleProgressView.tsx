import { type ColorValue, type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { kitView } from '../Kit/kitView';
import { SmallView } from '../Texts/typographicViews';
import { progressProps } from './progressProps';
import { TurningView } from './TurningView';

interface CircleProgressProps {
  value: number;
  maxValue: number;
  /** Width and height; 20 when absent. */
  height?: number;
  textColor?: ColorValue;
  borderColor?: ColorValue;
  /** The ring lies around the box, not in it. */
  useOutsideBorder?: boolean;
  'aria-label'?: string;
}

const getStyle = ({ colors }: StyleTheme) => ({
  loader: {
    position: 'absolute',
    borderWidth: 2,
    borderStyle: 'solid',
    borderColor: 'transparent',
    borderTopColor: colors?.secondary_color || '#000',
  } as ViewStyle,
  content: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  /** Over the letters that suit the ring. */
  text: {} as TextStyle,
});

/** A third of the ring, as three digits and a sign need; below 8 points nobody reads them. */
const getLetters = (height: number): TextStyle => {
  const fontSize = Math.max(8, Math.round(height / 3));
  return { fontSize, lineHeight: fontSize + 3, fontVariant: ['tabular-nums'] };
};

/** How much is done, within a ring that turns for as long as it is there. */
export const CircleProgressView = kitView(
  Configuration.ComponentNames.circleProgress,
  getStyle,
)((props: CircleProgressProps & BoundProps<typeof getStyle>) => {
  const { value, maxValue, height = 20, textColor, borderColor, useOutsideBorder, style } = props;
  const room = useOutsideBorder ? 3 : 0;
  const ring: ViewStyle = { inset: -room, borderRadius: height / 2 + room };
  return (
    <View
      accessible
      role="progressbar"
      aria-label={props['aria-label']}
      {...progressProps(value, 0, maxValue)}
      style={{ width: height, height }}
    >
      <TurningView
        duration={700}
        style={{ ...style.loader, ...ring, ...(borderColor && { borderTopColor: borderColor }) }}
      />
      <View style={style.content}>
        <SmallView
          allowFontScaling={false}
          textStyle={[getLetters(height), style.text, !!textColor && { color: textColor }]}
        >
          {`${Math.floor((value / maxValue) * 100)}%`}
        </SmallView>
      </View>
    </View>
  );
});
