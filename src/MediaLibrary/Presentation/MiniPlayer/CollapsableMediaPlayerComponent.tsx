/** Plays a recording while the customer moves through the application. */
export const CollapsableMediaPlayerComponent = () => null;
