import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlternateView } from '#/Core/Presentation/Components/Motion/AlternateView';
import { AccountConfiguration } from '../AccountConfiguration';
import { accountView } from '../accountView';

interface Props {
  expanded: boolean;
  /** Stays above both contents. */
  HeaderComponent?: ReactNode;
  CollapseComponent?: ReactNode;
  ExpandComponent?: ReactNode;
}

/** Shows what the customer has entered or, opened, the form for it. */
export const PanelView = accountView(AccountConfiguration.ComponentNames.panel)((props: Props) => (
  <View>
    {props.HeaderComponent && <View style={styles.header}>{props.HeaderComponent}</View>}
    <AlternateView isShown={!props.expanded}>{props.CollapseComponent}</AlternateView>
    <AlternateView isShown={props.expanded}>{props.ExpandComponent}</AlternateView>
  </View>
));

const styles = StyleSheet.create({ header: { marginBottom: 10 } });
