import { useEffect, useState } from 'react';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';

/** Follows a value: what is drawn fades out, and with the new value in again. Each takes as many milliseconds. */
export function useCrossFade<T>(wanted: T, duration = 100) {
  const [shown, setShown] = useState(wanted);
  const isLeaving = shown !== wanted;
  const opacity = useMotionTo(isLeaving ? 0 : 1, { initialValue: 1, duration, nativeDriver: true });
  useEffect(() => {
    if (!isLeaving) return undefined;
    const timer = setTimeout(() => setShown(wanted), duration);
    return () => clearTimeout(timer);
  }, [isLeaving, wanted, duration]);
  return [shown, opacity] as const;
}
