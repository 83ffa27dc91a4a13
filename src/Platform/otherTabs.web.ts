import type { Subscription } from './types';

export function onOtherTab(key: string, listener: () => void): Subscription {
  const tell = (event: StorageEvent) => {
    // Without a key the customer has cleared everything.
    if (event.key === key || event.key === null) listener();
  };
  addEventListener('storage', tell);
  return { remove: () => removeEventListener('storage', tell) };
}
