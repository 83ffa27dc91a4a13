import { UnseenHeading } from './UnseenHeading';

/** Stands first in each page, and tells screen readers the title of one that shows none. */
export const PageHeading = ({ title }: { title?: string }) => (title ? <UnseenHeading title={title} /> : null);
