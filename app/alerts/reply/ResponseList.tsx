import { ScrollView } from 'react-native';

import { ButtonGroup } from '../../components/common/ButtonGroup';
import type { AlertResponseOption } from '../types';

interface Props {
  automationId: string;
  options: readonly AlertResponseOption[];
  onSelected: (option: AlertResponseOption) => unknown;
}

/** One button for each answer, in the order of the alert. */
export const ResponseList = ({ automationId, options, onSelected }: Props) => (
  <ScrollView bounces={false} snapToInterval={25}>
    <ButtonGroup
      automationId={automationId}
      options={options.map((option) => ({ ...option, key: String(option.optionHistoryId) }))}
      onSelected={(option) => void onSelected(option)}
    />
  </ScrollView>
);
