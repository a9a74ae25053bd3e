import type * as Schema from '#/schema/types.generated'
import type { Members } from './members'

export type LiveStreamStatus = Schema.LiveStreamStatus
export const LiveStreamStatus = {
  Ready: 'ready',
  Live: 'live',
  Ended: 'ended',
  Canceled: 'canceled',
} as const satisfies Members<LiveStreamStatus>
