import { blocks } from './scenes/blocks.ts'
import { friends } from './scenes/friends.ts'
import { garden } from './scenes/garden.ts'
import { neon } from './scenes/neon.ts'
import { night } from './scenes/night.ts'

/** One visual world for each artist. */
export const scenes = { night, garden, neon, friends, blocks }

export type Scene = keyof typeof scenes
