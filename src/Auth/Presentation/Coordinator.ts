/*
 * Decides which sign-in route to open, with which parameters, and whether as the root, then leaves
 * the opening to `navigate` of the base class. Links take the same way: their query or path is
 * read first, and the matching navigation method is called with the result. Other methods answer
 * questions about the current or shown route, or extract tokens from a link without navigating.
 * The class keeps no fields of its own, so its answers depend on the navigation state, the loading
 * counter and the arguments.
 */
import { injectable } from '#/Core/Frame/Container/injectable';
import type { RouteParams } from '#/Core/Frame/Contracts/navigation';
import { BaseCoordinator } from '#/Core/Presentation/Navigation/BaseCoordinator';
import { loading } from '#/Core/Presentation/Navigation/loading';
import { device } from '#/Platform/Device/device';
import { oauthRedirect } from '#/Platform/SignIn/oauth';
import { SignTabs } from '../AuthConfig';
import { SocialProviderType } from '../Data/types';
import type { ICoordinator, ScreenType, SignUpParams } from '../Domain/types';
import type { AuthUrlParams, RecoverPasswordLink } from '../types';
import { AuthRoutes } from './AuthRoutes';
import { readQuery } from './readQuery';

const SIGN_ROUTES = [AuthRoutes.Sign, AuthRoutes.SignModal, AuthRoutes.SignInOnly, AuthRoutes.SignUpOnly];

/** The names that links have for the sign screens. */
const SIGN_LINKS = ['register', 'sign-up', 'login', 'login_only', 'register_only'];

/**
 * `qv_screen` wins over `screen`, and a link with neither gives an empty string, which matches no
 * sign link.
 */
const readScreen = (link?: string): string => {
  const read = readQuery(link);
  return read('qv_screen') ?? read('screen') ?? '';
};

@injectable({ type: 'singleton' })
export class Coordinator extends BaseCoordinator implements ICoordinator {
  getIsShowedLoading(): boolean {
    return loading.value > 0;
  }

  /**
   * Looks at the link first, then at the current route. The modal and the "only" routes do not
   * count here, while `getIsShowedSign` includes them.
   */
  getIsSignRoute(link?: string): boolean {
    const current: string = this.getCurrentRoute();
    return this.getIsSignInLink(link) || current === AuthRoutes.Sign || current === AuthRoutes.Splash;
  }

  /**
   * Each name in `SIGN_LINKS` has a case in `navigateToDynamicLink`. A name added to one needs
   * adding to the other, or an accepted link would end in the error there.
   */
  getIsSignInLink(link?: string): boolean {
    return SIGN_LINKS.includes(readScreen(link));
  }

  getIsDynamicLink(link: string): boolean {
    return link.includes('/referral/') || this.getIsSignInLink(link);
  }

  getIsShowedSign(): boolean {
    return SIGN_ROUTES.some((route) => this.getIsShowedRoute(route));
  }

  getIsShowedSplash(): boolean {
    return this.getIsShowedRoute(AuthRoutes.Splash);
  }

  canDismiss(): boolean {
    return this.canGoBack();
  }

  async getAuthUrlParams(link?: string): Promise<AuthUrlParams | null> {
    const read = readQuery(link);
    const authorization = read('qv_payload[authorization]');
    // A session given by `authorization` takes precedence; token and username are then not even
    // read.
    if (authorization) return { authorization };
    const token = read('qv_payload[auto_login_token]');
    const email = read('qv_payload[username]');
    // Both are needed: a missing or empty one gives null.
    return token && email ? { token, email } : null;
  }

  /** The token is the last part of the path, or stands in the query right behind "recover-password". */
  getRecoverPasswordLink(link: string): RecoverPasswordLink | undefined {
    const route = AuthRoutes.RecoverPassword;
    if (!link.includes(route)) return undefined;
    // Splits at the last question mark, and the group keeps the query in the result.
    // "…/recover-password?token=a/b+c" gives a path ending in "recover-password" and the query
    // "token=a/b+c", so the slash in the token does not cut the path. Without a question mark
    // `query` is undefined.
    const [path = '', query] = link.split(/\?([^?]*)$/);
    const last = path.split('/').at(-1);
    // "…/recover-password/abc" gives "abc". A path that ends in the route name or in a slash
    // carries no token.
    if (query === undefined) return last && last !== route ? { route, token: last } : undefined;
    const token = last === route && readQuery(query)('token');
    return token ? { route, token } : undefined;
  }

