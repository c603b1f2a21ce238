/**
 * Keeps the house in order: imports go down the floors only, a feature takes from another one only
 * what that offers, neither files nor features import each other in a circle, what belongs to no
 * feature imports none, and each platform module has both sides.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import ts from 'typescript';

const SOURCE = join(import.meta.dirname, '..', 'src');

/** The first folder that fits decides; what it may import stands on its own floor or below. */
const FLOORS: [folder: RegExp, floor: number][] = [
  [/^platform\//, 1],
  [/^app\/config\/|^screens\/[^/]+\/model\//, 2],
  [/^app\/(store|navigation|analytics)\//, 3],
  [/^api\//, 4],
  [/^components\//, 5],
  [/^screens\//, 6],
  [/^app\/root\//, 7],
  // What tests share.
  [/^testing\//, 8],
];
const OFFERED = /^screens\/(shared|[^/]+\/(model|popups|shared))\//;
/** Made for any feature. */
const COMMON = /^(components|screens\/shared)\//;
/** The features that the business ties together: only these may import each other. */
const TIES = ['sale eshop-orders', 'sale home-internet'];

const floorOf = (file: string) => FLOORS.find(([folder]) => folder.test(file))?.[1] ?? 0;
const featureOf = (file: string) => /^screens\/([^/]+)\//.exec(file)?.[1];

const files = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
  .sort();
const known = new Set(files);

/** A name without ending stands for every platform's file of that name. */
function filesNamed(path: string) {
  const endings = ['.ts', '.tsx', '.native.ts', '.native.tsx', '.web.ts', '.web.tsx'];
  const named = [path, join(path, 'index')].flatMap((name) => endings.map((end) => name + end));
  return [path, ...named].filter((file) => known.has(file));
}

function importsOf(file: string) {
  const text = readFileSync(join(SOURCE, file), 'utf8');
  // A platform's side takes its types from the module's own file, not from the other side.
  const ownModule = /^(.*)\.(native|web)\.tsx?$/.exec(file)?.[1];
  const typesOnly = new Set(
    [...text.matchAll(/import type [^;]* from '([^']+)'/g)].map(([, name]) => name),
  );
  return ts.preProcessFile(text, true, true).importedFiles.flatMap(({ fileName }) => {
    if (fileName.startsWith('@/')) return filesNamed(fileName.slice(2));
    if (!fileName.startsWith('.')) return [];
    const path = join(dirname(file), fileName);
    const isOfTypes = path === ownModule || typesOnly.has(fileName);
    const types = [`${path}.ts`, `${path}.tsx`].find((name) => known.has(name));
    return isOfTypes && types ? [types] : filesNamed(path);
  });
}

const imports = new Map(files.map((file) => [file, importsOf(file).filter((to) => to !== file)]));
const featureImports = new Map<string, Set<string>>();
const faults: string[] = [];

for (const [file, targets] of imports) {
  for (const target of targets) {
    if (floorOf(target) > floorOf(file))
      faults.push(`${file} imports ${target} from a floor above`);
    if (COMMON.test(file) && featureOf(target) && !COMMON.test(target)) {
      faults.push(`${file} imports ${target}, though it belongs to no feature`);
    }
    const [own, other] = [featureOf(file), featureOf(target)];
    if (!own || !other || own === other) continue;
    if (!OFFERED.test(target)) {
      faults.push(`${file} imports ${target}, which that feature does not offer`);
    }
    if (!TIES.includes(`${own} ${other}`) && !TIES.includes(`${other} ${own}`)) {
      featureImports.set(own, (featureImports.get(own) ?? new Set()).add(other));
    }
  }
}

/** A feature, or else a floor's folder: within it imports are relative, beyond it they begin with "@/". */
const homeOf = (file: string) => /^(screens\/)?[^/]+/.exec(file)?.[0];

for (const file of files) {
  const text = readFileSync(join(SOURCE, file), 'utf8');
  for (const [, name = ''] of text.matchAll(/from '(\.\.\/[^']+)'/g)) {
    if (homeOf(join(dirname(file), name)) !== homeOf(file)) {
      faults.push(`${file} climbs out to ${name}, which is to be named by "@/"`);
    }
  }
  if (floorOf(file) === 0) faults.push(`${file} stands on no floor`);
  if (/^screens\/[^/]+\/shared\/.*Screen\.tsx$/.test(file)) {
    faults.push(`${file} is a screen, which only the root may take from another feature`);
  }
}

function findCircles(graph: Map<string, Iterable<string>>, fault: string) {
  const finished = new Set<string>();
  function follow(name: string, trail: string[]) {
    const start = trail.indexOf(name);
    if (start >= 0) faults.push(`${fault}: ${[...trail.slice(start), name].join(' -> ')}`);
    if (start >= 0 || finished.has(name)) return;
    for (const target of graph.get(name) ?? []) follow(target, [...trail, name]);
    finished.add(name);
  }
  for (const name of graph.keys()) follow(name, []);
}
findCircles(imports, 'import circle');
findCircles(featureImports, 'features import each other');

for (const file of files) {
  const [, name, side] = /^(platform\/.*)\.(native|web)\.tsx?$/.exec(file) ?? [];
  const other = side === 'native' ? 'web' : 'native';
  if (name && filesNamed(`${name}.${other}`).length === 0) {
    faults.push(`${file} has no ${other} side`);
  }
  if (
    /^platform\//.test(file) &&
    !side &&
    /export declare/.test(readFileSync(join(SOURCE, file), 'utf8'))
  ) {
    const bare = file.replace(/\.tsx?$/, '');
    for (const needed of ['native', 'web']) {
      if (filesNamed(`${bare}.${needed}`).length === 0)
        faults.push(`${file} has no ${needed} side`);
    }
  }
}

for (const fault of faults) console.error(fault);
console.log(`${relative(process.cwd(), SOURCE)}: ${files.length} files, ${faults.length} faults`);
process.exitCode = faults.length > 0 ? 1 : 0;
