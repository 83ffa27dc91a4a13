import { useMemo } from 'react';
import { PixelRatio } from 'react-native';
import type { TemplateSectionProps } from '#/App/Presentation/types';
import { ListView } from './ListView';
import { circle, largeCard, mediumCard, smallCard } from './presetItemStyles';
import type { TemplateItemStyle } from './types';

/** A list whose items look as the application has it, whatever the section says. */
const createPresetView = (item_style: TemplateItemStyle, layout?: { type: 'vertical' }) =>
  function PresetListView({ value, ...props }: TemplateSectionProps) {
    const section = useMemo(() => value && { ...value, content: { ...value.content, item_style, ...layout } }, [value]);
    return <ListView {...props} value={section} />;
  };

export const CirclesView = createPresetView({
  ...circle,
  container: {
    ...circle.container,
    /** The words below the picture would break when letters are large. */
    get width() {
      return 120 * Math.max(1, PixelRatio.getFontScale());
    },
  },
});
export const LargeCardsView = createPresetView(largeCard);
export const MediumCardsView = createPresetView(mediumCard);
export const SmallCardsView = createPresetView(smallCard, { type: 'vertical' });
