const feature = '^app/(auth|alerts|dashboard|safety|checkin|risk-intelligence|travel|settings)/';
const runtime = { dependencyTypesNot: ['type-only'] };

const rules = {
  'platform-stands-alone': [
    { path: '^app/platform/' },
    { path: '^app/', pathNot: '^app/(platform|assets)/' },
  ],
  'no-circles': [{}, { circular: true, viaOnly: runtime }],
  'core-knows-no-feature': [{ path: '^app/(core|components|localization)/' }, { path: feature, ...runtime }],
  'areas-meet-in-shared': [
    { path: feature },
    { path: feature, pathNot: ['^app/$1/', '^app/[^/]+/(shared/|types\\.ts$)'] },
  ],
  'reducers-are-pure': [
    { path: 'Reducer\\.ts$', pathNot: '^app/start/' },
    { pathNot: ['^app/core/(config|store|utils)/', 'Reducer\\.ts$', 'types\\.ts$'], ...runtime },
  ],
};

const web = process.env.TWIN === 'web';

module.exports = {
  forbidden: Object.entries(rules).map(([name, [from, to]]) => ({ name, severity: 'error', from, to })),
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
