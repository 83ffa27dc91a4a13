import { type ReactNode, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { Address, Phone } from '#/Account/types';
import { useDeletion } from '#/Core/Presentation/Components/Choices/useDeletion';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';
import { SectionRowView } from './SectionRowView';

interface Props<T> {
  contacts: T[];
  getTitle: (contact: T) => string;
  isFormOpen: boolean;
  formTitle: string;
  /** Told with the form for the first one, which becomes the default. */
  hint: string;
  addText: string;
  style: Record<'list', ViewStyle>;
  onChoose: (id: Address['id']) => Promise<void>;
  onDelete: (contact: T) => Promise<void>;
  onOpenForm: () => void;
  /** Draws the form. It takes the focus when the customer has asked for it, and not when it is there from the start. */
  children: (isAskedFor: boolean) => ReactNode;
}

/** Addresses or phone numbers, and the form for one more. */
export function ContactListView<T extends Address | Phone>(props: Props<T>) {
  const { contacts, getTitle, formTitle, hint, addText, onChoose, onDelete, onOpenForm } = props;
  const [isAskedFor, setIsAskedFor] = useState(false);
  const remove = useDeletion(contacts, onDelete);
  return (
    <View style={props.style.list}>
      {contacts.map((contact) => (
        <SectionRowView
          key={contact.id}
          isActive={contact.default}
          title={getTitle(contact)}
          onUpdate={() => void onChoose(contact.id)}
          onDelete={() => void remove(contact)}
        />
      ))}
      {props.isFormOpen ? (
        <View role="group" aria-label={formTitle} style={styles.form}>
          {!contacts.length && <SmallView>{hint}</SmallView>}
          <BoldView>{formTitle}</BoldView>
          {props.children(isAskedFor)}
        </View>
      ) : (
        <AccountTertiaryButtonView
          bold
          iconLeft="kq-plus"
          iconLeftSize={12}
          text={addText}
          onPress={() => {
            setIsAskedFor(true);
            onOpenForm();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 15 } });
