import { Modal, type ModalProps } from 'react-native';
import { DialogFocus } from '#/Platform/Focus/DialogFocus';
import { useBackPress } from '../Kit/useBackPress';

export interface WindowModalProps extends ModalProps {
  visible: boolean;
  /** The dialog's name for screen readers: its first heading when absent. */
  'aria-label'?: string;
  /** Asked for by the system's way back and by Escape. Absent, neither does anything. */
  onRequestClose?: () => void;
}

const nothing = () => {};

/** Without them an iPhone held sideways turns the whole application upright for a dialog. */
const orientations: ModalProps['supportedOrientations'] = ['portrait', 'portrait-upside-down', 'landscape'];

/** Lies over the whole window. While it shows, the way back leads out of it and not out of the screen below. */
export function WindowModal({ visible, onRequestClose = nothing, children, ...others }: WindowModalProps) {
  useBackPress(visible, onRequestClose);
  return (
    <Modal
      transparent
      animationType="fade"
      supportedOrientations={orientations}
      {...others}
      visible={visible}
      onRequestClose={onRequestClose}
    >
      <DialogFocus isOpen={visible} />
      {children}
    </Modal>
  );
}
