/*
 * Draws one filed response as rows of facts, followed by at most two buttons: the first available
 * action and, if there are more, one that opens the others in a bottom sheet. Facts and actions
 * are first built as lists from the response, its account in the store and the tenant's settings;
 * then the empty facts are dropped and the actions are split. The sheet and the cancellation
 * dialog share one state, and each action clears it before its own handler runs.
 */
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FormResponseBadge } from '@app/components/FormResponseBadge'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { FormResponse } from '@app/services/formTypes'
import { isObservedStatusCode } from '@app/store/forms/formTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVBottomSheet, QVButton, QVLabel, SeparatorBar, Surface } from '@kit'

import { isOpenWorkflow } from './actions'
import { CancelDialog } from './CancelDialog'
import { type CardProps, numberOf, writeMoment } from './facts'

const COMPLETED = 'completed'

type Action = { name: string; text: string; icon?: string; colorTheme: string; onPress: () => void }

/**
 * No record, {} and { empty: true } all count as having no values, while { amount: 3 } counts as
 * having some.
 */
const hasValues = ({ input_values: values }: FormResponse) =>
  Boolean(values && Object.keys(values).length > 0 && !values.empty)

/** Everything that is known, and the further actions in a sheet. */
export function DetailedCard({ response, type, index, ...handlers }: CardProps) {
  // Undefined when the store has no account with this id. The client number then drops out, and
  // the location falls back to its placeholder text.
  const account = useAppSelector((state) =>
    state.account.accounts.find(({ id }) => id === response.account_id),
  )
  // One value for both overlays, so that the sheet and the dialog can't be visible together;
  // undefined means that neither is.
  const [opened, setOpened] = useState<'actions' | 'cancellation'>()
  const close = () => setOpened(undefined)

  const { createdAtDate, showDetailScreen, showFormDetails } = UtilityConfiguration.customerSupport[type]
  const isClaim = type === 'claim'
  const isCompleted = response.status === COMPLETED
  const isObserved = isObservedStatusCode(response.status)
  const isOpen = isOpenWorkflow(response)
  // Observed and open responses get the button whatever the tenant has set. Otherwise
  // showDetailScreen is enough by itself, whereas showFormDetails also needs a response that has
  // values.
  const hasDetails =
    isObserved || isOpen || showDetailScreen === true || (showFormDetails === true && hasValues(response))
  // The setting picks one of the two dates, and the other doesn't step in when the picked one is
  // missing.
  const date = createdAtDate && createdAtDate.enabled ? response.created_at : response.started_at
  const { button, form } = TEST_IDS.CustomerSupport.formResponseList

  // Observed is tested before open, in step with the onPress of viewDetails below. A response that
  // is both must read as an observation, because its press leads to onFeedback.
  const detailsText = () => {
    if (isObserved) return t('CustomerSupport:onGoingObservedProcedure')
    return t(isOpen ? 'CustomerSupport:continueWorkflow' : 'CustomerSupport:viewDetails')
  }
  // The order is a ranking, since the first entry gets the button on the card. A response that can
  // be reiterated and cancelled but has no details shows reiterate there and leaves cancel to the
  // sheet.
  const actions: Action[] = [
    ...(response.reiterable
      ? [
          {
            name: 'reiterate',
            text: t('CustomerSupport:reiterate'),
            colorTheme: 'accent',
            onPress: handlers.onReiterate,
          },
        ]
      : []),
    ...(hasDetails
      ? [
          {
            name: 'viewDetails',
            text: detailsText(),
            icon: 'IconSearch',
            colorTheme: 'accent',
            onPress: isObserved ? handlers.onFeedback : handlers.onDetails,
          },
        ]
      : []),
    ...(response.cancellable
      ? [
          {
            name: 'cancel',
            text: t('App:cancel'),
            icon: 'IconTrash',
            colorTheme: 'error',
            onPress: () => setOpened('cancellation'),
          },
        ]
      : []),
  ]
  // With a single action, others is empty and the button for more isn't drawn; with none, first is
  // undefined and the whole row of buttons goes.
  const [first, ...others] = actions

  // What doesn't apply becomes false or undefined and is filtered out when drawing. A claim has no
  // client number or location, and isCompleted picks between the expected and the actual
  // completion, so the two never show together. The names serve as React keys and must differ from
  // each other.
  const facts: [name: string, value?: string | false][] = [
    [
      t(isClaim ? 'CustomerSupport:claimNumber' : 'CustomerSupport:procedureNumber', { supportNumber: '' }),
      numberOf(response),
    ],
    [t('CustomerSupport:clientNumber'), !isClaim && account?.client_number],
    [t(isClaim ? 'CustomerSupport:dateCreatedAt' : 'CustomerSupport:date'), writeMoment(date)],
    [t('CustomerSupport:expectedCompletionAt'), !isCompleted && writeMoment(response.expected_completion_at)],
    [t('CustomerSupport:completionAt'), isCompleted && writeMoment(response.completion_at)],
    [t('CustomerSupport:location'), !isClaim && (account?.address || t('CustomerSupport:noLocation'))],
    [t('CustomerSupport:update'), writeMoment(response.attended_at)],
  ]

  const draw = ({ colorTheme, icon, name, onPress, text }: Action) => (
    <QVButton
      key={name}
      colorTheme={colorTheme}
      dataTestId={`${button}${name}.${index}`}
      Icon={icon}
      variant="text"
      onPress={() => {
        // Closing has to come first. The other way round, it would undo the 'cancellation' that
        // the cancel action has just set, and the dialog would never appear.
        close()
        onPress()
      }}
    >
      {text}
    </QVButton>
  )

  return (
    <Surface elevation={1} style={styles.card} testID={`${form}${type}.${index}`}>
      <View style={styles.fact}>
        <QVLabel style={styles.name} weight="medium">
          {response.form_name}
        </QVLabel>
        <FormResponseBadge status={response.status} statusLabel={response.status_label} />
      </View>
      {facts
        .filter(([, value]) => value)
        .map(([name, value]) => (
          <Fragment key={name}>
            <SeparatorBar />
            <View style={styles.fact}>
              <QVLabel colorTheme="gray">{name}</QVLabel>
              <QVLabel style={styles.value}>{value}</QVLabel>
            </View>
          </Fragment>
        ))}
      {first ? (
        <>
          <SeparatorBar />
          <View style={styles.actions}>
            {draw(first)}
            {others.length > 0 ? (
              <QVButton
                colorTheme="accent"
                dataTestId={`${button}moreActions.${index}`}
                variant="text"
                onPress={() => setOpened('actions')}
              >
                {t('CustomerSupport:moreActions')}
              </QVButton>
            ) : null}
          </View>
        </>
      ) : null}
      <QVBottomSheet adjustableHeight visible={opened === 'actions'} onClose={close}>
        <View style={styles.sheet}>{others.map(draw)}</View>
      </QVBottomSheet>
      <CancelDialog
        type={type}
        visible={opened === 'cancellation'}
        onAccept={() => {
          // Resets the shared state, so neither the dialog nor the sheet is left open when the
          // handler runs.
          close()
          handlers.onCancel()
        }}
        onClose={close}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  name: { flex: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
  actions: { flexDirection: 'row', justifyContent: 'space-between', padding: 4 },
  sheet: { alignItems: 'flex-start', gap: 4, paddingBottom: 24 },
})
