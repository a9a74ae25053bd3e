/*
 * Gives one fixed CSV path once currentArtist has returned a truthy artist.
 */
import type { Resolvers } from '../types.ts'
import { currentArtist } from './artists.ts'

export const business: Resolvers = {
  Query: {
    artistExportPatronsCsv: (_, __, context) => currentArtist(context) && { csvUrl: '/local/media/list.csv' },
  },
}
