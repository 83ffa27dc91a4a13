import { useMemo } from 'react';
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

export const CirclesView = createPresetView(circle);
export const LargeCardsView = createPresetView(largeCard);
export const MediumCardsView = createPresetView(mediumCard);
export const SmallCardsView = createPresetView(smallCard, { type: 'vertical' });
