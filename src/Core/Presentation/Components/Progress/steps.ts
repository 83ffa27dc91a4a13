import type { ImageSource } from '#/Core/Frame/Contracts/images';

/** One step of several, for both bars of steps. */
export interface ProgressStep {
  id: unknown;
  title: string;
  /** A glyph of the icon font. */
  icon?: string;
  image?: ImageSource;
}

export interface StepsProps {
  values: readonly ProgressStep[];
  /** The `id` of the current step. All up to it are active; without one none is. */
  model: unknown;
  onPress?: (step: ProgressStep) => void;
}

export const getCurrentIndex = ({ values, model }: StepsProps): number => values.findIndex(({ id }) => id === model);
