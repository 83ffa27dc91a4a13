/*
 * Lends the core's `ShellView` to the sign-in and binds it through `authView`, so that three style
 * slots, empty by default, can be filled from outside. In each style array the bound style stands
 * before the caller's, so the caller's wins where both set the same key.
 */
import type { ComponentProps } from 'react';
import type { ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ShellView } from '#/Core/Presentation/Navigation/ScreenFrame/ShellView';
import { AuthConfiguration } from '../AuthConfiguration';
import { authView } from '../authView';

type ShellProps = ComponentProps<typeof ShellView>;

/**
 * Nothing is spread into `ShellView`: a prop added here does nothing until it is also passed on
 * below.
 */
type AuthShellProps = Pick<
  ShellProps,
  'children' | 'size' | 'containerStyle' | 'shellContentStyle' | 'scrollViewRef' | 'scrollViewProps'
>;

/** Names what the studio's theme can change. The column itself is the core's. */
const style: Record<'container' | 'shell' | 'content', ViewStyle> = { container: {}, shell: {}, content: {} };

/** The scrolling column of the sign-in's forms. */
export const AuthShellView = authView(
  AuthConfiguration.ComponentNames.authShell,
  style,
)((props: AuthShellProps & BoundProps<typeof style>) => (
  <ShellView
    size={props.size}
    containerStyle={[props.style.container, props.containerStyle]}
    shellStyle={props.style.shell}
    shellContentStyle={[props.style.content, props.shellContentStyle]}
    scrollViewRef={props.scrollViewRef}
    scrollViewProps={props.scrollViewProps}
  >
    {props.children}
  </ShellView>
));
