import { buildOnce } from './buildOnce';

const target = 'dist/android';
const compilers: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };
const compiler = `node_modules/hermes-compiler/hermesc/${compilers[process.platform] ?? 'linux64-bin'}/hermesc`;

/** What Gradle puts into a release: the script, and the bytecode that the phone's engine gets of it. */
export const androidBuild = { script: `${target}/index.android.bundle`, bytecode: `${target}/index.hbc` };

export const exportAndroid = (): Promise<void> => {
  const { script, bytecode } = androidBuild;
  const bundle = `npx expo export:embed --platform android --dev false --minify false --entry-file index.ts`;
  const commands = [
    `${bundle} --bundle-output ${script}`,
    `${compiler} -w -emit-binary -O -out ${bytecode} ${script}`,
  ];
  return buildOnce({ target, reader: 'phones', commands });
};
