import { type TypedUseSelectorHook, useSelector } from 'react-redux';

import type { RootState } from './types';

export const useAppSelector: TypedUseSelectorHook<RootState> = useSelector;
