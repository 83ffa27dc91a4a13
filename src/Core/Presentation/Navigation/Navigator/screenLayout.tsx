import type { ReactElement } from 'react';
import { ErrorBoundary } from '../ErrorBoundary';

/** Around the content of every screen: what fails in one leaves the others, and the way back to them. */
export const screenLayout = ({ children }: { children: ReactElement }) => <ErrorBoundary>{children}</ErrorBoundary>;
