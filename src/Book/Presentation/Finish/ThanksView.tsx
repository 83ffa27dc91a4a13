import type { BookingTransaction, User } from '#/Book/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { BoldView, H1View, H5View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { FinishStyle } from './finishStyle';

interface Props {
  booking?: BookingTransaction | null;
  user?: User | null;
  /** Before the name. */
  greeting: string;
  hidesReference?: boolean;
  style: FinishStyle;
  localization: LocalizationTexts;
}

/** Tells that it is booked, for whom and under which number. */
export function ThanksView({ booking, user, greeting, hidesReference, style, localization }: Props) {
  // Guests have given their names to the booking alone.
  const name = user?.first_name || booking?.first_name;
  const email = user?.username || booking?.email;
  const thanks = localization.sufix || ", we've received your booking. We'll send you an email confirmation shortly at";
  return (
    <>
      <H1View textStyle={style.title}>{booking?.state?.title}</H1View>
      {email ? (
        <ParagraphView textStyle={style.description}>
          {`${[greeting, name].filter(Boolean).join(' ')}${thanks} `}
          <BoldView textStyle={style.bold}>{email}</BoldView>
        </ParagraphView>
      ) : null}
      {booking?.reference_number && !hidesReference ? (
        <ParagraphView textStyle={style.description}>
          {`${localization.booking_reference_number || 'Booking reference number'}: `}
          <H5View role="none" textStyle={style.bold}>
            {booking.reference_number}
          </H5View>
        </ParagraphView>
      ) : null}
    </>
  );
}
