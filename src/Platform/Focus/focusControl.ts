/**
 * Leads to what has to be mended before the customer can go on: the first control in the view. Where that only arranges
 * others it needs `collapsable={false}`: phones leave such views out, and screen readers would stay where they are.
 */
export { focusHeading as focusControl } from './focusHeading';
