import { useState } from 'react';
import type { Address } from '#/Book/types';
import { AddressChoiceItemComponent } from '../Address/AddressChoiceItemComponent';
import { PostcodeInputComponent } from '../Address/PostcodeInputComponent';
import { setValue } from './changeItem';
import type { FormItemProps } from './types';

/** Where the studio is to come. The first question takes the postcode alone, so that nobody has to sign in for it. */
export function AddressView({ item, form, change }: FormItemProps) {
  const { position = 'init', localization, onSubmit, onLoadingStart, onLoadingEnd, beforeNext } = form;
  const value = (item.value || undefined) as Partial<Address> | undefined;
  const [isMissed, setIsMissed] = useState(false);
  const report = (address: Partial<Address>) => change(setValue(address));
  if (position !== 'init') {
    const host = { onLoadingStart, onLoadingEnd, beforeNext };
    return <AddressChoiceItemComponent value={value} isRequired={item.required} onChange={report} {...host} />;
  }
  const error = localization.address_error || localization.enter_your_full_postcode || 'Enter your full postcode';
  return (
    <PostcodeInputComponent
      value={value?.postcode}
      placeholder={item.title}
      error={isMissed && !value?.postcode?.trim() ? error : undefined}
      onChange={report}
      onSubmit={({ postcode }) => {
        const isGiven = !!postcode?.trim();
        setIsMissed(!isGiven);
        if (isGiven) onSubmit?.();
      }}
    />
  );
}
