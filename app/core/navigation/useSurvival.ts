import { useEffect, useEffectEvent } from 'react';

import type { ScreenNavigation } from './ScreenEntry';

interface Screen {
  navigation: ScreenNavigation;
}

/**
 * Keeps what a person has typed. A screen that another one covers is taken down, and begins anew from its parameters: what
 * is given here is put there as the screen is covered. The screen's state starts from them.
 */
export const useSurvival = <Props extends Screen>(
  { navigation }: Props,
  typed: Partial<Omit<Props, 'navigation'>>,
): void => {
  const keep = useEffectEvent(() => navigation.setParams(typed));
  useEffect(() => navigation.addListener('blur', () => keep()), [navigation]);
};
