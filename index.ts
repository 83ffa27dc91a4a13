import { registerRootComponent } from 'expo';
import { createElement } from 'react';

// The core first: everything else relies on it.
import './src/Core';
import { StartPage } from './src/App/StartPage';
import { ErrorBoundary } from './src/Core/Presentation/Navigation/ErrorBoundary';
import { completeOAuth } from './src/Platform/oauth';

const Root = () => createElement(ErrorBoundary, null, createElement(StartPage));

// In the browser the provider of a sign-in comes back in a second window, where there is nothing to start.
if (completeOAuth().type !== 'success') {
  const page = globalThis.location?.search ?? '';
  if (__DEV__ && page.startsWith('?platform')) require('./src/Platform/PlatformPage');
  else if (__DEV__ && page.startsWith('?navigation')) require('./src/Core/Presentation/Navigation/NavigationPage');
  else if (__DEV__ && page.startsWith('?services')) require('./src/Core/Presentation/ServicesPage');
  else if (__DEV__ && page.startsWith('?gallery')) require('./src/Core/Presentation/Components/GalleryPage');
  else registerRootComponent(Root);
}
