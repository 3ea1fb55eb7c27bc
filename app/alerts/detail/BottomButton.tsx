/*
 * Wraps the common button in the shared bottom container and gives it the done look; the caller
 * supplies the label, the automation name and the press handler, and no state is kept here.
 */
import { View } from 'react-native';

import { Button } from '../../components/common/Button';
import { buttonStyles } from '../../components/common/buttonStyles';
import { commonLayoutStyle } from '../../components/styles/commonLayoutStyle';

interface Props {
  text: string;
  automationId: string;
  handlePress: () => void;
}

/** The one action of a screen, over its whole width at the bottom. */
export const BottomButton = ({ text, automationId, handlePress }: Props) => (
  <View style={commonLayoutStyle.bottomButtonContainer}>
    <Button
      automationId={automationId}
      text={text}
      buttonStyle={buttonStyles.doneButton}
      textStyle={buttonStyles.doneButtonText}
      handlePress={handlePress}
    />
  </View>
);
