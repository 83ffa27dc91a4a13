/*
 * Draws an info icon whose press explains the claiming of an account in one of two ways, depending
 * on the width of the window. In a wide window the press sets local state, which opens a card at
 * the icon. In a narrower one it calls the view model, which leads to a screen with the same
 * explanation.
 */
import { useRef, useState } from 'react';
import type { ViewStyle, ViewInstance } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { PickerModal } from '#/Core/Presentation/Components/Fields/Picker/PickerModal';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';
import { getExplanation } from './getExplanation';
import { IClaimAccountInfoButtonComponentViewModelType, type IClaimAccountInfoButtonComponentViewModel } from './types';

/**
 * `md` is called with an empty object just to see whether it answers null. At a width of 768
 * `isWide` is true, at 767 it is false.
 */
const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  isWide: media.md({}) !== null,
  modal: { borderRadius: RADIUS, maxWidth: 300 } as ViewStyle,
  text: { marginBottom: 0 },
});

interface Props extends BoundProps<typeof getStyle> {
  /** On dark ground. */
  light?: boolean;
  viewModel: IClaimAccountInfoButtonComponentViewModel;
}

/** Explains what claiming an account is for: beside itself in wide windows, on a screen of its own in others. */
export const ClaimAccountInfoButtonComponent = authView(
  AuthConfiguration.ComponentNames.claimAccountInfoButton,
  getStyle,
  { viewModel: IClaimAccountInfoButtonComponentViewModelType },
)(({ light, viewModel, style, localization }: Props) => {
  // Handed to the card as its `field`, so that the card knows the element it belongs to.
  const icon = useRef<ViewInstance>(null);
  // Says only that the card was asked for. It is shown while the window is wide too, so a card
  // left open disappears when the window gets narrower, without a change to this state.
  const [isVisible, setIsVisible] = useState(false);
  // Used twice below: as the label of the card and as its visible text.
  const explanation = getExplanation(localization);
  return (
    <>
      <PressArea
        ref={icon}
        role="button"
        aria-label={localization.more_information || 'More information'}
        hitSlop={14}
        onPress={() => (style.isWide ? setIsVisible(true) : void viewModel.claimAccount())}
      >
        <IconComponent name="kq-info-circle" size={16} color={light ? '#fff' : '#2e67cb'} />
      </PressArea>
      <PickerModal
        isOpen={isVisible && style.isWide}
        label={explanation}
        field={icon}
        shadowLevel={2}
        style={{ card: style.modal, body: undefined }}
        onClose={() => setIsVisible(false)}
      >
        <ParagraphView textStyle={style.text}>{explanation}</ParagraphView>
      </PickerModal>
    </>
  );
});
