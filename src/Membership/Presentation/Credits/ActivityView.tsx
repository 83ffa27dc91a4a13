import { memo } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { LINE, RADIUS } from '#/Core/Frame/Theme/shapes';
import { H5View, H6View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { CreditActivity } from '#/Membership/Data/types';

type Badge = TextStyle & { color: string };

/** The part of the page's style that its history is drawn with. */
export const activityStyle = {
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 15, paddingVertical: 15 } as ViewStyle,
  borderBottom: { borderBottomWidth: 1, borderBottomColor: LINE } as ViewStyle,
  rowStart: { flexShrink: 1, gap: 4 } as ViewStyle,
  rowEnd: { alignItems: 'flex-end', gap: 4 } as ViewStyle,
  rowTitle: { marginBottom: 0 } as TextStyle,
  rowDescription: { marginBottom: 0 } as TextStyle,
  rowCaption: { fontSize: 12, lineHeight: 16 } as TextStyle,
  rowDetails: { marginBottom: 0, textTransform: 'capitalize' } as TextStyle,
  badge: {
    marginBottom: 0,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: RADIUS,
    overflow: 'hidden',
    backgroundColor: '#EBEFF5',
    color: '#63788F',
  } as Badge,
  badgePositive: { backgroundColor: '#D4EEDC', color: '#18662F' } as Badge,
  badgeNegative: { backgroundColor: '#FBCBC5', color: '#BE271D' } as Badge,
};

interface Props {
  value: CreditActivity;
  isLast: boolean;
  style: typeof activityStyle;
  localization: LocalizationTexts;
}

/** One movement of the customer's credit. There can be hundreds, so none is drawn anew with a sign of loading. */
export const ActivityView = memo(function ActivityView({ value, isLast, style, localization }: Props) {
  const { title, description, amount_formatted, created_at_formatted, type } = value;
  const badge = !type ? style.badgeNegative : type === 'earned' && style.badgePositive;
  return (
    <View style={[style.row, !isLast && style.borderBottom]}>
      <View style={style.rowStart}>
        <H5View aria-level={3} fontWeight="bold" textStyle={style.rowTitle}>
          {title}
        </H5View>
        {description ? <ParagraphView textStyle={style.rowDescription}>{description}</ParagraphView> : null}
      </View>
      <View style={style.rowEnd}>
        <H6View role="none" textStyle={[style.badge, badge]}>
          {amount_formatted}
        </H6View>
        <SmallView textStyle={style.rowCaption}>{created_at_formatted}</SmallView>
        {type ? (
          <H6View role="none" textStyle={style.rowDetails}>
            {localization.types?.[type] || type}
          </H6View>
        ) : null}
      </View>
    </View>
  );
});
