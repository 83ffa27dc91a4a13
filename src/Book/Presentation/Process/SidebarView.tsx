import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { InfosView } from '../Summary/InfosView';
import type { StepProps } from './StepProps';

/** Beside the questions: the summary, and what is good to know. */
export function SidebarView({ viewModel, style, localization, children }: PropsWithChildren<StepProps>) {
  const { booking_transaction, cancel_policy_url } = viewModel.viewData;
  return (
    <ScrollView contentContainerStyle={style.sidebar_content}>
      {children}
      <InfosView values={booking_transaction?.service?.infos} style={style.border} />
      {cancel_policy_url ? (
        <SimpleButtonView
          role="link"
          containerStyle={style.cancel_policy_btn}
          onPress={() => void viewModel.onCancelPolicy()}
        >
          <IconComponent name="kq-cancellation-policy" size={18} color={style.cancel_policy_icon.color} />
          <SmallView textStyle={style.cancel_policy_text}>{localization.cancel_policy || 'Cancel policy'}</SmallView>
        </SimpleButtonView>
      ) : null}
    </ScrollView>
  );
}
