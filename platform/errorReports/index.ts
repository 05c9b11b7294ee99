/** Sends failures to the error-reporting service. */

export type ReportLevel = 'error' | 'info'
export type ReportExtra = Record<string, unknown>

export type ErrorReports = {
  error: (failure: Error | string, extra?: ReportExtra) => void
  info: (message: string, extra?: ReportExtra) => void
}

type Options = {
  accessToken?: string
  enabled: boolean
  environment: string
  codeVersion: string
  device?: object
  /** Patterns whose first group is the file name that a stack frame stands for. */
  rewriteFilenamePatterns?: readonly string[]
}

const ENDPOINT = 'https://api.rollbar.com/api/1/item/'
const FRAME = /^\s*at (?:(?<method>.*?) \()?(?<file>.*?):(?<line>\d+):(?<column>\d+)\)?$/

function readFrames(stack: string, patterns: readonly RegExp[]) {
  const frames = stack.split('\n').flatMap((text) => {
    const { method, file, line, column } = FRAME.exec(text)?.groups ?? {}
    if (!file) return []
    const rewritten = patterns.reduce((name, pattern) => pattern.exec(name)?.[1] ?? name, file)
    return [
      { method: method ?? '[anonymous]', filename: rewritten, lineno: Number(line), colno: Number(column) },
    ]
  })
  // The service expects the innermost call last.
  return frames.reverse()
}

/** Reporting never fails and nobody waits for it; without a token or when switched off it does nothing. */
export function createErrorReports({
  accessToken,
  enabled,
  environment,
  codeVersion,
  device,
  rewriteFilenamePatterns = [],
}: Options): ErrorReports {
  const patterns = rewriteFilenamePatterns.map((pattern) => new RegExp(pattern))

  const send = (level: ReportLevel, body: object, extra?: ReportExtra): void => {
    if (!enabled || !accessToken) return
    try {
      const item = {
        level,
        environment,
        body,
        custom: extra,
        language: 'javascript',
        framework: 'react-native',
        timestamp: Math.floor(Date.now() / 1000),
        code_version: codeVersion,
        client: { javascript: { code_version: codeVersion, source_map_enabled: true }, device },
      }
      fetch(ENDPOINT, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', 'X-Rollbar-Access-Token': accessToken },
        body: JSON.stringify({ data: item }),
      }).catch(() => undefined)
    } catch {
      // The extra data can't be written as JSON; there is nobody left to tell.
    }
  }

  return {
    error: (failure, extra) => {
      const error = typeof failure === 'string' ? new Error(failure) : failure
      const exception = { class: error.name, message: error.message }
      send('error', { trace: { frames: readFrames(error.stack ?? '', patterns), exception } }, extra)
    },
    info: (message, extra) => send('info', { message: { body: message } }, extra),
  }
}
