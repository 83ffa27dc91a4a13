// Not from `expo`, which brings all that native modules are made of.
import registerRootComponent from 'expo/src/launch/registerRootComponent';
import { createElement } from 'react';
import { LogBox } from 'react-native';
// Ahead of all else, so that the server has answered by the time that the application asks.
import '#/App/Start/startEarly';
import '#/App/Start/loadFontsEarly';
// The core first: everything else relies on it. These two read or stop what is gone by the time that they are used.
import '#/Core';
import '#/Platform/Links/links';
import '#/Platform/Display/splash';
import { App } from '#/App/App';
import type { StartParameters } from '#/App/Start/getStartRecord';
import { isDevelopmentPage } from '#/App/Start/isDevelopmentPage';
import { startCore } from '#/App/Start/startCore';
import { ErrorBoundary } from '#/Core/Presentation/Navigation/ErrorBoundary';
import { hideSplash } from '#/Platform/Display/splash';
import { completeOAuth } from '#/Platform/SignIn/oauth';

// Libraries cause these, and nothing comes of them.
LogBox.ignoreLogs(['`new NativeEventEmitter()` was called', 'Require cycle:']);

interface HostProps {
  initParams?: StartParameters;
}

/** A host on a phone gives the start parameters as properties, a page in the browser as a global. */
const { initParams: ofPage } = globalThis as HostProps;
const Root = ({ initParams = ofPage }: HostProps) =>
  createElement(ErrorBoundary, null, createElement(App, { initParams }));

// In the browser the provider of a sign-in comes back in a second window, where there is nothing to start.
if (completeOAuth().type !== 'success') {
  if (__DEV__ && isDevelopmentPage()) {
    const page = location.search;
    if (page.startsWith('?host')) require('#/App/Host/HostPage');
    else {
      void hideSplash();
      if (page.startsWith('?platform')) require('#/Platform/PlatformPage');
      else startCore();
      if (page.startsWith('?navigation')) require('#/Core/Presentation/Navigation/NavigationPage');
      else if (page.startsWith('?services')) require('#/Core/Presentation/ServicesPage');
      else if (page.startsWith('?gallery')) require('#/Core/Presentation/Components/GalleryPage');
    }
  } else registerRootComponent(Root);
}
