import type { Resolvers } from '../types.ts'

export const users: Resolvers = {
  Query: {
    user: (_, { id }, { store, viewer }) => {
      const userId = id ?? viewer.id
      return userId && (store.get('User', userId) ?? { __typename: 'User', id: userId })
    },
  },
}
