import { memo } from 'react';
import { ActivityIndicator, Text, TouchableOpacity } from 'react-native';

import { useSingleRun } from '../../components/common/useSingleRun';
import { Colors } from '../../components/styles/Colors';
import { drawing } from '../../components/styles/drawing';
import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { alertAttachmentStyle as styles } from '../styles/alertAttachmentStyle';
import { type AttachmentProblem, openAttachment } from './openAttachment';

const FileIcon = drawing(() => require('../../assets/images/Vaultel_icon.png'));

interface Props {
  fileId: string;
  /** The place in the list, from 0. */
  index: number;
  onProblem: (problem: AttachmentProblem | undefined) => void;
}

/** One file. Its name stays untold until it is opened. */
export const AlertAttachmentItem = memo(function AlertAttachmentItem({ fileId, index, onProblem }: Props) {
  const [open, isOpening] = useSingleRun(async () => onProblem(await openAttachment(fileId)));
  return (
    <TouchableOpacity
      {...testProperties(`conAlertAttachmentItem${index ? `-${index}` : ''}`, true)}
      role="button"
      style={styles.file}
      onPress={() => void open()}
    >
      <FileIcon {...testProperties('imgAttachmentIcon')} style={styles.fileIcon} />
      <Text {...testProperties('textAttachmentName')} numberOfLines={1} style={styles.fileName}>
        {localeStrings.vaultelAttachmentProtectedName}
      </Text>
      {isOpening && <ActivityIndicator size="large" color={Colors.primary} />}
    </TouchableOpacity>
  );
});
