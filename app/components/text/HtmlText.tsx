/*
 * Turns HTML into blocks with `readHtml` and draws them in a column. Each block puts its parts
 * into one outer `Text`, so that bold words and links wrap along with the sentence around them.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { face } from './FontFamily';
import { type HtmlBlock, type HtmlPart, readHtml } from './readHtml';
import { Text } from './Text';
import { WebLink } from './WebLink';

/**
 * A look that does not apply leaves `false` or `undefined` in the list, which React Native skips.
 */
const lookOf = ({ isBold, isItalic }: HtmlPart) => [isBold && styles.bold, isItalic && styles.italic];

const Parts = ({ parts }: Pick<HtmlBlock, 'parts'>) =>
  parts.map((part, index) =>
    part.link ? (
      <WebLink key={index} isPart address={part.link}>
        {part.text}
      </WebLink>
    ) : (
      <Text key={index} kind="part" style={lookOf(part)}>
        {part.text}
      </Text>
    ),
  );

/**
 * Depths 0 and 1 are not indented, depth 3 gets 32. An item without a marker still draws the
 * empty, hidden text: its minimum width of 20 keeps the words in line with the items that have
 * one.
 */
const Block = ({ kind, depth, marker, parts }: HtmlBlock) => (
  <View style={[styles.block, depth > 0 && { paddingStart: 16 * (depth - 1) }]}>
    {kind === 'item' && (
      <Text aria-hidden={!marker} style={styles.marker}>
        {marker}
      </Text>
    )}
    <Text
      kind={kind === 'heading' ? 'strong' : 'body'}
      role={kind === 'heading' ? 'heading' : undefined}
      style={styles.text}
    >
      <Parts parts={parts} />
    </Text>
  </View>
);

/** A text that a service writes as HTML, in the application's own look. */
export const HtmlText = ({ html }: { html: string }) => {
  // Parses again only for another `html`, not at each drawing.
  const blocks = useMemo(() => readHtml(html), [html]);
  return (
    <View style={styles.column}>
      {blocks.map((block, index) => (
        <Block key={index} {...block} />
      ))}
    </View>
  );
};

/**
 * May stand below the components, as they read it only when they are drawn.
 */
const styles = StyleSheet.create({
  column: { gap: 8 },
  block: { flexDirection: 'row' },
  marker: { minWidth: 20 },
  /** Else a long word would reach beyond the edge. */
  text: { flex: 1, minWidth: 0, lineHeight: 22 },
  bold: face.bold,
  italic: { fontStyle: 'italic' },
});
