import type { HostInstance } from 'react-native';
import { moveFocusTo } from './coverBelow.web';

/** After a change of what a view shows, the keyboard goes on from its first heading, or else from that of the page. */
export function focusHeading(view: HostInstance): void {
  const element = view as unknown as HTMLElement;
  const heading =
    element.querySelector<HTMLElement>('h1:not([hidden]), h2') ??
    element.closest('[role=main]')?.querySelector<HTMLElement>('h1:not([hidden])');
  if (heading) moveFocusTo(heading);
}
