import { createText, isBlank, set, wrap } from './parseHtml';
import type { HtmlNode, InlineStyle } from './types';

const headings = set('h1 h2 h3 h4 h5 h6');
/** Their words are as bold as can be. */
export const bolds = set('h1 h2 h3 h4 h5 h6 strong');
export const italics = set('em');
/** Drawn as one text, whatever they hold but pictures. */
export const wholes = set('h1 h2 h3 h4 h5 h6 p li a');
export const inlines = set('span b strong small em');
const inherited = set(
  'color fontFamily fontSize fontStyle fontWeight lineHeight letterSpacing textAlign textTransform ' +
    'textDecorationLine textDecorationStyle textDecorationColor textShadowColor textShadowRadius',
);

/** Whether the node is one of these elements, or stands in one. */
export const isWithin = ({ name, parent }: HtmlNode, elements: ReadonlySet<string>): boolean =>
  elements.has(name) || (!!parent && isWithin(parent, elements));

function getWeight(node: HtmlNode): InlineStyle {
  if (node.name === 'strong') return { fontWeight: '800' };
  return node.name === 'b' ? { fontWeight: isWithin(node, bolds) ? '800' : '600' } : {};
}

/**
 * Decides what is drawn as a text and what as a box, and what of the white space between the elements is there to be
 * seen. A phone can place boxes only among boxes, and words only in a text.
 */
export function arrange(node: HtmlNode, style: InlineStyle = {}): void {
  const { name, props, parent } = node;
  props.style = { ...style, ...getWeight(node), ...props.style };
  node.isInText = !!parent?.isText;
  node.isText = node.isInText || isTextAlone(node);
  node.children = node.isText ? spaceLines(node) : gatherTexts(node);
  const passedOn = node.isText || inlines.has(name) || wholes.has(name) ? pick(props.style) : {};
  for (const child of node.children) if (child.type === 'tag') arrange(child, passedOn);
}

const pick = (style: InlineStyle): InlineStyle =>
  Object.fromEntries(Object.entries(style).filter(([name]) => inherited.has(name)));

/** Pictures are no text, wherever they stand. */
function isTextAlone({ name, props, children, hasText, hasPicture }: HtmlNode): boolean {
  if (!hasText || hasPicture) return false;
  if (wholes.has(name)) return true;
  if (children.some(({ isBlock }) => isBlock)) return inlines.has(name) && props.action !== undefined;
  return inlines.has(name) || isRunning(children);
}

const isShown = ({ type, data }: HtmlNode): boolean => type === 'tag' || !isBlank(data);

/** Words, or several elements that share a line. */
const isRunning = (nodes: HtmlNode[]): boolean =>
  nodes.some((node) => node.type === 'text' && isShown(node)) ||
  nodes.filter(({ name, hasText }) => hasText && name !== 'br').length > 1;

/** Words that stand among the boxes of a box get one of their own, which looks as the box says. */
function gatherTexts(node: HtmlNode): HtmlNode[] {
  const gathered: HtmlNode[] = [];
  let run: HtmlNode[] = [];
  const endRun = () => {
    if (isRunning(run)) {
      gathered.push(wrap(run, 'div', node.name === 'div' ? { ...node.props } : { style: {} }, node));
    } else gathered.push(...run.filter(isShown));
    run = [];
  };
  for (const child of node.children) {
    if (child.isBlock) {
      endRun();
      gathered.push(child);
    } else run.push(child);
  }
  endRun();
  return gathered;
}

const endsLine = ({ isBlock, name }: HtmlNode): boolean => isBlock || name === 'br';

/** Within a text nothing but line ends keeps paragraphs and items apart, and only a space the words of two elements. */
function spaceLines(node: HtmlNode): HtmlNode[] {
  const written = node.children.filter(({ isBlock, children }) => !isBlock || children.length);
  const isAtEdge = (next: HtmlNode | undefined) => (next ? endsLine(next) : node.isBlock || !node.isInText);
  for (const [index, child] of written.entries()) {
    if (child.type !== 'text') continue;
    child.data = trimLine(child.data, isAtEdge(written[index - 1]), isAtEdge(written[index + 1]));
  }
  const spaced: HtmlNode[] = [];
  for (const child of written) {
    if (child.type === 'text' && !child.data) continue;
    const before = spaced.at(-1);
    if (before && before.name !== 'br' && (before.isBlock || child.isBlock)) {
      const isWide = node.name !== 'li' && [before, child].some(({ name }) => name === 'p' || headings.has(name));
      spaced.push(createText(isWide ? '\n\n' : '\n', node));
    }
    spaced.push(child);
  }
  return spaced;
}

/** White space at the edge of a line lays out the markup. All other text stays as it is, with its line ends. */
function trimLine(text: string, isFirst: boolean, isLast: boolean): string {
  if (isBlank(text)) return isFirst || isLast ? '' : ' ';
  let [from, to] = [0, text.length];
  while (isFirst && isBlank(text[from]!)) from++;
  while (isLast && isBlank(text[to - 1]!)) to--;
  return text.slice(from, to);
}
