import { useState } from 'react';
import { Text, View } from 'react-native';

import { testProperties } from '../../components/styles/testProperties';
import { localeStrings } from '../../localization/localeStrings';
import { alertDetailStyle as styles } from '../styles/alertDetailStyle';
import { AlertAttachmentItem } from './AlertAttachmentItem';
import { AttachmentProblemDialog } from './AttachmentProblemDialog';
import type { AttachmentProblem } from './openAttachment';

interface Props {
  vaultelAttachments: readonly { fileId: string }[];
}

/** The protected files of an alert. */
export const AlertAttachmentList = ({ vaultelAttachments }: Props) => {
  const [problem, setProblem] = useState<AttachmentProblem>();
  return (
    <View {...testProperties('conAttachmentCard', true)} style={styles.card}>
      <Text {...testProperties('txtAttachmentCardHeading')} style={styles.cardHeading}>
        {localeStrings.attachmentCardTitle}
      </Text>
      {vaultelAttachments.map(({ fileId }, index) => (
        <AlertAttachmentItem key={fileId} fileId={fileId} index={index} onProblem={setProblem} />
      ))}
      <AttachmentProblemDialog problem={problem} onClose={() => setProblem(undefined)} />
    </View>
  );
};
