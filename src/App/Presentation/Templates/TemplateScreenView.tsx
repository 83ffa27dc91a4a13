/*
 * Draws a page that the view model loads by the name and id of the route. A layout effect asks for
 * the page, the view data bring back its option, sections and progress, and presses, searches and
 * pulls go to the view model again. The types of the sections decide the frame around them: those
 * with pages stand without a container, one that fills the page gets a plain container, and all
 * others scroll together in a `PageScrollView`.
 */
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, type ViewStyle } from 'react-native';
import { AppConfig } from '#/App/AppConfig';
import type { Id } from '#/App/Data/types';
import { getSectionType } from '#/App/Domain/Templates/sectionTypes';
import type { Pressed } from '#/App/Domain/Templates/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getIsLandscape } from '#/Core/Frame/Theme/screen';
import { RefreshView } from '#/Core/Presentation/Components/Scrolling/RefreshView';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { useLogoHeader } from '#/Core/Presentation/Navigation/ScreenFrame/useLogoHeader';
import { AppConfiguration } from '../AppConfiguration';
import { AppRoutes } from '../AppRoutes';
import { appView } from '../appView';
import { PageScrollView } from './PageScrollView';
import { getPageRoom, sideRoom } from './sideRoom';
import { TemplateView } from './TemplateView';
import { ITemplateScreenViewModelType, type ITemplateScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: {} as ViewStyle,
  content: { paddingTop: 0, ...sideRoom(media) } as ViewStyle,
  room: getPageRoom(media),
  header: { visible: getIsLandscape().value || !media.md({}) },
  logo: { width: '80%', height: 30 } as ViewStyle,
});

interface TemplateScreenProps {
  navigation: ScreenNavigation;
  route: { name: string; params?: { id?: Id } };
}

type Props = TemplateScreenProps & BoundProps<typeof getStyle> & { viewModel: ITemplateScreenViewModel };

/** One page of the studio: the sections that its server puts together. */
export const TemplateScreenView = appView(AppConfiguration.ComponentNames.templateScreen, getStyle, {
  viewModel: ITemplateScreenViewModelType,
})(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  const { name, params } = route;
  const id = params?.id;
  const { option, template, loading, refreshing, error, defaultDatetimeFormatting } = viewModel.viewData;

  // The page begins to load before the frame is drawn: the frame tells analytics of the page, by a title that is in
  // memory as a rule.
  const [hasBegun, setHasBegun] = useState(false);
  // A layout effect, since the state it sets is drawn before the screen is painted: the empty
  // first pass is not seen. It runs again for another name or id, and `hasBegun` stays true then.
  useLayoutEffect(() => {
    viewModel.getTemplate(name, id);
    setHasBegun(true);
  }, [viewModel, name, id]);

  // Keeps its identity between draws, as `TabsView` builds its tabs anew whenever a handler
  // changes.
  const press = useCallback(
    (pressed: Pressed) => {
      Keyboard.dismiss();
      void viewModel.onPress(pressed);
    },
    [viewModel],
  );
  // A ref, because changing it must not draw the page again. It is not reset when the id changes,
  // so the exception below holds once for as long as the screen is mounted.
  const isInitialSubmit = useRef(true);
  const handleSearch = useCallback(
    (phrase: string) => {
      // Read before it is cleared. An empty phrase is dropped on the first call alone: later it
      // means that the customer has emptied the field, and has to reach the search. A first call
      // with a phrase goes through as usual.
      const isFirst = isInitialSubmit.current;
      isInitialSubmit.current = false;
      // A field may report that it is empty before the customer has typed, and the page has its content already.
      return isFirst && !phrase ? undefined : viewModel.onSearch(id, phrase);
    },
    [viewModel, id],
  );
  const { search: title, search_placeholder: placeholder } = localization;
  // Has the shape of a section from the server, so that `TemplateView` can draw the search field
  // of a page whose option is of the type "search".
  const searchSection = useMemo(() => ({ template: 'search', content: { title, placeholder } }), [title, placeholder]);

  // Made once for both places that may take it: the sections themselves if one fills the page, or
  // else the scroll view around them.
  const refreshControl = useMemo(
    () => <RefreshView refreshing={refreshing} onRefresh={() => void viewModel.refresh(name, id)} />,
    [refreshing, viewModel, name, id],
  );

  // The menu and secondary pages show a back button and keep the usual header; the others get the
  // logo instead.
  const hasWayBack = name === AppRoutes.Menu || option?.position === 'secondary';
  const logoHeader = useLogoHeader(assets, style);
  // Has to stay below the last hook: React needs the same hooks in the same order at each draw,
  // and this return is taken at the first one.
  if (!hasBegun) return null;

  // Both questions below are answered by a single section of the kind. Pages are asked for first,
  // so they win if a section that fills the page is there too.
  const types = template.map(getSectionType);
  const isFilled = types.some(({ fillsPage }) => fillsPage);
  const hasPages = types.some(({ items }) => items === 'pages');
  const sections = (
    <>
      {option?.type === 'search' && <TemplateView value={searchSection} found={template} onSearch={handleSearch} />}
      <TemplateView
        value={template}
        onPress={press}
        onSearch={handleSearch}
        refreshControl={isFilled ? refreshControl : undefined}
        defaultDatetimeFormatting={defaultDatetimeFormatting}
      />
    </>
  );
  // The key mounts the frame and all within it anew when the option changes, also when the first
  // one arrives. What must outlast that, such as `isInitialSubmit`, is kept out here.
  return (
    <BaseScreenComponent
      key={option?.id}
      navigation={navigation}
      moduleName={AppConfig.moduleName}
      componentName={AppConfiguration.ComponentNames.templateScreen}
      title={option?.title}
      hideBackButton={!hasWayBack}
      options={hasWayBack ? undefined : logoHeader}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      {hasPages ? (
        sections
      ) : isFilled ? (
        <ContainerView removePaddingHorizontal containerStyle={style.room}>
          {sections}
        </ContainerView>
      ) : (
        <PageScrollView
          refreshControl={refreshControl}
          contentContainerStyle={[style.container, { paddingTop: types[0]?.beginsAtEdge ? 0 : 20 }]}
        >
          <ContainerView removePaddingHorizontal containerStyle={style.content}>
            {sections}
          </ContainerView>
        </PageScrollView>
      )}
    </BaseScreenComponent>
  );
});
