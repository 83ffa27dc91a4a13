/** Three rows of three factors, for red, green and blue. */
type Matrix = readonly number[];

const IDENTITY: Matrix = [1, 0, 0, 0, 1, 0, 0, 0, 1];
const GRAY: Matrix = [0.2126, 0.7152, 0.0722, 0.2126, 0.7152, 0.0722, 0.2126, 0.7152, 0.0722];
const SEPIA: Matrix = [0.393, 0.769, 0.189, 0.349, 0.686, 0.168, 0.272, 0.534, 0.131];
/** The standard rounds the weights for saturation and hue, so they differ from those for gray. */
const LUMA: Matrix = [0.213, 0.715, 0.072, 0.213, 0.715, 0.072, 0.213, 0.715, 0.072];
const HUE: Matrix = [-0.213, -0.715, 0.928, 0.143, 0.14, -0.283, -0.787, 0.715, 0.072];

const sum = (...terms: ReadonlyArray<readonly [factor: number, matrix: Matrix]>): number[] =>
  IDENTITY.map((_, i) => terms.reduce((total, [factor, matrix]) => total + factor * matrix[i]!, 0));

/**
 * A colour with the operations of the Filter Effects standard. They change it in place and can be chained:
 * `new Color(219, 0, 125).brightness(0.6).toString()`.
 */
export class Color {
  r = 0;
  g = 0;
  b = 0;

  constructor(r: number, g: number, b: number) {
    this.set(r, g, b);
  }

  set(r: number, g: number, b: number): this {
    this.r = this.clamp(r);
    this.g = this.clamp(g);
    this.b = this.clamp(b);
    return this;
  }

  toString(): string {
    return `rgb(${Math.round(this.r)}, ${Math.round(this.g)}, ${Math.round(this.b)})`;
  }

  multiply(m: Matrix): this {
    const row = (at: number): number => this.r * m[at]! + this.g * m[at + 1]! + this.b * m[at + 2]!;
    return this.set(row(0), row(3), row(6));
  }

  /** The angle in degrees. */
  hueRotate(angle = 0): this {
    const radians = (angle / 180) * Math.PI;
    const [sin, cos] = [Math.sin(radians), Math.cos(radians)];
    return this.multiply(sum([1 - cos, LUMA], [cos, IDENTITY], [sin, HUE]));
  }

  grayscale(amount = 1): this {
    return this.multiply(sum([1 - amount, IDENTITY], [amount, GRAY]));
  }

  sepia(amount = 1): this {
    return this.multiply(sum([1 - amount, IDENTITY], [amount, SEPIA]));
  }

  saturate(amount = 1): this {
    return this.multiply(sum([amount, IDENTITY], [1 - amount, LUMA]));
  }

  /** `intercept` is a share of the whole range. */
  linear(slope = 1, intercept = 0): this {
    const change = (channel: number): number => channel * slope + intercept * 255;
    return this.set(change(this.r), change(this.g), change(this.b));
  }

  brightness(amount = 1): this {
    return this.linear(amount);
  }

  contrast(amount = 1): this {
    return this.linear(amount, 0.5 - 0.5 * amount);
  }

  invert(amount = 1): this {
    return this.linear(1 - 2 * amount, amount);
  }

  /** Each from 0 to 100, the hue too: a hundredth of a turn, not a degree. */
  hsl(): { h: number; s: number; l: number } {
    const [r, g, b] = [this.r / 255, this.g / 255, this.b / 255];
    const max = Math.max(r, g, b);
    const min = Math.min(r, g, b);
    const l = (max + min) / 2;
    const d = max - min;
    if (d === 0) return { h: 0, s: 0, l: l * 100 };
    const s = l > 0.5 ? d / (2 - max - min) : d / (max + min);
    let sixths = (r - g) / d + 4;
    if (max === r) sixths = (g - b) / d + (g < b ? 6 : 0);
    else if (max === g) sixths = (b - r) / d + 2;
    return { h: (sixths / 6) * 100, s: s * 100, l: l * 100 };
  }

  clamp(value: number): number {
    return Math.min(255, Math.max(0, value));
  }
}
