import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentProps, Profiler } from 'react';
import { StyleSheet } from 'react-native';
import { Application } from '#/Core/Frame/Application/Application';
import { MediaLibraryConfig } from '#/MediaLibrary/MediaLibraryConfig';
import { MediaPlayerComponent } from './MediaPlayerComponent';
import * as Engine from './Playback/PlaybackView';
