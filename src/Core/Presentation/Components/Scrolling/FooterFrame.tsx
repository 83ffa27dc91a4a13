import { createContext, type PropsWithChildren, type ReactElement, type ReactNode, useContext } from 'react';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import { getUncoveredWindow } from '#/Core/Frame/Theme/screen';

/** What a scroll view draws below its content. Absent outside of any frame. */
export const FooterContext = createContext<ReactElement | undefined>(undefined);

/**
 * Phones that are held sideways are not lower, but for what their browsers take. Nor are windows on a desk, unless customers
 * have enlarged the page four times.
 */
const LOWEST = 320;

interface Props {
  footer: ReactNode;
  /** Whether the content needs the footer's room. Absent, it does where the window has hardly any. */
  scrolls?: boolean;
}

/** Keeps a footer in sight below its children. Where they need the room, it stands at the end of what they scroll. */
export function FooterFrame({ footer, scrolls, children }: PropsWithChildren<Props>) {
  const { height } = useObservable(getUncoveredWindow());
  const further = useContext(FooterContext);
  const isScrolled = scrolls ?? height < LOWEST;
  return (
    <>
      <FooterContext
        value={
          <>
            {isScrolled && footer}
            {further}
          </>
        }
      >
        {children}
      </FooterContext>
      {!isScrolled && footer}
    </>
  );
}
