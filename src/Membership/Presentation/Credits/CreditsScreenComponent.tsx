import { type ImageStyle, type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { H2View, H5View, H6View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { ColumnsView, getColumnsStyle, isRow } from '../Kit/ColumnsView';
import { MarkView } from '../Kit/MarkView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { activityStyle, ActivityView } from './ActivityView';
import { ICreditsScreenViewModelType, type ICreditsScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  ...activityStyle,
  container: {} as ViewStyle,
  ...getColumnsStyle(media),
  sidebar: { gap: 30 } as ViewStyle,
  card: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 15 } as ViewStyle,
  title: { marginBottom: 5 } as TextStyle,
  noItems: { marginTop: 10, marginBottom: 20 } as TextStyle,
  noItemsButton: { fontWeight: 'bold', textDecorationLine: 'underline' } as TextStyle,
  imageContainer: { alignItems: 'center' } as ViewStyle,
  image: { width: 290, height: 160, maxWidth: '100%', ...media.sm({ width: 376, height: 205 }) } as ImageStyle,
  sidebarContent: {} as ViewStyle,
  explainTitle: { marginBottom: 5 } as TextStyle,
  explainItem: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 } as ViewStyle,
  /** A `tintColor` colours pictures and glyphs. */
  explainItemIcon: { width: 18, height: 18 } as ImageStyle,
  explainItemTitle: { flexShrink: 1, marginBottom: 0 } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation?: ScreenNavigation;
  viewModel: ICreditsScreenViewModel;
}

const { creditsScreen } = MembershipConfiguration.ComponentNames;

/** What the customer has to spend, where it came from, and how it works. */
export const CreditsScreenComponent = membershipView(
  creditsScreen,
  getStyle,
  { viewModel: ICreditsScreenViewModelType },
  { isPage: true },
)((props: Props) => {
  const { navigation, viewModel, style, localization } = props;
  const { loading, error } = viewModel.viewData;
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={MembershipConfig.moduleName}
      componentName={creditsScreen}
      title={localization.title || localization.credits || 'Credits'}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onDismissError}
    >
      <AnimatedScrollView>
        <ContainerView containerStyle={style.container}>
          {isRow(style) ? (
            <ColumnsView
              style={style}
              sidebar={
                <>
                  <Balance {...props} />
                  <Explanations {...props} />
                </>
              }
            >
              <History {...props} />
            </ColumnsView>
          ) : (
            <View style={style.body}>
              <Balance {...props} />
              <View style={style.content}>
                <History {...props} />
              </View>
              <Explanations {...props} />
            </View>
          )}
        </ContainerView>
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});

const Balance = ({ viewModel, style, localization }: Props) => (
  <CardView>
    <View style={style.card}>
      <H5View aria-level={2}>{localization.available_credits || 'Available credits'}</H5View>
      <H5View role="none">{viewModel.viewData.availableCreditsFormatted}</H5View>
    </View>
    <PrimaryButtonView text={localization.get_credits || 'Get credits'} onPress={viewModel.getCredits} />
  </CardView>
);

function History({ viewModel, style, localization, assets }: Props) {
  const { creditActivities } = viewModel.viewData;
  return (
    <>
      <H2View textStyle={style.title}>{localization.title || localization.credit_history || 'Credit history'}</H2View>
      {creditActivities?.map((activity, index) => (
        <ActivityView
          // Some studios number each kind of movement by itself.
          // oxlint-disable-next-line react/no-array-index-key
          key={`${activity.id}:${index}`}
          value={activity}
          isLast={index === creditActivities.length - 1}
          style={style}
          localization={localization}
        />
      ))}
      {creditActivities?.length === 0 && (
        <>
          <ParagraphView textStyle={style.noItems}>
            {localization.no_credit_activities || 'You have no credit history yet. To use credits, join the '}
            <ThemedText textStyle={style.noItemsButton} onPress={() => void viewModel.joinToTheClub()}>
              {localization.club || 'Club'}
            </ThemedText>
          </ParagraphView>
          <View style={style.imageContainer}>
            <AnimatedImageView
              image={assets.images?.no_credit_activities_url}
              resizeMode="contain"
              removeSkeleton
              containerStyle={style.image as ViewStyle}
            />
          </View>
        </>
      )}
    </>
  );
}

function Explanations({ viewModel, style, localization, assets }: Props) {
  const { explains } = viewModel.viewData;
  if (explains.length === 0) return null;
  return (
    <View style={style.sidebarContent}>
      <H6View aria-level={2} textStyle={style.explainTitle}>
        {localization.explain_title || localization.how_credits_work || 'How credits work'}
      </H6View>
      {explains.map((explain) => (
        <SimpleButtonView
          key={explain.id}
          containerStyle={style.explainItem}
          onPress={() => viewModel.onExplain(explain)}
        >
          <MarkView
            image={explain.image}
            icon_url={explain.icon_url}
            icon={(assets.images?.info_icon as string) || 'kq-info-circle'}
            style={style.explainItemIcon}
          />
          <ParagraphView fontWeight="semibold" textStyle={style.explainItemTitle}>
            {explain.title}
          </ParagraphView>
        </SimpleButtonView>
      ))}
    </View>
  );
}
