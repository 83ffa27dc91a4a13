import { useContext, useEffect, useRef } from 'react';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { type ActionSheet, ActionSheetContext } from '#/Core/Presentation/Navigation/Navigator/actionSheetProvider';
import { ActionSheetView } from '#/Core/Presentation/Navigation/Navigator/ActionSheetView';

interface InteractionsSheet extends Pick<ActionSheet, 'title'> {
  interactions: readonly Interaction[];
  /** The `action` of the entry that also stands for leaving the sheet; "cancel" when absent. */
  cancelKey?: string;
}

/** Shows interactions as the system's action sheet, which closes with the view that has opened it. */
export function useInteractionsSheet() {
  const open = useContext(ActionSheetContext);
  const close = useRef<() => void>(undefined);
  useEffect(() => () => close.current?.(), []);

  const showInteractionsSheet = ({ title, interactions, cancelKey = 'cancel' }: InteractionsSheet): void => {
    const cancelIndex = interactions.findIndex(({ action }) => action === cancelKey);
    close.current = open(ActionSheetView, {
      title,
      options: interactions.map(({ text, action = '' }) => text || action),
      cancelIndex: cancelIndex < 0 ? undefined : cancelIndex,
      onPick: (index) => interactions[index]?.onPress?.(),
    });
  };
  return { showInteractionsSheet };
}
