import { Component, type ReactNode } from 'react';
import { log } from '@/platform/log';
import { ErrorFallbackScreen } from './ErrorFallbackScreen';

/** Puts a screen in place of a tree that cannot be drawn, and draws the tree afresh on request. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    log.warn('A screen cannot be drawn', error);
  }

  private readonly reset = () => this.setState({ hasFailed: false });

  override render() {
    return this.state.hasFailed ? (
      <ErrorFallbackScreen resetError={this.reset} testID="App.ErrorFallbackScreen" />
    ) : (
      this.props.children
    );
  }
}
