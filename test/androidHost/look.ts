import type { ViewNode } from './run/views';

/** What lies below a dialog, or isn't drawn, can be neither seen nor touched. */
const isOutOfReach = ({ props }: ViewNode): boolean =>
  props.display === 'none' || props.importantForAccessibility === 'no-hide-descendants';

interface Sight {
  /** What a finger meets there. */
  node: ViewNode;
  /** Letters that somebody can read. */
  words?: string;
  /** Part of a button that takes no presses now. */
  isShut: boolean;
}

const isDisabled = ({ props }: ViewNode): boolean =>
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true;

const look = (node: ViewNode, parent = node, isBelowShut = false): Sight[] => {
  if (isOutOfReach(node)) return [];
  const isShut = isBelowShut || isDisabled(node);
  // The letters lie in a node of their own, which can't be touched.
  if (node.name === 'RCTRawText') return [{ node: parent, words: String(node.props.text), isShut }];
  return [{ node, isShut }, ...node.children.flatMap((child) => look(child, node, isShut))];
};

/** Nobody looks for capitals: the application writes many buttons in them. */
const fits = ({ node: { props }, words }: Sight, what: string): boolean =>
  words?.toLowerCase() === what.toLowerCase() ||
  props.accessibilityLabel === what ||
  String(props.testID).endsWith(`:id/${what}`);

/** What has that text or automation id; of several the one on top. */
export const findSight = (roots: ViewNode[], what: string): Sight | undefined =>
  roots.flatMap((root) => look(root)).findLast((sight) => fits(sight, what));

/** All words on the screen, from top to bottom. */
export const wordsOn = (roots: ViewNode[]): string[] =>
  roots.flatMap((root) => look(root)).flatMap(({ words }) => words ?? []);
