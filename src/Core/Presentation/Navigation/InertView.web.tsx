import { type CSSProperties, type PropsWithChildren, useLayoutEffect, useRef } from 'react';

/**
 * Fills its place. While `inert`, what it holds can be seen but not used: the keyboard does not reach it either.
 * Afterwards the user types on where they were.
 */
export function InertView({ inert, children }: PropsWithChildren<{ inert: boolean }>) {
  const focused = useRef<Element>(null);
  useLayoutEffect(() => {
    if (inert) focused.current = document.activeElement;
    else if (focused.current instanceof HTMLElement) focused.current.focus({ preventScroll: true });
  }, [inert]);
  return (
    <div inert={inert} style={fill}>
      {children}
    </div>
  );
}

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0, minHeight: 0 };
