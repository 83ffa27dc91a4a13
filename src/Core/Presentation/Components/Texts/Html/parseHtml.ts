import { decodeEntities } from './decodeEntities';
import { readStyle } from './inlineStyle';
import type { HtmlNode, HtmlProps } from './types';

/** Phones overflow their stack on views that lie deeper than some hundred. What lies deeper here moves up. */
const MAX_DEPTH = 32;

export const set = (names: string): ReadonlySet<string> => new Set(names.split(' '));

const blocks = set(
  'address article aside blockquote body center dd div dl dt fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6 ' +
    'header hr img li main nav ol p pre section table tbody td tfoot th thead tr ul',
);
const childless = set('area base br col embed hr img input link meta source track wbr');
/** Elements whose content is for browsers alone. */
const hidden = set('script style title iframe');
const attributes = set('action href src alt width height role');

/** Begins a tag, a comment or a declaration. Any other "<" is a text's own. */
const MARKUP = /<(?:[!?](?=[a-z[-])|(\/?)([a-z][a-z\d:-]*)(?=[\s/>]))/gi;

/** Whether a text has to be drawn as markup: it holds tags, or characters that are written by name. */
export const isHTML = (text: string | null | undefined): boolean => {
  const value = String(text ?? '');
  const first = value.search(MARKUP);
  return (first >= 0 && value.includes('>', first)) || decodeEntities(value) !== value;
};

const createNode = (
  type: HtmlNode['type'],
  name: string,
  data: string,
  props: HtmlProps,
  parent?: HtmlNode,
): HtmlNode => ({
  type,
  name,
  data,
  props,
  parent,
  children: [],
  hasText: false,
  hasPicture: false,
  isBlock: blocks.has(name),
  isText: false,
  isInText: false,
});

export const createElement = (name: string, props: HtmlProps, parent?: HtmlNode): HtmlNode =>
  createNode('tag', name, '', props, parent);

export const createText = (data: string, parent: HtmlNode): HtmlNode =>
  createNode('text', '', data, { style: {} }, parent);

/** An element around nodes that stood elsewhere. */
export function wrap(children: HtmlNode[], name: string, props: HtmlProps, parent?: HtmlNode): HtmlNode {
  const node = createElement(name, props, parent);
  node.children = children;
  for (const child of children) {
    child.parent = node;
    for (const flag of flags) node[flag] ||= child[flag];
  }
  return node;
}

/**
 * Makes a tree of any text, in a time that grows with its length alone. Everything stands in a `div`, which no end tag
 * can close. What is no markup, or is broken, is text. So is a number: servers send one for a text of digits alone.
 */
export function parseHtml(text: string): HtmlNode {
  const html = String(text);
  const tree = new Tree();
  const markup = new RegExp(MARKUP);
  const findEnd = createEndFinder(html);
  const lastComment = html.lastIndexOf('-->');
  let at = 0;
  for (let match; (match = markup.exec(html)); markup.lastIndex = at) {
    const [opening, slash, tag] = match;
    const from = match.index + opening.length;
    const isComment = opening === '<!' && html.startsWith('--', from) && from <= lastComment;
    const end = tag ? findEnd(from) : isComment ? html.indexOf('-->', from) + 2 : html.indexOf('>', from);
    if (end < 0) break;
    tree.addText(html.slice(at, match.index));
    at = end + 1;
    const name = tag?.toLowerCase();
    if (!name) continue;
    if (slash) tree.close(name);
    else if (hidden.has(name)) at = findContentEnd(html, at, name);
    else tree.open(name, readAttributes(html.slice(from, end)));
  }
  tree.addText(html.slice(at));
  return tree.root;
}

/** Finds the ">" of a tag, which a quoted value may hold as well. */
function createEndFinder(html: string): (from: number) => number {
  const token = /=\s*(?:"[^"]*"|'[^']*')(?=[\s/>])|>/g;
  let isBroken = false;
  return (from) => {
    token.lastIndex = from;
    for (let match; !isBroken && (match = token.exec(html));) if (match[0] === '>') return match.index;
    // A quote has swallowed the end. It would be looked for up to the end of the text again with each further tag.
    isBroken = true;
    return html.indexOf('>', from);
  };
}

function findContentEnd(html: string, from: number, name: string): number {
  const endTag = new RegExp(`</${name}(?=[\\s/>])`, 'gi');
  endTag.lastIndex = from;
  const end = endTag.test(html) ? html.indexOf('>', endTag.lastIndex) : -1;
  return end < 0 ? html.length : end + 1;
}

function readAttributes(text: string): HtmlProps {
  const props: HtmlProps = { style: {} };
  const found = new Set<string>();
  const attribute = /([^\s"'<>/=]+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|["']?([^\s"']*)))?/g;
  for (const [, written, double, single, bare] of text.matchAll(attribute)) {
    const name = written!.toLowerCase();
    if (found.has(name)) continue;
    found.add(name);
    const value = decodeEntities(double ?? single ?? bare ?? '');
    if (name === 'style') props.style = readStyle(value);
    else if (attributes.has(name) || name.startsWith('data-')) props[name as 'action'] = value;
  }
  return props;
}

