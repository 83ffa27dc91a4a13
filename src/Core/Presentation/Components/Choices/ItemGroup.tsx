import type { ViewProps } from 'react-native';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { readWords } from '../Texts/Html/parseHtml';

interface ItemGroupProps extends Omit<ViewProps, 'role' | 'aria-label'> {
  items: readonly ChoiceItem[];
  /** What they answer. May hold markup. */
  title?: string;
}

const isRadio = ({ type }: ChoiceItem) => type === 'radio' || type === 'select';

/**
 * Around the items that answer one question. In browsers screen readers tell the question with the first of them. Phones
 * know no such groups: there they read its title before.
 */
export const ItemGroup = ({ items, title, ...props }: ItemGroupProps) => (
  <ArrowKeys
    role={items.some(isRadio) ? 'radiogroup' : 'group'}
    aria-label={title ? readWords(title) : undefined}
    {...props}
  />
);
