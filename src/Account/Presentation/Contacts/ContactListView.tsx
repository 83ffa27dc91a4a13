import { type ReactNode, useState } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { Address, Phone } from '#/Account/types';
import { useDeletion } from '#/Core/Presentation/Components/Choices/useDeletion';
import { BoldView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { SectionButton } from '../Kit/SectionButton';
import type { FormStyle } from '../Kit/sections';
import { SectionRowView } from './SectionRowView';

export interface ContactListStyle extends Pick<FormStyle, 'sectionActions'> {
  list: ViewStyle;
  sectionRow: ViewStyle;
  /** Of what stands above the form, and its title's own. */
  textMargin: TextStyle;
  boldText: TextStyle;
}

interface Props<T> {
  title: string;
  contacts: T[];
  getTitle: (contact: T) => string;
  isFormOpen: boolean;
  formTitle: string;
  /** Told with the form for the first one, which becomes the default. */
  hint: string;
  addText: string;
  style: ContactListStyle;
  onChoose: (id: Address['id']) => Promise<void>;
  onDelete: (contact: T) => Promise<void>;
  onOpenForm: () => void;
  /** Draws the form. It takes the focus when the customer has asked for it, and not when it is there from the start. */
  children: (isAskedFor: boolean) => ReactNode;
}

/** Addresses or phone numbers, and the form for one more. */
export function ContactListView<T extends Address | Phone>(props: Props<T>) {
  const { title, contacts, getTitle, formTitle, hint, addText, style, onChoose, onDelete, onOpenForm } = props;
  const [isAskedFor, setIsAskedFor] = useState(false);
  const remove = useDeletion(onDelete);
  return (
    <View style={style.list}>
      {contacts.length > 0 && (
        <ArrowKeys role="radiogroup" aria-label={title} style={{ gap: style.list.gap }}>
          {contacts.map((contact) => (
            <SectionRowView
              key={contact.id}
              isActive={contact.default}
              title={getTitle(contact)}
              containerStyle={style.sectionRow}
              onUpdate={() => void onChoose(contact.id)}
              onDelete={() => void remove(contact)}
            />
          ))}
        </ArrowKeys>
      )}
      {props.isFormOpen ? (
        <View role="group" aria-label={formTitle} style={styles.form}>
          {!contacts.length && <SmallView textStyle={style.textMargin}>{hint}</SmallView>}
          <BoldView textStyle={[style.textMargin, style.boldText]}>{formTitle}</BoldView>
          {props.children(isAskedFor)}
        </View>
      ) : (
        <SectionButton
          iconLeft="kq-plus"
          iconLeftSize={12}
          text={addText}
          style={style}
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
