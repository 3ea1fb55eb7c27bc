import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../components/buttons/Button';
import { useSingleRun } from '../../components/buttons/DisableDoubleTap';
import { Touchable } from '../../components/buttons/Touchable';
import { AlertDialog } from '../../components/dialogs/AlertDialog';
import { FormScrollView } from '../../components/forms/FormScrollView';
import { AboveKeyboard } from '../../components/screen/AboveKeyboard';
import { HeaderLine } from '../../components/screen/HeaderLine';
import { Loader } from '../../components/screen/Loading';
import { ButtonWithoutBackground } from '../../components/sheets/CustomModalV2';
import { Colors } from '../../components/styles/Colors';
import { Padding } from '../../components/styles/sizes';
import { SVGImageAssets } from '../../components/styles/SVGImageAssets';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenProps } from '../../core/navigation/ScreenEntry';
import { useAppDispatch, useAppSelector } from '../../core/store/useAppSelector';
import { localeStrings } from '../../localization/localeStrings';
import { deleteItineraryDialog, discardItineraryDialog, emptyItineraryDialog } from './itineraryDialogs';
import {
  getOptionItems,
  ItineraryScreenType,
  MenuOptionIds,
  setIsCollapsedForAllSegment,
} from './itineraryMenu';
import { ItineraryOptions, ItinerarySegments, ItineraryTypeButtonList } from './ItinerarySegments';
import { MenuOptionsControl } from './MenuOptionsControl';
import { deleteItinerary, discardItinerary, saveItinerary } from './saveItinerary';
import { TravelMethods } from './TravelMethods';
import { TravelPurposeCard } from './TravelPurposeCard';

type Overlay = 'menu' | 'methods' | 'discard' | 'empty' | 'delete';

const { expandAll, collapseAll, deleteItinerary: deleteAll } = MenuOptionIds;

interface HeaderProps {
  isEditing: boolean;
  onMenu: () => void;
  onAdd: () => void;
}

const EditorHeader = ({ isEditing, onMenu, onAdd }: HeaderProps) => (
  <HeaderLine
    isShowBntBack={false}
    title={isEditing ? localeStrings.editItinerary : localeStrings.CreateItinerary}
    leftItem={
      <Touchable
        {...testProperties('changingMenuOptionsShowing', {
          isGroup: true,
          label: localeStrings.optionsTextCaps,
        })}
        role="button"
        hitSlop={20}
        style={styles.menuButton}
        onPress={onMenu}
      >
        <SVGImageAssets.MenuDots />
      </Touchable>
    }
    rightItem={<ButtonWithoutBackground label={localeStrings.newAddButton} onPress={onAdd} />}
  />
);

interface ButtonsProps {
  /** The portal hasn't answered the last DONE yet. */
  isSaving: boolean;
  onCancel: () => void;
  onDone: () => void;
}

const Buttons = ({ isSaving, onCancel, onDone }: ButtonsProps) => (
  <View style={styles.buttons}>
    <Button
      ids={['TouchableOpacityCreateItineraryBackPress', 'TextCreateItineraryCancelLabel']}
      look="quiet"
      text={localeStrings.cancel}
      buttonStyle={styles.cancel}
      handlePress={onCancel}
    />
    <Button
      ids={['TouchableOpacityCreateItineraryDonePress', 'TextCreateItineraryDoneLabel']}
      text={localeStrings.doneButtonText}
      isBusy={isSaving}
      buttonStyle={styles.done}
      handlePress={onDone}
    />
  </View>
);

/** Where a traveller puts a trip together, or changes one. All that is typed lies in the store. */
export const CreateItineraryScreen = ({ screenType }: ScreenProps<'CreateItinerary'>) => {
  const isEditing = screenType === ItineraryScreenType.EDIT;
  const dispatch = useAppDispatch();
  const isWaiting = useAppSelector((state) => state.TravelItineraryReducer.showLoader);
  const [overlay, setOverlay] = useState<Overlay>();
  const close = () => setOverlay(undefined);
  const [refusals, setRefusals] = useState(0);
  const [save, isSaving] = useSingleRun(async () => {
    const problem = await dispatch(saveItinerary());
    if (problem === 'empty') setOverlay('empty');
    if (problem === 'wrong') setRefusals((count) => count + 1);
  });
  const [remove] = useSingleRun(() => dispatch(deleteItinerary()));
  const confirmDeletion = () => {
    close();
    void remove();
  };
  const discard = () => {
    close();
    dispatch(discardItinerary());
  };
  const chooseOption = (id: number) => {
    setOverlay(id === deleteAll ? 'delete' : undefined);
    if (id !== deleteAll) dispatch(setIsCollapsedForAllSegment(id === collapseAll));
  };
  return (
    <AboveKeyboard style={styles.page}>
      <EditorHeader
        isEditing={isEditing}
        onMenu={() => setOverlay('menu')}
        onAdd={() => setOverlay('methods')}
      />
      <FormScrollView
        {...testProperties('ScrollViewCreateItinerary', true)}
        refusals={refusals}
        contentContainerStyle={styles.content}
      >
        <TravelPurposeCard />
        <ItineraryOptions>
          <ItineraryTypeButtonList />
        </ItineraryOptions>
        <ItinerarySegments />
      </FormScrollView>
      <Buttons isSaving={isSaving} onCancel={() => setOverlay('discard')} onDone={() => void save()} />
      {overlay === 'menu' && (
        <MenuOptionsControl
          items={getOptionItems(expandAll, collapseAll, ...(isEditing && !isSaving ? [deleteAll] : []))}
          style={styles.menu}
          onOptionSelected={chooseOption}
          onClose={close}
        />
      )}
      {overlay === 'methods' && <TravelMethods closeNewTripFlyUp={close} />}
      <AlertDialog visible={overlay === 'delete'} {...deleteItineraryDialog(confirmDeletion, close)} />
      <AlertDialog visible={overlay === 'discard'} {...discardItineraryDialog(discard, close)} />
      <AlertDialog visible={overlay === 'empty'} {...emptyItineraryDialog(close)} />
      <Loader visible={isWaiting} />
    </AboveKeyboard>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  content: { paddingBottom: 24 },
  menuButton: { paddingHorizontal: Padding.Medium },
  menu: { top: 64, start: 16 },
  buttons: {
    flexDirection: 'row',
    gap: 12,
    padding: Padding.Medium,
    backgroundColor: Colors.white,
    boxShadow: '0px -2px 5px rgba(0,0,0,0.2)',
  },
  cancel: { flex: 1, marginTop: 0 },
  done: { flex: 2, marginTop: 0 },
});
