import type { Rolldown } from 'vite'

/**
 * Left alone, every set of screens that shares a module would get a file for it. A group takes the modules
 * that it names and all that they import, unless a group further up has it.
 */
const groups: Record<string, RegExp> = {
  'backend-app': /\/services\/backendApp\./,
  identity: /\/session\/identityLibrary\./,
  // What nearly every screen needs.
  screen:
    /\/components\/(layout\/(BaseLayout|\w+TabPage|LowerParts)|states\/PageState|lists\/InfiniteList)\.|\/data\/(useAudienceQuery|useLoaded|usePagedList)\.|\/react\/hooks\/useMutation\./,
  'artist-home': /\/ArtistTop\/ArtistTopPage\./,
  cards: /\/ArtistTop\/ArtistLists\./,
}

export const chunkGroups: Rolldown.CodeSplittingGroup[] = [
  { name: 'shell', tags: ['$initial' as const] },
  ...Object.entries(groups).map(([name, test]) => ({ name, test })),
].map((group, index, all) => ({ ...group, priority: all.length - index }))
