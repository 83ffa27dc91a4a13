import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';

/** Whether a view stands on dark ground, where the theme's colour for what is off is lost. Its caller knows best. */
export function useOnDark(light: boolean | undefined): boolean {
  const isDark = useNearestScheme() === 'dark';
  return light ?? isDark;
}
