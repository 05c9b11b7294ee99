/*
 * Shows the sections of a bill one at a time, with arrows to step between them and the picture of
 * the page that a section refers to. The caller owns the data: the tab asks for it on mount
 * through load and draws whatever arrives in data. The chosen index is kept here, and the title,
 * description, picture and disabled arrows all follow from it. A step also goes through a
 * debounced report, which passes the title on show to trackSection.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { QVButton, QVLabel, QVLoading } from '@kit'

import { useSummary } from './context'
import { useDebounced } from './useDebounced'

export type GlossaryState = {
  data?: {
    pages?: { id: number | string; image?: string }[]
    sections?: { title?: string; description?: string; page_id?: number | string }[]
  }
  loading: boolean
  error?: unknown
  load: () => void
  trackSection: (title: string) => void
}

/** Until its size is known, a picture is drawn square. */
function PagePicture({ address }: { address: string }) {
  // Glossary keys this component by address, so another picture starts square again instead of in
  // the proportions of the one before.
  const [ratio, setRatio] = useState(1)
  useEffect(() => {
    // Drops a size that arrives after the address changed or the picture left. A height of 0 is
    // refused as well, since it gives no usable ratio, and a failed lookup keeps the square.
    let isShown = true
    Image.getSize(
      address,
      (width, height) => isShown && height > 0 && setRatio(width / height),
      () => undefined,
    )
    return () => {
      isShown = false
    }
  }, [address])
  return (
    <Image accessible={false} source={{ uri: address }} style={[styles.picture, { aspectRatio: ratio }]} />
  )
}

/** The parts of a printed bill, one after the other. */
export function Glossary({ data, loading, error, load, trackSection }: GlossaryState) {
  const { texts } = useSummary()
  const { next, position, previous } = texts.glossary
  const [index, setIndex] = useState(0)
  const [reported, setReported] = useState<string>()
  const { pages = [], sections = [] } = data ?? {}
  const section = sections[index]
  const picture = pages.find(({ id }) => id === section?.page_id)?.image

  // Lets the effect run on mount alone and still call the load of the latest render.
  const loadOnce = useEffectEvent(load)
  useEffect(() => loadOnce(), [])
  // From A to B reports B; going back to A then reports A, because reported is now B. Returning to
  // A before anything was reported sends nothing.
  const track = useDebounced((shown: string | undefined) => {
    // The section that the tab opens with was not chosen.
    if (!shown || shown === (reported ?? sections[0]?.title)) return
    trackSection(shown)
    setReported(shown)
  })
  const show = (place: number) => {
    setIndex(place)
    track(sections[place]?.title)
  }

  // An earlier error doesn't hide the tab while a new load is running.
  if (error && !loading) return null
  return (
    <QVLoading loading={loading} style={styles.loading}>
      <View style={styles.tab}>
        <View style={styles.header}>
          <QVLabel accessibilityRole="header" style={styles.title} variant="title3" weight="medium">
            {section?.title}
          </QVLabel>
          <View style={styles.buttons}>
            <QVLabel colorTheme="gray" variant="small">
              {position({ position: index + 1, count: sections.length })}
            </QVLabel>
            <QVButton
              accessibilityLabel={previous}
              disabled={index === 0}
              Icon="IconArrowNarrowLeft"
              variant="semitransparent"
              onPress={() => show(index - 1)}
            />
            <QVButton
              accessibilityLabel={next}
              disabled={index >= sections.length - 1}
              Icon="IconArrowNarrowRight"
              variant="semitransparent"
              onPress={() => show(index + 1)}
            />
          </View>
        </View>
        <QVLabel withMarkdown colorTheme="gray">
          {section?.description}
        </QVLabel>
        {picture ? <PagePicture key={picture} address={picture} /> : null}
      </View>
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  tab: { gap: 12 },
  loading: { minHeight: 240 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: '100%', marginTop: 8 },
})
