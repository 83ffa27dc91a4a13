import { type ImageStyle, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { ImageSource } from '#/Core/Frame/Contracts/images';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import {
  H1View,
  H5View,
  H6View,
  ParagraphView,
  SmallView,
} from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { ShareComponent } from '#/Core/Presentation/Navigation/Screens/Share/ShareComponent';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { ColumnsView, getColumnsStyle } from '../Kit/ColumnsView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { IInviteScreenViewModelType, type IInviteScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  container: {} as ViewStyle,
  ...getColumnsStyle(media),
  title: {} as TextStyle,
  description: {} as TextStyle,
  cards: { gap: 10 } as ViewStyle,
  cardItem: { gap: 4, padding: 15, borderRadius: RADIUS, backgroundColor: '#f1f4f5' } as ViewStyle,
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 15 } as ViewStyle,
  cardItemTitle: { flexShrink: 1, marginBottom: 0 } as TextStyle,
  cardItemAmount: { marginBottom: 0 } as TextStyle,
  explain: { marginTop: 45 } as ViewStyle,
  explainTitle: { marginBottom: 20 } as TextStyle,
  explainRow: { gap: 30, ...media.md({ flexDirection: 'row' }) } as ViewStyle,
  explainItem: {
    alignItems: 'center',
    ...media.sm({ alignItems: 'flex-start' }),
    ...media.md({ flexGrow: 1, flexShrink: 1, flexBasis: 0, maxWidth: 300 }),
  } as ViewStyle,
  explainItemImage: { width: 85, height: 68, marginBottom: 15 } as ImageStyle,
  explainItemTitle: { textAlign: 'center', ...media.sm({ textAlign: 'left' }) } as TextStyle,
  explainItemDescription: { marginBottom: 0, textAlign: 'center', ...media.sm({ textAlign: 'left' }) } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation?: ScreenNavigation;
  viewModel: IInviteScreenViewModel;
}

interface Explanation {
  id?: number | string;
  image?: ImageSource;
  image_url?: string;
  title?: string;
  description?: string;
}

const { inviteScreen } = MembershipConfiguration.ComponentNames;

/** The customer's own link for friends, and what it has brought. */
export const InviteScreenComponent = membershipView(
  inviteScreen,
  getStyle,
  { viewModel: IInviteScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel, style, localization }: Props) => {
  const { referralCode, referralStats, hasSuccessCopyPopUp } = viewModel.viewData;
  const explanations: Explanation[] = localization.explains ?? [];
  const invite = localization.invite_friends;
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={MembershipConfig.moduleName}
      componentName={inviteScreen}
      title={localization.title || localization.invite_and_earn || 'Invite & Earn'}
      popUp={
        hasSuccessCopyPopUp
          ? {
              title: localization.success || 'Success',
              description: localization.you_successful_copy_referral_code || 'You successful copy referral code!',
              onDismiss: viewModel.hideCopyPopUp,
            }
          : undefined
      }
    >
      <AnimatedScrollView>
        <ContainerView containerStyle={style.container}>
          <ColumnsView
            style={style}
            sidebar={
              <CardView title={localization.card_title || localization.track_your_referrals || 'Track your referrals'}>
                <View style={style.cards}>
                  {referralStats.map(({ title, amount_formatted, description }) => (
                    <Ground key={title} style={style.cardItem}>
                      <View style={style.row}>
                        <H6View role="none" textStyle={style.cardItemTitle}>
                          {title}
                        </H6View>
                        <H6View role="none" textStyle={style.cardItemAmount}>
                          {amount_formatted || 0}
                        </H6View>
                      </View>
                      {description ? <SmallView>{description}</SmallView> : null}
                    </Ground>
                  ))}
                </View>
              </CardView>
            }
          >
            <H1View aria-level={2} textStyle={style.title}>
              {localization.main_title || invite || 'Invite friends!'}
            </H1View>
            {localization.description ? (
              <ParagraphView textStyle={style.description}>{localization.description}</ParagraphView>
            ) : null}
            <ShareComponent
              text={referralCode}
              options={{
                title: localization.share_title || invite || 'Invite friends',
                subject: localization.share_subject || invite || 'Invite friends',
              }}
              onPress={viewModel.onShare}
            />
          </ColumnsView>
          {explanations.length > 0 && (
            <View style={style.explain}>
              <H5View aria-level={2} textStyle={style.explainTitle}>
                {localization.explain_title || localization.how_referrals_work || 'How referrals work'}
              </H5View>
              <View style={style.explainRow}>
                {explanations.map(({ id, image, image_url, title, description }, index) => (
                  <View key={id ?? index} style={style.explainItem}>
                    <AnimatedImageView
                      image={image || image_url}
                      resizeMode="contain"
                      removeSkeleton
                      containerStyle={style.explainItemImage as ViewStyle}
                    />
                    <H6View aria-level={3} textStyle={style.explainItemTitle}>
                      {title}
                    </H6View>
                    <ParagraphView textStyle={style.explainItemDescription}>{description}</ParagraphView>
                  </View>
                ))}
              </View>
            </View>
          )}
        </ContainerView>
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});
