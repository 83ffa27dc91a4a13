import { useEffect, useState, type ComponentType } from 'react';
import { Application } from '#/Core/Frame/Application/Application';
import type { ModuleConfig } from '#/Core/Frame/Application/types';
import type { Provider } from '#/Core/Frame/Container/Provider';
import { LoadingPopUpView } from '../Components/Overlays/LoadingPopUpView';

type View = ComponentType<any>;

/** A module's screens, with the classes that nothing else asks for. */
export interface LatePart<Name extends string> {
  views: Record<Name, () => View>;
  bind(provider: Provider): void;
}

export interface LateViews<Name extends string> {
  /** The same component each time. */
  (name: Name): View;
  /** Completes when each of the views can be drawn at once, and rejects with a message for the customer. */
  load(): Promise<void>;
}

/**
 * Views that in the browser come in a script of their own, with the first of them or by `load`: the first menu need not wait
 * for them. Phones have them in the application itself, so there `load` answers at once.
 */
export function lateViews<Name extends string>(
  { provider }: ModuleConfig,
  load: () => LatePart<Name> | Promise<LatePart<Name>>,
): LateViews<Name> {
  let part: LatePart<Name> | Promise<LatePart<Name>> | undefined;
  const get = () => {
    part ??= load();
    // The next call asks again.
    if (part instanceof Promise) part.catch(() => (part = undefined));
    return part;
  };
  const bound = new WeakSet<Provider>();
  const receive = (loaded: LatePart<Name>): LatePart<Name>['views'] => {
    part = loaded;
    const owner = Application.providers.loadProvider(provider)!;
    if (!bound.has(owner)) loaded.bind(owner);
    bound.add(owner);
    return loaded.views;
  };
  // A navigator mounts a screen anew whose component is another one than before.
  const waiting = new Map<Name, View>();
  const getView = (name: Name): View => {
    const known = waiting.get(name);
    if (known) return known;
    const loaded = get();
    if (!(loaded instanceof Promise)) return receive(loaded)[name]();
    const view = createWaitingView(
      () => (part instanceof Promise || !part ? undefined : receive(part)[name]()),
      async () => receive(await get())[name](),
    );
    waiting.set(name, view);
    return view;
  };
  return Object.assign(getView, {
    async load() {
      const loaded = get();
      // What is there is bound before the caller goes on.
      if (!(loaded instanceof Promise)) return void receive(loaded);
      receive(
        await loaded.catch((cause: unknown) => {
          throw new Error('This could not be loaded. Please check your connection, or load the page anew.', { cause });
        }),
      );
    },
  });
}

/**
 * Shows the view once it has come. The header is the navigator's meanwhile: what another frame sets of it would stay. When
 * the script can't be had, the boundary around the screen lets the customer try again.
 */
const createWaitingView = (find: () => View | undefined, load: () => Promise<View>) =>
  function WaitingView(props: object) {
    const [{ Loaded, error }, setState] = useState<{ Loaded?: View; error?: Error }>(() => ({ Loaded: find() }));
    useEffect(() => {
      if (find()) return;
      load().then(
        (view) => setState({ Loaded: view }),
        (failure: Error) => setState({ error: failure }),
      );
    }, []);
    if (error) throw error;
    return Loaded ? <Loaded {...props} /> : <LoadingPopUpView visible />;
  };
