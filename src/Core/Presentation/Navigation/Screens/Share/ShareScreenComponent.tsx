import { useEffect } from 'react';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { ShareRequest } from '#/Core/Frame/Contracts/navigation';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { useRouteParams } from '#/Core/Frame/Navigation/useRouteParams';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { HeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderView';
import { CardScreenView } from '../CardScreenView';
import { ShareComponent } from './ShareComponent';
import { IShareScreenViewModelType } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery, { width }: Size) =>
  ({
    modal: {},
    container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    // Nothing dims the page, which often has the card's colour.
    card: {
      width: '100%',
      maxWidth: width - 40,
      borderWidth: 1,
      borderColor: 'rgba(128, 128, 140, 0.3)',
      ...media.sm({ maxWidth: 400 }),
    },
    content: { paddingHorizontal: 0, paddingVertical: 0 },
    header: {},
    body: { paddingHorizontal: 20, paddingBottom: 20 },
  }) as const;

const dependencies = { viewModel: IShareScreenViewModelType };

/** A card with the ways to pass on what the screen was opened with. */
export const ShareScreenComponent = kitView(
  Configuration.ComponentNames.shareScreen,
  getStyle,
  dependencies,
)(({ style, viewModel, localization }: BoundProps<typeof getStyle, typeof dependencies>) => {
  const [{ text, title, subject }] = useRouteParams<ShareRequest>(CoreRoutes.share);
  const { dismiss } = viewModel;
  // Also when the screen is closed from outside: the caller that opened it waits for an answer.
  useEffect(() => dismiss, [dismiss]);

  return (
    <CardScreenView style={style} onClose={dismiss}>
      <CardView shadowLevel={4} containerStyles={style.card} bodyStyles={style.content}>
        <HeaderView
          reverseHeader
          isDismissButton
          title={localization.title || localization.share || 'Share'}
          tintColor={getColorScheme().value.scheme === 'dark' ? '#fff' : undefined}
          containerStyle={style.header}
          onBack={dismiss}
        />
        <ShareComponent
          text={text}
          options={{ title, subject }}
          containerStyle={style.body}
          onPress={viewModel.submit}
        />
      </CardView>
    </CardScreenView>
  );
});
