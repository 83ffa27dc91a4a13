import type { InlineStyle } from './types';

const edges = ['Top', 'Right', 'Bottom', 'Left'];
const around = ['', 'Vertical', 'Horizontal', 'Start', 'End', ...edges];
const corners = ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'];

const lengths = [
  ...'width height minWidth minHeight maxWidth maxHeight top right bottom left flexBasis gap'.split(' '),
  ...around.flatMap((edge) => [`margin${edge}`, `padding${edge}`]),
  ...corners.map((corner) => `border${corner}Radius`),
];
const numbers = [
  ...'fontSize lineHeight letterSpacing textShadowRadius'.split(' '),
  ...'flex flexGrow flexShrink opacity zIndex aspectRatio elevation'.split(' '),
  ...['', ...edges].map((edge) => `border${edge}Width`),
];
const colors = [
  ...'color backgroundColor textDecorationColor textShadowColor'.split(' '),
  ...['', ...edges].map((edge) => `border${edge}Color`),
];
const aligned = 'flex-start|flex-end|center|stretch|baseline';
const spread = 'flex-start|flex-end|center|space-between|space-around|space-evenly';
const words: Record<string, string> = {
  fontStyle: 'normal|italic',
  textAlign: 'auto|left|right|center|justify',
  textAlignVertical: 'auto|top|bottom|center',
  textTransform: 'none|uppercase|lowercase|capitalize',
  textDecorationLine: 'none|underline|line-through|underline line-through',
  textDecorationStyle: 'solid|double|dotted|dashed',
  borderStyle: 'solid|dotted|dashed',
  display: 'none|flex',
  overflow: 'visible|hidden',
  position: 'relative|absolute',
  flexDirection: 'row|column|row-reverse|column-reverse',
  flexWrap: 'wrap|nowrap',
  alignItems: aligned,
  alignSelf: `auto|${aligned}`,
  justifyContent: spread,
};

type Read = (value: string) => string | number | undefined;

const LENGTH = /^([-+]?(?:\d+(?:\.\d*)?|\.\d+))(px)?$/i;

/** "16px" and "16" are 16; "50%" and "auto" stay. Nothing for what views cannot measure in. */
export function readLength(text: string): string | number | undefined {
  const number = LENGTH.exec(text)?.[1];
  if (number) return Number(number);
  return text === 'auto' || /^-?[\d.]+%$/.test(text) ? text : undefined;
}

const readNumber: Read = (value) => {
  const number = readLength(value);
  return typeof number === 'number' ? number : undefined;
};

const readColor: Read = (value) =>
  /^(#[\da-f]{3,8}|[a-z]+|(rgb|hsl|hwb)a?\([^()]*\))$/i.test(value) ? value : undefined;

/** A number of pixels stands for a weight too: that is how style records are written. */
const readWeight: Read = (value) => (/^\d+px$/i.test(value) ? Number.parseInt(value, 10) : value.toLowerCase());

const QUOTED = /^("[^"]*"|'[^']*')/;

/** The first family of a list: views know one. */
const readFamily: Read = (value) => {
  const quoted = QUOTED.exec(value)?.[0];
  if (!quoted) return value.split(',')[0]!.trim();
  return quoted
    .slice(1, -1)
    .replace(/\\([\da-f]+) ?/gi, (_, code: string) => String.fromCharCode(Number.parseInt(code, 16)));
};

const readWord =
  (allowed: string): Read =>
  (value) =>
    allowed.split('|').includes(value.toLowerCase()) ? value.toLowerCase() : undefined;

/** By the name without dashes and capitals, so that both "font-size" and "fontSize" are found. */
let known: Map<string, [name: string, read: Read]> | undefined;

function getKnown(): NonNullable<typeof known> {
  if (known) return known;
  const entries: Array<[string, Read]> = [
    ...lengths.map((name): [string, Read] => [name, readLength]),
    ...numbers.map((name): [string, Read] => [name, readNumber]),
    ...colors.map((name): [string, Read] => [name, readColor]),
    ...Object.entries(words).map(([name, allowed]): [string, Read] => [name, readWord(allowed)]),
    ['fontWeight', readWeight],
    ['fontFamily', readFamily],
  ];
  known = new Map(entries.map(([name, read]) => [name.toLowerCase(), [name, read]]));
  known.set('background', ['backgroundColor', readColor]);
  known.set('textdecoration', ['textDecorationLine', readWord(words.textDecorationLine!)]);
  return known;
}

/** Cuts at each ";" that stands neither in quotes nor in brackets. */
function splitDeclarations(css: string): string[] {
  const parts: string[] = [];
  let from = 0;
  for (const { 0: found, index } of css.matchAll(/"[^"]*"|'[^']*'|\([^()]*\)|;/g)) {
    if (found !== ';') continue;
    parts.push(css.slice(from, index));
    from = index + 1;
  }
  return [...parts, css.slice(from)];
}

/** "margin: 10px 20px" for each side: views know one value for all of them only. */
function readSides(name: string, value: string, style: InlineStyle): void {
  const [top, right = top, bottom = top, left = right] = value.split(/\s+/).map(readLength);
  for (const [index, side] of [top, right, bottom, left].entries()) {
    if (side !== undefined) style[name + edges[index]!] = side;
  }
}

/** "1.5" or "150%" means lines of so many times the letters' height. Style records are written in pixels. */
function readLineFactor(value: string): number | undefined {
  const [, factor, percent] = /^([\d.]+)(%?)$/.exec(value) ?? [];
  const lines = Number(factor) / (percent ? 100 : 1);
  return lines < 4 ? lines : undefined;
}

/** The style that a style attribute asks for, as far as views understand it. Names may be those of CSS or of styles. */
export function readStyle(css: string): InlineStyle {
  const style: InlineStyle = {};
  let lineFactor: number | undefined;
  for (const declaration of splitDeclarations(css)) {
    const colon = declaration.indexOf(':');
    const entry = getKnown().get(declaration.slice(0, Math.max(colon, 0)).trim().toLowerCase().replaceAll('-', ''));
    if (!entry) continue;
    const [name, read] = entry;
    const value = declaration
      .slice(colon + 1)
      .replace(/!\s*important/i, '')
      .trim();
    if (!value || /^(inherit|initial|unset|revert)$/i.test(value)) continue;
    if (name === 'lineHeight') lineFactor = readLineFactor(value);
    if (/^(margin|padding)$/.test(name) && /\s/.test(value)) readSides(name, value, style);
    else style[name] = read(value) ?? style[name];
  }
  if (lineFactor) style.lineHeight = style.fontSize ? Math.round(Number(style.fontSize) * lineFactor) : undefined;
  for (const name of Object.keys(style)) if (style[name] === undefined) delete style[name];
  return style;
}

const escapes: Record<string, string> = { '&': '&amp;', '"': '&quot;', "'": '&#39;', '<': '&lt;', '>': '&gt;' };

const writeValue = (value: string | number): string => {
  if (typeof value === 'number') return `${value}px`;
  if (!/["';\\]/.test(value)) return value;
  return `"${value.replace(/["'\\]/g, (sign) => `\\${sign.charCodeAt(0).toString(16)} `)}"`;
};

/**
 * Writes a style record for the style attribute of an element, to be set between quotes. Records and lists within it
 * cannot be written and are left out.
 */
export const objectToStyle = (style: object | null | undefined): string =>
  Object.entries(style ?? {})
    .filter(([, value]) => typeof value === 'string' || typeof value === 'number')
    .map(([name, value]) => `${name}:${writeValue(value as string | number)};`)
    .join('')
    .replace(/[&"'<>]/g, (sign) => escapes[sign]!);
