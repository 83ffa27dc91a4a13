import type { ComponentType } from 'react';

// What the booking draws of other modules. The host hands it over when it creates the booking.

let PaymentMethods: ComponentType<any> | undefined;
let MediaPlayer: ComponentType<any> | undefined;

export function setPaymentMethods(component: ComponentType<any>): void {
  PaymentMethods = component;
}

/** The ways to pay, for the checkout. */
export const PaymentMethodsComponent = (props: object) => PaymentMethods && <PaymentMethods {...props} />;

export function setMediaPlayer(component: ComponentType<any>): void {
  MediaPlayer = component;
}

/** Plays what a question shows. */
export const MediaPlayerView = (props: object) => MediaPlayer && <MediaPlayer {...props} />;
