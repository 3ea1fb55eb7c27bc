/** Functions by their names, and values that are there without a call. */
export type ModuleContent = Record<string, unknown>;

/** What the phone offers to the script. */
export interface Modules {
  /** React Native's own kind: a promise, a value, or callbacks among the parameters. */
  react?: Record<string, ModuleContent>;
  /** In C++, and so called in the script's own turn. */
  direct?: Record<string, ModuleContent>;
  expo?: Record<string, ModuleContent>;
}
