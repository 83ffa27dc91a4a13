import { createContext } from 'react';
import type { OpenTip } from '#/Tip/Domain/OpenTip';

/** The tip whose screens these are. */
export const OpenTipContext = createContext<OpenTip | undefined>(undefined);
