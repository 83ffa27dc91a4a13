/*
 * Turns the host's payload into tabs and gives them to the panel. Texts and pictures come from the
 * observed configuration and are shared by both lists, while the items and the option for more
 * come from the payload. A chosen offer goes up through onSelected unchanged, and a request for
 * more gets the tag of its list on the way.
 */
import type { ViewStyle } from 'react-native';
import { component } from '#/Core/Frame/Binding/component';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { useObservable } from '#/Core/Frame/Observables/useObservable';
import type { NavigationTab } from '#/Core/Presentation/Components/Scrolling/tabs';
import { TabsPanelView } from '#/Core/Presentation/Components/Scrolling/TabsPanelView';
import { DealsConfig } from '../DealsConfig';
import type { DealItem, DealsPayload, DealsTag } from '../types';
import { DealsView, TreatsView } from './gridViews';

interface Props extends DealsPayload, BoundProps {
  onSelected?: (item: DealItem) => void;
  onLoadMore?: (tag: DealsTag) => void;
}

/** The tabs begin a little above their box. */
const belowEdge: ViewStyle = { paddingTop: 20 };

/** Deals and treats, each in a tab of its own. Their texts and pictures are the whole application's, not the module's. */
export const DealsScreen = component({ ...DealsConfig, isPage: true })((props: Props) => {
  const { dealsView, treatsView, onSelected, onLoadMore, getAppConfigurationUseCase } = props;
  const { texts = {}, assets } = useObservable(getAppConfigurationUseCase.configuration);
  const images = assets?.images ?? {};
  const common = { texts, fallbackImage: images.default_card_img_url, onSelected };
  const tabs: NavigationTab[] = [];
  // The object decides, not its length: an empty list still has its tab.
  if (dealsView) {
    tabs.push({
      tag: 'deals',
      title: texts.deals_tab_text || 'DEALS',
      icon: images.deals_tab_icon,
      component: <DealsView {...common} {...dealsView} onLoadMore={() => onLoadMore?.('deals')} />,
    });
  }
  if (treatsView) {
    tabs.push({
      tag: 'treats',
      title: texts.treats_tab_text || 'TREATS',
      icon: images.treats_tab_icon,
      component: <TreatsView {...common} {...treatsView} onLoadMore={() => onLoadMore?.('treats')} />,
    });
  }
  // Treats open first although deals stand first in the row. With deals alone, theirs is the tab
  // that is selected.
  return <TabsPanelView navigationTabs={tabs} defaultViewTag="treats" containerStyle={belowEdge} />;
});
