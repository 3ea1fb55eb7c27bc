import { useCallback, useState } from 'react';
import { ScrollView } from 'react-native';

import { DashboardEntry } from './DashboardEntry';
import { DrawerHeader } from './DrawerHeader';
import { DrawerPanel } from './DrawerPanel';
import { DrawerSeparator } from './DrawerSeparator';
import { drawerStyles } from './drawerStyles';
import { DrawerSupportLine } from './DrawerSupportLine';
import { InitiatorDrawerMenu } from './InitiatorDrawerMenu';
import { InitiatorTabs } from './InitiatorTabs';
import { RecipientDrawerMenu } from './RecipientDrawerMenu';
import { SettingsEntry } from './SettingsEntry';
import { useDrawerCommit } from './useDrawerCommit';
import { useDrawerMode } from './useDrawerMode';
import { useDrawerSlide } from './useDrawerSlide';
import { useDrawerTop } from './useDrawerTop';

/** The main menu: a panel that slides up over every screen and stays mounted below the edge. */
export const BottomDrawer = () => {
  const mode = useDrawerMode();
  const topPosition = useDrawerTop();
  const [areSubEntriesOpen, setSubEntriesOpen] = useState(false);
  const closeSubEntries = useCallback(() => setSubEntriesOpen(false), []);
  const { offset, isVisible, slideDown } = useDrawerSlide(topPosition, closeSubEntries);
  const commit = useDrawerCommit(mode, isVisible);
  const onOpened = () => {
    slideDown();
    commit();
  };
  const dismiss = () => {
    slideDown();
    mode.dropFlip();
  };
  return (
    <DrawerPanel {...{ offset, topPosition, isVisible }}>
      <DrawerHeader onClose={dismiss} />
      <ScrollView contentContainerStyle={drawerStyles.content}>
        <InitiatorTabs {...mode} />
        <DashboardEntry isSenderMode={mode.isSenderMode} onOpened={onOpened} />
        <DrawerSeparator />
        {mode.isSenderMode ? (
          <InitiatorDrawerMenu {...{ areSubEntriesOpen, setSubEntriesOpen, commit, slideDown }} />
        ) : (
          <RecipientDrawerMenu {...{ commit, slideDown }} />
        )}
        <DrawerSeparator />
        <SettingsEntry onOpened={onOpened} />
      </ScrollView>
      <DrawerSupportLine />
    </DrawerPanel>
  );
};
