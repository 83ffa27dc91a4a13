/*
 * Shows the search field in its various states for the gallery. A small wrapper holds the chosen
 * value and fills in the props that a state does not give. Unless a state brings its own search,
 * the phrase goes to the studio's server, and the items of all sections come back as one flat
 * page.
 */
import { type ComponentProps, useState } from 'react';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IAPIHTTPDataSourceType } from '#/Core/Frame/Contracts/server';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { DarkGround, type Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { InputView } from '../InputView';
import { SearchItemView } from './SearchItemView';
import { SearchView } from './SearchView';

/** A card of the studio's search page, whose first line is its title. */
interface Found {
  title?: string;
  content?: { after?: Array<{ text: string }> };
}

/**
 * One page that is marked as the last, whatever the number of values.
 */
const page = (values: unknown[]) => ({ values, isEnd: true, page: 1 });
/**
 * Only a missing title falls back to the first text after it; an empty title stays empty. An item
 * with neither gives an empty text, so the row can always be drawn.
 */
const getTitle = ({ title, content }: Found) => title ?? content?.after?.[0]?.text ?? '';

/** What the studio's search page finds, and what it offers to those who have not typed yet. */
async function searchStudio(phrase: string) {
  const params = { query: { filter: { phrase } } };
  const { data } = await fromCore(IAPIHTTPDataSourceType).get({ path: 'menus/3/content', params });
  // An answer without data counts as no sections and so as nothing found. The type is only claimed
  // here, not checked; a failed request rejects and reaches the field as a failure.
  const sections: Array<{ content?: { items?: Found[] } }> = data ?? [];
  return page(sections.flatMap(({ content }) => content?.items ?? []));
}

/** Keeps the value as a screen does. */
function Search(props: Partial<ComponentProps<typeof SearchView>>) {
  // The given value is only the start. Below, the value and its setter come after the spread
  // props, so a state can replace the search or the label but not the wrapper's hold on the value.
  const [value, setValue] = useState(props.value);
  return (
    <SearchView
      label="Class or treatment"
      getItem={getTitle}
      getKey={(_item, index) => index}
      onSearch={searchStudio}
      clear
      onClear={() => setValue(undefined)}
      {...props}
      value={value}
      onSelect={setValue}
    />
  );
}

const breathing: Found = { title: 'Breathing space' };

export const gallery: Gallery = {
  title: 'Search',
  states: {
    'of the studio': () => <Search />,
    'with a value': () => <Search value={breathing} />,
    'with a placeholder, from the third letter on': () => (
      <Search placeholder="Massage, yoga, Mia ..." minSearchLength={3} />
    ),
    'that finds nothing': () => <Search onSearch={async () => page([])} />,
    'with a row of its own': () => (
      <Search
        hideNoItemsPlaceholder
        onSearch={async () => page([])}
        bottom={() => <SearchItemView value="New customer" getItem={String} onPress={() => undefined} />}
      />
    ),
    'that takes long': () => <Search onSearch={(phrase) => waitTimeout(3000).then(() => searchStudio(phrase))} />,
    'that fails': () => <Search onSearch={() => Promise.reject(new Error('No connection'))} />,
    'without an arrow': () => <Search removeAfter />,
    disabled: () => <Search disabled value={breathing} />,
    'on dark ground': () => (
      <DarkGround>
        <Search />
      </DarkGround>
    ),
    'above another field': () => (
      <>
        <Search />
        <InputView label="Note" />
      </>
    ),
  },
};
