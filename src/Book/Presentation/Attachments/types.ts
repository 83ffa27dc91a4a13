import type { Token } from '#/Core/Frame/Container/types';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';

export interface UploadFileButtonViewData {
  files: UploadedFile[];
  /** What went wrong, or the name of the text that tells it. */
  error: string;
}

export interface IUploadFileButtonViewModel {
  readonly viewData: UploadFileButtonViewData;
  /** Takes over what the booking holds. */
  readonly setImages: (files: UploadedFile[]) => void;
  /** Lets the customer choose photos. Completes with the new files: none when the customer has chosen none. */
  readonly upload: (options?: { max?: number }) => Promise<UploadedFile[]>;
}

export const IUploadFileButtonViewModelType: Token<IUploadFileButtonViewModel> = {
  description: 'IUploadFileButtonViewModel',
};
