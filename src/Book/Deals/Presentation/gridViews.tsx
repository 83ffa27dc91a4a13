/*
 * Fits the application's texts to the two kinds of list, which OffersView then draws alike, with
 * one text for more.
 */
import type { DealItem } from '../types';
import { OffersView, type OffersProps } from './OffersView';

interface Props extends Omit<OffersProps, 'offers' | 'title' | 'description' | 'loadText'> {
  texts: Record<string, string | undefined>;
}

/**
 * A missing text becomes an empty one, which still takes up its line.
 */
export const DealsView = ({ deals, texts, ...others }: Props & { deals: readonly DealItem[] }) => (
  <OffersView
    {...others}
    offers={deals}
    title={texts.deals_title ?? ''}
    description={texts.deals_description ?? ''}
    loadText={texts.treats_load_text}
    headerStyle={{ paddingTop: 40 }}
  />
);

/**
 * Here an empty text becomes undefined, so its line goes.
 */
export const TreatsView = ({ treats, texts, ...others }: Props & { treats: readonly DealItem[] }) => (
  <OffersView
    {...others}
    offers={treats}
    title={texts.treats_title || undefined}
    description={texts.treats_description || undefined}
    loadText={texts.treats_load_text}
    headerStyle={{ paddingTop: 30 }}
  />
);
