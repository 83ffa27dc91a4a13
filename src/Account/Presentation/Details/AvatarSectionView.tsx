import { useState } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { firstLetter } from '#/Core/Frame/Helpers/firstLetter';
import { PALE_LINE } from '#/Core/Frame/Theme/shapes';
import { UnderlineButtonView } from '#/Core/Presentation/Components/Buttons/UnderlineButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { useMotionTo } from '#/Core/Presentation/Components/Motion/useAnimation';
import { H2View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';
import { AccountTertiaryButtonView } from '../Kit/AccountTertiaryButtonView';
import type { IAccountDetailsViewModel } from './types';

export const avatarStyle = {
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 100,
    height: 100,
    overflow: 'hidden',
    borderWidth: 6,
    borderRadius: 50,
    borderColor: PALE_LINE,
    backgroundColor: '#f0f3f7',
  } as ViewStyle,
  avatarLoading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  } as ViewStyle,
};

interface Props {
  viewModel: IAccountDetailsViewModel;
  localization: LocalizationTexts;
  style: typeof avatarStyle & Record<'section', ViewStyle>;
}

/** The customer's photo, and the way to the membership, where there is one, for those who have none. */
export function AvatarSectionView({ viewModel, localization, style }: Props) {
  const { user, avatarLoading, hasMembership } = viewModel.viewData;
  const { avatar: texts = {} } = localization;
  const url = user?.avatar?.url;
  const [failedUrl, setFailedUrl] = useState<string>();
  const dimming = useMotionTo(avatarLoading ? 1 : 0, { duration: 150, nativeDriver: true });
  const initials = [user?.first_name, user?.last_name].map((name) => firstLetter(name ?? '') ?? '').join('');
  const savePhoto = () => void viewModel.savePhoto();
  return (
    <View style={[style.section, styles.row]}>
      <View style={styles.photo}>
        <PressArea accessible={false} tabIndex={-1} style={style.avatar} onPress={savePhoto}>
          {url && url !== failedUrl ? (
            <AnimatedImageView
              image={url}
              resizeMode="cover"
              containerStyle={StyleSheet.absoluteFill}
              onError={() => setFailedUrl(url)}
            />
          ) : (
            <H2View role="none" aria-hidden allowFontScaling={false} textStyle={styles.initials}>
              {!avatarLoading && initials}
            </H2View>
          )}
          <Animated.View style={[style.avatarLoading, { opacity: dimming }]}>
            {avatarLoading && <ActivityIndicator size="small" color="#fff" />}
          </Animated.View>
        </PressArea>
        <UnderlineButtonView
          bold
          text={texts.edit_button_title || localization.change_photo || 'Change photo'}
          disabled={user?.isAnonymous}
          onPress={savePhoto}
        />
      </View>
      {hasMembership && !user?.membership && (
        <AccountTertiaryButtonView
          bold
          text={texts.not_a_member_button_title || localization.not_a_member_yet || 'Not a member yet?'}
          textStyle={styles.membershipText}
          wrapperStyle={styles.membership}
          onPress={() => void viewModel.navigateToMembership()}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 20 },
  photo: { alignItems: 'center', gap: 12 },
  // The circle is bright in the dark look too.
  initials: { marginBottom: 0, color: '#52657a' },
  membership: { flexShrink: 1 },
  membershipText: { textAlign: 'right' },
});
