import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { localeStrings } from '../../localization/localeStrings';
import type { AttachmentProblem } from './openAttachment';

const textsFor = (problem: AttachmentProblem | undefined) => {
  if (problem === HttpStatusCode.NOT_FOUND)
    return {
      title: localeStrings.fileUnavailableTitle,
      description: localeStrings.fileUnavailableDescription,
    };
  if (problem === HttpStatusCode.FORBIDDEN)
    return { title: localeStrings.fileForbiddenTitle, description: localeStrings.fileForbiddenDescription };
  if (problem === HttpStatusCode.UNAUTHORIZED)
    return {
      title: localeStrings.alertAttachmentPopupTitle,
      description: localeStrings.fileForbiddenDescription,
    };
  return undefined;
};

interface Props {
  problem: AttachmentProblem | undefined;
  onClose: () => void;
}

/** Tells why a file can't be opened. A failure that says nothing to a person shows nothing. */
export const AttachmentProblemDialog = ({ problem, onClose }: Props) => {
  const texts = textsFor(problem);
  const ok = { text: localeStrings.okText, autoText: 'Ok', isDefault: true, onPressButton: onClose };
  return <AlertDialog visible={Boolean(texts)} {...texts} listButtons={[ok]} />;
};
