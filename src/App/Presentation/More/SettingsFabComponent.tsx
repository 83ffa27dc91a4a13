import { useRef } from 'react';
import { StyleSheet, View, type ViewStyle, type ViewInstance } from 'react-native';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset, getWindowSize } from '#/Core/Frame/Theme/screen';
import { Shadow } from '#/Core/Frame/Theme/Shadow';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { type Box, useBoxInWindow } from '#/Core/Presentation/Components/Overlays/useBoxInWindow';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { OpeningHost } from '../types';
import { AvatarView, getAvatarStyle } from './AvatarView';
import { RoutesListComponent } from './RoutesListComponent';
import { ISettingsFabViewModelType, type ISettingsFabViewModel } from './types';

/** Between the button and the card, and between the card and the window's edge. */
const GAP = 10;

const getStyle = (theme: StyleTheme) => {
  const { scheme, colors } = getColorScheme().value;
  return {
    button: { borderRadius: 28, ...Shadow.level(2) } as ViewStyle,
    avatar: getAvatarStyle(theme),
    card: {
      position: 'absolute',
      minWidth: 300,
      maxWidth: 400,
      borderRadius: RADIUS,
      paddingHorizontal: GAP,
      backgroundColor: colors.background,
      ...Shadow.level(2),
      // The page is of the same colour, and on a dark one shadows are not seen.
      ...(scheme === 'dark' && { borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.12)' }),
    } as ViewStyle,
  };
};

type Props = OpeningHost & BoundProps<typeof getStyle> & { viewModel: ISettingsFabViewModel };

/** The round button at the upper right of wide windows, with all that has no place in the menu. */
export const SettingsFabComponent = appView(AppConfiguration.ComponentNames.accountFab, getStyle, {
  viewModel: ISettingsFabViewModelType,
})(({ viewModel, style, assets, localization, onLoadingStart, onLoadingEnd, onError }: Props) => {
  const { name, image, isOpen } = viewModel.viewData;
  const button = useRef<ViewInstance>(null);
  const box = useBoxInWindow(button, isOpen);
  const close = () => void viewModel.close();
  const title = localization.settings || 'Settings';
  return (
    <>
      <View ref={button} collapsable={false}>
        <SimpleButtonView
          aria-label={title}
          aria-expanded={isOpen}
          containerStyle={style.button}
          onPress={viewModel.open}
        >
          <AvatarView
            name={name}
            image={image}
            defaultImage={assets.images?.account_default_url}
            size={56}
            style={style.avatar}
          />
        </SimpleButtonView>
      </View>
      <WindowModal visible={isOpen} aria-label={title} onRequestClose={close}>
        <PressArea tabIndex={-1} style={StyleSheet.absoluteFill} onPress={close} />
        {box && (
          <Ground style={[style.card, placeBelow(box)]}>
            <AnimatedScrollView contentContainerStyle={styles.rows}>
              <RoutesListComponent
                hideArrow
                hideBorder
                onLoadingStart={onLoadingStart}
                onLoadingEnd={onLoadingEnd}
                onPress={close}
                onError={(error) => {
                  viewModel.hide();
                  onError?.(error);
                }}
              />
            </AnimatedScrollView>
          </Ground>
        )}
      </WindowModal>
    </>
  );
});

/** A card hangs below the button, in line with its right edge and as high as there is room. */
function placeBelow({ x, y, width, height }: Box): ViewStyle {
  const { window } = getWindowSize().value;
  const top = y + height + GAP;
  return {
    top,
    right: window.width - x - width,
    maxHeight: window.height - top - getScreenOffset().value.bottom - GAP,
  };
}

// Within what scrolls: where it ends too early, half a row tells that there are more.
const styles = StyleSheet.create({ rows: { paddingVertical: GAP } });
