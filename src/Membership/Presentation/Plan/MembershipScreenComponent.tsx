import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { AnimatedScrollView } from '#/Core/Presentation/Components/Scrolling/AnimatedScrollView';
import { H1View, H5View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { isOnSale } from '#/Membership/Data/describeMembership';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { AccordionView } from '../Kit/AccordionView';
import { benefitsStyle, BenefitsView } from '../Kit/BenefitsView';
import { ColumnsView, getColumnsStyle } from '../Kit/ColumnsView';
import { isWide } from '../Kit/PlanOptionsView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { cardStyle, StatusCardView } from './StatusCardView';
import { IMembershipScreenViewModelType, type IMembershipScreenViewModel } from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({
  ...benefitsStyle,
  ...cardStyle,
  isWide: isWide(media),
  ...getColumnsStyle(media),
  sidebar: { gap: 20 } as ViewStyle,
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 15,
    borderWidth: 1,
    borderRadius: RADIUS,
    borderColor: '#f8ada7',
    backgroundColor: '#fdeae9',
  } as ViewStyle,
  noticeText: { flexShrink: 1, color: '#be271d' } as TextStyle,
  questions: { marginTop: 45 } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation?: ScreenNavigation;
  viewModel: IMembershipScreenViewModel;
}

interface Question {
  id?: number | string;
  title?: string;
  description: string;
}

const { membershipScreen } = MembershipConfiguration.ComponentNames;

/** The customer's membership, or what there is to gain by one. */
export const MembershipScreenComponent = membershipView(
  membershipScreen,
  getStyle,
  { viewModel: IMembershipScreenViewModelType },
  { isPage: true },
)(({ navigation, viewModel, style, localization }: Props) => {
  const { details, loading, error } = viewModel.viewData;
  const { state, benefits } = details;
  const questions: Question[] = localization.explains ?? [];
  return (
    <BaseScreenComponent
      navigation={navigation}
      moduleName={MembershipConfig.moduleName}
      componentName={membershipScreen}
      title={localization.title || localization.membership || 'Membership'}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onDismissError}
    >
      <AnimatedScrollView>
        {state && (
          <ContainerView>
            <ColumnsView
              style={style}
              sidebar={
                <>
                  {state.cancellation_message ? (
                    <View style={style.notice}>
                      <IconComponent name="kq-close-circle" size={18} color={style.noticeText.color} />
                      <SmallView textStyle={style.noticeText}>{state.cancellation_message}</SmallView>
                    </View>
                  ) : null}
                  <StatusCardView viewModel={viewModel} isWide={style.isWide} style={style} />
                </>
              }
            >
              <H1View aria-level={2}>
                {details.title || (isOnSale(state.type) ? 'Your membership awaits' : 'Your membership')}
              </H1View>
              {details.description ? <ParagraphView>{details.description}</ParagraphView> : null}
              {benefits.length > 0 && <BenefitsView values={benefits} style={style} localization={localization} />}
            </ColumnsView>
            {questions.length > 0 && (
              <View style={style.questions}>
                <H5View aria-level={2}>
                  {localization.explain_title ||
                    localization.frequently_asked_questions ||
                    'Frequently asked questions'}
                </H5View>
                <AccordionView
                  values={questions.map(({ id, title, description }, index) => {
                    const key = id ?? index;
                    return { id: key, title, contents: [{ id: key, text: description }] };
                  })}
                />
              </View>
            )}
          </ContainerView>
        )}
      </AnimatedScrollView>
    </BaseScreenComponent>
  );
});
