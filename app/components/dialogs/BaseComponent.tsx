import { Component } from 'react';

import type { ScreenNavigation } from '../../core/navigation/ScreenEntry';
import { ports } from '../../core/ports';
import { log } from '../../core/utils/log';
import { Loading } from '../common/Loading';
import { NoDataWithImage } from '../common/NoDataWithImage';
import { NoResultFound } from '../common/NoResultFound';
import type { Drawing } from '../styles/drawing';
import { BottomModal } from './BottomModal';
import type { BottomModalConfig } from './BottomModalConfig';
import { GenericErrorDialog } from './GenericErrorDialog';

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
      .catch((error: unknown) => log('BaseComponent', 'session check failed', String(error)));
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
