import type { PageStyle } from './types';

/** What is left out stays as it was. Each entry is a variable of the page's style, such as "--page-ground". */
export const setPageStyle = (style: PageStyle): void => {
  for (const [name, value] of Object.entries(style)) {
    document.documentElement.style.setProperty(`--page-${name}`, value ?? '');
  }
};

export const setPageIcon = (address: string): void => {
  const icon = document.querySelector<HTMLLinkElement>('link[rel="icon"]') ?? document.createElement('link');
  document.head.append(Object.assign(icon, { rel: 'icon', href: address }));
};
