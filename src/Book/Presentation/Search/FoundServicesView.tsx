import { memo, type RefObject, useEffect, useRef } from 'react';
import { type HostInstance, ScrollView, View, type ScrollViewInstance, type ViewInstance } from 'react-native';
import type { BookableService } from '#/Book/types';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { useHover } from '#/Core/Presentation/Components/Kit/useHover';
import { H6View, ParagraphView, SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import type { SearchStyle } from './searchStyle';

interface ListProps {
  services: readonly BookableService[];
  /** The one that the arrow keys have come to. */
  reached?: BookableService;
  error?: string;
  /** Tells that nothing was found. */
  emptyText?: string;
  /** Of the row at an index. */
  getId: (index: number) => string;
  /** Whether the field above has the focus. */
  isFocused?: boolean;
  style: SearchStyle;
  /** The same at each drawing, as is `style`: there may be hundreds of rows. */
  onPress: (service: BookableService) => void;
}

/** What the search has found, to pick from. */
export function FoundServicesView({
  services,
  reached,
  error,
  emptyText,
  getId,
  isFocused,
  style,
  onPress,
}: ListProps) {
  const list = useRef<ScrollViewInstance>(null);
  const row = useRef<ViewInstance>(null);
  useEffect(() => {
    const view = list.current?.getNativeScrollRef() as HostInstance | null | undefined;
    if (!reached || !row.current || !view) return;
    const { offsetTop, offsetHeight } = row.current;
    list.current!.scrollTo({ y: Math.max(0, offsetTop - (view.offsetHeight - offsetHeight) / 2), animated: false });
  }, [reached]);
  return (
    <Ground style={[style.list, isFocused && style.focused_list]}>
      {/* The field keeps the focus: the arrow keys go through the rows. */}
      <ScrollView ref={list} tabIndex={-1} nestedScrollEnabled keyboardShouldPersistTaps="handled">
        {error || emptyText ? (
          <SmallView role={error ? 'alert' : undefined} textStyle={style.message}>
            {error || emptyText}
          </SmallView>
        ) : null}
        {services.map((service, index) => (
          <ServiceRow
            // Headings may have no id.
            key={[getId(index), service.id].join(':')}
            id={getId(index)}
            service={service}
            row={service === reached ? row : undefined}
            style={style}
            onPress={onPress}
          />
        ))}
      </ScrollView>
    </Ground>
  );
}

interface RowProps {
  id: string;
  service: BookableService;
  /** Present when it is the one reached. */
  row?: RefObject<ViewInstance | null>;
  style: SearchStyle;
  onPress: (service: BookableService) => void;
}

const ServiceRow = memo(({ id, service, row, style, onPress }: RowProps) => {
  const { type, title, description, icon_image_url, thumbnail_url, thumbnail_image_url } = service;
  const image = icon_image_url || thumbnail_url || thumbnail_image_url;
  const [isHovered, hover] = useHover();
  if (type === 'delimiter') return <H6View textStyle={style.delimiter_title}>{title}</H6View>;
  if (type === 'button') {
    return (
      <View ref={row} style={row && style.selected_item}>
        {description ? <H6View textStyle={style.delimiter_title}>{description}</H6View> : null}
        <SimpleButtonView id={id} tabIndex={-1} containerStyle={style.button} onPress={() => onPress(service)}>
          <SmallView textStyle={style.button_title}>{title}</SmallView>
        </SimpleButtonView>
      </View>
    );
  }
  return (
    <PressArea
      ref={row}
      id={id}
      role="button"
      tabIndex={-1}
      {...hover}
      style={[style.item, (row || isHovered) && style.selected_item]}
      onPress={() => onPress(service)}
    >
      {image ? <AnimatedImageView image={image} resizeMode="contain" containerStyle={style.item_image} /> : null}
      <View style={style.text_container}>
        {title ? <ParagraphView textStyle={style.item_title}>{title}</ParagraphView> : null}
        {description ? <SmallView textStyle={style.item_description}>{description}</SmallView> : null}
      </View>
    </PressArea>
  );
});
