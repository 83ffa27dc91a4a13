import { type ComponentType, useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { TemplateSection } from '#/App/Data/types';
import { getSectionType } from '#/App/Domain/Templates/sectionTypes';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { TabsPanelView } from '#/Core/Presentation/Components/Scrolling/TabsPanelView';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { TemplateSectionProps } from '../types';
import { PageScrollView } from './PageScrollView';
import { getPageRoom, sideRoom } from './sideRoom';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: { paddingTop: 10 } as ViewStyle,
  content: { ...sideRoom(media) } as ViewStyle,
  // What slides in lies upon the line below the tabs, and a web page would cover it.
  room: { ...getPageRoom(media), paddingTop: 1 } as ViewStyle,
});

interface TabsProps extends TemplateSectionProps {
  /** Draws what a tab holds. It draws this view too, so it can't be imported here. */
  Sections: ComponentType<TemplateSectionProps<TemplateSection | readonly TemplateSection[]>>;
}

/** Small pages within the page, one for each tab. All of them stay as the customer has left them. */
export const TabsView = appView(
  AppConfiguration.ComponentNames.tabs,
  getStyle,
)((props: TabsProps & BoundProps<typeof getStyle>) => {
  const { value, onPress, onSearch, refreshControl, defaultDatetimeFormatting, Sections, style } = props;
  const tabs = useMemo(
    () =>
      value?.content?.items?.map(({ title, content }) => {
        const isFilled = content?.items?.some((section) => getSectionType(section).fillsPage);
        const sections = (
          <ContainerView removePaddingHorizontal containerStyle={isFilled ? style.room : style.content}>
            <Sections
              value={content?.items}
              onPress={onPress}
              onSearch={onSearch}
              refreshControl={isFilled ? refreshControl : undefined}
              defaultDatetimeFormatting={defaultDatetimeFormatting}
            />
          </ContainerView>
        );
        const component = isFilled ? (
          sections
        ) : (
          <PageScrollView refreshControl={refreshControl}>{sections}</PageScrollView>
        );
        return { tag: title, testID: title, title, component };
      }),
    [value, onPress, onSearch, refreshControl, defaultDatetimeFormatting, Sections, style],
  );
  if (!tabs) return null;
  return (
    <TabsPanelView
      stayAlive
      leftAlign
      navigationTabs={tabs}
      rowStyle={style.content}
      containerStyle={style.container}
    />
  );
});
