import { Modal, type ModalProps } from 'react-native';

import { useBackPress } from '../Kit/useBackPress';

export interface WindowModalProps extends ModalProps {
  visible: boolean;
  /** Asked for by the system's way back and by Escape. Absent, neither does anything. */
  onRequestClose?: () => void;
}

const nothing = () => {};

/** Lies over the whole window. While it shows, the way back leads out of it and not out of the screen below. */
export function WindowModal({ visible, onRequestClose = nothing, ...others }: WindowModalProps) {
  useBackPress(visible, onRequestClose);
  return <Modal transparent animationType="fade" {...others} visible={visible} onRequestClose={onRequestClose} />;
}
