import { createHostView, type HostComponent } from './createHostView';

export const AudioViewNative: HostComponent = {};

export const AudioView = createHostView(AudioViewNative);
