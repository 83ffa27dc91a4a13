import { lateScreens as accountScreens } from '#/Account';
import { lateScreens as signInScreens } from '#/Auth';
import { lateScreens as bookingScreens } from '#/Book';
import { loadInTurn } from '#/Core/Presentation/Navigation/loadInTurn.web';
import { latePlayer, lateScreens as mediaScreens } from '#/MediaLibrary';
import { lateScreens as membershipScreens } from '#/Membership';
import { lateScreens as paymentScreens } from '#/Payment';
import { lateScreens as tipScreens } from '#/Tip';
import { lateScreens } from './lateScreens';

/** The late scripts that are still to come, in the order in which customers usually need them. Staff's screens are not here. */
const loads = [
  () => bookingScreens.load(),
  () => latePlayer.load(),
  () => mediaScreens.load(),
  () => lateScreens.load(),
  () => membershipScreens.load(),
  () => paymentScreens.load(),
  () => accountScreens.load(),
  () => tipScreens.load(),
  () => signInScreens.load(),
];

let isLoading = false;

/** For the menus: what lies behind them is there by the time that it is pressed. */
export async function loadAhead(): Promise<void> {
  // The development server loads the page anew with each late script.
  if (__DEV__ || isLoading) return;
  isLoading = true;
  // One that can't be had is asked for again when it is needed.
  await loadInTurn(loads).catch(() => undefined);
  isLoading = false;
}
