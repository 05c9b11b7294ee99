/*
 * Lets a component draw its children higher up in the tree. `PortalHost` owns a store of layers
 * and offers it by context; `Portal` writes its children there from an effect, and `ShownLayers`
 * subscribes and draws them.
 */
import {
  createContext,
  useContext,
  useEffect,
  useId,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react'
import { StyleSheet, View } from 'react-native'

import { ThemeContext, useTheme } from '../theme/context'

type Layer = { id: string; content: ReactNode }

class Layers {
  private layers: Layer[] = []
  private listeners = new Set<() => void>()

  /**
   * An arrow property, like `current`, because both are handed over as bare functions and would
   * lose `this` as methods.
   */
  subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => {
      this.listeners.delete(listener)
    }
  }

  /**
   * Has to return the same array until something changes, as `useSyncExternalStore` compares
   * snapshots by identity.
   */
  current = () => this.layers

  /**
   * A known layer is replaced where it stands, so an update doesn't change which layer lies on
   * top; a new one goes last.
   */
  show(id: string, content: ReactNode) {
    const layer = { id, content }
    const known = this.layers.some((other) => other.id === id)
    this.replace(
      known ? this.layers.map((other) => (other.id === id ? layer : other)) : [...this.layers, layer],
    )
  }

  remove(id: string) {
    this.replace(this.layers.filter((layer) => layer.id !== id))
  }

  /**
   * Assigns a new array rather than changing the old one, otherwise subscribers would see no
   * difference.
   */
  private replace(layers: Layer[]) {
    this.layers = layers
    for (const listener of this.listeners) listener()
  }
}

const HostContext = createContext<Layers | null>(null)

export const useHasPortalHost = () => useContext(HostContext) !== null

/**
 * Subscribes apart from `PortalHost`, so a changed layer doesn't render the host's children again.
 */
function ShownLayers({ layers }: { layers: Layers }) {
  return useSyncExternalStore(layers.subscribe, layers.current, layers.current).map(({ id, content }) => (
    <View key={id} pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]}>
      {content}
    </View>
  ))
}

/** Where the portals below it draw their content: above its children. */
export function PortalHost({ children }: { children?: ReactNode }) {
  const [layers] = useState(() => new Layers())
  return (
    <HostContext.Provider value={layers}>
      {children}
      <ShownLayers layers={layers} />
    </HostContext.Provider>
  )
}

/** Draws its children in the nearest host, above the screen's content; in place when there is none. */
export function Portal({ children }: { children?: ReactNode }) {
  const layers = useContext(HostContext)
  const id = useId()
  const theme = useTheme()

  useEffect(() => {
    // The host stands further up, where another theme may hold.
    layers?.show(id, <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>)
  }, [children, id, layers, theme])
  // Separate from the effect above: a removal in its cleanup would run at each change of the
  // children, remounting the layer and moving it to the end.
  useEffect(() => () => layers?.remove(id), [id, layers])

  return layers ? null : children
}

const styles = StyleSheet.create({ layer: { zIndex: 1000 } })
