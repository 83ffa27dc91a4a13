/** Leads to what has to be mended before the customer can go on: the first control in the view. */
export { focusHeading as focusControl } from './focusHeading';
