const areas = [
  'auth',
  'alerts',
  'dashboard',
  'map',
  'safety',
  'checkin',
  'risk-intelligence',
  'travel',
  'settings',
];
const feature = `^app/(${areas.join('|')})/`;
const runtime = { dependencyTypesNot: ['type-only'] };

const rules = {
  'platform-stands-alone': [
    { path: '^app/platform/' },
    { path: '^app/', pathNot: '^app/(platform|assets)/' },
  ],
  'no-circles': [{}, { circular: true, viaOnly: runtime }],
  'core-knows-no-feature': [
    { path: '^app/(core|components|localization|shell)/' },
    { path: feature, ...runtime },
  ],
  'core-draws-nothing': [
    { path: '^app/(core|localization)/' },
    { path: '^app/(components|shell)/', ...runtime },
  ],
  // A panic is declared by an SOS as well as by an alert's question: it has a folder of its own, which both may use.
  'areas-meet-in-shared': [
    { path: feature },
    { path: feature, pathNot: ['^app/$1/', '^app/[^/]+/(shared/|types\\.ts$)', '^app/safety/panic/'] },
  ],
  'reducers-are-pure': [
    { path: 'Reducer\\.ts$', pathNot: '^app/start/' },
    { pathNot: ['^app/core/(config|store|utils)/', 'Reducer\\.ts$', 'types\\.ts$'], ...runtime },
  ],
};

/** What no other area imports goes home. */
const sharedIsShared = areas.map((area) => ({
  name: `${area}-shares-what-others-use`,
  severity: 'error',
  from: { path: '^app/', pathNot: `^app/${area}/` },
  module: { path: `^app/${area}/shared/`, numberOfDependentsLessThan: 1 },
}));

const web = process.env.TWIN === 'web';

module.exports = {
  forbidden: [
    ...Object.entries(rules).map(([name, [from, to]]) => ({ name, severity: 'error', from, to })),
    ...sharedIsShared,
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '\\.test\\.tsx?$' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    // A circle can hide in a twin: the second run reads the browser's files first.
    enhancedResolveOptions: {
      extensions: web ? ['.web.ts', '.web.tsx', '.ts', '.tsx', '.js'] : ['.ts', '.tsx', '.js'],
    },
  },
};
