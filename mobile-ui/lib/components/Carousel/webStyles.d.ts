import 'react-native'

/** What the browser offers in place of `snapToInterval`. */
declare module 'react-native' {
  interface ViewStyle {
    scrollSnapAlign?: 'start' | 'center'
    scrollSnapType?: 'x mandatory' | 'y mandatory'
  }
}
