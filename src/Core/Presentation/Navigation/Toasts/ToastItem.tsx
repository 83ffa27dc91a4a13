import { type TextStyle, View, type ViewStyle } from 'react-native';
import type { Toast } from '#/Core/Frame/Contracts/navigation';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { useAnnouncement } from '#/Core/Presentation/Components/Kit/useAnnouncement';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import type { ToastLayout } from './toastStyle';

/** The server may announce types of its own, with looks for them or without. */
type Looks = ToastLayout & { [type: string]: ViewStyle & TextStyle };

export function ToastItem({ toast, style }: { toast: Toast; style: ToastLayout }) {
  const { type = '', text, icon, image, interactions = [], timestamp } = toast;
  const { [type]: box, [`${type}Text`]: words } = style as Looks;
  const isTextAlone = !icon && !image && interactions.length === 0;
  // Without a colour of its own it stands on the page's ground.
  const Box = box ? Ground : View;
  useAnnouncement(text);
  return (
    <View role="alert">
      <Box style={[style.toast, box]}>
        <View style={style.content}>
          {(icon || image) && (
            <AnimatedImageView
              icon={icon}
              image={image}
              color={words?.color}
              resizeMode="contain"
              containerStyle={style.icon}
            />
          )}
          <ThemedText textStyle={[style.text, words, isTextAlone && centred]}>{text}</ThemedText>
          {interactions.length > 0 && (
            <View style={style.actions}>
              {interactions.map((interaction) => (
                <PressableButtonView key={interaction.action} {...interaction} wrapperStyle={{ margin: 5 }} />
              ))}
            </View>
          )}
        </View>
        {timestamp ? <ThemedText textStyle={[style.text, words, centred]}>{timestamp}</ThemedText> : null}
      </Box>
    </View>
  );
}

const centred = { textAlign: 'center' } as const;
