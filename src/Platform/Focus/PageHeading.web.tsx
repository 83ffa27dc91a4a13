import { useLayoutEffect, useRef } from 'react';
import { markMain } from './coverBelow.web';
import { unseen } from './unseen';

/** Makes the page the main region as well, to which screen readers jump. */
export function PageHeading({ title }: { title?: string }) {
  const heading = useRef<HTMLHeadingElement>(null);
  useLayoutEffect(() => markMain(heading.current!), []);
  return (
    <h1 ref={heading} hidden={!title} style={unseen}>
      {title}
    </h1>
  );
}
