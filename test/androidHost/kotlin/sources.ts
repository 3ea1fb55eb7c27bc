import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

/** A file of the phone's half of a library, in Kotlin or Java. It holds the class of its name. */
export interface Source {
  className: string;
  text: string;
}

const packages = 'node_modules';
const reactNative = join(packages, 'react-native');

/** Folders that aren't built into this application. */
const unused = ['test', 'androidTest', 'build', 'oldarch', 'paper'];

const filesBelow = (folder: string, ending: RegExp): string[] =>
  readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return unused.includes(entry.name) ? [] : filesBelow(path, ending);
    return ending.test(entry.name) ? [path] : [];
  });

/** Libraries with a half of their own on the phone. */
const nativePackages = (): string[] =>
  readdirSync(packages)
    .flatMap((name) =>
      name.startsWith('@') ? readdirSync(join(packages, name)).map((part) => join(name, part)) : name,
    )
    .map((name) => join(packages, name))
    .filter((folder) => existsSync(join(folder, 'android')));

export const readSources = (): Source[] =>
  [
    join(reactNative, 'ReactAndroid/src/main/java'),
    ...nativePackages().map((folder) => join(folder, 'android')),
  ]
    .flatMap((folder) => filesBelow(folder, /\.(kt|java)$/))
    .map((path) => ({ className: basename(path).replace(/\.\w+$/, ''), text: readFileSync(path, 'utf8') }));

/** Many names stand in the script's half alone: "NativeBlobModuleSpec" means "BlobModule". */
const readSpecNames = (): Map<string, string> => {
  const folders = [
    join(reactNative, 'src/private'),
    ...nativePackages().map((folder) => join(folder, 'src')),
  ];
  const files = folders
    .filter((folder) => existsSync(folder))
    .flatMap((folder) => filesBelow(folder, /^Native\w+\.(js|ts)$/));
  return new Map(
    files.flatMap((path) => {
      const name = /TurboModuleRegistry\.get\w*(?:<\w+>)?\(\s*['"](\w+)['"]/.exec(
        readFileSync(path, 'utf8'),
      )?.[1];
      return name ? [[`${basename(path).replace(/\.\w+$/, '')}Spec`, name] as const] : [];
    }),
  );
};

/** Where a file says how the script calls it, from the clearest to the last resort. */
const nameExpressions = [
  /@ReactModule\(\s*name = ([\w."]+)/,
  /getName\(\)(?:\s*:\s*String)?\s*(?:=|\{\s*return)\s*([\w."]+)/,
  /\bName\(\s*([\w."]+)\s*\)/,
  /(?::|extends)\s*(Native\w+Spec)\b/,
];

/** By which name the script finds what is written in a file. */
export const nameSources = (sources: Source[]): Map<string, Source> => {
  const specs = readSpecNames();
  const byClass = new Map(sources.map((source) => [source.className, source]));
  const resolve = (expression: string, text: string): string | undefined => {
    if (expression.startsWith('"')) return expression.slice(1, -1);
    const [owner = '', constant = owner] = expression.split('.');
    const known = specs.get(owner);
    if (known) return known;
    const place = constant === owner ? text : (byClass.get(owner)?.text ?? text);
    const value = new RegExp(`\\b${constant}\\b(?:\\s*:\\s*String)?\\s*=\\s*([\\w."]+)`).exec(place)?.[1];
    return value && value !== expression ? resolve(value, place) : undefined;
  };
  return new Map(
    sources.flatMap((source) => {
      const names = nameExpressions.map((pattern) =>
        resolve(pattern.exec(source.text)?.[1] ?? '""', source.text),
      );
      const name = names.find(Boolean);
      return name ? [[name, source] as const] : [];
    }),
  );
};
