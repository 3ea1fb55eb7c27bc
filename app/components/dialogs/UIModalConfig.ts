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
}

/** What a dialog shows: the properties of its card. */
export interface UIModalConfig {
  /** Its place among the global dialogs that wait to be read; "question" when absent. */
  weight?: 'alarm' | 'notSent' | 'session' | 'question' | 'update';
  /** The newer one of two global dialogs with the same id takes the place of the older. */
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
