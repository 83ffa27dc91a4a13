export const loadContainer = () => import('./container');
