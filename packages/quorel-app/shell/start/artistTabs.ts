import type { TabPages } from './resolveRoute'

export const artistTabs: TabPages = {
  home: 'ArtistTop',
  gachas: 'ArtistGachas',
  gallery: 'ArtistGallery',
  collections: 'ArtistCollections',
  missions: 'ArtistMissions',
  trade: 'ArtistTrade',
  threads: 'ArtistThreads',
  notifications: 'Notifications',
  myProfile: 'MyProfile',
  posts: 'ArtistPosts',
  store: 'ArtistStore',
  postVideos: 'ArtistPostVideos',
}
