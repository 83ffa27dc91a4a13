export interface DeepLinkParams {
  /** Empty when the link names none. */
  screen: string;
  element_id?: string;
}

/** Links inside the application are queries: "screen=media&element_id=12". */
export function readDeepLink(link: string): DeepLinkParams {
  const query = new URLSearchParams(link.replace(/^[?#]/, ''));
  return { screen: query.get('screen') ?? '', element_id: query.get('element_id') || undefined };
}
