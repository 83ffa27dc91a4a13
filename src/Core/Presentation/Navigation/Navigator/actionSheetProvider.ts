import { type ComponentType, createContext } from 'react';
import { Observable } from '#/Core/Frame/Observables/Observable';

const hasProvider = new Observable(false);

/** Whether an `ActionSheetProviderView` is shown. */
export const getHasActionSheetProvider = (): Observable<boolean> => hasProvider;

export interface ActionSheet {
  /** Not seen: what it is a choice of, for screen readers. */
  title?: string;
  options: string[];
  /** Of the option that also stands for leaving the sheet. Without one only a pick closes it. */
  cancelIndex?: number;
  onPick: (index: number) => void;
}

export interface ActionSheetViewProps extends ActionSheet {
  onClose: () => void;
}

/**
 * Opens the sheet. What it answers with closes it without a pick. The caller brings the view along: no start needs it, or
 * the library behind it.
 */
export type OpenActionSheet = (View: ComponentType<ActionSheetViewProps>, sheet: ActionSheet) => () => void;

export const ActionSheetContext = createContext<OpenActionSheet>(() => {
  throw new Error('An action sheet needs a NavigationWrapperView above it');
});
