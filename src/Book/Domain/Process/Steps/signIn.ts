import type { AuthorizeOptions, ChoiceItem } from '#/Book/types';
import { askToSignIn } from '#/Core/Frame/Navigation/askToSignIn';
import type { ProcessContext } from '../ProcessContext';

type Form = NonNullable<AuthorizeOptions['default']>;

const isForm = (form?: string): form is Form => form === 'sign_in' || form === 'sign_up';

/** The question holds the forms that it offers, the first of them first. */
function getOptions(question?: ChoiceItem): AuthorizeOptions {
  const options = question?.choice_items?.map(({ payload }) => payload?.type?.replace('-', '_')).filter(isForm);
  return { required: question?.required, default: options?.[0] ?? 'sign_up', options };
}

/**
 * Offers guests to sign in. Whichever way they leave it, they are back at the booking; with "back" at the question before,
 * which is also as far as a link takes those who must sign in.
 */
export async function signIn(
  { getUser, authorize, caller, coordinator }: ProcessContext,
  question?: ChoiceItem,
): Promise<'signed_in' | 'unchanged' | 'back'> {
  if (!getUser) throw new Error('Unable to get user! Use case is missing!');
  if (!authorize) throw new Error('Unable to authorize user! Use case is missing!');
  const { value: user } = await getUser.execute();
  if (user && !user.isAnonymous) return 'unchanged';
  const booking = {
    getRootState: () => coordinator.getRootState(),
    // Another booking that is opened meanwhile closes the sign-in.
    resetState: async (screens?: object) => {
      if (!caller.isReplaced) await coordinator.resetState(screens);
    },
  };
  let hasGoneBack = false;
  const onBack = () => void (hasGoneBack = true);
  const hasSignedIn = await askToSignIn(authorize, booking, { ...getOptions(question), onBack });
  if (hasSignedIn) return 'signed_in';
  return hasGoneBack || question?.required ? 'back' : 'unchanged';
}
