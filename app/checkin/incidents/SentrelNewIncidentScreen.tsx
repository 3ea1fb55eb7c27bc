import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { PageHeader } from '../../components/screen/PageHeader';
import { Colors } from '../../components/styles/Colors';
import { automationText } from '../../components/styles/testProperties';
import { Text } from '../../components/text/Text';
import { Constants } from '../../core/config/Constants';
import { LocationService } from '../../core/location/LocationService';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useSurvival } from '../../core/navigation/useSurvival';
import { showHideDiscardPopup } from '../../core/store/modalActions';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import type { Picture } from '../../platform/device/pictures.types';
import type { SentrelDraft } from '../types';
import { AddPhotoSheet } from './AddPhotoSheet';
import { closePhotos, forgetReport, useKeptDraft } from './keptDraft';
import { PhotosRefusedDialog } from './PhotosRefusedDialog';
import { CountedLabel, ReportField } from './ReportField';
import { withdrawReport } from './sendSentrel';
import { SentrelListPhotos } from './SentrelListPhotos';
import { useReportPhotos } from './useReportPhotos';

const { SENTREL_TITLE_LENGTH, SENTREL_DETAILS_LENGTH, SENTREL_ADDITIONAL_INFO_LENGTH } = Constants;

type Props = ScreenProps<'SentrelNewIncident'>;

/** What is typed. It notes where the phone is as the person begins. */
const useDraft = (detail: SentrelDraft) => {
  const [draft, setDraft] = useState(detail);
  const change = (part: Partial<SentrelDraft>): void => setDraft((current) => ({ ...current, ...part }));
  const isLocated = draft.senderAddress !== undefined;
  useEffect(() => {
    if (isLocated) return;
    void LocationService.getPosition().then((result) => {
      if (!result.success) return;
      const { latitude, longitude } = result.data.coords;
      change({ senderAddress: { latitude, longitude } });
    });
  }, [isLocated]);
  return [draft, change] as const;
};

/** Asks before a report is thrown away on which the person has worked. */
const useDiscard = ({ navigation, detail }: Props, photos: readonly Picture[], hasData: boolean) => {
  const dispatch = useAppDispatch();
  const isAsking = useAppSelector((state) => state.newSentrelReducer.showDiscard);
  useEffect(() => () => void dispatch(showHideDiscardPopup(false)), [dispatch]);
  const ask = (isOpen: boolean) => dispatch(showHideDiscardPopup(isOpen));
  const discard = () => {
    ask(false);
    void forgetReport(detail);
    void dispatch(withdrawReport(detail.id));
    void closePhotos(photos);
    navigation.goBack();
  };
  return {
    isAsking,
    goBack: () => (hasData ? ask(true) : navigation.goBack()),
    keep: () => ask(false),
    discard,
  };
};

const DiscardDialog = ({ isAsking, keep, discard }: ReturnType<typeof useDiscard>) => (
  <AlertDialog
    visible={isAsking}
    title={localeStrings.discardSentrelHeaderTitle}
    description={localeStrings.discardSentrelDescription}
    isHorizontal
    listButtons={[
      { text: localeStrings.cancel, autoText: automationText.cancel, onPressButton: keep },
      {
        text: localeStrings.discardText,
        autoText: automationText.discardText,
        isDefault: true,
        isDestructive: true,
        onPressButton: discard,
      },
    ]}
  />
);

interface FieldsProps {
  draft: SentrelDraft;
  change: (part: Partial<SentrelDraft>) => void;
}

