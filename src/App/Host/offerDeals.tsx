import { type ComponentType, useState } from 'react';
import { DealsModuleComponentFactory, type DealItem } from '#/Book';
import { Application } from '#/Core/Frame/Application/Application';
import { IGetConfigurationUseCaseType } from '#/Core/Frame/Contracts/configuration';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { AnimatedTextView } from '#/Core/Presentation/Components/Texts/AnimatedTextView';

const offers = [
  ['Spring in the <i>canal garden</i>', 'Yoga among the first leaves, with tea afterwards.', 'forest'],
  ['Two for one', 'Bring a friend to the sound bath. One of you pays.', 'candles'],
  ['The long Saturday', 'Three hours with a massage, a class and as much tea as you like. '.repeat(8), ''],
  ['Sea air', 'Breathing by the open window, for beginners.', 'ocean'],
] as const;

/** The example's offers, numbered from `from` on. */
const getOffers = (from: number): DealItem[] => {
  const core = Application.providers.loadProvider(CoreConfig.provider)!;
  const { website_url } = core.resolveSync(IGetConfigurationUseCaseType)!.configuration.value;
  return offers.map(([title, description, picture], index) => ({
    id: from + index,
    title,
    description,
    note: index % 2 ? '<b>Until the end of the month.</b>' : '',
    image_url: picture && `${website_url}/files/${picture}-wide.jpg`,
    link: 'booking-process',
    link_title: 'Book it',
  }));
};

/** The deals as a host shows them: it has the lists, adds to them once, and prints what the customer has chosen. */
export function offerDeals(): ComponentType {
  const Deals = DealsModuleComponentFactory.create();
  return () => {
    const [payload, setPayload] = useState(() => ({
      dealsView: { deals: getOffers(1) },
      treatsView: { treats: getOffers(11), loadMoreOption: true },
    }));
    const [chosen, setChosen] = useState<DealItem>();
    const loadMore = () =>
      setPayload(({ dealsView, treatsView: { treats } }) => ({
        dealsView,
        treatsView: { treats: [...treats, ...getOffers(21)], loadMoreOption: false },
      }));
    return (
      <>
        {chosen && <AnimatedTextView role="status">{JSON.stringify(chosen)}</AnimatedTextView>}
        <Deals payload={payload} onSuccess={setChosen} onLoadMore={loadMore} />
      </>
    );
  };
}
