import type { TextStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { OptionsView } from '../Options/OptionsView';
import { TipConfiguration } from '../TipConfiguration';
import { TipRoutes } from '../TipRoutes';
import { tipView } from '../tipView';
import { ITipScreenViewModelType, type ITipScreenViewModel } from '../types';
import { getPageStyle, TipPageView, type TipScreenProps } from './TipPageView';

const getStyle = (theme: StyleTheme, media: MediaQuery) => ({
  ...getPageStyle(theme, media),
  title: { marginBottom: 12, fontSize: 14 } as TextStyle,
});

interface Props extends TipScreenProps, BoundProps<typeof getStyle> {
  viewModel: ITipScreenViewModel;
}

/** The options alone, for a host that has little room. It gets the tip by the module's events. */
export const CompactTipScreenComponent = tipView(
  TipConfiguration.ComponentNames.compactTipScreen,
  getStyle,
  { viewModel: ITipScreenViewModelType },
  { isPage: true },
)(({ navigation, route, viewModel, style }: Props) => {
  const { tipOptions: tip } = viewModel.viewData;
  return (
    <TipPageView {...{ navigation, route, viewModel, style }} defaultName={TipRoutes.TipCompact}>
      <ParagraphView textStyle={style.title}>{tip?.title}</ParagraphView>
      <OptionsView mode="compact" tipOptions={tip} onChange={viewModel.onChange} />
    </TipPageView>
  );
});
