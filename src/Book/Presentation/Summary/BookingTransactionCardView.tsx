import { View } from 'react-native';
import { findChoiceItemByType } from '#/Book/Data/Choices/choiceItems';
import type { ServiceDetailLine } from '#/Book/Data/types';
import type { BookableService, BookingTransaction, Id } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { H3View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { type CardStyle, getCardStyle } from './cardStyle';
import { PriceView } from './PriceView';
import { PromoCodeView } from './PromoCodeView';
import { TextButton } from './TextButton';
import { VisitView } from './VisitView';

interface Props extends BoundProps<typeof getCardStyle> {
  value: BookingTransaction;
  /** Flat and without lines, where it lies on something else. */
  compact?: boolean;
  details?: ServiceDetailLine[];
  /** Opens or closes the details whenever it changes. */
  expandDetails?: boolean;
  /** What it costs with the answers in `details` is not known yet. */
  isPriceOutdated?: boolean;
  hasTip?: boolean;
  disabledPromoCode?: boolean;
  onTip?: () => void;
  onEdit?: (id: Id) => void;
  onApplyPromoCode?: (code: string) => void;
  onRemovePromoCode?: () => void;
}

/** What is booked, where and when, and what it costs. */
export const BookingTransactionCardView = bookView(
  BookConfiguration.ComponentNames.bookingTransactionCard,
  getCardStyle,
)((props: Props) => {
  const { value: transaction, compact, details = [], expandDetails = false, style, localization } = props;
  const { service, price, voucher } = transaction;
  const facts = getFacts(transaction);
  return (
    <CardView shadowLevel={compact ? 0 : 1} containerStyles={style.container} bodyStyles={style.body}>
      <HeaderView service={service} style={style} />
      {(facts.length > 0 || details.length > 0) && (
        <View style={style.content}>
          <VisitView
            facts={facts}
            details={details}
            expandDetails={expandDetails}
            style={style}
            localization={localization}
            onEdit={props.onEdit}
          />
        </View>
      )}
      {props.hasTip && (
        <View style={style.content}>
          <TextButton
            text={localization.tip_your_professional || 'Tip your professional(s)'}
            icon="kq-invite-and-earn"
            style={style}
            onPress={() => props.onTip?.()}
          />
        </View>
      )}
      {!props.disabledPromoCode && (
        <View style={style.content}>
          <PromoCodeView
            voucher={voucher}
            style={style}
            localization={localization}
            onApply={props.onApplyPromoCode}
            onRemove={props.onRemovePromoCode}
          />
        </View>
      )}
      {price?.price_breakdown?.length || price?.note ? (
        <View style={style.content}>
          <PriceView price={price} isOutdated={props.isPriceOutdated} style={style} />
        </View>
      ) : null}
    </CardView>
  );
});

function getFacts({ address_display_text, work_time_formatted, service }: BookingTransaction) {
  const picked = findChoiceItemByType(service?.choices ?? [], 'timeslot')?.value_formatted;
  return [
    { icon: 'location', text: address_display_text },
    { icon: 'kq-clock-time-start-at', text: work_time_formatted },
    // A server may have the same words for both.
    { icon: 'kq-calendar', text: picked === work_time_formatted ? undefined : picked },
  ].filter((fact): fact is { icon: string; text: string } => !!fact.text);
}

function HeaderView({ service, style }: { service?: BookableService; style: CardStyle }) {
  const image = service?.thumbnail_image_url;
  return (
    <Ground style={style.header}>
      {image ? (
        <>
          <AnimatedImageView image={image} resizeMode="cover" containerStyle={style.header_image} />
          <View style={style.header_overlay} />
        </>
      ) : null}
      {service?.title ? (
        <H3View aria-level={2} light={image ? true : undefined} textStyle={style.title}>
          {service.title}
        </H3View>
      ) : null}
    </Ground>
  );
}