class Tree {
  readonly root = createElement('div', { style: {} });
  private node = this.root;
  private depth = 0;
  /** Open elements that lie too deep to have a node. */
  private tooDeep = 0;

  open(name: string, props: HtmlProps): void {
    if (!this.tooDeep) this.endBefore(name);
    const isChildless = childless.has(name);
    if (this.tooDeep || (this.depth === MAX_DEPTH && !isChildless)) {
      if (blocks.has(name) || name === 'br') this.addText('\n');
      if (!isChildless) this.tooDeep++;
      return;
    }
    const node = createElement(name, props, this.node);
    this.node.children.push(node);
    if (node.isBlock) mark(this.node, 'isBlock');
    if (name === 'br') mark(this.node, 'hasText');
    if (name === 'img') mark(node, 'hasPicture');
    if (isChildless) return;
    this.node = node;
    this.depth++;
  }

  /** Items and paragraphs need no end tag. Within a paragraph that brings a look others stand as its lines. */
  private endBefore(name: string): void {
    const { node } = this;
    if (name === 'li') {
      let above = node;
      while (above.parent && !['li', 'ul', 'ol'].includes(above.name)) above = above.parent;
      if (above.name === 'li') this.close('li');
    } else if (name === 'p' && node.name === 'p' && node.hasText && !Object.keys(node.props.style).length) {
      if (node.props.action === undefined) this.close('p');
    }
  }

  /** Closes what is open in the element too. An end tag without an element changes nothing. */
  close(name: string): void {
    if (this.tooDeep) {
      this.tooDeep--;
      return;
    }
    let { node, depth } = this;
    for (; node.parent; node = node.parent, depth--) {
      if (node.name !== name) continue;
      this.node = node.parent;
      this.depth = depth - 1;
      return;
    }
  }

  addText(written: string): void {
    if (!written) return;
    const data = decodeEntities(written);
    let text = this.node.children.at(-1);
    if (text?.type === 'text') text.data += data;
    else this.node.children.push((text = createText(data, this.node)));
    if (!isBlank(data)) mark(text, 'hasText');
  }
}

/** What an element has when anything in it has it. */
const flags = ['hasText', 'hasPicture', 'isBlock'] as const;

/** Marks the node and its ancestors, up to the first that is marked: the ones above that are marked already. */
function mark(node: HtmlNode, flag: (typeof flags)[number]): void {
  for (let next: HtmlNode | undefined = node; next && !next[flag]; next = next.parent) next[flag] = true;
}

/** The words alone, for what can hold no markup. */
export function readWords(html: string): string {
  const read = ({ name, data, children, isBlock }: HtmlNode): string => {
    const words = data + children.map(read).join('');
    return isBlock || name === 'br' ? ` ${words} ` : words;
  };
  return read(parseHtml(html)).replaceAll(/\s+/g, ' ').trim();
}

/** A space that may not break is there to be seen. */
export const isBlank = (text: string): boolean => !/[^ \t\n\f\r]/.test(text);
