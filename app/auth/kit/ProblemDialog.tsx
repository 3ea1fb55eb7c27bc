import { renderAlertPopup, renderOfflinePopup } from '../../components/dialogs/renderPopup';
import { localeStrings } from '../../localization/localeStrings';

interface Props {
  /** Anything else needs no dialog. */
  problem?: string;
  onClose: () => void;
}

/** Says that a step of the sign-in came to nothing for a reason that lies beyond the person's entry. */
export const ProblemDialog = ({ problem, onClose }: Props) => {
  if (problem === 'noReply') return renderOfflinePopup(true, onClose);
  const { error, genericErrorMessage } = localeStrings;
  return renderAlertPopup(problem === 'failed', error, genericErrorMessage, onClose);
};
