import { unseen } from './unseen';

/** The title of a part within the page, whose own is above it. */
export const UnseenHeading = ({ title }: { title: string }) => <h2 style={unseen}>{title}</h2>;
