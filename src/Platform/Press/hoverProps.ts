import type { ViewProps } from 'react-native';

type HoverProps = Pick<ViewProps, 'onPointerEnter' | 'onPointerLeave'>;

/** Properties that tell a view when a mouse comes and goes. Fingers don't hover, thus phones have none. */
export const hoverProps = (_enter: () => void, _leave: () => void): HoverProps => ({});
