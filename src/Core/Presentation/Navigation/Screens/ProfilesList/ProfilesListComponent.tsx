import { ScrollView, StyleSheet } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import type { Size } from '#/Core/Frame/Theme/screen';
import { useNearestScheme } from '#/Core/Frame/Theme/ThemeContext';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { PressArea } from '#/Platform/Press/PressArea';
import { IProfilesListViewModelType, type IProfilesListViewModel } from './types';

interface ProfilesListProps {
  /** A row of large flags under a heading, in place of a list. */
  horizontal?: boolean;
}

const vertical = {
  container: { minHeight: 130 },
  item: { flexDirection: 'row', alignItems: 'center', padding: 20 },
  image: { width: 40, height: 40, marginRight: 30 },
  itemTitle: { flexGrow: 1, flexShrink: 1, marginBottom: 0, textAlign: 'left', fontWeight: '600' },
  title: {},
  icon: { width: 30, height: 30 },
} as const;

const horizontal = {
  container: { minHeight: 130 },
  item: { alignItems: 'center', paddingHorizontal: 20 },
  image: { width: 80, height: 80, marginBottom: 15 },
  itemTitle: { marginBottom: 0, textAlign: 'center' },
  title: { marginBottom: 60, fontSize: 18, lineHeight: 20, textAlign: 'center', fontWeight: '400' },
  icon: {},
} as const;

const getStyle = (_theme: StyleTheme, _media: MediaQuery, _window: Size, props: ProfilesListProps) =>
  props.horizontal ? horizontal : vertical;

/** Lets the customer choose the region of the business that everything is for. */
export const ProfilesListComponent = kitView(Configuration.ComponentNames.profilesList, getStyle, {
  viewModel: IProfilesListViewModelType,
})((props: ProfilesListProps & { viewModel: IProfilesListViewModel } & BoundProps<typeof getStyle>) => {
  const { viewModel, style, localization } = props;
  const { profiles, profileKeyword } = viewModel.viewData;
  const images = props.assets.images ?? {};
  const isHorizontal = !!props.horizontal;
  const checkColor = useNearestScheme() === 'dark' ? '#fff' : getColorScheme().value.colors.text;
  const title = localization.title || localization.select_your_region || 'Select Your Region';
  return (
    <>
      {isHorizontal && <ParagraphView textStyle={style.title}>{title}</ParagraphView>}
      <ScrollView horizontal={isHorizontal} style={style.container} contentContainerStyle={isHorizontal && styles.row}>
        <ArrowKeys role="radiogroup" aria-label={title} style={isHorizontal && styles.profiles}>
          {profiles.map((profile) => {
            const isSelected = profile.keyword === profileKeyword;
            return (
              <PressArea
                key={profile.keyword}
                role="radio"
                aria-checked={isSelected}
                style={[style.item, isHorizontal && isSelected && styles.dimmed]}
                onPress={() => viewModel.updateProfile(profile)}
              >
                <AnimatedImageView
                  image={profile.image_url}
                  fallbackImage={images.country_image}
                  resizeMode="contain"
                  containerStyle={style.image}
                />
                <ParagraphView textStyle={style.itemTitle}>{profile.title}</ParagraphView>
                {!isHorizontal && isSelected && (
                  <AnimatedImageView
                    image={images.check_icon_url}
                    icon={(images.check_icon as string | undefined) || 'kq-check'}
                    color={checkColor}
                    resizeMode="contain"
                    containerStyle={style.icon}
                  />
                )}
              </PressArea>
            );
          })}
        </ArrowKeys>
      </ScrollView>
    </>
  );
});

const styles = StyleSheet.create({
  row: { minWidth: '100%', justifyContent: 'center', paddingHorizontal: 20 },
  profiles: { flexDirection: 'row' },
  dimmed: { opacity: 0.6 },
});
