/** What a page in a frame tells the application. */
export interface PageMessage {
  pageMessage?: string;
  pageLink?: string;
}

/** Runs inside the page, before anything else there; it cannot use anything of this file. */
const bridge = (application: string) => {
  const tell = (message: object) => window.parent.postMessage(message, application);
  Object.assign(window, {
    ReactNativeWebView: { postMessage: (text: unknown) => tell({ pageMessage: String(text) }) },
  });
  document.addEventListener('click', (event) => {
    const link = (event.target as Element).closest('a');
    if (!link || event.defaultPrevented || !/^https?:/.test(link.href) || link.getAttribute('href')?.[0] === '#')
      return;
    event.preventDefault();
    tell({ pageLink: link.href });
  });
};

const element = (code: string): string =>
  `<script>${code.replaceAll('</', '<\\/').replaceAll('<!--', '<\\!--')}</script>`;

/** Gives a page the way to talk that pages have on phones, and a script that runs once it has loaded. */
export function withBridge(html: string, script = ''): string {
  const scripts =
    element(`(${bridge.toString()})(${JSON.stringify(location.origin)})`) +
    element(`window.addEventListener('load', () => {${script}\n})`);
  // After the opening lines: before them the page would be drawn as if written in the last century.
  return html.replace(/^\s*(<!doctype[^>]*>)?\s*(<html[^>]*>)?\s*(<head[^>]*>)?/i, (opening) => opening + scripts);
}
