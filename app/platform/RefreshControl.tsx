import { RefreshControl as SystemRefreshControl } from 'react-native';

import type { RefreshControl as PlatformRefreshControl } from './refreshControl.types';

export const RefreshControl: PlatformRefreshControl = (properties) => (
  <SystemRefreshControl {...properties} />
);
