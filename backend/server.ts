/** The local backend: every endpoint the app calls, and the browser version of the app, under one address. */
import { readFile } from 'node:fs/promises'
import { extname, join, normalize } from 'node:path'

import fastify from 'fastify'

import { ApiError, BackendState, type Fault, Routes } from './core'
import { families } from './families'

/**
 * Keys carry the dot and lower case, as extname gives them for such names. An extension that isn't
 * here goes out as application/octet-stream.
 */
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
}

/** Addresses that open the app itself: its start, and the results that payment gateways lead back to. */
const APP_ADDRESSES = /^\/(index\.html)?$|^\/payment_result\//

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/**
 * Takes the first fault in list order that fits "METHOD /path". A text fits anywhere in the
 * request, so "/api/v1/accounts" also catches every longer address under it.
 */
function takeFault(faults: Fault[], request: string): Fault | undefined {
  const fault = faults.find(({ match }) =>
    typeof match === 'string' ? request.includes(match) : match.test(request),
  )
  // A fault without a number of times stays in the list. With times 2 it goes to 1 and stays, then
  // to 0 and leaves the shared list, while the request at hand still gets it.
  if (fault?.times !== undefined) {
    fault.times -= 1
    if (fault.times <= 0) faults.splice(faults.indexOf(fault), 1)
  }
  return fault
}

/**
 * The state is the same object that the hooks and routes use, so a fault that is pushed into it
 * counts from the next request on.
 */
export type Backend = { address: string; state: BackendState; close: () => Promise<void> }

export async function startBackend(options: {
  port: number
  /** The folder of the exported browser version. */
  web: string
  log?: (line: string) => void
}): Promise<Backend> {
  const state = new BackendState(options.log)
  // Open keep-alive connections would otherwise hold up close().
  const app = fastify({ bodyLimit: 32 * 1024 * 1024, forceCloseConnections: true })

  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, body, done) => done(null, Object.fromEntries(new URLSearchParams(String(body)))),
  )
  // Uploaded files arrive with their own type.
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) => done(null, body))

  // Runs before the body is read and before any route. A delay comes first and can go together
  // with the other two; a broken connection wins over a status.
  app.addHook('onRequest', async (request, reply) => {
    const path = request.url.split('?')[0]
    const name = `${request.method} ${path}`
    const fault = takeFault(state.faults, name)
    if (fault?.delay) await wait(fault.delay)
    if (fault?.network) {
      // Fastify has to give up the reply before the socket goes, or it would still try to answer.
      // The client sees a failed connection, not a status.
      reply.hijack()
      request.raw.socket.destroy()
    } else if (fault?.status) {
      // A reply that is sent in this hook ends the request, so the route never runs and changes
      // nothing.
      await reply.code(fault.status).send(fault.body ?? new ApiError(fault.status, 'utility_error', '').body)
    }
  })

  // Requests are listed when their answer is out, so a delayed one comes after a quicker one that
  // started later.
  app.addHook('onResponse', (request, reply, done) => {
    const name = `${request.method} ${request.url.split('?')[0]}`
    state.requests.push(name)
    // Only 400 counts here. Unknown addresses are added by the handler for them below, so a 404
    // that a route throws, such as for an unknown carousel, stays out of the list.
    if (reply.statusCode === 400) state.badRequests.push(`${name} (400)`)
    done()
  })

  app.setErrorHandler((error, request, reply) => {
    if (error instanceof ApiError) {
      options.log?.(`${request.method} ${request.url.split('?')[0]} → ${error.status} ${error.code}`)
      return reply.code(error.status).send(error.body)
    }
    // Fastify's own errors bring their status, such as 413 for a body over the limit. Whatever
    // else a route throws becomes 500.
    const status = error instanceof Error && 'statusCode' in error ? Number(error.statusCode) : 500
    options.log?.(`${request.method} ${request.url.split('?')[0]} → ${String(error)}`)
    // What the server can't even read, such as a body that isn't JSON.
    const answer =
      status < 500
        ? new ApiError(status, 'invalid_params', `No se pudo leer el pedido: ${String(error)}`)
        : new ApiError(status, 'Server Error', 'Error interno del backend local.')
    return reply.code(status).send(answer.body)
  })

  app.setNotFoundHandler(async (request, reply) => {
    const path = decodeURIComponent(request.url.split('?')[0])
    // A gateway's page ends here inside the app's own frame, which needs no second app.
    if (path.startsWith('/payment_result/') && request.headers['sec-fetch-dest'] === 'iframe') {
      return reply.header('Content-Type', TYPES['.html']).send('<!doctype html><title>…</title>')
    }
    if (request.method === 'GET') {
      // An address such as /payment_result/1 is no file: it gets index.html, and the app reads the
      // address itself.
      const file = normalize(join(options.web, APP_ADDRESSES.test(path) ? 'index.html' : path))
      if (file.startsWith(normalize(options.web))) {
        // Reading fails for a missing file and for a folder alike, and both go on to the 404
        // below.
        try {
          const content = await readFile(file)
          return await reply
            .header('Content-Type', TYPES[extname(file)] ?? 'application/octet-stream')
            .header('Cache-Control', path.startsWith('/_expo/') ? 'max-age=31536000, immutable' : 'no-cache')
            .send(content)
        } catch {
          // Not a file of the app: an address that nobody serves.
        }
      }
    }
    // Browsers ask for the icon on their own, so its absence says nothing about the app's
    // requests.
    if (path !== '/favicon.ico') state.badRequests.push(`${request.method} ${path} (404)`)
    options.log?.(`${request.method} ${path} → unknown address`)
    return reply
      .code(404)
      .send(new ApiError(404, 'routing_error', `No hay nada en ${request.method} ${path}.`).body)
  })

  // Routes have to be there before listening, since Fastify takes no new ones once it has started.
  const routes = new Routes(app, state)
  for (const family of families) family(routes)

  // Reachable from this machine only. With port 0 the system picks a free one, and the returned
  // address tells which.
  const address = await app.listen({ host: '127.0.0.1', port: options.port })
  return { address, state, close: () => app.close() }
}
