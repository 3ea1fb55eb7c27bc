import type { ReactNode } from 'react';
import { Modal, type ModalProps } from 'react-native';

interface Props extends Pick<ModalProps, 'animationType' | 'onShow'> {
  visible?: boolean;
  children: ReactNode;
}

/** A layer over the whole screen, system bars included. The hardware back button doesn't close it. */
export const TransparentModal = ({ visible = true, ...props }: Props) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent visible={visible} {...props} />
);
