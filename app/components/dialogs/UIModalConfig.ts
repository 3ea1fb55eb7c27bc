import type { RootState } from '../../core/store/types';

export interface DialogButton {
  text: string;
  /** The end of the button's automation ids; without it they end in the button's position. */
  autoText?: string;
  /** The dialog stays open: what belongs to it closes it. */
  onPressButton?: () => void;
  /** A bold label. */
  isDefault?: boolean;
  /** What it does can't be taken back: its words are red. */
  isDestructive?: boolean;
  /** Takes no press. A text is the reason, which the dialog then tells. */
  disabled?: boolean | string;
  /** A button of a global dialog that isn't for everybody: without it there is no such button. */
  isOffered?: (state: RootState) => boolean;
}

/**
 * How urgently something is to be read. What is weightier lies above what is less so, whichever came first. "sos": the
 * dialogs in which a person calls for help.
 */
export type DialogWeight = 'alarm' | 'sos' | 'notSent' | 'session' | 'question' | 'update';

/** What a dialog shows: the properties of its card. */
export interface UIModalConfig {
  /** Its place among all that is open; "question" when absent. */
  weight?: DialogWeight;
  /** By it a global dialog is closed. The newer one of two with the same id takes the place of the older. */
  id?: string;
  /** On screen unless false. */
  visible?: boolean;
  title?: string;
  description?: string;
  /** A second, bold paragraph. */
  description2?: string;
  listButtons?: DialogButton[];
  /** Buttons in one row; in a column without it. */
  isHorizontal?: boolean;
  /** A press outside the buttons; only the dismissible dialog has it. */
  onClose?: () => void;
}

export interface UITempModalConfig {
  title?: string;
}
