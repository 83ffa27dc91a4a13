import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { WebPage } from '#/Platform/Links/WebPage';

interface LoadedPageProps {
  /** The loading begins before it is known. */
  uri?: string;
  onError?: () => void;
}

/** A page of the network, which fills what it is placed in. Until it is there a sign of loading covers its place. */
export function LoadedPageView({ uri, onError }: LoadedPageProps) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.page}>
      {!!uri && <WebPage uri={uri} onLoad={() => setIsLoading(false)} onError={onError} />}
      <LoadingPopUpView visible={isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, width: '100%', height: '100%' } });
