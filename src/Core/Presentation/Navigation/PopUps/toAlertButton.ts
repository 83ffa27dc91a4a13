import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { AlertButton } from '#/Platform/Display/types';

/** The answers that leave everything as it was. */
const waysOut = ['cancel', 'close', 'dismiss', 'no'];

export const toAlertButton = (interaction: Interaction): AlertButton => ({
  text: interaction.text ?? '',
  isWayOut: waysOut.includes(interaction.action ?? ''),
  onPress: () => void interaction.onPress?.(),
});
