/*
 * Shows the page whose address a section's content gives, or a short message when there is none.
 */
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { LoadedPageView } from '../LoadedPageView';
import type { TemplateSectionProps } from '../types';

/** A page of the network within the studio's own. */
export const WebViewViewView = appView(AppConfiguration.ComponentNames.webView)(({
  value,
}: TemplateSectionProps & BoundProps) => {
  const address = value?.content?.page_url;
  // An empty address counts as missing too, because the check is for truth, not for undefined.
  return address ? <LoadedPageView uri={address} /> : <SmallView>Page url is missing!</SmallView>;
});
