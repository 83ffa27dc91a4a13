import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { H1View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { HeaderView } from '../Components/HeaderView';
import { OptionsView } from '../Options/OptionsView';
import { TipConfiguration } from '../TipConfiguration';
import { TipRoutes } from '../TipRoutes';
import { tipView } from '../tipView';
import { ITipScreenViewModelType, type ITipScreenViewModel } from '../types';
import { FooterView } from './FooterView';
import { getPageStyle, TipPageView, type TipScreenProps } from './TipPageView';

const getStyle = (theme: StyleTheme, media: MediaQuery) => ({
  ...getPageStyle(theme, media),
  title: { marginTop: 20, marginBottom: 8, textAlign: 'center' } as TextStyle,
  description: { textAlign: 'center' } as TextStyle,
  options: { marginTop: 24, marginBottom: 24 } as ViewStyle,
  footer: { gap: 12, marginTop: 'auto' } as ViewStyle,
});

interface Props extends TipScreenProps, BoundProps<typeof getStyle> {
  viewModel: ITipScreenViewModel;
}

/** Asks for the tip, and tells whom it is for. */
export const NormalTipScreenComponent = tipView(
  TipConfiguration.ComponentNames.normalTipScreen,
  getStyle,
  { viewModel: ITipScreenViewModelType },
  { isPage: true },
)(({ navigation, route, viewModel, style }: Props) => {
  const { tipOptions: tip, interactions } = viewModel.viewData;
  return (
    <TipPageView {...{ navigation, route, viewModel, style }} defaultName={TipRoutes.TipNormal}>
      <HeaderView units={tip?.payload?.units} />
      <H1View textStyle={style.title}>{tip?.title}</H1View>
      {!!tip?.description && <SmallView textStyle={style.description}>{tip.description}</SmallView>}
      <View style={style.options}>
        <OptionsView tipOptions={tip} onChange={viewModel.onChange} />
      </View>
      <FooterView interactions={interactions} style={style.footer} />
    </TipPageView>
  );
});
