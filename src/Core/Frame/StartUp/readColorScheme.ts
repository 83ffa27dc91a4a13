import type { ConfigurationTree } from '../Contracts/configuration';
import type { ColorSchemeChange } from '../Theme/types';

/** What the whole application is drawn in. An empty colour stands for its default. */
export function readColorScheme({ application }: ConfigurationTree): ColorSchemeChange {
  const colors = application?.theme?.colors ?? {};
  return {
    scheme: application?.theme?.color_scheme || 'default',
    colors: {
      empty_background_color: colors.empty_background_color || '',
      background_gradient: colors.background_gradient,
      background_gradient_locations: colors.background_gradient_locations,
      background: colors.background_color || '',
      primary: colors.primary_color || '',
      secondary: colors.secondary_color || '',
      text: colors.text_color || '',
      default_text: colors.text_color || '',
    },
  };
}
