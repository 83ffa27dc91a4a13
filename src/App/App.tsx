import { Component, type ReactNode } from 'react';
import { AppModuleComponentFactory } from './AppModuleComponentFactory';
import { getStartRecord, type StartParameters } from './Start/getStartRecord';

interface Props {
  initParams?: StartParameters;
}

/** What a host mounts. */
export class App extends Component<Props> {
  private readonly RootView = AppModuleComponentFactory.create(getStartRecord(this.props.initParams));

  override render(): ReactNode {
    const { RootView } = this;
    return <RootView />;
  }
}
