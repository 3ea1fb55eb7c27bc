import type { ComponentType } from 'react';

import type { TextDefaultProps, TextDefaults } from './textDefaults.types';

type Toolkit = Record<'Text' | 'TextInput', ComponentType<object>>;

const withDefaults = (Original: ComponentType<object>, defaults: TextDefaultProps): ComponentType<object> => {
  const WithDefaults = (props: object) => <Original {...defaults} {...props} />;
  // TextInput carries the keyboard's state on itself.
  return Object.assign(WithDefaults, Original, { displayName: Original.displayName });
};

export const textDefaults: TextDefaults = {
  // The phone turns "right" round with the layout.
  align: { start: undefined, end: 'right' },
  overflow: 'visible',
  hasPhoneCapitals: true,
  // React no longer reads `defaultProps` of function components, and libraries draw texts too.
  // So the toolkit itself hands out components that add the defaults.
  extend: (defaults) => {
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import could be a copy
    const toolkit: Toolkit = require('react-native');
    for (const name of ['Text', 'TextInput'] as const) {
      const component = withDefaults(toolkit[name], defaults);
      Object.defineProperty(toolkit, name, { configurable: true, enumerable: true, value: component });
    }
  },
};
