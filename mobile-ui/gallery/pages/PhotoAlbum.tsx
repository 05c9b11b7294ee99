/*
 * Keeps the photo addresses and the current selection in state and passes both to `Capture`, whose
 * callbacks append a new image or remove existing ones.
 */
import { useState } from 'react'

import { Capture } from '@kit/Capture'

const PICTURE = (color: string) =>
  `data:image/svg+xml;utf8,<svg xmlns="http://www.w3.org/2000/svg" width="90" height="90"><rect width="90" height="90" fill="${color}"/></svg>`

export function PhotoAlbumPage() {
  const [images, setImages] = useState([PICTURE('#0D6759'), PICTURE('#FED24F')])
  const [selected, setSelected] = useState<string[]>([])

  return (
    <Capture
      deletePhoto={(address) => {
        // An image stays only if it is neither the given address nor selected: from A, B, C with B
        // selected, deleting A leaves C.
        setImages(images.filter((image) => image !== address && !selected.includes(image)))
        setSelected([])
      }}
      helpText="Hasta tres fotos"
      images={images}
      label="Fotos del medidor"
      maxImages={3}
      onPressAddAnotherPhoto={({ newImage }) => setImages([...images, newImage.uri])}
      selectedImages={selected}
      selectedMode
      selectionMessage={`${selected.length} seleccionadas`}
      setSelectedImages={setSelected}
      sourceCameraImage={{ uri: PICTURE('#969696') }}
    />
  )
}