  getRedirectURL(websiteUrl: string, type: SocialProviderType): string | undefined {
    if (type === SocialProviderType.Facebook) return undefined;
    // Without a website address Apple falls through to the application's own address below.
    if (type === SocialProviderType.Apple && websiteUrl) {
      return `${websiteUrl.replace(/\/$/, '')}/${AuthRoutes.AppleLogin}`;
    }
    return oauthRedirect(device.applicationId);
  }

  async navigateToSplash(): Promise<string> {
    // The application begins with the splash screen: opened again it would be drawn anew.
    if (this.getCurrentRoute() === AuthRoutes.Splash) return AuthRoutes.Splash;
    return this.navigate(AuthRoutes.Splash, undefined, true);
  }

  navigateToWelcome(asRoot?: boolean, screenType?: ScreenType): Promise<string> {
    // As the root the full screen is used whatever `screenType` says; otherwise the modal is the
    // default.
    const route = asRoot || screenType === 'screen' ? AuthRoutes.Sign : AuthRoutes.SignModal;
    return this.navigate(route, { screen: SignTabs.Welcome }, asRoot);
  }

  navigateToSignIn(asRoot?: boolean, screenType?: ScreenType): Promise<string> {
    const route = asRoot ? AuthRoutes.Sign : this.getFormRoute(screenType);
    return this.navigate(route, { screen: SignTabs.SignIn }, asRoot);
  }

  navigateToSignUp(params?: SignUpParams, screenType?: ScreenType): Promise<string> {
    // `screen` stands after the spread, so `params` cannot change the tab.
    return this.navigate(this.getFormRoute(screenType), { ...params, screen: SignTabs.SignUp });
  }

  navigateToSignInOnly(asRoot?: boolean): Promise<string> {
    return this.navigate(AuthRoutes.SignInOnly, { screen: SignTabs.SignIn }, asRoot);
  }

  navigateToSignUpOnly(params?: SignUpParams): Promise<string> {
    return this.navigate(AuthRoutes.SignUpOnly, { ...params, screen: SignTabs.SignUp });
  }

  async navigateToDynamicLink(link: string): Promise<string> {
    // Takes the part after "/referral/" up to the next slash or question mark:
    // "/referral/ZOE/?screen=login" gives "ZOE".
    const [, referral] = /\/referral\/([^/?]*)/.exec(link) ?? [];
    // Compared with undefined, because an empty code is still a referral link. It returns before
    // the query is read, so `screen=login` in such a link has no effect.
    if (referral !== undefined) return this.navigateToSignUp({ referral_code: referral }, 'screen');

    switch (readScreen(link)) {
      case 'register':
      case 'sign-up':
        return this.navigateToSignUp(readInvitation(link), 'screen');
      case 'register_only':
        return this.navigateToSignUpOnly(readInvitation(link));
      case 'login':
        // Both login links open as the root and drop other parameters, such as a `merge_token`;
        // the registering ones pass their invitation on.
        return this.navigateToSignIn(true);
      case 'login_only':
        return this.navigateToSignInOnly(true);
      default:
        throw new Error('Unable to navigate to link!');
    }
  }

  navigateToRecoverPassword(token: string): Promise<string> {
    return this.navigate(AuthRoutes.RecoverPassword, { token }, true);
  }

  navigateToResetPassword(): Promise<string> {
    return this.navigate(AuthRoutes.ResetPassword);
  }

  navigateToRequestAutoLoginToken(): Promise<string> {
    return this.navigate(AuthRoutes.RequestAutoLoginToken);
  }

  navigateToClaimAccount(): Promise<string> {
    return this.navigate(AuthRoutes.ClaimAccount);
  }

  navigateToClaimAccountInfo(): Promise<string> {
    return this.navigate(AuthRoutes.ClaimAccountInfo);
  }

  /** From the sign screen that covers the window its other tab is opened, not a second screen. */
  private getFormRoute(screenType?: ScreenType): string {
    // The current route outweighs a missing or different `screenType`: from `Sign`, a request for
    // the other tab stays on `Sign`.
    const isScreen = screenType === 'screen' || this.getCurrentRoute() === AuthRoutes.Sign;
    return isScreen ? AuthRoutes.Sign : AuthRoutes.SignModal;
  }
}

/**
 * Collects what a registration takes over from a link. The plain `merge_token` wins over the one
 * in the payload, while the referral code is read from the payload alone.
 */
function readInvitation(link: string): RouteParams & SignUpParams {
  const read = readQuery(link);
  return {
    merge_token: read('merge_token') ?? read('qv_payload[merge_token]'),
    referral_code: read('qv_payload[referral_code]'),
  };
}
