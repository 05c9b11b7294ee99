/*
 * Draws the carousel twice over the same slides: once at rest with its neighbours' edges in view,
 * once looping and advancing by itself. Each has its own Hold, which stores what the carousel
 * reports through onChange for the label beneath.
 */
import { View } from 'react-native'

import { Carousel, QVLabel } from '@kit'

import { Hold, Sample } from '../Sample'

/**
 * The id is the place in the list, from 0 to 3; slide 2 therefore reads 'Novedad 3'.
 */
const ITEMS = ['#0D6759', '#1B444F', '#E3574B', '#A66B00'].map((color, id) => ({ id, color }))

/**
 * The held number is only displayed and isn't passed back, so changing it wouldn't move the
 * carousel.
 */
export function CarouselPage() {
  return (
    <>
      {[
        { title: 'Neighbours show', visibleEdge: 16, loop: false, autoPlay: false },
        { title: 'Goes round by itself', visibleEdge: 0, loop: true, autoPlay: true },
      ].map(({ title, ...settings }) => (
        <Sample key={title} title={title}>
          <Hold initial={0}>
            {(current, setCurrent) => (
              <>
                <Carousel
                  {...settings}
                  autoPlayDelay={2000}
                  contentHeight={134}
                  contentWidth={380}
                  items={ITEMS}
                  keyExtractor={({ id }) => id}
                  renderItem={({ id, color }) => (
                    <View style={{ height: 134, padding: 16, borderRadius: 8, backgroundColor: color }}>
                      <QVLabel colorTheme="light">Novedad {id + 1}</QVLabel>
                    </View>
                  )}
                  spacing={8}
                  onChange={setCurrent}
                />
                <QVLabel dataTestId="current">En frente: {current + 1}</QVLabel>
              </>
            )}
          </Hold>
        </Sample>
      ))}
    </>
  )
}
