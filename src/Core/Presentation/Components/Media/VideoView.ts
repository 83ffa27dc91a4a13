import { createHostView, type HostComponent } from './createHostView';

export const VideoViewNative: HostComponent = {};

export const VideoView = createHostView(VideoViewNative);
