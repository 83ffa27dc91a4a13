import { type ComponentType, type ReactNode, useMemo } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { TemplateSection } from '#/App/Data/types';
import type { sectionTypes } from '#/App/Domain/Templates/sectionTypes';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { isSplashUp } from '#/Platform/Display/splash';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { TemplateSectionProps } from '../types';
import { ListView } from './Lists/ListView';
import { CirclesView, LargeCardsView, MediumCardsView, SmallCardsView } from './Lists/PresetListViews';
import { SearchView } from './SearchView';
import { ChoralisTemplateView } from './Sessions/ChoralisTemplateView';
import { ShortcutsView } from './Shortcuts/ShortcutsView';
import { TabsView } from './TabsView';
import { TextSectionView } from './TextSectionView';
import { useDrawnCount } from './useDrawnCount';
import { WebViewViewView } from './WebViewViewView';

const PagesView = (props: TemplateSectionProps) => <TabsView {...props} Sections={TemplateView} />;

/** A page loads the views of its own sections alone, as screens are loaded when they open. */
const views: Record<keyof typeof sectionTypes, () => ComponentType<TemplateSectionProps>> = {
  list: () => ListView,
  horizontal_circles_list: () => CirclesView,
  horizontal_large_cards_list: () => LargeCardsView,
  horizontal_medium_cards_list: () => MediumCardsView,
  two_column_small_cards_list: () => SmallCardsView,
  choralis: () => ChoralisTemplateView,
  tabs: () => PagesView,
  shortcuts: () => ShortcutsView,
  search: () => SearchView,
  text: () => TextSectionView,
  web_view: () => WebViewViewView,
};

/** What draws a section, by its `template`. */
const viewByTemplate = new Map(Object.entries(views));

const style = {
  section: { marginBottom: 20 } as ViewStyle,
  text: { marginBottom: 0, padding: 20, textAlign: 'center' } as TextStyle,
};

type Props = TemplateSectionProps<TemplateSection | readonly TemplateSection[]>;

const isList = (value: Props['value']): value is readonly TemplateSection[] => Array.isArray(value);

/** Draws a section, or several one below the other. */
export const TemplateView = appView(
  AppConfiguration.ComponentNames.template,
  style,
)((props: Props & BoundProps<typeof style>): ReactNode => {
  const { value, onPress, onSearch, found, refreshControl, containerStyle, defaultDatetimeFormatting, style } = props;
  if (!value) return null;
  const given = { onPress, onSearch, refreshControl, defaultDatetimeFormatting };
  if (isList(value)) return <Sections {...given} values={value} style={style.section} />;
  const SectionView = viewByTemplate.get(value.template)?.();
  if (SectionView) return <SectionView {...given} found={found} value={value} containerStyle={containerStyle} />;
  return <ParagraphView textStyle={style.text}>{`No template for ${value.template}!`}</ParagraphView>;
});

/** What fills a window, as a rule. */
const FIRST = 4;

interface SectionsProps extends Omit<Props, 'value' | 'containerStyle'> {
  values: readonly TemplateSection[];
  /** Of each, except for the room below the last one. */
  style: ViewStyle;
}

function Sections({ values, style, ...props }: SectionsProps): ReactNode {
  // While the splash screen fades there is time to draw the others.
  const { drawn, end } = useDrawnCount(values.length, isSplashUp() ? 1 : FIRST);
  const lastStyle = useMemo(() => ({ ...style, marginBottom: 0 }), [style]);
  return (
    <>
      {values.slice(0, drawn).map((section, place) => (
        <TemplateView
          // What was typed or opened outlives a reload: of a section only its place is sure to stay the same.
          // eslint-disable-next-line react/no-array-index-key
          key={place}
          {...props}
          value={section}
          found={section.template === 'search' ? values : undefined}
          containerStyle={place < values.length - 1 ? style : lastStyle}
        />
      ))}
      {end && <View ref={end} style={styles.end} />}
    </>
  );
}

const styles = StyleSheet.create({ end: { width: '100%' } });
