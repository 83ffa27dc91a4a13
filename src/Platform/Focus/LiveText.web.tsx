import { useLayoutEffect, useRef } from 'react';

/**
 * Browsers read out each change of the text, which is not seen. Its element stands at the end of the page or dialog, since
 * nothing is read out of what is covered: most news come while the content still lies below the sign of loading.
 */
export function LiveText({ text }: { text: string }) {
  const mark = useRef<HTMLSpanElement>(null);
  const region = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const element = document.createElement('div');
    element.setAttribute('role', 'status');
    element.style.cssText = 'position: absolute; top: 0; width: 1px; height: 1px; overflow: hidden';
    region.current = element;
    const place = mark.current!.closest('[aria-modal], [role=main]') ?? document.body;
    place.append(element);
    return () => element.remove();
  }, []);
  useLayoutEffect(() => {
    region.current!.textContent = text;
  }, [text]);
  return <span ref={mark} hidden />;
}
