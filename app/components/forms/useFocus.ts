import { useState } from 'react';

import { Colors } from '../styles/Colors';

/** Whether a text field has the focus, and what the field itself takes to tell. */
export const useFocus = () => {
  const [isFocused, setIsFocused] = useState(false);
  const handlers = { onFocus: () => setIsFocused(true), onBlur: () => setIsFocused(false) };
  return [isFocused, handlers] as const;
};

/** The frame of a field that is typed into. */
export const focusedFrame = {
  borderColor: Colors.primary,
  boxShadow: `0px 0px 0px 1px ${Colors.primary}`,
} as const;

/** The line under such a field: twice as thick, without moving what stands below. */
export const focusedLine = {
  borderBottomColor: Colors.primary,
  boxShadow: `0px 1px 0px 0px ${Colors.primary}`,
} as const;
