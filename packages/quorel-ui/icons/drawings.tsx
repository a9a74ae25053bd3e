import { drawIcon } from './drawIcon.tsx'

const line = {
  fill: 'none',
  stroke: 'currentColor',
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

export const Complete = drawIcon(
  <path
    fillRule="evenodd"
    d="M18 3a15 15 0 1 0 0 30 15 15 0 0 0 0-30zm-3 22.5L7.5 18l2.1-2.1 5.4 5.4L26.4 9.9l2.1 2.1z"
  />,
  '0 0 36 36',
)

export const Copy = drawIcon(
  <path
    fillRule="evenodd"
    d="M1 12.5V2.6C1 1.7 1.7 1 2.6 1h9.9v1.6H2.6v9.9zM6.6 4.6h9.8c.9 0 1.6.7 1.6 1.6V16c0 .9-.7 1.6-1.6 1.6H6.6c-.9 0-1.6-.7-1.6-1.6V6.2c0-.9.7-1.6 1.6-1.6zm0 1.6V16h9.8V6.2z"
  />,
  '0 0 19 18',
)

export const Wallpaper = drawIcon(
  <path
    fillRule="evenodd"
    d="M3.4 1.7h13.2c1 0 1.7.7 1.7 1.7v13.2c0 1-.7 1.7-1.7 1.7H3.4c-1 0-1.7-.7-1.7-1.7V3.4c0-1 .7-1.7 1.7-1.7zm0 1.7v13.2h13.2V3.4zM4.8 14.6l2.9-3.7 2 2.4 2.9-3.8 2.8 5.1zM7 5.4a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3z"
  />,
  '0 0 20 20',
)

export const Drop = drawIcon(
  <g {...line}>
    <path
      strokeWidth="2.5"
      d="M14.5 37.5h27a10.5 10.5 0 0 0 2.4-20.7A15.6 15.6 0 0 0 14 13.7a12 12 0 0 0 .5 23.8z"
    />
    <path strokeWidth="2" d="M28 31V18.5M22.5 24l5.5-5.5 5.5 5.5" />
  </g>,
  '0 0 56 40',
)

export const PickUp = drawIcon(
  <g {...line} strokeWidth="1.6">
    <path d="M10.5 2h9v8.5h-9zM15 2v3.6" />
    <path d="M3.5 12.8v7.4M3.5 13.6h3.2c1 0 2 .3 2.8.9l1.5 1h3a1.5 1.5 0 0 1 0 3h-3.6" />
    <path d="m15.4 17.3 4.7-2.2a1.5 1.5 0 0 1 1.4 2.7l-6.3 3.2c-.7.4-1.5.4-2.3.2l-9.4-2" />
  </g>,
  '1 -1 24 24',
)

export const Rectangle = drawIcon(
  <rect {...line} strokeWidth="1.6" x="3" y="6.5" width="18" height="11" rx="1.2" />,
)

export const CartHistory = drawIcon(
  <g stroke="currentColor" strokeLinejoin="round">
    <path
      strokeWidth=".6"
      d="M1.8 2.3H5l.8 2h2.7v1.3H6.4l2.7 6h6.8l.8-1.4h1.6l-1.6 2.4c-.3.4-.7.6-1.2.6H8.9l-1.1 1.9h10.4v1.3H7.4c-1 0-1.6-1-1.1-1.9l1.4-2.3-3.6-8.6H1.8z"
    />
    <circle strokeWidth=".6" cx="8.4" cy="19.6" r="1.6" />
    <circle strokeWidth=".6" cx="17" cy="19.6" r="1.6" />
    <path
      fill="none"
      strokeWidth="1.2"
      d="M16.3 1.8a4.3 4.3 0 1 1 0 8.6 4.3 4.3 0 0 1 0-8.6zm0 1.9v2.6l1.8 1"
    />
  </g>,
)

const chevron = { stroke: '#97A7B0', strokeWidth: 0.5 }

export const ChevronLeft = drawIcon(
  <path {...chevron} d="m15.9 3.9 1.2 1.2-6.9 6.9 6.9 6.9-1.2 1.2L7.8 12z" />,
)

export const ChevronRight = drawIcon(
  <path {...chevron} d="M8.1 3.9 6.9 5.1l6.9 6.9-6.9 6.9 1.2 1.2 8.1-8.1z" />,
)

const arrow = { fill: 'white', stroke: 'currentColor', strokeWidth: 0.8 }

export const PrevArrow = drawIcon(
  <path {...arrow} d="m11.7 4 2 2-5 5H20.5v3H8.7l5 5-2 2-8.5-8.5z" />,
  '0 0 24 25',
)

export const NextArrow = drawIcon(
  <path {...arrow} d="m12.3 4-2 2 5 5H3.5v3h11.8l-5 5 2 2 8.5-8.5z" />,
  '0 0 24 25',
)

export const Play = drawIcon(
  <>
    <circle cx="12" cy="12" r="12" fill="#000000" fillOpacity=".64" />
    <path d="M9.3 7.2v9.6l7.5-4.8z" />
  </>,
)

const star = 'M0-3 .9-1.2l2 .3L1.4.5l.4 1.9L0 1.5l-1.8.9.4-1.9L-2.9-.9l2-.3z'

export const Rarity02 = drawIcon(
  <g fill="#27CFCF">
    <path transform="translate(6.5 3.2)" d={star} />
    <path transform="translate(3.3 9.1)" d={star} />
    <path transform="translate(9.7 9.1)" d={star} />
  </g>,
  '0 0 13 12',
)

export const CurrentLocation = drawIcon(
  <g fill="#1990F6">
    <circle cx="12" cy="12" r="12" fillOpacity=".1" />
    <circle cx="12" cy="12" r="9" fillOpacity=".3" />
    <circle cx="12" cy="12" r="6" />
  </g>,
)

export const Google = drawIcon(
  <g fill="none" strokeWidth="23">
    <path stroke="#FBBC05" d="M25 41.5a45 45 0 0 0 0 45" />
    <path stroke="#EA4335" d="M95.8 32.2A45 45 0 0 0 25 41.5" />
    <path stroke="#34A853" d="M25 86.5a45 45 0 0 0 70.8 9.3" />
    <path stroke="#4285F4" d="M95.8 95.8A45 45 0 0 0 109 64H65" />
  </g>,
  '0 0 128 128',
)

export const UniqueProtect = drawIcon(
  <>
    <circle cx="17.5" cy="17.5" r="17.5" fill="#1640A1" />
    <path
      fill="#F1F5F6"
      fillRule="evenodd"
      d="M17.5 7 9.3 10.6v5.5c0 5 3.5 9.7 8.2 10.9 4.7-1.2 8.2-5.9 8.2-10.9v-5.5zm-1.8 14.5-3.7-3.7 1.3-1.3 2.4 2.4 6-6 1.3 1.3z"
    />
  </>,
  '0 0 35 35',
)

export const UniqueSpot = drawIcon(
  <path
    fill="#1640A1"
    fillRule="evenodd"
    d="M20 3C12.8 3 7 8.8 7 16c0 9.5 13 21 13 21s13-11.5 13-21c0-7.2-5.8-13-13-13zm0 17.6a4.6 4.6 0 1 1 0-9.2 4.6 4.6 0 0 1 0 9.2z"
  />,
  '0 0 40 40',
)

export const Loading = drawIcon(<path d="M0 0h24v24H0z" />)
