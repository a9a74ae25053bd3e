import type { Viewer } from './resolveRoute'

export const isConsole = (viewer: Viewer) => viewer.isConsole
export const hasLive = ({ modules }: Viewer) => modules.liveStream
export const hasMissionsAndCampaigns = ({ modules }: Viewer) => modules.mission && modules.campaign
