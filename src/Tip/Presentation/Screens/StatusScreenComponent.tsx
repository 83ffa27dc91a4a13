import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { DenseButtonView } from '#/Core/Presentation/Components/Buttons/DenseButtonView';
import { H1View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { TipIcon } from '../Components/TipIcon';
import { TipConfiguration } from '../TipConfiguration';
import { TipRoutes } from '../TipRoutes';
import { tipView } from '../tipView';
import { IStatusScreenViewModelType, type IStatusScreenViewModel } from '../types';
import { FooterView } from './FooterView';
import { getPageStyle, TipPageView, type TipScreenProps } from './TipPageView';

const colors = { success: '#17682C', warning: '#B49400', error: '#C22311', add: '#2655CD' };
const colorsOnDark = { success: '#7BD693', warning: '#E8C93B', error: '#FF9B9B', add: '#A9C1FF' };

const getStyle = (theme: StyleTheme, media: MediaQuery) => ({
  ...getPageStyle(theme, media),
  icon: { alignItems: 'center', marginTop: 20, marginBottom: 24 } as ViewStyle,
  title: { marginBottom: 8, textAlign: 'center' } as TextStyle,
  message: { textAlign: 'center' } as TextStyle,
  add: { alignSelf: 'center', marginTop: 20 } as ViewStyle,
  footer: { gap: 12, marginTop: 'auto', paddingTop: 32 } as ViewStyle,
});

interface Props extends TipScreenProps, BoundProps<typeof getStyle> {
  viewModel: IStatusScreenViewModel;
}

/** Tells what has become of the tip. */
export const StatusScreenComponent = tipView(
  TipConfiguration.ComponentNames.statusScreen,
  getStyle,
  { viewModel: IStatusScreenViewModelType },
  { isPage: true },
)(({ navigation, route, viewModel, style, assets, localization }: Props) => {
  const { tipOptions, interactions } = viewModel.viewData;
  const { status, status_message: message, can_add_tip: canAdd } = tipOptions?.customize ?? {};
  const isGiven = status === 'success';
  const inks = useNearestScheme() === 'dark' ? colorsOnDark : colors;
  const thanks: string =
    localization.title || localization.your_gesture_is_truly_appreciated || 'Your gesture is truly appreciated.';
  const title = isGiven ? thanks : message;
  return (
    <TipPageView {...{ navigation, route, viewModel, style }} defaultName={TipRoutes.TipStatus}>
      {status && Object.hasOwn(inks, status) && (
        <View style={style.icon}>
          <TipIcon name={status} assets={assets} size={76} color={inks[status]} />
        </View>
      )}
      {!!title && <H1View textStyle={style.title}>{title}</H1View>}
      {isGiven && !!message && <SmallView textStyle={style.message}>{message}</SmallView>}
      {isGiven && canAdd && (
        <DenseButtonView
          text={localization.add_tip_button_title || 'Add another tip'}
          iconLeft={<TipIcon name="add" assetName="add_tip_button" assets={assets} size={24} color={inks.add} />}
          bold
          textStyle={{ color: inks.add }}
          wrapperStyle={style.add}
          onPress={viewModel.addTip}
        />
      )}
      <FooterView interactions={interactions} style={style.footer} />
    </TipPageView>
  );
});
