interface Edges {
  top: number;
  bottom: number;
}

interface Situation {
  /** In the window, like all positions here. */
  view: Edges;
  field: Edges;
  keyboardTop: number;
  extraHeight: number;
  extraScroll: number;
}

/** How far a field is kept away from the keyboard: what belongs to it (an error, the next button) often stands below. */
const DISTANCE = 70;

/** The room that content needs at its end, and how far to scroll so that the field can be seen above the keyboard. */
export function makeRoom({ view, field, keyboardTop, extraHeight, extraScroll }: Situation) {
  const covered = Math.max(0, view.bottom - keyboardTop);
  const hidden = field.bottom + DISTANCE + extraScroll - (view.bottom - covered);
  // A field as high as what is left shows its beginning.
  const scroll = Math.max(0, Math.min(hidden, field.top - view.top));
  return { height: covered + extraHeight, scroll };
}
