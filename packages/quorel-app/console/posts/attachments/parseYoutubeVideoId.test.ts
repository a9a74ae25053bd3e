import { expect, test } from 'vitest'
import { parseYoutubeVideoId } from './parseYoutubeVideoId'

test.each([
  ['https://www.youtube.com/watch?v=aB3-_x&t=10s', 'aB3-_x'],
  ['https://youtube.com/watch?v=aB3-_x', 'aB3-_x'],
  ['https://youtube.com/aB3-_x?si=a/b', 'aB3-_x'],
  ['https://youtube.com/watchMe/', 'watchMe'],
  ['https://youtu.be/aB3-_x?t=42', 'aB3-_x'],
  ['https://youtube.com/shorts/aB3-_x', ''],
  ['https://youtube.com/watch?list=1&v=aB3-_x', ''],
  ['https://www.youtube.com/aB3-_x', ''],
  ['https://m.youtube.com/watch?v=aB3-_x', ''],
  ['http://youtu.be/aB3-_x', ''],
  ['https://youtu.be.example.com/aB3-_x', ''],
  ['see https://youtu.be/aB3-_x', ''],
])('%s names the video "%s"', (address, id) => {
  expect(parseYoutubeVideoId(address)).toBe(id)
})
