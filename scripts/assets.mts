// Makes the icon fonts with their glyph tables, the browser's files of the brand's fonts, the flag sprite, the flags of
// regions, the sign of Android's notifications, mostly from `assets/sources`, and the names of the countries.
// Afterwards export with `--clear`: Metro's cache keeps the old file names.
import { execSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import sharp from 'sharp';
import subsetFont from 'subset-font';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { getCountryNames } from '../src/Core/Presentation/Components/Fields/Phone/countryNames.web';

process.chdir(`${import.meta.dirname}/..`);
const SOURCES = 'assets/sources';
const IMAGES = 'src/Core/Assets/Images';

const EM = 1000;
const ASCENT = 850;
const FONTS = [
  { id: 'icons', name: 'veltrin-icons', folder: 'src/Core/Assets/Icons' },
  { id: 'payment_icons', name: 'payment-icons', folder: 'src/Payment/Presentation/Components' },
  { id: 'tipicons', name: 'tip-icons', folder: 'src/Tip/Presentation/Components' },
];

const BRAND_FONT = 'assets/fonts/Montserrat';

/** One flag every 22 points, 20 x 15 large. The views that show a flag count on the whole width. */
const SPRITE = { width: 5762, height: 15, step: 22, flagWidth: 20 };

/** Regions that a business may offer without a picture of its own. */
const REGIONS = ['gb', 'au'];
/** Shown up to 80 points wide, on screens with three pixels to a point. */
const REGION_WIDTH = 240;

/** In which countries have names on phones, besides English. */
const LANGUAGES = ['de'];

/** 24 points on the sharpest screens, with the free edge that Android asks for. */
const NOTIFICATION = { size: 96, edge: 4 };

interface Glyph {
  key: string;
  code: number;
  /** In the square of the font, y downwards. */
  path: string;
}

const codes: Record<string, Record<string, string>> = readJson(`${SOURCES}/codes.json`);
for (const font of FONTS) {
  const glyphs = readGlyphs(font.id, codes[font.id] ?? {});
  writeFileSync(`${font.folder}/${font.id}.ttf`, createFont(font.id, glyphs));
  writeFileSync(`${font.folder}/${font.id}.json`, JSON.stringify(createTable(font.id, font.name, glyphs), null, 2));
}
execSync(`npx oxfmt ${FONTS.map(({ folder, id }) => `${folder}/${id}.json`).join(' ')}`, { stdio: 'inherit' });

// Each letter is in one file alone: the browser loads the second one where a text has a letter of it.
const letters: Record<string, string> = readJson(`${BRAND_FONT}/letters.json`);
for (const file of readdirSync(BRAND_FONT).filter((name) => name.endsWith('.otf'))) {
  const font = readFileSync(`${BRAND_FONT}/${file}`);
  for (const [name, ranges] of Object.entries(letters)) {
    const part = await subsetFont(font, listCharacters(ranges), { targetFormat: 'woff2' });
    writeFileSync(`${BRAND_FONT}/browser/${basename(file, '.otf')}-${name}.woff2`, part);
  }
}

const countryNames = LANGUAGES.map((language) => [language, getCountryNames(language)]);
writeFileSync(`${IMAGES}/countryNames.json`, JSON.stringify(Object.fromEntries(countryNames), null, 2));

const flags = [`${SOURCES}/flags/none.svg`, ...readCountries().map(findFlag)];
writeFileSync(`${IMAGES}/flags.png`, await createSprite(flags, 1));
const sharpSprite = await createSprite(flags, 2);
writeFileSync(`${IMAGES}/flags@2x.png`, sharpSprite);
// The browser gets the first file it finds, whatever its pixel density.
writeFileSync(`${IMAGES}/flags.web.png`, sharpSprite);
for (const country of REGIONS) {
  const flag = await sharp(findFlag(country)).resize(REGION_WIDTH).png({ palette: true }).toBuffer();
  writeFileSync(`${IMAGES}/regions/${country}.png`, flag);
}
writeFileSync('assets/notification.png', await createNotificationSign());

function readJson<Content>(file: string): Content {
  return JSON.parse(readFileSync(file, 'utf8')) as Content;
}

function readGlyphs(font: string, fontCodes: Record<string, string>): Glyph[] {
  const drawings = readdirSync(`${SOURCES}/${font}`).map((file) => file.replace('.svg', ''));
  const problems = [
    ...drawings.filter((key) => !fontCodes[key]).map((key) => `${font}/${key}.svg has no code in codes.json`),
    ...Object.keys(fontCodes)
      .filter((key) => !drawings.includes(key))
      .map((key) => `the code of "${key}" has no drawing ${font}/${key}.svg`),
  ];
  if (problems.length > 0) throw new Error(problems.join('\n'));
  return Object.entries(fontCodes).map(([key, code]) => ({
    key,
    code: Number.parseInt(code, 16),
    path: readPath(`${SOURCES}/${font}/${key}.svg`),
  }));
}

/** The drawing's one path, its square frame scaled to the square of the font. */
function readPath(file: string): string {
  const svg = readFileSync(file, 'utf8');
  const [left, top, width, height] = (/viewBox="([^"]*)"/.exec(svg)?.[1] ?? '').split(' ').map(Number);
  const paths = [...svg.matchAll(/ d="([^"]*)"/g)];
  if (!width || width !== height || paths.length !== 1) throw new Error(`${file} must be one path in a square viewBox`);
  return svgpath(paths[0]![1]!)
    .abs()
    .unshort()
    .unarc()
    .translate(-left!, -top!)
    .scale(EM / width)
    .round(1)
    .toString();
}

