import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { ports } from '../../core/ports';
import { logFault } from '../../core/utils/log';
import { localeStrings } from '../../localization/localeStrings';
import { renderAlertPopup } from '../dialogs/renderPopup';
import { NoResultFound } from '../search/ResultsNotFound';
import { BottomModal, type BottomModalConfig } from '../sheets/BottomModal';
import type { Drawing } from '../styles/SVGImageAssets';
import { testProperties } from '../styles/testProperties';
import { FontSize, letterSpacing } from '../text/FontFamily';
import { Text } from '../text/Text';
import { Loading } from './Loading';

interface NoDataWithImageProps {
  image: Drawing;
  text?: string;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 150 },
  text: { marginTop: 40, textAlign: 'center', fontSize: FontSize.XLarge, letterSpacing: letterSpacing(1) },
});

/** An empty list: a picture above a line of text, a little above the middle. */
const NoDataWithImage = ({ image: Image, text = localeStrings.noDataText }: NoDataWithImageProps) => (
  <View style={styles.page}>
    <Image {...testProperties('imgNoData')} />
    <Text kind="heading" id="txtNoDataWithImage" style={styles.text}>
      {text}
    </Text>
  </View>
);

interface Props {
  visible: boolean;
  onClose: () => void;
  title?: string;
  message?: string;
}

/** Tells that something failed; an empty text gives way to the general wording. */
const GenericErrorDialog = ({ visible, onClose, title, message }: Props) =>
  renderAlertPopup(
    !!visible,
    title || localeStrings.error,
    message || localeStrings.genericErrorMessage,
    onClose,
  );

export interface BaseProps {
  navigation?: Pick<ScreenNavigation, 'setParams'>;
  title?: string;
  subtitle?: string;
}

/**
 * The base of class screens. Each update looks whether the session has expired; a screen with an update
 * step of its own calls this one from it to keep that.
 */
export class BaseComponent<Props extends BaseProps = BaseProps, State = object> extends Component<
  Props,
  State
> {
  override componentDidUpdate(_previousProps?: Readonly<Props>, _previousState?: Readonly<State>): void {
    ports
      .checkForExpireSession()
      .catch((error: unknown) => logFault('BaseComponent session check failed', error));
  }

  /** Changes the header; an empty text keeps what the header has. */
  updateHeader = (title?: string, subtitle?: string): void => {
    const next = { title: title || this.props.title, subtitle: subtitle || this.props.subtitle };
    if (next.title === this.props.title && next.subtitle === this.props.subtitle) return;
    this.props.navigation?.setParams(next);
  };

  showBottomAlertPopup = (config: BottomModalConfig) => <BottomModal {...config} />;

  disableHeaderCloseIcon(): void {
    this.props.navigation?.setParams({ isDisableHeaderCloseIcon: true });
  }

  enableHeaderCloseIcon(): void {
    this.props.navigation?.setParams({ isDisableHeaderCloseIcon: false });
  }

  displayLoading() {
    return <Loading />;
  }

  displayNoDataWithImage(image: Drawing, text?: string) {
    return <NoDataWithImage image={image} text={text} />;
  }

  displayNoResultFound(title?: string, description?: string) {
    return <NoResultFound title={title} description={description} />;
  }

  showHideGenericError(visible: boolean, onClose: () => void, title?: string, message?: string) {
    return <GenericErrorDialog visible={visible} onClose={onClose} title={title} message={message} />;
  }
}
