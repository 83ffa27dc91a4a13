import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { MediaPlayerProps } from '#/Book/types';

let MediaPlayer: ComponentType<MediaPlayerProps> | undefined;

/** The host hands it over when it creates the booking. */
export function setMediaPlayer(component: ComponentType<MediaPlayerProps>): void {
  MediaPlayer = component;
}

/** Plays what a question shows. The player fills the box that it is given. */
export const MediaPlayerView = ({ containerStyle, ...props }: MediaPlayerProps) =>
  MediaPlayer && (
    <View style={containerStyle}>
      <MediaPlayer {...props} />
    </View>
  );
