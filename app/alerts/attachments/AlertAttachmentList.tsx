import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { signInAgain } from '../../auth/shared/signInAgain';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { useIsOffline } from '../../components/screen/OfflineBanner';
import { Spinner } from '../../components/screen/Spinner';
import { useIsHere } from '../../components/screen/useIsHere';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { drawing } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import type { ParamsOf } from '../../core/navigation/RouteParamKeys';
import { screenNames } from '../../core/navigation/screenNames';
import { session } from '../../core/session/session';
import { ownerOf } from '../../core/session/sessionReducer';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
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
  const isHere = useIsHere();
  const [open, isOpening] = useSingleRun(async () => onProblem(await openAttachment(fileId, isHere)));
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
      {isOpening && <Spinner aria-hidden size="large" color={Colors.primary} />}
    </Touchable>
  );
});

const describe = (problem: AttachmentProblem): [title: string, description: string] => {
  const { error, genericErrorMessage, offlineConnectionTitle, offlineConnectionMessage } = localeStrings;
  const texts: Record<AttachmentProblem, [string, string]> = {
    notThere: [localeStrings.fileUnavailableTitle, localeStrings.fileUnavailableDescription],
    notAllowed: [localeStrings.fileForbiddenTitle, localeStrings.fileForbiddenDescription],
    signedOut: [localeStrings.alertAttachmentPopupTitle, localeStrings.alertAttachmentPopupDescription],
    offline: [offlineConnectionTitle, offlineConnectionMessage],
    failed: [error, genericErrorMessage],
  };
  return texts[problem];
};

interface AttachmentProblemDialogProps {
  problem: AttachmentProblem | undefined;
  onClose: () => void;
  onSignIn: () => void;
}

/** Tells why a file can't be opened, and offers the sign-in that opens it. */
const AttachmentProblemDialog = (props: AttachmentProblemDialogProps) => {
  const { problem, onClose, onSignIn } = props;
  const [title, description] = problem ? describe(problem) : [];
  const { okText, listButtonsConfirm, cancelText } = localeStrings;
  const isProtected = problem === 'signedOut';
  const listButtons = isProtected
    ? [
        {
          text: listButtonsConfirm,
          autoText: 'ConfirmSignOut',
          isDefault: true,
          onPressButton: onSignIn,
        },
        { text: cancelText, autoText: 'Cancel', onPressButton: onClose },
      ]
    : [{ text: okText, autoText: 'Ok', isDefault: true, onPressButton: onClose }];
  return (
    <AlertDialog
      visible={Boolean(problem)}
      title={title}
      description={description}
      listButtons={listButtons}
    />
  );
};

/** People who are signed in at the console have the files already. */
const useMaySignInForFiles = (): boolean => useAppSelector((state) => state.sessionReducer.who !== 'sender');

interface Props {
  vaultelAttachments: readonly { fileId: string }[];
  /** What opens the alert again. */
  alert: ParamsOf<'AlertDetail'>;
  /** In the panel of the map, which is a card itself. */
  isPlain?: boolean;
}

/** The protected files of an alert. */
export const AlertAttachmentList = ({ vaultelAttachments, alert, isPlain }: Props) => {
  const [problem, setProblem] = useState<AttachmentProblem>();
  const maySignIn = useMaySignInForFiles();
  const isOffline = useIsOffline();
  const dispatch = useAppDispatch();
  /** They sign in where the files know them, and then find the alert again. */
  const signIn = () => {
    if (isOffline) return setProblem('offline');
    setProblem(undefined);
    const id = ownerOf(session.current) ?? '';
    return dispatch(signInAgain({ screenName: screenNames.AlertDetail, id, props: { ...alert } }));
  };
  return (
    <AlertCard name="Attachment" isPlain={isPlain} heading={localeStrings.attachmentCardTitle}>
      {vaultelAttachments.map(({ fileId }, index) => (
        <AlertAttachmentItem key={fileId} fileId={fileId} index={index} onProblem={setProblem} />
      ))}
      {maySignIn && (
        <Touchable {...testProperties('lnkAuth', true)} role="link" style={styles.signIn} onPress={signIn}>
          <Text kind="badge" id="txtAuthenticateLink" color="primary" style={styles.signInText}>
            {localeStrings.attachmentCardAuthenticateLink}
          </Text>
        </Touchable>
      )}
      <AttachmentProblemDialog problem={problem} onClose={() => setProblem(undefined)} onSignIn={signIn} />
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
  signIn: { alignSelf: 'center', marginTop: Padding.Small, padding: Padding.Small },
  signInText: { textAlign: 'center' },
});
