import type { ScrollView } from 'react-native';

export interface MouseDrag {
  /** Moves a list with the mouse that is pressed on it, as a finger does. Returns how to end that. */
  enable(list: ScrollView, onBegin: () => void): () => void;
}
