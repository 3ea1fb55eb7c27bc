import { Linking } from 'react-native';

import type { Links } from './links.types';

export const links: Links = {
  open: async (url) => {
    await Linking.openURL(url);
  },
};
