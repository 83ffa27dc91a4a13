import type { ComponentType } from 'react';

let Footer: ComponentType<object> | undefined;

/** Without a component there is no footer. */
export function setSignFooter(component?: ComponentType<object>): void {
  Footer = component;
}

/** What the application puts under the sign screen. */
export const SignFooterView = (props: object) => Footer && <Footer {...props} />;
