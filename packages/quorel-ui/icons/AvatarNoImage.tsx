import { drawIcon } from './drawIcon.tsx'

export const AvatarNoImage = drawIcon(
  <>
    <circle cx="20" cy="20" r="20" fill="#C1D0D7" />
    <g fill="none" stroke="white" strokeWidth="1.5" strokeLinecap="round">
      <circle cx="20" cy="15.5" r="5" />
      <path d="M10.5 30.2c.9-4.4 4.8-7.2 9.5-7.2s8.6 2.8 9.5 7.2" />
    </g>
  </>,
  '0 0 40 40',
)
