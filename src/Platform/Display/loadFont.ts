import { loadAsync } from 'expo-font';
import type { FontSource } from './types';

/** Completes when texts can be drawn in it. One that fails can be loaded again. */
export const loadFont = (family: string, source: FontSource): Promise<void> => loadAsync(family, source);
