import { Component, type ReactNode } from 'react'
import { ServerErrorPage } from '#/components/errorPages/ServerErrorPage'
import { reportError } from '#/shell/services/crashReporting'

type Props = { place: unknown; children: ReactNode }
type State = { place: unknown; broken: boolean }

/** A page that breaks while it is drawn leaves an error page behind, not an empty window. */
export class PageBoundary extends Component<Props, State> {
  override state: State = { place: this.props.place, broken: false }

  static getDerivedStateFromError = () => ({ broken: true })

  static getDerivedStateFromProps = ({ place }: Props, state: State) =>
    place === state.place ? null : { place, broken: false }

  private reported: unknown

  // One that has broken out of sight is drawn once more as it is shown, and React tells of both then.
  override componentDidCatch(error: unknown) {
    if (this.reported === this.props.place) return
    this.reported = this.props.place
    reportError(error, 'PageBoundary')
  }

  override render() {
    return this.state.broken ? <ServerErrorPage useNextRouter={false} /> : this.props.children
  }
}
