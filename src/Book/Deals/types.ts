/** An offer. What else the host's record holds comes back to the host with it. */
export interface DealItem {
  id: number | string;
  /** This and the next two may hold markup. */
  title?: string;
  description?: string;
  note?: string;
  /** Of a server that makes a picture of the size that is added to the address. */
  image_url?: string;
  link?: string;
  link_title?: string;
}

export type DealsTag = 'deals' | 'treats';

/** What the host has to offer. A list that it leaves out has no tab; `loadMoreOption` tells that there is more of one. */
export interface DealsPayload {
  dealsView?: { deals: readonly DealItem[]; loadMoreOption?: boolean };
  treatsView?: { treats: readonly DealItem[]; loadMoreOption?: boolean };
}

export interface DealsProps {
  payload: DealsPayload;
  /** Gets the host's own record of the offer that the customer has chosen. */
  onSuccess?: (item: DealItem) => void;
  /** The host answers with a new list. */
  onLoadMore?: (tag: DealsTag) => void;
}
