import { useState } from 'react';
import type { ColorValue, ViewStyle } from 'react-native';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { PressArea } from '#/Platform/Press/PressArea';

export interface StarsProps {
  /** How many stars are lit; none when absent. */
  value?: number;
  /** 5 when absent or 0. */
  maxRate?: number;
  /** What is rated. */
  'aria-label'?: string;
  onChange?: (rate: number) => void;
}

interface StarsStyle {
  container: ViewStyle;
  selected: { color?: ColorValue };
  icon: { height: number; margin: number; color?: ColorValue };
}

export const getStarsStyle = (linkColor?: string): StarsStyle => ({
  /** Fingers need 44 points for each star. */
  container: { flexDirection: 'row', flexWrap: 'wrap', gap: 9 },
  selected: { color: linkColor || '#2655CC' },
  icon: { height: 25, margin: 5, color: '#949494' },
});

/** Stars to rate something with. Those up to the pointer light up as a preview. */
export function StarsView({
  value = 0,
  maxRate,
  'aria-label': label,
  onChange,
  style,
}: StarsProps & { style: StarsStyle }) {
  const [hovered, setHovered] = useState(0);
  const stars = Array.from({ length: maxRate || 5 }, (_, index) => index + 1);
  const { height, margin, color } = style.icon;
  return (
    <ArrowKeys role="radiogroup" aria-label={label} style={style.container}>
      {stars.map((star) => (
        <PressArea
          key={star}
          role="radio"
          aria-checked={star === value}
          aria-label={String(star)}
          hitSlop={9.5}
          style={{ margin }}
          onPress={() => onChange?.(star)}
          onHoverIn={() => setHovered(star)}
          onHoverOut={() => setHovered(0)}
        >
          <IconComponent
            name="kq-rating"
            size={height}
            color={star <= Math.max(value, hovered) ? style.selected.color : color}
          />
        </PressArea>
      ))}
    </ArrowKeys>
  );
}
