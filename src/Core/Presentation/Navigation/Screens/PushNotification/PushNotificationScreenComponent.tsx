import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { useRouteParams } from '#/Core/Frame/Navigation/useRouteParams';
import { getScreenOffset, type Size } from '#/Core/Frame/Theme/screen';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { LoadingView } from '#/Core/Presentation/Components/Progress/LoadingView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { FooterFrame } from '#/Core/Presentation/Components/Scrolling/FooterFrame';
import { H1View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { HeaderView } from '#/Core/Presentation/Navigation/ScreenFrame/HeaderView';
import { CardScreenView } from '../CardScreenView';
import { veil } from '../veil';
import { IPushNotificationScreenViewModelType } from './types';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery, { width, height }: Size) => {
  const { top, bottom } = getScreenOffset().value;
  return {
    modal: {},
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: veil(colors?.secondary_color),
    },
    card: {
      overflow: 'hidden',
      width: '100%',
      maxWidth: width - 40,
      // The close button of the card keeps clear of the notch.
      maxHeight: height - top - bottom - 40,
      ...media.sm({ maxWidth: 400 }),
    },
    content: { flexShrink: 1, paddingHorizontal: 0, paddingVertical: 0 },
    header: { position: 'absolute', top: 10, width: '100%', zIndex: 1 },
    body: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 34 },
    image: { width: '100%', height: 150 },
    title: { textAlign: 'center' },
    description: { textAlign: 'center', marginBottom: 10 },
    footer: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      paddingHorizontal: 20,
      paddingTop: 10,
      paddingBottom: 25,
    },
    button: { maxWidth: '100%', marginRight: 10 },
  } as const;
};

const dependencies = { viewModel: IPushNotificationScreenViewModelType };

/** A notification as a card over whatever the customer was looking at. */
export const PushNotificationScreenComponent = kitView(
  Configuration.ComponentNames.pushNotification,
  getStyle,
  dependencies,
)(({ style, viewModel }: BoundProps<typeof getStyle, typeof dependencies>) => {
  const [{ id }] = useRouteParams<{ id: string | number }>(CoreRoutes.pushNotification);
  const { init } = viewModel;
  useEffect(() => init(id), [init, id]);

  const close = () => viewModel.dismiss(id);
  const { pushNotification, loading, error } = viewModel.viewData;
  const { image_url, title, description = error, interactions = [] } = pushNotification ?? {};
  return (
    <CardScreenView title={title} style={style} onClose={close}>
      <CardView containerStyles={style.card} bodyStyles={style.content}>
        <HeaderView
          reverseHeader
          isDismissButton
          tintColor={image_url ? '#fff' : undefined}
          containerStyle={style.header}
          headerStartStyle={image_url ? styles.onPicture : undefined}
          onBack={close}
        />
        <FooterFrame
          footer={
            interactions.length > 0 && (
              <View style={style.footer}>
                {interactions.map((interaction, index) => (
                  <PressableButtonView
                    key={interaction.action}
                    {...interaction}
                    wrapperStyle={[style.button, index === interactions.length - 1 && styles.last]}
                  />
                ))}
              </View>
            )
          }
        >
          <AnimatedScrollView noShadow>
            {image_url ? <AnimatedImageView image={image_url} resizeMode="cover" containerStyle={style.image} /> : null}
            <View style={[style.body, !image_url && styles.clearOfHeader]}>
              {title ? <H1View textStyle={style.title}>{title}</H1View> : null}
              {description ? <ParagraphView textStyle={style.description}>{description}</ParagraphView> : null}
              {!pushNotification && loading ? <LoadingView /> : null}
            </View>
          </AnimatedScrollView>
        </FooterFrame>
      </CardView>
    </CardScreenView>
  );
});

const styles = StyleSheet.create({
  clearOfHeader: { marginTop: 20 },
  // White alone would be lost on a bright picture, and on one that does not load.
  onPicture: { padding: 8, borderRadius: 16, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  last: { marginRight: 0 },
});
