// These are on the first screen. In the table they would take every button in use along.
import * as Icons from '../icons/icons.ts'
import { dottedIconButton, iconButton } from './iconButton.tsx'

export const AvatarNoImage = dottedIconButton(Icons.MyPage)
export const Back = iconButton(Icons.Back, { size: 'small' })
export const Close = iconButton(Icons.Close)
export const Event = iconButton(Icons.Event)
export const Mission = iconButton(Icons.Mission)
export const Notice = iconButton(Icons.Notice)
