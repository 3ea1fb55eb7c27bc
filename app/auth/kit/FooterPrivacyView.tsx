/*
 * Draws the legal links in one row with thin dividers between them. The list is made anew at each
 * render and cut down to the screens that the registry knows; a press opens the link's screen with
 * its parameters. The automation ids join the page's id and the link's, so each page has its own.
 */
import { Fragment } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { Colors } from '../../components/styles/Colors';
import { FontFamily } from '../../components/styles/FontFamily';
import { FontSize } from '../../components/styles/FontSize';
import { Margin } from '../../components/styles/Margin';
import { Padding } from '../../components/styles/Padding';
import { testProperties } from '../../components/styles/testProperties';
import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { screenRegistry } from '../../core/navigation/screenRegistry';
import { legalLinks } from './legalLinks';

/**
 * Only navigate is needed, so any object with that method will do.
 */
interface Props {
  navigation: Pick<ScreenNavigation, 'navigate'>;
  automationId: string;
}

/** The legal pages, one press away from every entry of the sign-in. */
export const FooterPrivacyView = ({ navigation, automationId }: Props) => {
  // A link to an unregistered screen would lead nowhere. Dropping it before the map keeps the
  // index right: the first link that remains has no divider before it.
  const links = legalLinks().filter(({ screen }) => screenRegistry.find(screen));
  // The share is a flex value, so it divides the width whatever the texts' lengths: shares of 3, 2
  // and 3 give three, two and three eighths of what the dividers leave.
  return (
    <View style={styles.row}>
      {links.map(({ id, text, share, screen, params }, index) => (
        <Fragment key={id}>
          {index > 0 ? <View style={styles.divider} /> : null}
          <TouchableOpacity
            {...testProperties(`btn${automationId}${id}`, true)}
            role="link"
            style={{ flex: share }}
            onPress={() => navigation.navigate(screen, params)}
          >
            <Text {...testProperties(`lnk${automationId}${id}`)} numberOfLines={2} style={styles.link}>
              {text}
            </Text>
          </TouchableOpacity>
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    height: 45,
    marginHorizontal: Margin.Small,
  },
  divider: {
    width: 1,
    height: 15,
    marginHorizontal: Padding.Tiny,
    backgroundColor: Colors.grayEntryBase,
  },
  link: {
    textAlign: 'center',
    color: Colors.primary,
    fontFamily: FontFamily.LATO_REGULAR,
    fontSize: FontSize.Small,
  },
});
