import { StyleSheet, View } from 'react-native'

import { QVActionCard, QVLabel } from '@kit'

import { useSummary } from '../context'

/** That the meter is read every two months, and that each reading is paid in two bills. */
export function BimestralConsumption() {
  const { assets, texts } = useSummary()
  const { cards, description, title } = texts.consumptions.bimestral
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <QVLabel accessibilityRole="header" variant="title3" weight="medium">
          {title}
        </QVLabel>
        <QVLabel colorTheme="gray">{description}</QVLabel>
      </View>
      {cards.map((card) => (
        <QVActionCard
          key={card.title}
          adornment={{
            type: 'icon',
            position: 'left',
            alignment: 'center',
            props: { name: card.icon, colorTheme: 'accent', shade: '04', size: 56 },
          }}
          BackgroundImage={assets.BackgroundVector}
          description={card.description}
          descriptionProps={{ variant: 'small', withMarkdown: true }}
          title={card.title}
          titleProps={{ variant: 'title3', weight: 'medium' }}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 16 },
  header: { gap: 4 },
})
