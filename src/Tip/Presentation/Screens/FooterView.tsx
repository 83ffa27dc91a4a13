import { View, type ViewStyle } from 'react-native';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { PressableButtonView } from '#/Core/Presentation/Components/Buttons/PressableButtonView';

interface Props {
  interactions: readonly Interaction[];
  style: ViewStyle;
}

/** The buttons at the end of a screen, one below the other. */
export const FooterView = ({ interactions, style }: Props) =>
  interactions.length > 0 && (
    <View style={style}>
      {interactions.map((interaction) => (
        <PressableButtonView
          key={interaction.action}
          {...interaction}
          wrapperStyle={{ width: '100%', minHeight: 52 }}
        />
      ))}
    </View>
  );
