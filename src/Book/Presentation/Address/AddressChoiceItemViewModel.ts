import { findOwnAddress, hasLine } from '#/Book/Domain/Process/details';
import { IGetAddressesUseCaseType, type IGetAddressesUseCase } from '#/Book/Domain/Questions/types';
import { ISaveAddressUseCaseType, type Address, type Id, type ISaveAddressUseCase } from '#/Book/types';
import { ViewModel } from '#/Core/Frame/Binding/ViewModel';
import { whileLoading } from '#/Core/Frame/Binding/whileLoading';
import { injectable } from '#/Core/Frame/Container/injectable';
import { getMarked, markOne } from '../Process/contact';
import type { AddressChoiceItemViewData, IAddressChoiceItemViewModel } from './types';

const emptyForm = { address_id: '', address_line_one: '', address_line_two: '', postcode: '' };

/** The id of an address that the booking has and the account has not. */
const UNSAVED = '';

@injectable({ dependencies: [IGetAddressesUseCaseType, ISaveAddressUseCaseType] })
export class AddressChoiceItemViewModel
  extends ViewModel<AddressChoiceItemViewData>
  implements IAddressChoiceItemViewModel
{
  private saving?: Promise<void>;
  /** What the booking had before. It keeps that as long as nothing is chosen. */
  private held: Partial<Address> = {};

  constructor(
    private readonly getAddresses: IGetAddressesUseCase,
    private readonly saveAddress?: ISaveAddressUseCase,
  ) {
    super({ ...emptyForm, values: [], visible: false, loading: true, error: '' });
  }

  get chosen(): Partial<Address> {
    const { values, visible, address_id, address_line_one, address_line_two, postcode } = this.viewData;
    const marked = getMarked(values);
    const typed = { address_line_one, address_line_two, postcode };
    // Customers may go on without saving what they have typed. Another address that they edit is not the one they chose.
    const isTyped = visible && (!marked || (hasLine(typed) && (!address_id || address_id === marked.id)));
    return isTyped ? typed : (marked ?? this.held);
  }

  readonly load = (held?: Partial<Address> | null): Promise<void> =>
    whileLoading(this, async () => {
      this.held = held ?? {};
      const values = offer(await this.getAddresses.execute(), this.held);
      this.updateViewData({ ...emptyForm, values });
      // The customer has typed a postcode where none of them lies.
      if (!values.length || (this.held.postcode && !getMarked(values))) this.expand();
    });

  readonly select = (id: Id): void => {
    const { values } = this.viewData;
    this.updateViewData({
      values: markOne(
        values,
        values.find((address) => address.id === id),
      ),
    });
  };

  readonly expand = (): void => {
    const postcode = getMarked(this.viewData.values) ? '' : (this.held.postcode ?? '');
    this.updateViewData({ ...emptyForm, postcode, visible: true, error: '' });
  };

  readonly collapse = (): void => this.updateViewData({ ...emptyForm, visible: false, error: '' });

  readonly edit = ({ id: address_id, address_line_one, address_line_two, postcode }: Address): void =>
    this.updateViewData({ address_id, address_line_one, address_line_two, postcode, visible: true, error: '' });

  readonly onChangeAddressLineOne = (address_line_one: string): void => this.updateViewData({ address_line_one });
  readonly onChangeAddressLineTwo = (address_line_two: string): void => this.updateViewData({ address_line_two });
  readonly onChangePostcode = (postcode: string): void => this.updateViewData({ postcode });

  /** A second press would add the same once more, and "Next" has to wait for the first. */
  readonly save = (): Promise<void> =>
    (this.saving ??= this.send().finally(() => {
      this.saving = undefined;
    }));

  readonly confirm = async (isRequired?: boolean): Promise<void> => {
    if (isRequired && this.isGivenUp) this.expand();
    const { values, visible, address_id, address_line_one, address_line_two, postcode } = this.viewData;
    const isFilledIn = [address_line_one, address_line_two, postcode].some((text) => text?.trim());
    // Left empty it counts as closed, unless there is no other answer.
    const isMeant = visible && (isFilledIn || (isRequired && !getMarked(values)));
    if (!isMeant || !this.saveAddress) return;
    await this.save();
    const { error } = this.viewData;
    if (error) throw new Error(error);
    if (address_id) this.select(address_id);
  };

  /** The customer has closed the form, and chosen none. A postcode alone leads the studio nowhere. */
  private get isGivenUp(): boolean {
    const { loading, visible, values } = this.viewData;
    return !loading && !visible && !getMarked(values) && !hasLine(this.held);
  }

  private send(): Promise<void> {
    return whileLoading(this, async () => {
      if (!this.saveAddress) throw new Error('Save address dependency is missing!');
      const { values, address_id: id, address_line_one, address_line_two, postcode } = this.viewData;
      const lines = { address_line_one, address_line_two, postcode };
      const contacts = await this.saveAddress.execute({ ...(id && { id }), ...lines, default: true });
      this.updateViewData({ values: takeOver(contacts.value.addresses, values) });
      this.collapse();
    });
  }
}

/** The saved ones, before them the booking's own if it is none of them. The one that the booking gets is marked. */
function offer(saved: Address[], held: Partial<Address>): Address[] {
  const own = findOwnAddress(saved, held);
  const all = markOne(saved, own);
  return own || !hasLine(held) ? all : [{ ...emptyForm, ...held, id: UNSAVED, default: true }, ...all];
}

/** A new address is the chosen one. After a change the choice stays. */
function takeOver(saved: Address[], before: Address[]): Address[] {
  const added = saved.findLast(({ id }) => !before.some((address) => address.id === id));
  if (added) return markOne(saved, added);
  const all = [...before.filter(({ id }) => id === UNSAVED), ...saved];
  return markOne(
    all,
    all.find(({ id }) => id === getMarked(before)?.id),
  );
}
