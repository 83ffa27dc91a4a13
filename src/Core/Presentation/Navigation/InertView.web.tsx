import type { CSSProperties, PropsWithChildren } from 'react';

/** Fills its place. While `inert`, what it holds can be seen but not used: the keyboard does not reach it either. */
export const InertView = ({ inert, children }: PropsWithChildren<{ inert: boolean }>) => (
  <div inert={inert} style={fill}>
    {children}
  </div>
);

const fill: CSSProperties = { display: 'flex', flexDirection: 'column', flex: 1, minWidth: 0, minHeight: 0 };
