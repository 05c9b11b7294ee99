/*
 * Shows one picture sized by width, by height and at full width, then with a title.
 */
import { ImageLabel, QVImage } from '@kit'

import { Sample } from '../Sample'

/**
 * Drawn at 460 by 300, so keeping its ratio at 230 wide means 150 high. Encoding protects the `#`
 * of both colours.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="460" height="300"><rect width="460" height="300" fill="#0D6759"/><circle cx="230" cy="150" r="100" fill="#F0DED2"/></svg>',
)}`

export function QVImagePage() {
  return (
    <>
      <Sample title="230 wide, 100 high, full width">
        <QVImage source={{ uri: PICTURE }} widthSize={230} />
        <QVImage heightSize={100} source={{ uri: PICTURE }} />
        <QVImage fullWidth source={{ uri: PICTURE }} />
      </Sample>
      <Sample title="With a title; a press enlarges it">
        <ImageLabel imageSource={PICTURE} title="Foto del **medidor**" widthSize={200} />
      </Sample>
    </>
  )
}
