import { type ConfigPlugin, withMainActivity } from 'expo/config-plugins'

/** The generated activity starts a component called "main"; the app registers another name. */
export const withComponentName: ConfigPlugin<string> = (config, name) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults
    const named = contents.replace(
      'getMainComponentName(): String = "main"',
      `getMainComponentName(): String = "${name}"`,
    )
    if (named === contents)
      throw new Error('The generated activity no longer names its component as expected.')
    project.modResults.contents = named
    return project
  })
