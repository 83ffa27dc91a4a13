// Runs in the browser: pages of bound views and the same pages of plain ones, for `views.mts` to measure.
import '#/Core';
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';
import { Pressable, StyleSheet, Text, View, type TextStyle } from 'react-native';
import { CoreModuleFactory } from '#/Core/CoreModuleFactory';
import { component } from '#/Core/Frame/Binding/component';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { injectable } from '#/Core/Frame/Container/injectable';
import type { Token } from '#/Core/Frame/Container/types';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';

const core = CoreModuleFactory.create({ payload: { disable_auto_init: true } })!;
const configuration = core.resolveSync(IConfigurationRepositoryType)!;

@injectable()
class Counter extends ViewModel<{ count: number }> {
  constructor() {
    super({ count: 0 });
  }
}
const CounterType: Token<Counter> = { description: 'Counter' };
core.bind(CounterType).with(() => Counter);

const getStyle = ({ colors }: { colors?: { text_color?: string } }) => ({
  text: { fontSize: 16, color: colors?.text_color },
});
const Small = component({
  provider: CoreConfig.provider,
  moduleName: CoreConfig.moduleName,
  componentName: 'small_view',
  style: getStyle,
  dependencies: { viewModel: CounterType },
})(({ viewModel, style }: { viewModel: Counter; style: { text: TextStyle } }) => (
  <View>
    <Text style={style.text}>{viewModel.viewData.count}</Text>
  </View>
));

const doNothing = () => {};

const list = (length: number, draw: (index: number) => ReactNode) => Array.from({ length }, (_, index) => draw(index));

const makeStyles = (color: string) =>
  StyleSheet.create({
    paragraph: { fontSize: 16, lineHeight: 24, marginBottom: 30, color },
    small: { fontSize: 16, color },
    wrapper: { minHeight: 50 },
    row: {
      flex: 2,
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 8,
      paddingVertical: 15,
      paddingHorizontal: 16,
      backgroundColor: color,
    },
    label: { fontSize: 16, lineHeight: 18, minHeight: 18, textTransform: 'capitalize', color: '#fff' },
  });

type Draw = (styles: ReturnType<typeof makeStyles>) => ReactNode;

const pages: Record<string, { bound: Draw; plain: Draw }> = {
  texts: {
    bound: () => list(1000, (index) => <ParagraphView key={index}>{`Text ${index}`}</ParagraphView>),
    plain: ({ paragraph }) =>
      list(1000, (index) => <Text key={index} testID={`text-Text ${index}`} style={paragraph}>{`Text ${index}`}</Text>),
  },
  buttons: {
    bound: () => list(200, (index) => <PrimaryButtonView key={index} text={`Book ${index}`} onPress={doNothing} />),
    plain: ({ wrapper, row, label }) =>
      list(200, (index) => (
        <View key={index} style={wrapper}>
          <Pressable role="button" testID={`button-Book ${index}`} style={row} onPress={doNothing}>
            <Text testID={`text-Book ${index}`} style={label}>{`Book ${index}`}</Text>
          </Pressable>
        </View>
      )),
  },
  'small views': {
    bound: () => list(300, (index) => <Small key={index} />),
    plain: ({ small }) =>
      list(300, (index) => (
        <View key={index}>
          <Text style={small}>{0}</Text>
        </View>
      )),
  },
};

const colors = ['rgb(10, 20, 30)', 'rgb(40, 50, 60)'];
/** Which colour each side has at the moment. */
const turn = { plain: 0, bound: 0 };
let root: Root;

/** Each operation is done when it returns: `views.mts` reads the processor's time before and after. */
Object.assign(globalThis, {
  bench: {
    kinds: Object.keys(pages),
    mount(kind: string, side: 'bound' | 'plain') {
      // Outside of the document: the browser's layout costs the same for both.
      root = createRoot(document.createElement('div'));
      flushSync(() => root.render(pages[kind]![side](makeStyles(colors[turn.plain]!))));
    },
    recolor(kind: string, side: 'bound' | 'plain') {
      const color = colors[(turn[side] = 1 - turn[side])]!;
      flushSync(() => {
        if (side === 'plain') root.render(pages[kind]!.plain(makeStyles(color)));
        else
          configuration.setConfiguration({
            application: { theme: { colors: { text_color: color, primary_color: color } } },
          });
      });
    },
    unmount: () => flushSync(() => root.unmount()),
  },
});
