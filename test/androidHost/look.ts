import type { ViewNode } from './views';

/** What lies below a dialog, or isn't drawn, can be neither seen nor touched. */
const isOutOfReach = ({ props }: ViewNode): boolean =>
  props.display === 'none' || props.importantForAccessibility === 'no-hide-descendants';

interface Sight {
  /** What a finger meets there. */
  node: ViewNode;
  /** Letters that somebody can read. */
  words?: string;
}

const look = (node: ViewNode, parent: ViewNode): Sight[] => {
  if (isOutOfReach(node)) return [];
  // The letters lie in a node of their own, which can't be touched.
  if (node.name === 'RCTRawText') return [{ node: parent, words: String(node.props.text) }];
  return [{ node }, ...node.children.flatMap((child) => look(child, node))];
};

const fits = ({ node: { props }, words }: Sight, what: string | RegExp): boolean => {
  if (typeof what !== 'string') return what.test(words ?? '');
  return words === what || props.accessibilityLabel === what || String(props.testID).endsWith(`:id/${what}`);
};

/** The view with that text or automation id; of several the one on top. */
export const findView = (roots: ViewNode[], what: string | RegExp): ViewNode | undefined =>
  roots.flatMap((root) => look(root, root)).findLast((sight) => fits(sight, what))?.node;

/** All words on the screen, from top to bottom. */
export const wordsOn = (roots: ViewNode[]): string[] =>
  roots.flatMap((root) => look(root, root)).flatMap(({ words }) => words ?? []);
