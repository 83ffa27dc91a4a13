import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';

export interface WaitingProps {
  /** Each is followed by one `onLoadingEnd`. */
  onLoadingStart?: () => void;
  onLoadingEnd?: () => void;
}

/** The host shows that something takes a while, also when it ends in a failure. */
export const useWaiting = ({ onLoadingStart, onLoadingEnd }: WaitingProps) =>
  useSteadyCallback(async <T>(work: Promise<T>): Promise<T> => {
    onLoadingStart?.();
    return work.finally(() => onLoadingEnd?.());
  });
