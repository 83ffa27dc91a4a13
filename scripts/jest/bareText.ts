import type { ReactTestRendererJSON, ReactTestRendererNode } from 'react-test-renderer';

type Drawn = ReactTestRendererNode | ReactTestRendererNode[] | null;

/** The first text that is drawn outside of a `Text`. */
export function findBareText(drawn: Drawn, parent?: ReactTestRendererJSON): string | undefined {
  if (drawn === null) return undefined;
  if (Array.isArray(drawn)) return drawn.map((node) => findBareText(node, parent)).find((text) => text !== undefined);
  if (typeof drawn === 'string') return parent && /^(Text|TextInput)$/.test(parent.type) ? undefined : drawn;
  return findBareText(drawn.children, drawn);
}
