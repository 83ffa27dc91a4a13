declare module '@react-native/normalize-colors' {
  /** The colour as 0xRRGGBBAA. */
  export default function normalizeColor(color: string): number | null;
}
