declare module 'svg2ttf' {
  export default function svg2ttf(
    svgFont: string,
    options: { copyright: string; description: string; url: string; ts: number },
  ): { buffer: Uint8Array };
}
