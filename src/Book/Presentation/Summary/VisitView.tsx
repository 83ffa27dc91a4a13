import { useState } from 'react';
import { View } from 'react-native';
import type { ServiceDetailLine } from '#/Book/Data/types';
import type { Id } from '#/Book/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { H6View, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { CardStyle } from './cardStyle';

interface Props {
  /** Place and time, each with its glyph. */
  facts: { icon: string; text: string }[];
  details: ServiceDetailLine[];
  /** Opens or closes the details whenever it changes. In between the customer does. */
  expandDetails: boolean;
  style: CardStyle;
  localization: LocalizationTexts;
  onEdit?: (id: Id) => void;
}

/** Where and when it takes place, and what the customer has chosen. */
export function VisitView({ facts, details, expandDetails, style, localization, onEdit }: Props) {
  const [isOpen, setIsOpen] = useState(expandDetails);
  const [wanted, setWanted] = useState(expandDetails);
  if (wanted !== expandDetails) {
    setWanted(expandDetails);
    setIsOpen(expandDetails);
  }
  const title: string = localization.service_details || 'Service Details';
  const edit: string = localization.edit || 'Edit';
  return (
    <>
      {facts.map(({ icon, text }) => (
        <View key={icon} style={style.text_row}>
          <IconComponent name={icon} size={style.text_icon.width} color={style.text_icon.color} />
          <H6View role="none" textStyle={style.text}>
            {text}
          </H6View>
        </View>
      ))}
      {details.length > 0 && (
        <>
          <SimpleButtonView
            aria-expanded={isOpen}
            aria-label={title}
            containerStyle={style.btn}
            onPress={() => setIsOpen(!isOpen)}
          >
            <H6View role="none" textStyle={style.text}>
              {title}
            </H6View>
            <IconComponent name={isOpen ? 'kq-minus' : 'kq-plus'} size={15} color={style.icon.color} />
          </SimpleButtonView>
          <FoldView isOpen={isOpen} duration={200}>
            <View style={style.details}>
              {details.map(({ id, title: name, caption, can_edit }) => (
                <View key={id} style={style.detail}>
                  <SmallView textStyle={style.detail_title}>{name}</SmallView>
                  {caption ? <SmallView textStyle={style.detail_caption}>{caption}</SmallView> : null}
                  {can_edit && (
                    <UnderlineButtonView
                      text={edit}
                      aria-label={`${edit}: ${name}`}
                      textStyle={style.edit}
                      onPress={() => onEdit?.(id)}
                    />
                  )}
                </View>
              ))}
            </View>
          </FoldView>
        </>
      )}
    </>
  );
}
