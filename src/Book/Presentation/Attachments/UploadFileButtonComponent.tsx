import { useEffect } from 'react';
import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { UploadedFile } from '#/Core/Frame/Contracts/server';
import { FIELD_LINE, RADIUS } from '#/Core/Frame/Theme/shapes';
import { SecondaryButtonView } from '#/Core/Presentation/Components/Buttons/SecondaryButtonView';
import { FieldMessage } from '#/Core/Presentation/Components/Fields/FieldMessage';
import type { FieldStyle } from '#/Core/Presentation/Components/Fields/fieldStyles';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { ChangeAnnouncement } from '#/Core/Presentation/Components/Kit/ChangeAnnouncement';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { SmallView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { IUploadFileButtonViewModelType, type IUploadFileButtonViewModel } from './types';

const getStyle = ({ colors }: StyleTheme) => ({
  container: { gap: 8 } as ViewStyle,
  box: {
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: FIELD_LINE,
    borderRadius: RADIUS,
  } as ViewStyle,
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
  } as ViewStyle,
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 } as ViewStyle,
  file: { alignItems: 'center', gap: 4 } as ViewStyle,
  image: {
    width: 60,
    height: 60,
    borderWidth: 1,
    borderColor: colors?.secondary_color || 'rgb(17, 85, 204)',
    borderRadius: RADIUS,
    overflow: 'hidden',
  } as ViewStyle,
  caption: { fontSize: 12, lineHeight: 16 } as TextStyle,
  hint: { fontSize: 12, lineHeight: 16, paddingHorizontal: 15 } as TextStyle,
});

const none: UploadedFile[] = [];

interface Props extends BoundProps<typeof getStyle> {
  /** What is attached already. */
  value?: UploadedFile[];
  /** The most files that it takes. */
  max?: number;
  /** Gets the earlier files with the new ones behind them. */
  onChange?: (files: UploadedFile[]) => void;
  viewModel: IUploadFileButtonViewModel;
}

/** Photos that the customer attaches. */
export const UploadFileButtonComponent = bookView(BookConfiguration.ComponentNames.uploadFileButton, getStyle, {
  viewModel: IUploadFileButtonViewModelType,
})(({ value = none, max = 10, onChange, viewModel, style, localization }: Props) => {
  const { files, error } = viewModel.viewData;
  useEffect(() => viewModel.setImages(value), [viewModel, value]);
  const report = useSteadyCallback((uploaded: UploadedFile[]) => {
    // An empty list would count as an answer.
    if (uploaded.length) onChange?.(viewModel.viewData.files);
  });
  const upload = () => {
    viewModel.upload({ max }).then(report, () => undefined); // told below the box
  };
  const texts: Record<string, string | undefined> = {
    max_number_of_files: 'You have reached the maximum number of files!',
    ...localization,
  };
  const count = `${files.length}/${max}`;
  const uploaded: string = localization.uploaded || 'Uploaded';
  return (
    <View style={style.container}>
      <View style={style.box}>
        <View style={style.row}>
          <SecondaryButtonView
            size="sm"
            iconLeft="kq-upload"
            text={localization.choose_files || 'Choose files'}
            onPress={upload}
          />
          <SmallView>{`${count} ${uploaded}`}</SmallView>
          <ChangeAnnouncement text={`${uploaded}: ${count}`} />
        </View>
        {files.length > 0 && (
          <View style={style.files}>
            {files.map(({ token, url }, index) => (
              <View key={token} style={style.file}>
                <AnimatedImageView image={url} resizeMode="cover" containerStyle={style.image} />
                <SmallView numberOfLines={1} textStyle={style.caption}>
                  {`${localization.image || 'Image'} ${index + 1}`}
                </SmallView>
              </View>
            ))}
          </View>
        )}
      </View>
      <SmallView textStyle={style.hint}>
        {localization.max_uploaded_files ||
          'Up to 10 files, maximum size - 10MB. Accepted types: .jpg, .png, .jpeg, .mov, .mp4, .doc, .pdf, .xls.'}
      </SmallView>
      <FieldMessage error={error && (texts[error] || error)} style={InputView.getStyle() as FieldStyle} />
    </View>
  );
});
