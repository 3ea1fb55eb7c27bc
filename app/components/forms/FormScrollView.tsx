import { createContext, use, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';

import { useKeptOffset } from '../screen/KeptScrollView';

const ErrorsContext = createContext<Set<View> | null>(null);

/** The ref of an error message, which its form then knows. */
export const useErrorRef = () => {
  const errors = use(ErrorsContext);
  return useCallback(
    (view: View | null) => {
      if (!view || !errors) return undefined;
      errors.add(view);
      return () => void errors.delete(view);
    },
    [errors],
  );
};

/** The field stands above its message. */
const fieldHeight = 100;

interface Props extends ScrollViewProps {
  /** How often the entries were found wrong: each time the first of the errors comes into view. */
  refusals: number;
}

/** A form that is longer than the screen. It comes back where it was left. */
export const FormScrollView = ({ refusals, children, ...props }: Props) => {
  const place = useKeptOffset();
  const { ref: scroll } = place;
  const content = useRef<View>(null);
  const [errors] = useState(() => new Set<View>());
  useEffect(() => {
    if (refusals === 0) return;
    let top = Infinity;
    const reveal = (_left: number, y: number) => {
      top = Math.min(top, y);
      scroll.current?.scrollTo({ y: Math.max(0, top - fieldHeight) });
    };
    errors.forEach((error) => content.current && error.measureLayout(content.current, reveal));
  }, [errors, refusals, scroll]);
  return (
    <ScrollView {...place} keyboardShouldPersistTaps="handled" {...props}>
      <View ref={content}>
        <ErrorsContext value={errors}>{children}</ErrorsContext>
      </View>
    </ScrollView>
  );
};
