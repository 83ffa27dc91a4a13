import { createElement } from 'react';
import { lateViews } from '#/Core/Presentation/Navigation/lateViews';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import type { ContainerProps } from './AnimatedContainerView';
import { loadContainer } from './loadContainer';

/**
 * The moving container comes apart from the player: its libraries weigh more than all of that, and a film that fills
 * its screen needs none.
 */
export const lateContainer = lateViews(MediaLibraryConfig, loadContainer);

export const ContainerView = (props: ContainerProps) => createElement(lateContainer('AnimatedContainerView'), props);
