import { StyleSheet } from 'react-native';

type Styles = Record<string, object>;

/**
 * In the browser each style becomes rules of the page. Made when a component first uses it, those of pages, cards and
 * states that a start doesn't show cost it nothing.
 */
const areMadeOnDemand = (): void => {
  const create = StyleSheet.create as (styles: Styles) => Styles;
  const createOnDemand = (styles: Styles): Styles => {
    const made: Styles = {};
    for (const name of Object.keys(styles))
      Object.defineProperty(made, name, {
        configurable: true,
        enumerable: true,
        get: () => {
          const { [name]: value } = create({ [name]: styles[name] ?? {} });
          Object.defineProperty(made, name, { value, enumerable: true });
          return value;
        },
      });
    return made;
  };
  Object.assign(StyleSheet, { create: createOnDemand });
};

export const styleSheets = { areMadeOnDemand };
