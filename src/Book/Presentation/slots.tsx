import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { MediaPlayerProps, PaymentMethodsProps } from '#/Book/types';

// What the booking draws of other modules. The host hands it over when it creates the booking.

let PaymentMethods: ComponentType<PaymentMethodsProps> | undefined;
let MediaPlayer: ComponentType<MediaPlayerProps> | undefined;

/** Without one nobody can choose: then a booking is paid in the only way that the studio offers for it. */
export function setPaymentMethods(component?: ComponentType<PaymentMethodsProps>): void {
  PaymentMethods = component;
}

export const hasPaymentMethods = (): boolean => !!PaymentMethods;

/** The ways to pay, for the checkout. */
export const PaymentMethodsComponent = (props: PaymentMethodsProps) => PaymentMethods && <PaymentMethods {...props} />;

export function setMediaPlayer(component: ComponentType<MediaPlayerProps>): void {
  MediaPlayer = component;
}

/** Plays what a question shows. The player fills the box that it is given. */
export const MediaPlayerView = ({ containerStyle, ...props }: MediaPlayerProps) =>
  MediaPlayer && (
    <View style={containerStyle}>
      <MediaPlayer {...props} />
    </View>
  );
