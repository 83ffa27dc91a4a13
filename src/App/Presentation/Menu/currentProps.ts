import { Platform, type PressableProps } from 'react-native';

/** How assistive technology hears which page a menu is on. Browsers know no selected buttons, and phones no current ones. */
export const currentProps = (isActive: boolean): PressableProps =>
  Platform.OS === 'web'
    ? ({ 'aria-current': isActive ? 'page' : undefined } as PressableProps)
    : { 'aria-selected': isActive };
