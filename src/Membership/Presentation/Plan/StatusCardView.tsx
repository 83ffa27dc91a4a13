import { type TextStyle, View, type ViewStyle } from 'react-native';
import { LINE } from '#/Core/Frame/Theme/shapes';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { H3View, H5View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { MembershipDetailsText, MembershipStatus } from '#/Membership/Data/types';
import { PlanOptionsView } from '../Kit/PlanOptionsView';
import type { IMembershipScreenViewModel } from './types';

/** The part of the page's style that the card is drawn with. */
export const cardStyle = {
  emptyCardBody: { paddingHorizontal: 0, paddingVertical: 0 } as ViewStyle,
  priceRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 10 } as ViewStyle,
  priceStart: { flexGrow: 1, maxWidth: '100%' } as ViewStyle,
  priceText: { marginBottom: 0 } as TextStyle,
  cardFooter: { gap: 15, paddingHorizontal: 20, paddingBottom: 22 } as ViewStyle,
  /** Without a price above it. */
  wholeCard: { paddingTop: 22 } as ViewStyle,
  rule: { paddingTop: 10, borderTopWidth: 1, borderTopColor: LINE } as ViewStyle,
  stateDescription: { fontSize: 12, lineHeight: 16 } as TextStyle,
};

const OFFER = "You're just one step away from joining the Club!";

/** For a business that says nothing of its own. */
const texts: Record<MembershipStatus, { title: string; button: string }> = {
  purchase: { title: OFFER, button: 'Subscribe' },
  renew: { title: OFFER, button: 'Renew' },
  subscribed: { title: 'You are a member', button: 'Cancel membership' },
  cancel: { title: 'Your membership is cancelled', button: 'Cancelled' },
};

interface Props {
  viewModel: IMembershipScreenViewModel;
  isWide: boolean;
  style: typeof cardStyle;
}

/** How the customer's membership stands, what it costs, and what can be done about it. */
export function StatusCardView({ viewModel, isWide, style }: Props) {
  const { details, disabledSubmit } = viewModel.viewData;
  const { state, choice, details: rows = [] } = details;
  const { title, button } = texts[state?.type ?? 'purchase'];
  const drawFooter = () => (
    <View style={[style.cardFooter, !rows.length && style.wholeCard]}>
      {!!choice?.choice_items?.length && (
        <View style={rows.length > 0 && style.rule}>
          <PlanOptionsView plan={choice} isWide={isWide} onItemChange={viewModel.updateChoiceItem} />
        </View>
      )}
      <PrimaryButtonView
        text={state?.button || button}
        disabled={disabledSubmit || state?.disable_button}
        onPress={viewModel.submit}
      />
      {state?.description ? <SmallView textStyle={style.stateDescription}>{state.description}</SmallView> : null}
    </View>
  );
  return (
    <CardView title={state?.title || title} bodyStyles={!rows.length && style.emptyCardBody} footer={drawFooter}>
      {rows.map(({ id, start, end }) => (
        <View key={id} style={style.priceRow}>
          <View style={style.priceStart}>{drawTexts(H5View, start, style.priceText)}</View>
          <ParagraphView textStyle={style.priceText}>{drawTexts(H3View, end, style.priceText)}</ParagraphView>
        </View>
      ))}
    </CardView>
  );
}

const drawTexts = (Heading: typeof H3View, texts: readonly MembershipDetailsText[], textStyle: TextStyle) =>
  texts.map(({ text, type }) => {
    const TextView = type ? Heading : ParagraphView;
    return (
      <TextView key={text} role="none" fontWeight={type} textStyle={textStyle}>
        {text}
      </TextView>
    );
  });
