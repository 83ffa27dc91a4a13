import type { Token } from '#/Core/Frame/Container/types';

export interface IAccountManagementViewModel {
  /** `isDeleted` once the customer has asked for it. */
  readonly viewData: { isDeleted: boolean };
  /** Opens the page that asks why. */
  readonly toggleAccountDeletion: () => Promise<string>;
}

export const IAccountManagementViewModelType: Token<IAccountManagementViewModel> = {
  description: 'IAccountManagementViewModel',
};
