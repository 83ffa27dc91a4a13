import { StyleSheet, View } from 'react-native';
import { hasAnswer } from '#/Book/Data/Choices/choiceItems';
import type { ChoiceItem } from '#/Book/types';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { ChoiceItemView } from '#/Core/Presentation/Components/Choices/ChoiceItemView';
import { SelectView } from '#/Core/Presentation/Components/Fields/Select/SelectView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { readWords } from '#/Core/Presentation/Components/Texts/Html/parseHtml';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { MarkupView } from '../MarkupView';
import { addOne, changeWithin, setValue } from './changeItem';
import type { FormItemProps } from './types';

/** Several of a list, and how many of each. */
export function MultiselectView({ item, form: { style, localization }, change }: FormItemProps) {
  const { title, description, choice_items: options = [] } = item;
  const chosen = options.filter(hasAnswer);
  return (
    <View role="group" aria-label={title ? readWords(title) : undefined} style={style.content}>
      {title ? (
        <MarkupView element="h1" style={style.title}>
          {title}
        </MarkupView>
      ) : null}
      {description ? (
        <MarkupView element="h4" role="none" style={{ ...style.description, marginBottom: 20 }}>
          {description}
        </MarkupView>
      ) : null}
      <SelectView
        placeholder={localization.select_placeholder || 'Type item or select one...'}
        values={options}
        getKey={(option: ChoiceItem) => option.id}
        getItem={(option?: ChoiceItem) => option?.title ?? ''}
        onSelect={(option: ChoiceItem) => change(changeWithin(option.id, addOne))}
      />
      <View style={style.multiselect_choice_items}>
        {chosen.map((option) => (
          <View key={option.id} style={[style.multiselect_item, option === options.at(-1) && styles.last]}>
            <SimpleButtonView
              aria-label={`${localization.remove || 'Remove'}: ${option.title}`}
              hitSlop={15}
              onPress={() => change(changeWithin(option.id, setValue(0)))}
            >
              <IconComponent name="kq-close-cancel" size={14} color={style.multiselect_item_icon.color} />
            </SimpleButtonView>
            <View style={style.multiselect_item_content}>
              <ParagraphView textStyle={style.multiselect_item_title}>{option.title}</ParagraphView>
              <ChoiceItemView
                value={{ ...option, title: '', description: '' }}
                testID={option.title}
                aria-label={option.title}
                onChange={(_id, value) => change(changeWithin(option.id, setValue(value)))}
              />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ last: { borderBottomWidth: 0 } });
