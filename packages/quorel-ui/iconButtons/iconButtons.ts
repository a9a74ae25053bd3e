import type { Theme } from '@mui/material/styles'
import * as Icons from '../icons/icons.ts'
import { dottedIconButton, iconButton, plainIconButton } from './iconButton.tsx'

/** The pink artist theme draws its help marks in the line colour. */
const helpTint = ({ color }: { color?: string }) =>
  color === 'primary.main'
    ? ({ palette }: Theme) => (palette.icon.line === '#ff6db2' ? '#ff6db2' : palette.primary.main)
    : color

export const Artist = iconButton(Icons.Artist)
export const Avatar = iconButton(Icons.Avatar, { size: 'small', profile: 'given' })
export const Background = iconButton(Icons.Background, { size: 'small' })
export const Cart = plainIconButton(Icons.Cart, { profile: 'given' })
export const ChevronLeft = iconButton(Icons.ChevronLeft)
export const ChevronRight = iconButton(Icons.ChevronRight)
export const Circle = iconButton(Icons.Circle)
export const Collection = iconButton(Icons.Collection, { size: 'small' })
export const Copy = iconButton(Icons.Copy)
export const Direction = iconButton(Icons.Direction, { profile: 'inheritedAtRest' })
export const Display = iconButton(Icons.Display)
export const DownArrow = iconButton(Icons.DownArrow)
const ErrorButton = iconButton(Icons.Error, { size: 'small' })
export const Gallery = iconButton(Icons.Gallery)
export const Group = iconButton(Icons.Group)
export const Help = iconButton(Icons.Help, { size: 'small', tint: helpTint })
export const Hide = iconButton(Icons.Hide)
export const Home = iconButton(Icons.Home)
export const Image = iconButton(Icons.Image, { size: 'small', profile: 'inheritedAtRest', toIcon: ['color'] })
export const Info = iconButton(Icons.Info, { size: 'small' })
export const Level = plainIconButton(Icons.Level, { profile: 'given' })
export const Like = iconButton<{ liked?: boolean }>(Icons.Like, {
  toIcon: ['liked'],
  tint: ({ liked, color }) => (liked ? 'like.tap' : color),
})
export const Live = iconButton(Icons.Live, { profile: 'inheritedAtRest' })
export const Location = iconButton(Icons.Location)
export const Management = iconButton(Icons.Management)
export const Market = iconButton(Icons.Market)
export const Menu = iconButton(Icons.Menu, { profile: 'inheritedAtRest' })
export const More = iconButton(Icons.More, { size: 'small' })
export const MyPage = iconButton(Icons.MyPage)
export const Next = iconButton(Icons.Next, { size: 'small' })
export const NextArrow = plainIconButton(Icons.NextArrow, { size: 'small', profile: 'given' })
export const Open = iconButton(Icons.DownArrow, { size: 'small' })
export const OwnedItems = iconButton(Icons.OwnedItems)
export const Pencil = iconButton(Icons.Pencil, { size: 'large' })
export const PickUp = dottedIconButton(Icons.PickUp, { profile: 'background' })
export const Plus = iconButton(Icons.Plus)
export const Point = iconButton<{ unique?: boolean }>(Icons.Point, { toIcon: ['unique'] })
export const Post = iconButton(Icons.Post, { size: 'small' })
export const Prev = iconButton(Icons.Prev, { size: 'small' })
export const PrevArrow = plainIconButton(Icons.PrevArrow, { size: 'small', profile: 'given' })
export const Reload = iconButton(Icons.Reload, { profile: 'given' })
export const Reply = iconButton(Icons.Reply)
export const ReplyOff = iconButton(Icons.ReplyOff)
export const Search = iconButton(Icons.Search)
export const Select = iconButton(Icons.Check)
export const Selected = iconButton(Icons.Selected)
export const Send = iconButton(Icons.Send, { size: 'small' })
export const Setting = iconButton(Icons.Setting, { profile: 'inheritedAtRest' })
export const Share = iconButton(Icons.Share)
export const Slider = iconButton(Icons.Slider, { size: 'small' })
export const Spot = iconButton(Icons.Spot)
export const Store = plainIconButton(Icons.Store, { profile: 'given' })
export const TavrineEvent = plainIconButton(Icons.TavrineEvent, { profile: 'given' })
export const ThinPlus = iconButton(Icons.ThinPlus)
export const Thread = iconButton(Icons.Thread)
export const Ticket = iconButton(Icons.Ticket, { size: 'small' })
export const Transition = iconButton(Icons.Transition, { size: 'small' })
export const Trash = iconButton(Icons.Trash, { size: 'small' })
export const UpArrow = iconButton(Icons.UpArrow)
export const Video = iconButton(Icons.Video)
export const Wallet = iconButton(Icons.Wallet)

export * from './headerButtons.ts'
export * from './rareButtons.ts'
export { ErrorButton as Error }
