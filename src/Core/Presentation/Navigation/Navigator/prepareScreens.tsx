import type { NativeStackHeaderBackProps } from '@react-navigation/native-stack';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import type { ScreenDefinition } from '#/Core/Frame/Navigation/types';
import { goBack } from '../goBack';
import { isModal } from '../ScreenFrame/getOptions';
import { HeaderButtonView } from '../ScreenFrame/HeaderButtonView';

// Only this much of what is given: the rest tells the previous screen's address, with its params.
const headerLeft = ({ canGoBack, tintColor }: NativeStackHeaderBackProps) => (
  <HeaderButtonView canGoBack={canGoBack} tintColor={tintColor} onPress={goBack} />
);

/** What a navigator offers: the first screen of each name, all with the same header and transition. */
export function prepareScreens(screens: readonly ScreenDefinition[], isFirstNavigator: boolean): ScreenDefinition[] {
  return (
    screens
      // A forced update covers everything, wherever the user is: it belongs to the whole application.
      .filter(({ name }) => isFirstNavigator || name !== CoreRoutes.appUpdate)
      .filter(({ name }, index, all) => all.findIndex((other) => other.name === name) === index)
      .map((screen) => ({
        ...screen,
        options: {
          title: '',
          headerLeft,
          // The frame of these screens says so too, but only once they are open: iOS would then mount them anew.
          ...(isModal(screen.options?.presentation) && { headerShown: false }),
          ...screen.options,
          animation: 'fade',
        },
      }))
  );
}
