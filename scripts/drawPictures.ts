/**
 * `npm run pictures` draws the app's pictures from their vector sources, in the densities that phones
 * want. Line icons come from one icon set (design/lineIcons.ts), every other picture from a drawing
 * of its own name under design/; design/animations.ts tells what moves.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { animations } from '../design/animations';
import { appLetters, chosenIcons, keypadIcons, lineIcons } from '../design/lineIcons';
import { colors } from '../src/app/config/colors';
import { bodymovinOf } from './bodymovin';
import { encodeIco, encodePng } from './encodePng';

const ROOT = join(import.meta.dirname, '..');
const DESIGN = join(ROOT, 'design');
/**
 * Found through the package's own package.json, wherever the package is installed.
 */
const LINE_ICONS = join(dirname(require.resolve('lucide-static/package.json')), 'icons');
const PICTURES = join(ROOT, 'src/assets/images');
const LETTERS = join(ROOT, 'src/assets/fonts/KumraTextSansSHORT-Bold.ttf');

/** Pictures that are shown large lie in a folder of their own. */
const LARGE = ['DefaultImage', 'QIVLoading'];

/**
 * Drawings name these classes instead of colours, so a colour changed in the app's config reaches
 * the pictures with the next run.
 */
const STYLE = `<style>
  .line, .fine, .shine, .scan { fill: none; stroke: ${colors.black}; stroke-width: 2.25; stroke-linecap: round; stroke-linejoin: round }
  .fine { stroke-width: 1.75 }
  .shine { stroke: ${colors.white} }
  .scan { stroke: ${colors.blue}; stroke-width: 4 }
  .ink { fill: ${colors.black} }
  .paper { fill: ${colors.white} }
  .accent { fill: ${colors.blue} }
  .sky { fill: ${colors.skyBlue} }
  .mist { fill: ${colors.lightBlue} }
  .ground { fill: ${colors.lightBlueBG} }
  .haze { fill: ${colors.lightGray4} }
  .idle { fill: ${colors.veryLightGray2} }
  .rest { fill: ${colors.lightGray} }
  .failure { fill: ${colors.red} }
</style>`;

/**
 * The `s` flag lets the dot cross line breaks. The match is an array of one text, which turns into
 * that text when it is joined to a string below.
 */
const sharedShapes = /<defs>.*<\/defs>/s.exec(readFileSync(join(DESIGN, 'vocabulary.svg'), 'utf8'));

/**
 * Only the first svg tag is extended. A function does the replacing, so that a `$` in the inserted
 * text has no special meaning.
 */
const withShapes = (drawing: string) =>
  drawing.replace(/<svg[^>]*>/, (opening) => opening + STYLE + sharedShapes);

const readDrawing = (file: string) => withShapes(readFileSync(join(DESIGN, file), 'utf8'));

/**
 * The viewBox stays at 24 whatever the size, so a size of 32 enlarges the same drawing by a third.
 */
function drawing24(content: string, size = 24) {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 24 24">${STYLE}${content}</svg>`;
}

/**
 * `accent` and `paper` are places in the glyph's list of shapes, counted from 0 in the order of
 * its file; each must exist there.
 */
function lineIcon(name: string, glyph: string, color: string, accent?: number, paper?: number) {
  const source = readFileSync(join(LINE_ICONS, `${glyph}.svg`), 'utf8');
  const shapes = source.match(/<(path|rect|circle|line|polyline|ellipse) [^>]*>/g) ?? [];
  // Compared with undefined because place 0, the first shape, is a valid choice.
  const filled = (kind: string, place?: number) =>
    place === undefined ? '' : `<g class="${kind}">${shapes[place]}</g>`;
  const lines = `<g fill="none" stroke="${color}" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round">${shapes.join('')}</g>`;
  const size = keypadIcons.includes(name) ? 32 : 24;
  // Later shapes cover earlier ones: paper lies over accent, and the lines stay visible on top.
  return drawing24(filled('accent', accent) + filled('paper', paper) + lines, size);
}

/**
 * The anchor centres the letters across only; `y` is their baseline and so lies below the middle.
 */
const letteredDisc = (letters: string) =>
  drawing24(
    `<circle class="ground" cx="12" cy="12" r="11" /><text x="12" y="15.7" class="ink" font-size="10.5" text-anchor="middle">${letters}</text>`,
  );

/**
 * System fonts are left out so that letters look the same on every machine.
 */
const font = {
  loadSystemFonts: false,
  fontFiles: [LETTERS],
  defaultFontFamily: basename(LETTERS, '.ttf'),
};
/**
 * A density of 2 draws a 24 unit icon at 48 pixels.
 */
const draw = (source: string, density = 1) =>
  new Resvg(source, { font, fitTo: { mode: 'zoom', value: density } }).render();

/** All that a drawing takes from elsewhere is written into it. */
const drawSvg = (source: string) =>
  new Resvg(source, { font }).toString().replace(/>\s+</g, '><').replace('<defs/>', '');

/**
 * Keyed by picture name: where two groups share a name, the later one wins, and drawings from
 * design/pictures come last.
 */
const sources: Record<string, string> = {};
for (const [color, icons] of Object.entries(lineIcons)) {
  for (const [name, glyph] of Object.entries(icons)) sources[name] = lineIcon(name, glyph, color);
}
for (const [name, { glyph, accent, paper, color = colors.black }] of Object.entries(chosenIcons)) {
  sources[name] = lineIcon(name, glyph, color, accent, paper);
}
for (const [name, letters] of Object.entries(appLetters)) sources[name] = letteredDisc(letters);
for (const file of readdirSync(join(DESIGN, 'pictures'))) {
  sources[basename(file, '.svg')] = readDrawing(`pictures/${file}`);
}

/**
 * Everything is drawn into memory first, so a drawing that fails stops the script while the old
 * pictures are still in place.
 */
const files: Record<string, string | Buffer> = {};
for (const [name, source] of Object.entries(sources)) {
  const file = `${LARGE.includes(name) ? 'images' : 'icons'}/${name}`;
  files[`${file}.png`] = encodePng(draw(source));
  files[`${file}@2x.png`] = encodePng(draw(source, 2));
  files[`${file}@3x.png`] = encodePng(draw(source, 3));
  files[`${file}.svg`] = drawSvg(source);
}
// These get a single PNG in the drawing's own size.
for (const file of readdirSync(join(DESIGN, 'app'))) {
  files[`app/${basename(file, '.svg')}.png`] = encodePng(draw(readDrawing(`app/${file}`)));
}
for (const [name, animation] of Object.entries(animations)) {
  // A part is only a fragment; it needs an svg tag around it, because withShapes puts the styles
  // and shared shapes behind that tag.
  const toPaths = (part: string) =>
    drawSvg(withShapes(`<svg xmlns="http://www.w3.org/2000/svg">${part}</svg>`));
  files[`animations/${name}.json`] = JSON.stringify(bodymovinOf(animation, toPaths));
}

// Clearing the folder also removes pictures whose source is gone, so nothing made by hand can be
// kept there.
rmSync(PICTURES, { recursive: true, force: true });
for (const [file, content] of Object.entries(files)) {
  mkdirSync(dirname(join(PICTURES, file)), { recursive: true });
  writeFileSync(join(PICTURES, file), content);
}
// encodeIco stores width and height in one byte each, so this drawing must not be larger than 256
// pixels.
writeFileSync(join(ROOT, 'public/favicon.ico'), encodeIco(draw(readDrawing('favicon.svg'))));
