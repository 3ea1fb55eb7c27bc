export const Environment = Object.freeze({
  Dev: 'Dev',
  Prod: 'Prod',
  ProdEU: 'ProdEU',
  Beta: 'Beta',
  Stack: 'Stack',
  Integration: 'Integration',
  Dodiziru: 'Dodiziru',
} as const);
export type Environment = (typeof Environment)[keyof typeof Environment];
