import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { BoundProps } from '../../../Core/Frame/Binding/types';
import { LoadingPopUpView } from '../../../Core/Presentation/Components/Overlays/LoadingPopUpView';
import { SmallView } from '../../../Core/Presentation/Components/Texts/typographicViews';
import { WebPage } from '../../../Platform/WebPage';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { TemplateSectionProps } from '../types';

/** A page of the network within the studio's own. */
export const WebViewViewView = appView(AppConfiguration.ComponentNames.webView)(({
  value,
}: TemplateSectionProps & BoundProps) => {
  const [isLoading, setIsLoading] = useState(true);
  const address = value?.content?.page_url;
  if (!address) return <SmallView>Page url is missing!</SmallView>;
  return (
    <View style={styles.page}>
      <WebPage uri={address} onLoad={() => setIsLoading(false)} />
      <LoadingPopUpView visible={isLoading} />
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, width: '100%', height: '100%' } });
