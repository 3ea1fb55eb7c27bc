import { RefreshControl as SystemRefreshControl } from 'react-native';

import type { RefreshControl as PlatformRefreshControl } from './RefreshControl.types';

export const RefreshControl: PlatformRefreshControl = (properties) => (
  <SystemRefreshControl {...properties} />
);
