import { Button } from '../../components/common/Button';
import { localeStrings } from '../../localization/localeStrings';
import { responseModalStyle as styles } from '../styles/responseModalStyle';

interface Props {
  /** Another question follows. */
  hasNext: boolean;
  isEnabled?: boolean;
  onPress: () => void;
}

export const SubmitButton = ({ hasNext, isEnabled = true, onPress }: Props) => (
  <Button
    automationId={hasNext ? 'NextResponse' : 'SubmitResponse'}
    text={hasNext ? localeStrings.nextCapsText : localeStrings.sendResponse}
    isDisabled={!isEnabled}
    buttonStyle={[styles.submitButton, !isEnabled && styles.submitButtonDisabled]}
    handlePress={onPress}
  />
);
