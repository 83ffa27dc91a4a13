import { showAlert } from '../Display/alert';
import { keyValueStorage } from '../Storage/keyValueStorage';
import { API_URL } from './environment';
import type { Push, PushHandlers, ReceivedNotification } from './types';

/** Tests write "denied" here to play a customer who refuses. */
const PERMISSION = 'push_permission';

interface PushEvent {
  pushToken?: string;
  notification?: Omit<ReceivedNotification, 'opened'>;
  opened?: boolean;
}

let handlers: PushHandlers | undefined;
let events: EventSource | undefined;

/** The local server plays the push service. Releases for the browser have none. */
function connect(): void {
  if (!__DEV__ || events || !handlers) return;
  const { onToken, onNotification, onError } = handlers;
  events = new EventSource(`${API_URL}/provider/push`);
  events.onmessage = ({ data }: MessageEvent<string>) => {
    const { pushToken, notification, opened = false } = JSON.parse(data) as PushEvent;
    if (pushToken) onToken(pushToken);
    if (notification) onNotification({ ...notification, opened });
  };
  events.onerror = ({ target }) => {
    // A connection that is not closed the browser restores by itself.
    if ((target as EventSource).readyState === EventSource.CLOSED) onError(new Error('There is no push service'));
  };
}

const disconnect = (): void => {
  events?.close();
  events = undefined;
};

export const push: Push = {
  configure(newHandlers) {
    disconnect();
    handlers = newHandlers;
    connect();
  },

  getPermission: async () => (await keyValueStorage.get(PERMISSION)) === 'granted',

  async requestPermission() {
    if (!__DEV__ || (await keyValueStorage.get(PERMISSION)) === 'denied') return false;
    await keyValueStorage.set(PERMISSION, 'granted');
    return true;
  },

  createChannel: async () => true,
  register: async () => connect(),
  unregister: async () => disconnect(),

  async showLocal({ id, title, message, data }) {
    const open = () => handlers?.onNotification({ id, data, opened: true });
    showAlert({
      title,
      message,
      buttons: [
        { text: 'Close', isWayOut: true },
        { text: 'Open', onPress: open },
      ],
    });
  },
};
