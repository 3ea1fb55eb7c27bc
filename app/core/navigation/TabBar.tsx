import { StyleSheet, View } from 'react-native';

import { HamburgerTab } from './HamburgerTab';
import { HomeTab } from './HomeTab';
import { InboxTab } from './InboxTab';
import { useTabBarVisibility } from './useTabBarVisibility';

export const TabBar = () => {
  const isHidden = useTabBarVisibility();
  if (isHidden) return null;
  return (
    <View style={styles.bar}>
      <InboxTab />
      <HomeTab />
      <HamburgerTab />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 55, backgroundColor: '#fff' },
});
