import type { Provider } from '#/Core/Frame/Container/Provider';
import { bindEditor } from '../bindEditor';
import { bindEngine } from '../bindEngine';
import { AddressChoiceItemViewModel } from './Address/AddressChoiceItemViewModel';
import { PostcodeInputViewModel } from './Address/PostcodeInputViewModel';
import { IAddressChoiceItemViewModelType, IPostcodeInputViewModelType } from './Address/types';
import { BookAppointmentScreenComponent } from './Appointment/BookAppointmentScreenComponent';
import { BookAppointmentScreenViewModel } from './Appointment/BookAppointmentScreenViewModel';
import { IBookAppointmentScreenViewModelType } from './Appointment/types';
import { IUploadFileButtonViewModelType } from './Attachments/types';
import { UploadFileButtonViewModel } from './Attachments/UploadFileButtonViewModel';
import { AvailabilityViewModel } from './Availability/AvailabilityViewModel';
import { IAvailabilityViewModelType } from './Availability/types';
import { BenefitsSectionComponent } from './Banners/BenefitsSectionComponent';
import { BenefitsSectionViewModel } from './Banners/BenefitsSectionViewModel';
import { IBenefitsSectionViewModelType } from './Banners/types';
import { CustomerDetailsScreenComponent } from './Customers/CustomerDetailsScreenComponent';
import { CustomerDetailsScreenViewModel } from './Customers/CustomerDetailsScreenViewModel';
import { NewCustomerScreenComponent } from './Customers/NewCustomerScreenComponent';
import { NewCustomerScreenViewModel } from './Customers/NewCustomerScreenViewModel';
import { ICustomerDetailsScreenViewModelType, INewCustomerScreenViewModelType } from './Customers/types';
import { FinishScreenComponent } from './Finish/FinishScreenComponent';
import { FinishScreenViewModel } from './Finish/FinishScreenViewModel';
import { IFinishScreenViewModelType } from './Finish/types';
import { MembershipScreenComponent } from './Membership/MembershipScreenComponent';
import { MembershipScreenViewModel } from './Membership/MembershipScreenViewModel';
import { IMembershipScreenViewModelType } from './Membership/types';
import { OnSummaryScreenComponent } from './Positions/OnSummaryScreenComponent';
import { OnSummaryScreenViewModel } from './Positions/OnSummaryScreenViewModel';
import { PositionScreenViewModel } from './Positions/PositionScreenViewModel';
import { positionViews } from './Positions/positionViews';
import { IOnSummaryScreenViewModelType, IPositionScreenViewModelType } from './Positions/types';
import { BookingProcessProgressBarComponent } from './Process/BookingProcessProgressBarComponent';
import { BookingProcessProgressBarViewModel } from './Process/BookingProcessProgressBarViewModel';
import { BookingProcessScreenComponent } from './Process/BookingProcessScreenComponent';
import { BookingProcessScreenViewModel } from './Process/BookingProcessScreenViewModel';
import { IBookingProcessProgressBarViewModelType, IBookingProcessScreenViewModelType } from './Process/types';
import { RootScreenComponent } from './Root/RootScreenComponent';
import { RootScreenViewModel } from './Root/RootScreenViewModel';
import { IRootScreenViewModelType } from './Root/types';
import { MostPopularServicesViewModel } from './Search/MostPopularServicesViewModel';
import { ServiceSearchComponent } from './Search/ServiceSearchComponent';
import { ServiceSearchViewModel } from './Search/ServiceSearchViewModel';
import { IMostPopularServicesViewModelType, IServiceSearchViewModelType } from './Search/types';

export const views = {
  RootScreenComponent: () => RootScreenComponent,
  BookingProcessScreenComponent: () => BookingProcessScreenComponent,
  MembershipScreenComponent: () => MembershipScreenComponent,
  ...positionViews,
  OnSummaryScreenComponent: () => OnSummaryScreenComponent,
  ServiceSearchComponent: () => ServiceSearchComponent,
  FinishScreenComponent: () => FinishScreenComponent,
  BenefitsSectionComponent: () => BenefitsSectionComponent,
  BookingProcessProgressBarComponent: () => BookingProcessProgressBarComponent,
  BookAppointmentScreenComponent: () => BookAppointmentScreenComponent,
  CustomerDetailsScreenComponent: () => CustomerDetailsScreenComponent,
  NewCustomerScreenComponent: () => NewCustomerScreenComponent,
};

/** The view models, and what they ask: the booking's engine and the staff's editor. */
export function bind(provider: Provider): void {
  bindEngine(provider);
  bindEditor(provider);
  provider.bind(IRootScreenViewModelType).with(() => RootScreenViewModel);
  provider.bind(IBookingProcessScreenViewModelType).with(() => BookingProcessScreenViewModel);
  provider.bind(IPositionScreenViewModelType).with(() => PositionScreenViewModel);
  provider.bind(IOnSummaryScreenViewModelType).with(() => OnSummaryScreenViewModel);
  provider.bind(IFinishScreenViewModelType).with(() => FinishScreenViewModel);
  provider.bind(IBenefitsSectionViewModelType).with(() => BenefitsSectionViewModel);
  provider.bind(IBookingProcessProgressBarViewModelType).with(() => BookingProcessProgressBarViewModel);
  provider.bind(IMembershipScreenViewModelType).with(() => MembershipScreenViewModel);
  provider.bind(IAvailabilityViewModelType).with(() => AvailabilityViewModel);
  provider.bind(IServiceSearchViewModelType).with(() => ServiceSearchViewModel);
  provider.bind(IMostPopularServicesViewModelType).with(() => MostPopularServicesViewModel);
  provider.bind(IUploadFileButtonViewModelType).with(() => UploadFileButtonViewModel);
  provider.bind(IPostcodeInputViewModelType).with(() => PostcodeInputViewModel);
  provider.bind(IAddressChoiceItemViewModelType).with(() => AddressChoiceItemViewModel);
  provider.bind(IBookAppointmentScreenViewModelType).with(() => BookAppointmentScreenViewModel);
  provider.bind(ICustomerDetailsScreenViewModelType).with(() => CustomerDetailsScreenViewModel);
  provider.bind(INewCustomerScreenViewModelType).with(() => NewCustomerScreenViewModel);
}
