import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { Pressed } from '#/App/Domain/Templates/types';
import { AppConfiguration } from '#/App/Presentation/AppConfiguration';
import { appView } from '#/App/Presentation/appView';
import type { TemplateSectionProps } from '#/App/Presentation/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { checkColorType, getComponentColor, WHITE } from '#/Core/Frame/Theme/colors';
import { getIsLandscape } from '#/Core/Frame/Theme/screen';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { H2View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { CountdownView } from './CountdownView';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery) => {
  const primary = colors?.primary_color;
  // The words are white: on the picture, however bright that is, and before it has come.
  const ground = primary && checkColorType(primary) === 'light' ? primary : '#172A41';
  return {
    /** Of the buttons, and of the caption's text. */
    theme: {} as ViewStyle & { color?: string },
    container: {
      minHeight: 220,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: !getIsLandscape().value && media.md({}) ? 10 : 0,
      backgroundColor: ground,
    } as ViewStyle,
    shade: { ...StyleSheet.absoluteFill, backgroundColor: ground, opacity: 0.6 } as ViewStyle,
    content: {} as ViewStyle,
    title: { textAlign: 'center', textTransform: 'uppercase', marginBottom: 6 } as TextStyle,
    description: { textAlign: 'center', marginBottom: 16 } as TextStyle,
    btn: { marginBottom: 6 } as ViewStyle,
    caption: { textAlign: 'center', marginBottom: 0, fontVariant: ['tabular-nums'] } as TextStyle,
  };
};

type ButtonInteraction = Interaction & { metadata: Pressed & { text?: string } };

/** A banner that announces the next session for a group, and how long it is until then. */
export const ChoralisTemplateView = appView(
  AppConfiguration.ComponentNames.choralisTemplate,
  getStyle,
)((props: TemplateSectionProps & BoundProps<typeof getStyle>) => {
  const { value, onPress, containerStyle, style, localization } = props;
  const { image_url, title, subtitle, interactions, next_session_start } = value?.content ?? {};
  return (
    <ContainerView image={image_url} removeSkeleton containerStyle={[style.container, containerStyle]}>
      <View style={style.shade} />
      <View style={style.content}>
        {title ? (
          <H2View light textStyle={style.title}>
            {title}
          </H2View>
        ) : null}
        {subtitle ? (
          <ParagraphView light textStyle={style.description}>
            {subtitle}
          </ParagraphView>
        ) : null}
        {(interactions as ButtonInteraction[] | undefined)?.map(({ type, action, metadata }) => (
          <PressableButtonView
            key={action}
            type={type}
            action={action}
            text={metadata.text}
            wrapperStyle={style.btn}
            containerStyle={style.theme}
            onPress={() => onPress?.(metadata)}
          />
        ))}
        <CountdownView
          start={next_session_start}
          caption={localization.caption || 'next session starts in'}
          textStyle={[style.caption, style.theme as TextStyle, { color: getComponentColor(WHITE, style.theme) }]}
        />
      </View>
    </ContainerView>
  );
});
