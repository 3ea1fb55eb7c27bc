import { FlashList } from '@shopify/flash-list';
import { useMemo, useState } from 'react';
import { Text, TextInput, View } from 'react-native';

// The ids are those of the application's lists: the same work is done in both.
const ids = { search: 'plain:id/inpAlertSearchBar', list: 'plain:id/conAlertList' };

const keyOf = ({ key }) => key;
const renderRow = ({ item }) => (
  <View style={{ height: 76, padding: 16 }}>
    <Text numberOfLines={1}>{item.title}</Text>
    <Text numberOfLines={2}>{item.text}</Text>
  </View>
);

/** Nothing but rows with two texts, and a field that searches them. */
export const PlainList = ({ count }) => {
  const [wanted, setWanted] = useState('');
  const rows = useMemo(
    () =>
      Array.from({ length: count }, (_, index) => ({
        key: `r${index}`,
        title: `Row ${index}`,
        text: `Alert ${index}: keep away from the north entrance until the fire brigade has left.`,
      })),
    [count],
  );
  const found = useMemo(() => rows.filter(({ text }) => text.toLowerCase().includes(wanted)), [rows, wanted]);
  return (
    <View style={{ height: '100vh' }}>
      <TextInput testID={ids.search} style={{ height: 40 }} onChangeText={setWanted} />
      <FlashList testID={ids.list} data={found} keyExtractor={keyOf} renderItem={renderRow} />
    </View>
  );
};
