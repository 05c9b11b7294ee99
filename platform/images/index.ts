import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'

const QUALITY = 0.8

/** A copy of the picture as JPEG, in its own size; gives the copy's address. */
export async function encodeAsJpeg(uri: string): Promise<string> {
  const picture = await ImageManipulator.manipulate(uri).renderAsync()
  const copy = await picture.saveAsync({ compress: QUALITY, format: SaveFormat.JPEG })
  return copy.uri
}
