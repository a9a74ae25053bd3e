import { Capacitor } from '@capacitor/core'

export type Platform = 'ios' | 'android' | 'web'

export const currentPlatform = () => Capacitor.getPlatform() as Platform

export const isNativeApp = () => currentPlatform() !== 'web'

export const pickByPlatform = <Value>(values: Record<Platform, Value>) => values[currentPlatform()]
