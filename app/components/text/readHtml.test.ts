import { type HtmlBlock, readHtml } from './readHtml';

const show = ({ kind, depth, marker, parts }: HtmlBlock): string =>
  [kind, depth || undefined, marker, parts.map(({ text }) => text).join('')]
    .filter((piece) => piece !== undefined)
    .join(' ');

it.each<[string, string, string[]]>([
  ['text without any tag', 'Fish &amp; chips\n  today', ['paragraph Fish & chips today']],
  [
    'paragraphs and headings',
    '<h2>Crime</h2>\n<p>Low. </p><p> </p><p>Rising<br/>fast</p>',
    ['heading Crime', 'paragraph Low.', 'paragraph Rising\nfast'],
  ],
  [
    'lists in lists',
    '<p>Take:</p><ol><li>water<ul><li>still</li></ul></li><li><p>food</p><p>cold</p></li></ol>',
    ['paragraph Take:', 'item 1 1. water', 'item 2 • still', 'item 1 2. food', 'item 1 cold'],
  ],
  [
    'a table',
    '<table><tr><th>Police</th><td>112</td></tr><tr><td>Fire</td><td>118</td></tr></table>',
    ['paragraph Police · 112', 'paragraph Fire · 118'],
  ],
  [
    'scripts, styles and unclosed tags',
    '<style>p{}</style><p>Stay<script>steal()</script> <b>in',
    ['paragraph Stay in'],
  ],
  ['nothing', '<div> </div>', []],
])('reads %s', (_case, html, blocks) => expect(readHtml(html).map(show)).toEqual(blocks));

it('keeps what stands out, and only links to pages', () => {
  const html =
    'See <a href="https://who.int/a">the <b>WHO</b></a>, <a href="javascript:x()">this</a> or <a href="tel:1">call</a>.';
  const [block] = readHtml(html);
  expect(block?.parts.filter(({ link, isBold }) => link ?? isBold)).toEqual([
    expect.objectContaining({ text: 'the ', link: 'https://who.int/a', isBold: false }),
    expect.objectContaining({ text: 'WHO', link: 'https://who.int/a', isBold: true }),
  ]);
});
