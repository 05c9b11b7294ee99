/*
 * Catches what its children throw while rendering, shows FallbackComponent in their place and
 * passes the error to onError; the fallback receives reset, which clears the flag and mounts the
 * children afresh.
 */
import { Component, type ComponentType, type ErrorInfo, type ReactNode } from 'react'

export type FallbackProps = { resetErrorBoundary: () => void }

type Props = {
  children?: ReactNode
  FallbackComponent: ComponentType<FallbackProps>
  onError: (error: unknown, info: ErrorInfo) => void
}

/** React tells drawing failures to class components only. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  componentDidCatch(error: unknown, info: ErrorInfo) {
    this.props.onError(error, info)
  }

  /**
   * An arrow field keeps `this` bound when the fallback calls it as a plain prop. Children that
   * still fail throw again and bring the fallback back.
   */
  reset = () => this.setState({ failed: false })

  render() {
    const { children, FallbackComponent } = this.props
    return this.state.failed ? <FallbackComponent resetErrorBoundary={this.reset} /> : children
  }
}
