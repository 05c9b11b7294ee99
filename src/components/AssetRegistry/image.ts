import { type ImageRequireSource, type ImageURISource } from 'react-native'

export type ImageHandle = ImageRequireSource | ImageURISource

/** In the browser a picture file is a record with its address; a class of its own keeps merges out of it. */
class PictureFile {
  constructor(source: ImageURISource) {
    Object.assign(this, source)
  }
}

export const image = (source: ImageHandle): ImageHandle =>
  typeof source === 'object' ? new PictureFile(source) : source

export const isImage = (value: unknown): value is ImageHandle =>
  typeof value === 'number' || value instanceof PictureFile
