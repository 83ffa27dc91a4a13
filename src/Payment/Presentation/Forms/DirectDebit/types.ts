/** The fields of the form, in the order in which they are shown and filled in. */
export type FieldKey = 'account_holder_name' | 'account_number' | 'bank_sort_code' | 'address' | 'post_code';

/** Only what is "invalid" shows an error. */
export type FieldStatus = 'valid' | 'incomplete' | 'invalid';

export interface DirectDebitFormState {
  /** Every field is. */
  valid: boolean;
  /** As they are shown. */
  values: Record<FieldKey, string>;
  status: Record<FieldKey, FieldStatus>;
}

/** What the customer's bank and AccessPaySuite are told, in this order. */
export interface DirectDebitClaims {
  account_number: string;
  /** Six digits. */
  bank_sort_code: string;
  account_holder_name: string;
  post_code: string;
  address: string;
}
