import { inlines, wholes } from './arrange';
import { wrap } from './parseHtml';
import type { HtmlNode } from './types';

/**
 * Phones draw a picture among words over them, since lines are as high as letters. So a text element that holds both is
 * cut into several: of words alone, and of pictures alone. Returns what takes the element's place.
 */
export function freePictures(node: HtmlNode): HtmlNode[] {
  const { name, props, parent } = node;
  if (!node.hasPicture || !node.hasText) return [node];
  const groups = group(node.children.flatMap(freePictures));
  const isCut = wholes.has(name) || inlines.has(name) || (name === 'div' && parent);
  // An item has one mark, which stands before its first words.
  const item = groups.find(([first]) => !first!.hasPicture) ?? groups[0];
  return (isCut ? groups : [groups.flat()]).map((children) => {
    const isFurther = name === 'li' && children !== item;
    return wrap(children, isFurther ? 'div' : name, { ...props, style: { ...props.style } }, parent);
  });
}

/** Pictures end a line by themselves: line ends beside them would leave an empty one. */
function group(nodes: HtmlNode[]): HtmlNode[][] {
  const groups: HtmlNode[][] = [];
  for (const [index, node] of nodes.entries()) {
    if (index && node.hasPicture === nodes[index - 1]!.hasPicture) groups.at(-1)!.push(node);
    else groups.push([node]);
  }
  const isSeen = ({ hasText, hasPicture }: HtmlNode) => hasText || hasPicture;
  return groups
    .map((each) => each.slice(each.findIndex(isSeen), each.findLastIndex(isSeen) + 1))
    .filter(({ length }) => length);
}
