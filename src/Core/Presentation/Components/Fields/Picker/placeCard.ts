import type { Size } from '#/Core/Frame/Theme/screen';
import type { ScreenOffset } from '#/Core/Frame/Theme/types';
import type { Box } from '#/Core/Presentation/Components/Overlays/useBoxInWindow';

/** Between the card and its field, and between the card and the window's edges. */
export const GAP = 10;

/**
 * Where a card opens for its field: below it, else above it, and over it where neither has room for all of the card.
 * It begins where the field does unless it would end outside of the window.
 */
export function placeCard(field: Box, card: Size, window: Size, offset: ScreenOffset): { top: number; left: number } {
  const highest = offset.top + GAP;
  const lowest = window.height - offset.bottom - GAP - card.height;
  const below = field.y + field.height + GAP;
  const above = field.y - GAP - card.height;
  const beside = below > lowest && above >= highest ? above : below;

  // A field may reach closer to the edge than a card goes by itself.
  const first = Math.min(field.x, offset.left + GAP);
  const end = Math.max(field.x + field.width, window.width - offset.right - GAP);
  return {
    // A window that turns may leave the field outside.
    top: Math.max(highest, Math.min(beside, lowest)),
    left: Math.max(first, Math.min(field.x, end - card.width)),
  };
}
