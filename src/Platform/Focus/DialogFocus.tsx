/** In the browser a dialog takes the keyboard's focus and gives it back. Phones see to that by themselves. */
export const DialogFocus = (_props: { isOpen: boolean }) => null;
