import { useState } from 'react';
import { type ImageStyle, type TextStyle, View, type ViewStyle } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import type { MembershipBenefit } from '#/Membership/Data/types';
import { MarkView } from './MarkView';
import { PanelView } from './PanelView';

/** The part of a screen's style that its benefits are drawn with. */
export const benefitsStyle = {
  benefits: { gap: 15 } as ViewStyle,
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 12 } as ViewStyle,
  /** A `tintColor` colours pictures and glyphs. */
  benefitImage: { width: 21, height: 21 } as ImageStyle,
  benefitTitle: { flexShrink: 1, marginBottom: 0 } as TextStyle,
  moreButton: { alignSelf: 'flex-start', marginTop: 20 } as ViewStyle,
};

interface Props {
  values: readonly MembershipBenefit[];
  style: typeof benefitsStyle;
  localization: LocalizationTexts;
}

/** So many show without being asked for. */
const FIRST = 4;

/** How high a benefit is with the gap below it, until it is measured. */
const ROW_HEIGHT = 35;

/** What members get. */
export function BenefitsView({ values, style, localization }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  /** Titles may take several lines: none of the first is cut. */
  const [firstHeight, setFirstHeight] = useState(ROW_HEIGHT * FIRST);
  const isShort = values.length <= FIRST;
  if (isShort && !isOpen) setIsOpen(true);
  return (
    <View>
      <PanelView
        expanded={isOpen}
        minHeight={firstHeight}
        Component={
          <View style={style.benefits}>
            {values.map(({ id, title, image, icon_url, icon }, index) => (
              <View
                key={id}
                style={style.benefit}
                onLayout={
                  index === FIRST - 1
                    ? ({ nativeEvent: { layout } }) => setFirstHeight(layout.y + layout.height)
                    : undefined
                }
              >
                <MarkView image={image} icon_url={icon_url} icon={icon} style={style.benefitImage} />
                <ParagraphView textStyle={style.benefitTitle}>{title}</ParagraphView>
              </View>
            ))}
          </View>
        }
      />
      {!isShort && (
        <UnderlineButtonView
          aria-expanded={isOpen}
          text={isOpen ? localization.view_less || 'View less' : localization.view_more || 'View more'}
          wrapperStyle={style.moreButton}
          onPress={() => setIsOpen(!isOpen)}
        />
      )}
    </View>
  );
}
