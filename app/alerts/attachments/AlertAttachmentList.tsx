import { memo, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { HttpStatusCode } from '../../core/config/HttpStatusCode';
import { localeStrings } from '../../localization/localeStrings';
import { AlertCard } from '../detail/AlertCard';
import { type AttachmentProblem, openAttachment } from './openAttachment';

const FileIcon = drawing(() => require('../../assets/images/Vaultel_icon.png'));

interface AlertAttachmentItemProps {
  fileId: string;
  /** The place in the list, from 0. */
  index: number;
  onProblem: (problem: AttachmentProblem | undefined) => void;
}

/** One file. Its name stays untold until it is opened. */
const AlertAttachmentItem = memo(function AlertAttachmentItem({
  fileId,
  index,
  onProblem,
}: AlertAttachmentItemProps) {
  const [open, isOpening] = useSingleRun(async () => onProblem(await openAttachment(fileId)));
  return (
    <Touchable
      {...testProperties(`conAlertAttachmentItem${index ? `-${index}` : ''}`, true)}
      role="button"
      style={styles.file}
      onPress={() => void open()}
    >
      <FileIcon {...testProperties('imgAttachmentIcon')} style={styles.fileIcon} />
      <Text kind="label" id="textAttachmentName" color="primary" numberOfLines={1} style={styles.fileName}>
        {localeStrings.vaultelAttachmentProtectedName}
      </Text>
      {isOpening && <ActivityIndicator size="large" color={Colors.primary} />}
    </Touchable>
  );
});

const textsFor = (problem: AttachmentProblem) => {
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
  return { title: localeStrings.error, description: localeStrings.genericErrorMessage };
};

interface AttachmentProblemDialogProps {
  problem: AttachmentProblem | undefined;
  onClose: () => void;
}

/** Tells why a file can't be opened. */
const AttachmentProblemDialog = ({ problem, onClose }: AttachmentProblemDialogProps) => {
  const texts = problem === undefined ? undefined : textsFor(problem);
  const ok = { text: localeStrings.okText, autoText: 'Ok', isDefault: true, onPressButton: onClose };
  return <AlertDialog visible={Boolean(texts)} {...texts} listButtons={[ok]} />;
};

interface Props {
  vaultelAttachments: readonly { fileId: string }[];
}

/** The protected files of an alert. */
export const AlertAttachmentList = ({ vaultelAttachments }: Props) => {
  const [problem, setProblem] = useState<AttachmentProblem>();
  return (
    <AlertCard name="Attachment" heading={localeStrings.attachmentCardTitle}>
      {vaultelAttachments.map(({ fileId }, index) => (
        <AlertAttachmentItem key={fileId} fileId={fileId} index={index} onProblem={setProblem} />
      ))}
      <AttachmentProblemDialog problem={problem} onClose={() => setProblem(undefined)} />
    </AlertCard>
  );
};

const styles = StyleSheet.create({
  file: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Padding.Small,
    marginTop: Padding.Small,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.buttonTextColor,
  },
  fileIcon: { width: 18, height: 20 },
  fileName: { flex: 1 },
});
