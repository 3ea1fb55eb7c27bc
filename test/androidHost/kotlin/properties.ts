import { type Parameter, readParameters } from './parameters';
import type { Source } from './sources';

type Setter = [name: string, value: Parameter];

/** The classes that a class builds on. */
const parentsOf = ({ className, text }: Source): string[] => {
  const [header = ''] = new RegExp(`class ${className}\\b[^{]*`).exec(text) ?? [];
  const plain = header.replace(/\([^()]*(\([^()]*\)[^()]*)*\)|<[^{]*?>/g, '');
  return /(?::|extends)([^{]*)/.exec(plain)?.[1]?.match(/\w+/g) ?? [];
};

/** `@ReactProp(name = "colour") fun setColour(view: MapView, colour: String?)` */
const marked =
  /@ReactProp(?:Group)?\(([^)]*)\)\s*(?:@[\w.]+(?:\([^)]*\))?\s*)*(?:[\w ]+ )?(?:fun|void)\s+\w+\(([^)]*)\)/g;

/** Where an interface is generated, its setters go without the mark. */
const unmarked = /(?:fun|void)\s+set(\w)(\w*)\(([^),]*,[^),]*),?\s*\)/g;

/** What the setters of a native view want: its own, and those of all classes that it builds on. */
export const createSetterReader = (sources: Source[]) => {
  const byClass = new Map(sources.map((source) => [source.className, source]));
  const common = byClass.get('ViewProps')?.text ?? '';

  /** Many names stand in a list of their own: ViewProps.OPACITY is "opacity". */
  const namesIn = (text: string): string[] =>
    [...text.matchAll(/"(\w+)"|ViewProps\.(\w+)/g)].flatMap(
      ([, name, constant]) => name ?? new RegExp(`\\b${constant}\\b[^"\\n]*"(\\w+)"`).exec(common)?.[1] ?? [],
    );
  const withValue = (names: string[], list: string): Setter[] => {
    const value = readParameters(list).at(-1);
    return value ? names.map((name) => [name, value]) : [];
  };
  const settersOf = (source: Source): Setter[] => [
    ...parentsOf(source).flatMap((parent) => {
      const known = byClass.get(parent);
      return known && known !== source ? settersOf(known) : [];
    }),
    ...[...source.text.matchAll(marked)].flatMap(([, names = '', list = '']) =>
      withValue(namesIn(names), list),
    ),
    ...[...source.text.matchAll(unmarked)].flatMap(([, first = '', rest = '', list = '']) =>
      withValue([first.toLowerCase() + rest], list),
    ),
  ];
  return settersOf;
};
