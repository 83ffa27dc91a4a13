import { useLayoutEffect, useRef } from 'react';
import { markMain } from './coverBelow.web';
import { unseen } from './unseen';

/** It also makes the page the main region, to which screen readers jump. */
export function PageHeading({ title }: { title?: string }) {
  const heading = useRef<HTMLHeadingElement>(null);
  useLayoutEffect(() => markMain(heading.current!), []);
  return (
    <h1 ref={heading} hidden={!title} style={unseen}>
      {title}
    </h1>
  );
}
