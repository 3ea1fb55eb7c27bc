/*
 * Lays out a page for choosing: the caller's header, then the list or what replaces it, then an
 * optional button. It keeps no state, so filtering, marking and the choice between list and
 * replacement are the caller's, and arrive anew as props with each render.
 */
import type { ReactElement, ReactNode } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';

import { BottomButton, type BottomButtonProps } from '../buttons/BottomButton';
import { AboveKeyboard } from '../screen/AboveKeyboard';
import { Colors } from '../styles/Colors';
import { ListItemsRenderring } from '../styles/sizes';

interface Props<Item> {
  /** Title and search. */
  children: ReactNode;
  items: readonly Item[];
  renderItem: ListRenderItem<Item>;
  /**
   * Must differ between items, or React mixes up their rows; `DialCodePage` puts the index in
   * front of the code for this.
   */
  keyOf: (item: Item, index: number) => string;
  /** Takes the place of the list when a search finds nothing. */
  nothingFound: ReactElement | false;
  done: BottomButtonProps | false;
}

/**
 * Stands outside the page so that it stays the same component type; one made during a render would
 * be mounted anew each time.
 */
const Divider = () => <View style={styles.divider} />;

/** A long list to choose from, with its search above and the button that counts below. */
export const PickerPage = <Item,>({
  children,
  items,
  keyOf,
  nothingFound,
  done,
  renderItem,
}: Props<Item>) => (
  <AboveKeyboard style={styles.page}>
    {children}
    {nothingFound || (
      <FlatList
        role="radiogroup"
        data={items}
        renderItem={renderItem}
        keyExtractor={keyOf}
        ItemSeparatorComponent={Divider}
        initialNumToRender={ListItemsRenderring.InitialNumberToLoad}
        maxToRenderPerBatch={ListItemsRenderring.MaxToRendere}
        windowSize={ListItemsRenderring.MaxToRendere}
        keyboardShouldPersistTaps="handled"
      />
    )}
    {done && <BottomButton {...done} />}
  </AboveKeyboard>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.dashboardBackground },
  divider: { height: 1, marginStart: 16, backgroundColor: Colors.dividerGray },
});
