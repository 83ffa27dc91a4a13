/*
 * Shows a single card by itself and the whole module with two lists or one. The module's states go
 * through the factory as a host would, without callbacks, so presses there reach nobody.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { DealsModuleComponentFactory } from '../DealsModuleComponentFactory';
import type { DealItem, DealsPayload } from '../types';
import { DealCardView } from './DealCardView';

const offer: DealItem = {
  id: 1,
  title: 'Spring in the <i>canal garden</i>',
  description: 'Yoga among the first leaves, with tea afterwards. '.repeat(6),
  note: '<b>Until the end of the month.</b>',
  link_title: 'Book it',
};
/**
 * The second offer needs an id of its own, as the list uses it for the key.
 */
const list = [offer, { ...offer, id: 2, title: 'Two for one' }];

function Offers(payload: DealsPayload) {
  // The arrow is needed: React calls a function given to useState, and would run the component
  // itself as the initializer.
  const [Deals] = useState(() => DealsModuleComponentFactory.create());
  return (
    <View style={styles.page}>
      <Deals payload={payload} />
    </View>
  );
}

export const gallery: Gallery = {
  title: 'Deals and treats',
  states: {
    'an offer': () => <DealCardView config={offer} onPress={() => {}} />,
    'both lists': () => <Offers dealsView={{ deals: list }} treatsView={{ treats: list, loadMoreOption: true }} />,
    'one list, still empty': () => <Offers dealsView={{ deals: [], loadMoreOption: true }} />,
  },
};

const styles = StyleSheet.create({ page: { height: 800, borderWidth: 1, borderColor: '#8888' } });
