// `release/settings.ts` names the settings of a build. `local.env` holds the values for the services on this machine.
type BuildSetting = import('./release/settings').BuildSetting

interface ViteTypeOptions {
  strictImportMetaEnv: unknown
}

interface ImportMetaEnv extends Readonly<Partial<Record<BuildSetting, string>>> {}
