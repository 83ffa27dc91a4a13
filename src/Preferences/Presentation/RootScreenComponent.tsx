import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { component } from '#/Core/Frame/Binding/component';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import type { ChoiceItem } from '#/Core/Frame/Contracts/choices';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { ChoiceView } from '#/Core/Presentation/Components/Choices/ChoiceView';
import { useAnnouncement } from '#/Core/Presentation/Components/Kit/useAnnouncement';
import { LoadingPopUpView } from '#/Core/Presentation/Components/Overlays/LoadingPopUpView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PreferencesConfig } from '../PreferencesConfig';
import { PreferencesConfiguration } from './PreferencesConfiguration';
import { IRootScreenViewModelType, type IRootScreenViewModel, type PreferenceValues } from './types';

const layout = {
  container: {} as ViewStyle,
  card: {} as ViewStyle,
  error: { textAlign: 'center', marginBottom: 0 } as TextStyle,
};

interface Props extends BoundProps<typeof layout> {
  viewModel: IRootScreenViewModel;
  /** Gets the values after each save. */
  onUpdate?: (values: PreferenceValues) => void;
}

/** By which ways the business may write to the customer. Each change is saved at once. */
export const RootScreenComponent = component({
  ...PreferencesConfig,
  componentName: PreferencesConfiguration.ComponentNames.rootScreen,
  style: layout,
  dependencies: { viewModel: IRootScreenViewModelType },
})(({ viewModel, style, localization, onUpdate }: Props) => {
  const { loading, error, choices } = viewModel.viewData;
  useAnnouncement(!loading && error);
  // The view model tells of a failure.
  const change = (id: ChoiceItem['id'], value: unknown) =>
    viewModel.onUpdate(id, value).then(onUpdate, () => undefined);
  return (
    <View style={style.container}>
      <CardView
        title={localization.title || localization.communication_preferences || 'Communication preferences'}
        containerStyles={style.card}
      >
        {localization.description ? <ParagraphView>{localization.description}</ParagraphView> : null}
        <View style={loading && styles.loading}>
          {choices.map((group) => (
            <ChoiceView key={group.id} inline value={group} onChange={(_group, id, value) => void change(id, value)} />
          ))}
          <LoadingPopUpView visible={loading} />
        </View>
        {/* Above the switches it would move them, and the next press would change another channel. */}
        {!loading && error ? (
          <ParagraphView role="alert" textStyle={[style.error, choices.length > 0 && styles.below]}>
            {error}
          </ParagraphView>
        ) : null}
      </CardView>
    </View>
  );
});

const styles = StyleSheet.create({
  below: { marginTop: 20 },
  /** Room for the sign before there are switches. */
  loading: { minHeight: 100 },
});