function createFont(family: string, glyphs: Glyph[]): Uint8Array {
  const elements = glyphs.map(({ key, code, path }) => {
    const upwards = svgpath(path).scale(1, -1).translate(0, ASCENT).toString();
    return `<glyph glyph-name="${key}" unicode="&#${code};" horiz-adv-x="${EM}" d="${upwards}"/>`;
  });
  const face = `<font-face font-family="${family}" units-per-em="${EM}" ascent="${ASCENT}" descent="${ASCENT - EM}"/>`;
  const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${family}" horiz-adv-x="${EM}">${face}
    <missing-glyph horiz-adv-x="${EM}"/>${elements.join('\n')}</font></defs></svg>`;
  return svg2ttf(svgFont, {
    copyright: 'Drawings from Phosphor Icons (MIT) and Font Awesome Free, fontawesome.com (CC BY 4.0)',
    description: 'Icons of the application',
    url: '',
    // A fixed time of making: the same drawings give the same file.
    ts: 0,
  }).buffer;
}

function createTable(font: string, name: string, glyphs: Glyph[]) {
  return {
    name,
    css_prefix_text: 'icon-',
    css_use_suffix: false,
    hinting: true,
    units_per_em: EM,
    ascent: ASCENT,
    // Without outlines and ids, which Fontello would write: nothing reads them, and every start would load them.
    glyphs: glyphs.map(({ key, code }) => {
      const src = findOrigin(font, key);
      return { css: key, code, src, ...(src === 'custom_icons' && { selected: true }), search: [key] };
    }),
  };
}

/** Keys of the core font without the prefix once came from published sets, whose names the table keeps. */
function findOrigin(font: string, key: string): string {
  if (font !== 'icons' || key.startsWith('kq-')) return 'custom_icons';
  return key === 'download-alt' ? 'elusive' : 'fontawesome';
}

/** The characters of ranges as CSS writes them, such as "U+0041-005A, U+20AC". */
function listCharacters(ranges: string): string {
  return [...ranges.matchAll(/U\+(\w+)(?:-(\w+))?/g)]
    .flatMap(([, first, last]) => {
      const start = Number.parseInt(first!, 16);
      const count = last ? Number.parseInt(last, 16) - start + 1 : 1;
      return Array.from({ length: count }, (_, index) => String.fromCodePoint(start + index));
    })
    .join('');
}

/** The countries' codes in the order of their flags. */
function readCountries(): string[] {
  const countries = readJson<{ iso2: string; image_position: number }[]>(`${IMAGES}/countries.json`);
  return countries.map(({ iso2, image_position: position }, index) => {
    if (position !== (index + 1) * SPRITE.step) throw new Error(`countries.json: wrong image_position of "${iso2}"`);
    return iso2;
  });
}

function findFlag(country: string): string {
  // Two islands with a country code of their own, which the package files under Saint Helena.
  const file = ['ac', 'ta'].includes(country) ? `sh-${country}` : country;
  return `node_modules/flag-icons/flags/4x3/${file}.svg`;
}

async function createSprite(files: string[], scale: number): Promise<Uint8Array> {
  const [flagWidth, flagHeight] = [SPRITE.flagWidth * scale, SPRITE.height * scale];
  // Without an edge the white flags melt into a white screen.
  const edge = Buffer.from(`<svg width="${flagWidth}" height="${flagHeight}">
    <rect x="0.5" y="0.5" width="${flagWidth - 1}" height="${flagHeight - 1}" fill="none" stroke="#000" stroke-opacity="0.14"/>
  </svg>`);
  const cells = files.map(async (file, index) => ({
    // Drawn large first: drawn small at once, stripes get see-through seams.
    input: await sharp(await sharp(file).png().toBuffer())
      .resize(flagWidth, flagHeight)
      .composite([{ input: edge }])
      .png()
      .toBuffer(),
    left: index * SPRITE.step * scale,
    top: 0,
  }));
  const [width, height] = [SPRITE.width * scale, SPRITE.height * scale];
  return sharp({ create: { width, height, channels: 4, background: 'transparent' } })
    .composite(await Promise.all(cells))
    .png({ compressionLevel: 9 })
    .toBuffer();
}

/** The flower of the application's icon: Android draws nothing of it but its opacity, in one colour. */
async function createNotificationSign(): Promise<Uint8Array> {
  const { size, edge } = NOTIFICATION;
  const background = 'transparent';
  const flower = await sharp('assets/adaptive-icon.png').trim().toBuffer();
  return sharp(flower)
    .resize(size - 2 * edge, size - 2 * edge, { fit: 'contain', background })
    .extend({ top: edge, bottom: edge, left: edge, right: edge, background })
    .png({ palette: true })
    .toBuffer();
}
