import type { ItemProps } from './types';

/** What tests find an item by, behind the prefix of its view. */
export const getTestID = ({ testID, title }: ItemProps): string => testID || title || '';
