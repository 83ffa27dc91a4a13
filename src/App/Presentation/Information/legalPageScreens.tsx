/*
 * Builds the two screens that show a legal page from one factory. A view model supplies the
 * address, `LoadedPageView` shows it, and a failure comes back through the view model as the
 * frame's pop-up. Each component serves a plain and a modal route, and the name of the route picks
 * the frame around the same content.
 */
import { AppConfig } from '#/App/AppConfig';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Token } from '#/Core/Frame/Container/types';
import { BaseScreenComponent } from '#/Core/Presentation/Navigation/ScreenFrame/BaseScreenComponent';
import { ContainerView } from '#/Core/Presentation/Navigation/ScreenFrame/ContainerView';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { AppConfiguration } from '../AppConfiguration';
import { AppRoutes } from '../AppRoutes';
import { appView } from '../appView';
import { LoadedPageView } from '../LoadedPageView';
import { getPageRoom } from '../Templates/sideRoom';
import {
  ILicenseAgreementScreenViewModelType,
  IPrivacyPolicyScreenViewModelType,
  type ILegalPageScreenViewModel,
} from './types';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => ({ room: getPageRoom(media) });

interface Props extends BoundProps<typeof getStyle> {
  navigation: ScreenNavigation;
  route: { name: string };
  viewModel: ILegalPageScreenViewModel;
}

/**
 * Typed as plain strings so that `includes` accepts whatever name a route has. A new modal route
 * for these pages must be added here, or it gets the plain frame.
 */
const modalRoutes: string[] = [AppRoutes.LicenseAgreementModal, AppRoutes.PrivacyPolicyModal];

/** A page of the business that customers agree to, as a screen of the application. */
const createScreen = (
  componentName: 'license_agreement' | 'privacy_policy',
  viewModelType: Token<ILegalPageScreenViewModel>,
  title: string,
) =>
  appView(componentName, getStyle, { viewModel: viewModelType })(
    ({ navigation, route, viewModel, style, localization }: Props) => {
      // Decided from the route on each draw, since the component itself is the same for
      // LicenseAgreement and LicenseAgreementModal.
      const isModal = modalRoutes.includes(route.name);
      const Frame = isModal ? ModalScreenView : BaseScreenComponent;
      const { url, error } = viewModel.viewData;
      // The text is chosen here, where the localization is at hand, and handed to the view model
      // only if the page fails.
      const failure = localization.page_failed || 'The page could not be loaded. Please try again later.';
      return (
        <Frame
          navigation={navigation}
          presentation={isModal ? 'modal' : undefined}
          moduleName={AppConfig.moduleName}
          componentName={componentName}
          title={localization.title || localization[componentName] || title}
          errorPopUp={error}
          onErrorDismiss={viewModel.onErrorDismiss}
        >
          <ContainerView removePaddingHorizontal containerStyle={style.room}>
            <LoadedPageView uri={url} onError={() => viewModel.onPageError(failure)} />
          </ContainerView>
        </Frame>
      );
    },
  );

/**
 * These names are also keys into the localization, where the title is looked up if the screen has
 * none of its own; the title given to `createScreen` comes last.
 */
const { licenseAgreement, privacyPolicy } = AppConfiguration.ComponentNames;

export const LicenseAgreementScreenComponent = createScreen(
  licenseAgreement,
  ILicenseAgreementScreenViewModelType,
  'License Agreement',
);

export const PrivacyPolicyScreenComponent = createScreen(
  privacyPolicy,
  IPrivacyPolicyScreenViewModelType,
  'Privacy Policy',
);
