import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isMotionReduced } from '#/Core/Frame/motion';
import { createPlayer, PlayerView } from '#/Platform/Playback/player';

interface FilmProps {
  uri: string;
  style: StyleProp<ViewStyle>;
  /** There is something to see of it. */
  onLoad: () => void;
}

/**
 * A silent film that begins anew each time; another address needs another view. Where less motion is wanted it stands at
 * its first picture.
 */
export function FilmView({ uri, style, onLoad }: FilmProps) {
  const [player] = useState(createPlayer);
  const tell = useEffectEvent(onLoad);
  useEffect(() => {
    const loading = player.on('status', ({ loaded }) => {
      if (!loaded) return;
      loading.remove();
      tell();
    });
    player.load({ uri, muted: true, loop: true });
    // A browser that saves energy may refuse: the first picture is there all the same.
    if (!isMotionReduced()) player.play().catch(() => undefined);
    return () => player.release();
  }, [player, uri]);
  return <PlayerView player={player} fit="cover" style={style} />;
}
