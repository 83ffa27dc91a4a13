/** Where the staff works, the region is chosen elsewhere. */
export const hasRegions = (namespace = ''): boolean => !['unit', 'frontdesk'].includes(namespace);
