import type { HostInstance } from 'react-native';
import { moveFocusTo } from './coverBelow.web';

/**
 * After a change of what a view shows, the keyboard goes on from its first heading. Without one it is the first group with
 * a name, or else the title of the page.
 */
export function focusHeading(view: HostInstance): void {
  const element = view as unknown as HTMLElement;
  const heading =
    element.querySelector<HTMLElement>('h1:not([hidden]), h2') ??
    element.querySelector<HTMLElement>('[role$=group][aria-label]') ??
    element.closest('[role=main]')?.querySelector<HTMLElement>('h1:not([hidden])');
  if (heading) moveFocusTo(heading);
}
