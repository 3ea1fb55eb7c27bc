import type { ReactNode } from 'react';

import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { settingsStyles } from './settingsStyles';

interface Props {
  automationId: string;
  /** Takes the place of the chevron. */
  icon?: ReactNode;
  disabled?: boolean;
  disableChevron?: boolean;
}

/** What stands at the end of a row that leads somewhere. */
export const Icon = ({ automationId, icon, disabled = false, disableChevron = false }: Props) => {
  if (disabled || disableChevron) return null;
  return (
    icon ?? (
      <SVGImageAssets.Chevron
        {...testProperties(`icon${automationId}Item`)}
        style={settingsStyles.sectionItemStyle.icon}
      />
    )
  );
};
