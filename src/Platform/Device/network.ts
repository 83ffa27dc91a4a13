import { addNetworkStateListener, getNetworkStateAsync, type NetworkState as NativeState } from 'expo-network';
import type { Network, NetworkState } from './types';

const simplified = ({ isConnected = false, type }: NativeState): NetworkState => ({
  connected: isConnected,
  type: type?.toLowerCase() ?? 'unknown',
});

export const network: Network = {
  get: async () => simplified(await getNetworkStateAsync()),
  onChange: (listener) => addNetworkStateListener((state) => listener(simplified(state))),
};
