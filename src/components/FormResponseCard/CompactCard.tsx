/*
 * Draws one filed response as a card, with its facts on top and a button for each action that
 * getActions offers. The tenant's settings for the type decide which date may show and whether
 * details are offered, and the response decides the rest. A press goes through a table from action
 * name to handler. Cancelling alone stops at a dialog first, and whether that is open is the
 * card's only state.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FormResponseBadge } from '@app/components/FormResponseBadge'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVButton, QVLabel, SeparatorBar, Surface } from '@kit'

import { type CardAction, getActions } from './actions'
import { CancelDialog } from './CancelDialog'
import { type CardProps, numberOf, writeMoment } from './facts'

/**
 * Without a value the whole row goes, name included, so callers pass undefined instead of checking
 * first.
 */
const Fact = ({ name, value }: { name: string; value?: string }) =>
  value ? (
    <View style={styles.fact}>
      <QVLabel colorTheme="gray">{name}</QVLabel>
      <QVLabel style={styles.value}>{value}</QVLabel>
    </View>
  ) : null

/** What matters most, and every action in sight. */
export function CompactCard({ response, type, index, ...handlers }: CardProps) {
  const [isCancelling, setIsCancelling] = useState(false)
  const settings = UtilityConfiguration.customerSupport[type]
  const showsCreation = settings.createdAtDate && settings.createdAtDate.enabled
  // A missing setting counts as on here, while the creation date above has to be enabled
  // explicitly.
  const showsStart = settings.startedAtDate?.enabled !== false
  // The start date wins where both may show. If started_at is empty, created_at steps in, but only
  // where its own setting allows it. The last step turns false or an empty text into undefined.
  const date = (showsStart && response.started_at) || (showsCreation && response.created_at) || undefined
  const actions = getActions(response, settings.showFormDetails === true)
  const { button, form } = TEST_IDS.CustomerSupport.formResponseList

  // The Record type demands an entry for each action name, so a name added to CardAction doesn't
  // compile until it has a handler here.
  const press: Readonly<Record<CardAction['name'], () => void>> = {
    cancel: () => setIsCancelling(true),
    reiterate: handlers.onReiterate,
    viewDetails: handlers.onDetails,
    onGoingObservedProcedure: handlers.onFeedback,
  }

  return (
    <Surface elevation={1} style={styles.card} testID={`${form}${type}.${index}`}>
      <View style={styles.facts}>
        <View style={styles.heading}>
          <QVLabel style={styles.name} weight="medium">
            {response.form_name}
          </QVLabel>
          <FormResponseBadge status={response.status} statusLabel={response.status_label} />
        </View>
        <Fact name={t('CustomerSupport:number')} value={numberOf(response)} />
        <Fact name={t('CustomerSupport:date')} value={writeMoment(date)} />
        <Fact name={t('CustomerSupport:update')} value={writeMoment(response.attended_at)} />
      </View>
      {actions.length > 0 ? (
        <>
          <SeparatorBar />
          <View style={styles.actions}>
            {actions.map(({ label, name }) => (
              <View key={name} style={styles.action}>
                <QVButton dataTestId={`${button}${name}.${index}`} variant="text" onPress={press[name]}>
                  {t(label)}
                </QVButton>
              </View>
            ))}
          </View>
        </>
      ) : null}
      <CancelDialog
        type={type}
        visible={isCancelling}
        onAccept={() => {
          // Nothing else hides the dialog after an acceptance, so it is closed here before the
          // handler runs.
          setIsCancelling(false)
          handlers.onCancel()
        }}
        onClose={() => setIsCancelling(false)}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  facts: { gap: 8, padding: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  name: { flex: 1 },
  fact: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1, textAlign: 'right' },
  actions: { flexDirection: 'row', flexWrap: 'wrap' },
  action: { flexGrow: 1, flexBasis: '50%', alignItems: 'center', paddingVertical: 4 },
})
