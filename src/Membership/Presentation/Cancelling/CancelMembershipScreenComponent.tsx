import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { H3View, H6View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { SidePanelScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/SidePanelScreenView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { createBenefit } from '#/Membership/Data/describeMembership';
import type { MembershipBenefit } from '#/Membership/Data/types';
import { MembershipConfig } from '#/Membership/MembershipConfig';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { benefitsStyle, BenefitsView } from '../Kit/BenefitsView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { ICancelMembershipScreenViewModelType, type ICancelMembershipScreenViewModel } from './types';

const getStyle = () => ({
  ...benefitsStyle,
  content: { flexGrow: 1, gap: 20, paddingHorizontal: 20 } as ViewStyle,
  text: { marginBottom: 0 } as TextStyle,
  // Rows are 20 points high, and each has to be hit.
  reasons: { gap: 24, paddingVertical: 12 } as ViewStyle,
  footer: { paddingHorizontal: 20, paddingVertical: 30 } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  viewModel: ICancelMembershipScreenViewModel;
}

const { cancelMembershipScreen } = MembershipConfiguration.ComponentNames;

/** Where members say why they are leaving. */
export const CancelMembershipScreenComponent = membershipView(cancelMembershipScreen, getStyle, {
  viewModel: ICancelMembershipScreenViewModelType,
})(({ navigation, viewModel, style, localization }: Props) => {
  const { choiceItems, loading, error, popUp } = viewModel.viewData;
  const benefits: MembershipBenefit[] = (localization.benefits ?? []).map(createBenefit);
  const title =
    localization.title ||
    localization.are_you_sure_you_want_to_cancel_your_club_membership ||
    'Are you sure you want to cancel your club membership?';
  const answers: Record<string, string> = {
    confirm: localization.cancel_membership || 'Cancel membership',
    cancel: localization.i_will_keep_saving || "I'll keep saving",
  };
  return (
    <SidePanelScreenView
      navigation={navigation}
      moduleName={MembershipConfig.moduleName}
      componentName={cancelMembershipScreen}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onDismissError}
      popUp={
        popUp && {
          title: localization.pop_up_title || localization.confirm_cancellation || 'Confirm cancellation',
          description:
            localization.pop_up_description ||
            localization.by_cancelling_your_membership_youll_lose_access_to_member_only_priority_booking_and_preferential_rates_for_cleaning_gardening_removals_and_tradespeople_services ||
            "By cancelling your membership, you'll lose access to member-only priority booking and preferential rates for cleaning, gardening, removals and tradespeople services.",
          interactions: popUp.interactions.map((answer) => ({ ...answer, text: answers[answer.action ?? ''] })),
        }
      }
    >
      <View style={style.content}>
        <H3View aria-level={1} textStyle={style.text}>
          {title}
        </H3View>
        {localization.description ? (
          <H6View aria-level={2} textStyle={style.text}>
            {localization.description}
          </H6View>
        ) : null}
        {benefits.length > 0 && (
          <BenefitsView
            values={benefits.map((benefit, place) => ({
              ...benefit,
              id: benefit.id ?? place,
              image: benefit.image || benefit.icon_url,
            }))}
            style={style}
            localization={localization}
          />
        )}
        {localization.caption ? (
          <H6View aria-level={2} textStyle={style.text}>
            {localization.caption}
          </H6View>
        ) : null}
        {choiceItems.length > 0 && (
          <ArrowKeys role="radiogroup" aria-label={localization.caption || title} style={style.reasons}>
            {choiceItems.map((reason) => (
              <ChoiceItemView key={reason.id} value={reason} onItemChange={viewModel.updateChoiceItems} />
            ))}
          </ArrowKeys>
        )}
      </View>
      <View style={style.footer}>
        <PrimaryButtonView
          text={localization.submit || localization.continue || 'Continue'}
          onPress={viewModel.submit}
        />
      </View>
    </SidePanelScreenView>
  );
});
