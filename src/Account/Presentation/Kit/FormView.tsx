import { StyleSheet, View } from 'react-native';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import type { InputProps } from '#/Core/Presentation/Components/Fields/types';
import { useFieldOrder } from '#/Core/Presentation/Components/Fields/useFieldOrder';
import { SectionButton } from './SectionButton';
import type { FormStyle } from './sections';

export type FormField = InputProps & { label: string };

interface Props {
  /** What stands in one row has half of it, where there is room for two. */
  rows: FormField[][];
  saveText: string;
  style: FormStyle;
  /** The customer has asked for the form, and wants to type. */
  autoFocus?: boolean;
  onSave: () => void;
}

/** The properties of a field that should not be left empty. Without an error text nothing is said. */
export const expectText = (error: string | undefined) => ({
  validateOnInput: true,
  verify: (text: string) => (text ? undefined : error),
});

/** Text fields, which Enter goes through, and "Save" below them. */
export function FormView({ rows, saveText, style, autoFocus, onSave }: Props) {
  const { getField, getOrderProps } = useFieldOrder();
  const fields = rows.flat();
  const save = () => {
    onSave();
    // Nothing is sent while a field is marked.
    getField(fields.findIndex(({ extError }) => extError))?.focus();
  };
  const drawField = (field: FormField) => {
    const place = fields.indexOf(field);
    return (
      <InputView
        key={field.label}
        {...field}
        {...getOrderProps(place, place === fields.length - 1 ? save : undefined)}
        autoFocus={autoFocus && place === 0}
        containerStyle={[style.inputPadding, style.halfInput]}
      />
    );
  };
  return (
    <View style={styles.form}>
      <View style={[styles.rows, style.inputContainer]}>
        {rows.map((row) => (
          <View key={row[0]?.label} style={style.inputs}>
            {row.map(drawField)}
          </View>
        ))}
      </View>
      <SectionButton text={saveText} style={style} onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 15 }, rows: { gap: 8 } });
