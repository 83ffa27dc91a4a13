import type { TextStyle, ViewStyle } from 'react-native';
import { BookConfig } from '#/Book/BookConfig';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ModalScreenView } from '#/Core/Presentation/Navigation/ScreenFrame/ModalScreenView';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import type { ScreenNavigation } from '#/Core/Presentation/Navigation/ScreenFrame/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { AppointmentFieldsView } from './AppointmentFieldsView';
import { IBookAppointmentScreenViewModelType, type IBookAppointmentScreenViewModel } from './types';

const getStyle = ({ colors }: StyleTheme) => ({
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 20,
    padding: 14,
    borderRadius: RADIUS,
    backgroundColor: '#f0f3f7',
  } as ViewStyle,
  message_icon: { color: colors?.secondary_color || '#1155cc' },
  message_text: { flexGrow: 1, flexShrink: 1, flexBasis: 0, fontSize: 14, lineHeight: 20 } as TextStyle,
  /** Above the button, over which the last list opens. */
  fields: { gap: 15, marginBottom: 30, zIndex: 1 } as ViewStyle,
  /** Of two fields, where there is room for them. */
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 15 } as ViewStyle,
  cell: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 150 } as ViewStyle,
  /** Whom and what an appointment is about can't be changed, but has to be read. */
  locked: { backgroundColor: '#f0f3f7', color: '#4f657e' } as TextStyle,
  notes: { minHeight: 96, maxHeight: 96 } as TextStyle,
});

export type AppointmentStyle = ReturnType<typeof getStyle>;

interface Props extends BoundProps<typeof getStyle> {
  navigation?: ScreenNavigation;
  viewModel: IBookAppointmentScreenViewModel;
}

const { bookAppointment } = BookConfiguration.ComponentNames;

/** While the keyboard is up: a list opens below the field, and below the last one, too. */
const ROOM_FOR_LIST = { extraHeight: 200, extraScroll: 140 };

/** Where the staff makes an appointment, or changes one. */
export const BookAppointmentScreenComponent = bookView(
  bookAppointment,
  getStyle,
  { viewModel: IBookAppointmentScreenViewModelType },
  { isPage: true, isPersonal: true },
)(({ navigation, viewModel, style, localization }: Props) => {
  const { bookAppointment: appointment, loading, error } = viewModel.viewData;
  return (
    <ModalScreenView
      navigation={navigation}
      moduleName={BookConfig.moduleName}
      componentName={bookAppointment}
      title={localization.title || 'Book Appointment'}
      loading={loading}
      errorPopUp={error}
      onErrorDismiss={viewModel.onErrorDismiss}
    >
      <ShellView size="sm-md" scrollViewProps={ROOM_FOR_LIST}>
        {localization.description ? <ParagraphView>{localization.description}</ParagraphView> : null}
        {appointment.duration_message ? (
          <Ground style={style.message}>
            <IconComponent name="kq-info-circle" size={20} color={style.message_icon.color} />
            <ThemedText textStyle={style.message_text}>{appointment.duration_message}</ThemedText>
          </Ground>
        ) : null}
        <AppointmentFieldsView viewModel={viewModel} style={style} localization={localization} />
        <PrimaryButtonView
          text={appointment.id ? localization.save_btn || 'Save' : localization.submit_btn || 'Book'}
          onPress={() => void viewModel.submit()}
        />
      </ShellView>
    </ModalScreenView>
  );
});
