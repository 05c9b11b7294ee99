/*
 * Walks the nested asset registry down to its leaves and shows each one on a captioned tile, with
 * one sample per top-level key. `entriesOf` flattens the tree into paths and values, and `Picture`
 * decides from the runtime type of a value how to draw it. The path does three jobs: React key,
 * caption, and the text `WHITE` is tested against to pick the tile's ground.
 */
import { createElement } from 'react'
import { Image, View } from 'react-native'

import { AssetRegistry, type Drawing, isImage } from '@app/components/AssetRegistry'
import { isPlainRecord } from '@common/merge'
import { QVIcon, QVLabel } from '@kit'

import { Sample } from '../Sample'

type Entry = { path: string[]; picture: unknown }

/**
 * Recurses through plain records and adds one key per level; any other value is a leaf. `{ a: { b:
 * x, c: y } }` gives the paths `a, b` and `a, c`, while an empty record gives no entries.
 */
const entriesOf = (node: unknown, path: string[] = []): Entry[] =>
  isPlainRecord(node)
    ? Object.entries(node).flatMap(([key, held]) => entriesOf(held, [...path, key]))
    : [{ path, picture: node }]

const isDrawing = (picture: unknown): picture is Drawing => typeof picture === 'function'

const SIDE = 76

/**
 * A value that is neither an image, a function nor a string draws nothing, yet it still gets a
 * tile and counts in the total.
 */
function Picture({ picture }: { picture: unknown }) {
  if (isImage(picture))
    return <Image resizeMode="contain" source={picture} style={{ width: SIDE, height: SIDE }} />
  // `createElement` is used because JSX would read the lowercase name `picture` as a built-in tag.
  // The drawing gets 76 - 20 = 56 a side, within a tile of 76 + 14 = 90.
  if (isDrawing(picture)) return createElement(picture, { width: SIDE - 20, height: SIDE - 20 })
  return typeof picture === 'string' ? <QVIcon name={picture} size={32} /> : null
}

/** Lets long names break where a new word begins. */
const breakable = (name: string) => name.replace(/([a-z])(?=[A-Z])|_/g, '$&\u200B')

/** Pictures that are drawn in white, for coloured grounds. */
const WHITE =
  /white|notch|welcome-image|FedAuth facebook|Notification \w+_|pemo(SmartBill|TopbarButton)|AboutModal|SmartBill consumption-\w+-icon/i
const GROUNDS = { light: '#F6F7F8', dark: '#54737B' }

/** Every picture of the registry, by its names. */
export function PicturesPage() {
  const features = Object.entries(AssetRegistry)
  const total = entriesOf(AssetRegistry).length

  return (
    <>
      <QVLabel>{`${total} pictures`}</QVLabel>
      {features.map(([feature, node]) => (
        <Sample key={feature} row style={{ alignItems: 'flex-start' }} title={feature}>
          {entriesOf(node, [feature]).map(({ path, picture }) => (
            <View key={path.join('.')} style={{ width: SIDE + 14, gap: 4, alignItems: 'center' }}>
              <View
                style={{
                  width: SIDE + 14,
                  height: SIDE + 14,
                  alignItems: 'center',
                  justifyContent: 'center',
                  borderRadius: 8,
                  backgroundColor: WHITE.test(path.join(' ')) ? GROUNDS.dark : GROUNDS.light,
                }}
              >
                <Picture picture={picture} />
              </View>
              <QVLabel style={{ textAlign: 'center' }} variant="xsmall">
                {breakable(path.slice(1).join(' ') || feature)}
              </QVLabel>
            </View>
          ))}
        </Sample>
      ))}
    </>
  )
}
