/**
 * What every labelled control takes. A control keeps no value of its own: the form hands it in, stores what
 * the callbacks give back under the field's `uniqueId`, and hands in the result of its validation.
 */
export interface LabeledFieldProps<Value> {
  /** The caption above the value. */
  label?: string;
  /** The first argument of every callback. */
  uniqueId: string;
  defaultValue?: Value;
  readonly?: boolean;
  /** Shown in red under the field unless empty. */
  errorMessage?: string;
}
