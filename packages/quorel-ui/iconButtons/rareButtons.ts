// Apart from the table, so that most screens don't fetch the icons of players, cameras and sign-ins.
import * as Icons from '../icons/icons.ts'
import { iconButton, plainIconButton } from './iconButton.tsx'

const video = { profile: 'media', iconSize: 'medium', sx: { width: 24, height: 24 } } as const

export const AudioForward = iconButton(Icons.AudioForward, { profile: 'media' })
export const AudioOff = iconButton(Icons.AudioOff, { profile: 'givenOrInherited' })
export const AudioOn = iconButton(Icons.AudioOn, { profile: 'givenOrInherited' })
export const AudioPause = iconButton(Icons.AudioPause, { profile: 'media' })
export const AudioPlay = iconButton(Icons.AudioPlay, { profile: 'media' })
export const AudioRewind = iconButton(Icons.AudioRewind, { profile: 'media' })
export const CameraOff = iconButton(Icons.CameraOff)
export const CameraOn = iconButton(Icons.CameraOn)
export const CameraRotate = iconButton(Icons.CameraRotate)
export const MagazineOn = iconButton(Icons.MagazineOn, { profile: 'givenOrInherited' })
export const Pause = plainIconButton(Icons.Pause)
export const PlayFilled = plainIconButton(Icons.PlayFilled)
export const ScreenRotate = iconButton(Icons.ScreenRotate)
export const VideoForward = iconButton(Icons.AudioForward, video)
export const VideoPause = iconButton(Icons.AudioPause, video)
export const VideoPlay = iconButton(Icons.AudioPlay, video)
export const VideoRewind = iconButton(Icons.AudioRewind, video)
export const Zoom = iconButton(Icons.Zoom)
export const Apple = iconButton<{ isDark?: boolean }>(Icons.Apple, {
  size: 'large',
  profile: 'background',
  toIcon: ['isDark', 'color'],
})
export const Google = iconButton(Icons.Google, { size: 'large', profile: 'background' })
export const Nft = iconButton(Icons.Nft)
export const Rotate = iconButton(Icons.Rotate)
export const Twitter = iconButton(Icons.Twitter, { size: 'large', profile: 'background', toIcon: ['color'] })
