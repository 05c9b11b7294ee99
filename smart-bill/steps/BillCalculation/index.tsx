/*
 * Lays out the bill's sum: the period on top, a card for each concept that was charged, and the
 * total in a coloured band. Below it, a button opens the glossary, which exists only when at least
 * one concept has a description. The two lists are filtered from the same concepts but by
 * different rules.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVButton, QVLabel, SeparatorBar, Surface, useTheme } from '@kit'

import { Cards } from '../../components/Card'
import { NumberWithSuperIndex } from '../../components/NumberWithSuperIndex'
import { Period } from '../../components/Period'
import { type StepProps, useSmartBill } from '../../context'
import { ConceptCard } from './ConceptCard'
import { Glossary } from './Glossary'

/** What the bill's total is made of, and what its concepts mean. */
export function BillCalculation({ bill, temporalyDisabled }: StepProps) {
  const { texts } = useSmartBill().config
  const { Palette } = useTheme()
  // Lives here because the button that opens the glossary and the sheet that closes itself both
  // change it.
  const [isGlossaryOpen, setIsGlossaryOpen] = useState(false)
  // A bill without detail gives no cards and an undefined total, which `NumberWithSuperIndex`
  // writes as a dash.
  const { concepts = [], total_amount } = bill.detail ?? {}
  // Looks at the description and not at the amount, so a concept with a total of 0 has no card but
  // can still be explained in the glossary.
  const described = concepts.filter(({ description }) => description)
  return (
    <Cards>
      <Surface style={styles.card}>
        <View style={styles.padded}>
          <Period isNamed bill={bill} temporalyDisabled={temporalyDisabled} />
        </View>
        {concepts
          .filter(({ total }) => total)
          .map((concept, index) => (
            <View key={`${concept.title}-${index}`}>
              <SeparatorBar />
              <ConceptCard concept={concept} />
            </View>
          ))}
        <View style={[styles.padded, styles.total, { backgroundColor: Palette.accent['04'] }]}>
          <QVLabel colorTheme="light" weight="semibold">
            {texts.totalToPay}
          </QVLabel>
          <NumberWithSuperIndex
            colorTheme="light"
            decimalProps={{ variant: 'small' }}
            variant="title1"
            weight="semibold"
          >
            {total_amount}
          </NumberWithSuperIndex>
        </View>
      </Surface>
      {described.length > 0 ? (
        <>
          <QVButton
            colorTheme="primary"
            Icon="IconBook"
            variant="semitransparent"
            onPress={() => setIsGlossaryOpen(true)}
          >
            {texts.conceptsDetailsButton}
          </QVButton>
          <Glossary concepts={described} visible={isGlossaryOpen} onClose={() => setIsGlossaryOpen(false)} />
        </>
      ) : null}
    </Cards>
  )
}

/**
 * `overflow: 'hidden'` cuts the coloured band of the total to the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  padded: { padding: 16 },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
})