const Fields = ({ draft, change }: FieldsProps) => {
  const { title = '', details = '', sentrelAddressDetail = '' } = draft;
  return (
    <>
      <CountedLabel
        id="IncidentTitle"
        label={localeStrings.newSentrelTitle}
        count={title.length}
        maximum={SENTREL_TITLE_LENGTH}
      />
      <ReportField
        automationId="inpSentrelIncidentTitle"
        label={localeStrings.newSentrelTitle}
        value={title}
        placeholder={localeStrings.newSentrelTitlePlaceholder}
        maximum={SENTREL_TITLE_LENGTH}
        onChange={(text) => change({ title: text })}
      />
      <CountedLabel
        id="IncidentDetails"
        label={localeStrings.newSentrelDetails}
        count={details.length}
        maximum={SENTREL_DETAILS_LENGTH}
      />
      <ReportField
        automationId="inpSentrelIncidentDetails"
        label={localeStrings.newSentrelDetails}
        value={details}
        placeholder={localeStrings.newSentrelDetailsPlaceholder}
        maximum={SENTREL_DETAILS_LENGTH}
        isMultiline
        onChange={(text) => change({ details: text })}
      />
      <Text kind="detail" id="txtSentrelAddressLabel" style={styles.addressLabel}>
        {localeStrings.sentrelAddress}
      </Text>
      <Text kind="strong" id="txtSentrelAddressInfo" style={styles.address}>
        {draft.sentrelAddressInfo}
      </Text>
      <View style={styles.line} />
      <ReportField
        automationId="inpSentrelAddressDetail"
        value={sentrelAddressDetail}
        placeholder={localeStrings.newSentrelAdditionalInfoPlaceholder}
        maximum={SENTREL_ADDITIONAL_INFO_LENGTH}
        onChange={(text) => change({ sentrelAddressDetail: text })}
      />
    </>
  );
};

const Photos = ({ album }: { album: ReturnType<typeof useReportPhotos> }) => {
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <>
      <CountedLabel
        id="Photos"
        label={localeStrings.newSentrelPhotos}
        count={album.photos.length}
        maximum={Constants.MAXIMUM_SENTREL_PHOTOS}
      />
      <SentrelListPhotos
        photos={album.photos.map(({ uri }) => uri)}
        onAdd={album.hasRoom ? () => setIsChoosing(true) : undefined}
        isAdding={album.isAdding}
        onDelete={album.remove}
      />
      <AddPhotoSheet
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onChoose={(source) => {
          setIsChoosing(false);
          void album.add(source);
        }}
      />
      <PhotosRefusedDialog refused={album.refused} onClose={album.forgetRefusal} />
    </>
  );
};

/** What the person sees, in words and photos. */
export const SentrelNewIncidentScreen = (props: Props) => {
  const [draft, change] = useDraft(props.detail);
  const album = useReportPhotos(props);
  const { photos, isAdding: isAddingPhoto } = album;
  const { title = '', details = '', sentrelAddressDetail = '' } = draft;
  const hasData = !!(title || details || sentrelAddressDetail || photos.length);
  useSurvival(props, { detail: draft, photos, isAddingPhoto: false });
  useKeptDraft({ detail: draft, photos, isAddingPhoto }, hasData || isAddingPhoto);
  const discarding = useDiscard(props, photos, hasData);
  return (
    <AboveKeyboard style={styles.page}>
      <PageHeader
        title={localeStrings.newSentrelHeaderTitle}
        titleId="HeaderTitle"
        automationId="SentrelNewIncident"
        onBack={discarding.goBack}
      />
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Fields draft={draft} change={change} />
        <Photos album={album} />
        <View style={styles.next}>
          <Button
            automationId={automationText.nextCapsText}
            text={localeStrings.nextCapsText}
            isDisabled={!title.trim() || !details.trim() || album.isAdding}
            handlePress={() => props.navigation.navigate('SentrelConfirmation', { detail: draft, photos })}
          />
        </View>
      </ScrollView>
      <DiscardDialog {...discarding} />
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.backgroundGray },
  content: { paddingHorizontal: 16, paddingBottom: 32 },
  addressLabel: { marginTop: 20 },
  address: { marginTop: 4 },
  line: { height: 1, marginVertical: 12, backgroundColor: Colors.dividerGray },
  next: { marginTop: 16 },
});
