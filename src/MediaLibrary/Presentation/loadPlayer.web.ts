export const loadPlayer = () => import('./player');
