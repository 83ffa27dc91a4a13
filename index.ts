import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

if (__DEV__ && globalThis.location?.search?.startsWith('?platform')) require('./src/Platform/PlatformPage');
else registerRootComponent(() => createElement(Text, null, 'Lumet'));
