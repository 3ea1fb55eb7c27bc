import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** So many rows are asked for in place of the blank screen. */
const count = Number(new URLSearchParams(window.location.search).get('rows'));

if (count) {
  import('./PlainList').then(({ PlainList }) => registerRootComponent(() => <PlainList count={count} />));
} else {
  registerRootComponent(() => <Text testID="first">Blank</Text>);
}
