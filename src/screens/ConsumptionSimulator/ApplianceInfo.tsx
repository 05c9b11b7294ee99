/*
 * A form for one appliance of the simulation, used both to add a load and to edit one. It keeps a
 * draft of the answers in local state and passes it up only when the button is pressed. The
 * appliance comes first: until it is chosen the other questions are disabled, and it decides which
 * of them are asked at all. The rules for what an appliance fills in and when a draft is complete
 * come from the simulation module.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import type { Appliance, SelectedAppliance } from '@app/services/smartConsumptionService'
import { QVButton, QVLabel, QVSelect } from '@kit'

import {
  amountOptions,
  type ApplianceValues,
  chooseAppliance,
  temperatures,
  toLoad,
  usageOptions,
} from './simulation'

/**
 * The initial values also switch the form to editing: they lock the appliance and change the
 * button's icon and text.
 */
type Props = {
  appliances: Appliance[]
  /** Set when a load is edited, which keeps its appliance. */
  initialValues?: SelectedAppliance
  /**
   * Receives the draft as it stands, not the load that the button's check builds from it.
   */
  onSubmit: (values: ApplianceValues) => void
}

/**
 * Adds the text id that a select's option needs next to its typed value: a value of 7 gets the id
 * "7", while choosing it still yields the number.
 */
const toOptions = <Value extends string | number>(entries: readonly { label: string; value: Value }[]) =>
  entries.map((entry) => ({ ...entry, id: String(entry.value) }))

/** Which appliance it is, and how it is used. */
export function ApplianceInfo({ appliances, initialValues, onSubmit }: Props) {
  // The initial values are read on the first render only. To edit another load the form has to be
  // mounted anew, or it would keep the earlier answers.
  const [values, setValues] = useState<ApplianceValues>(initialValues ?? {})
  const { appliance, applianceAmount, applianceEfficiency, applianceUsage, usage_temp } = values
  // Merges into the state as held at that moment, so two changes in a row don't undo each other.
  // The selects hand over null for no choice, which the callers turn into undefined, the form in
  // which the draft leaves an answer open.
  const change = (changes: ApplianceValues) => setValues((held) => ({ ...held, ...changes }))

  // Shared by all the selects and spread first, so that one can override it. The appliance's own
  // select does, since it would otherwise wait for itself, and so does the daily use, which stays
  // locked where the appliance has a predefined value.
  const questions = { ...QVSELECT_DEFAULT_PROPS, clearable: false, disabled: !appliance }

  // Efficiency and temperature are asked only for appliances that use a temperature, and an
  // efficiency option's value is the kWh of its class. The button stays disabled as long as no
  // load can be made from the draft.
  return (
    <View style={styles.form}>
      <QVLabel variant="subtitle1" weight="semibold">
        {t('ConsumptionSimulator:applianceInfo')}
      </QVLabel>
      <QVSelect
        {...questions}
        disabled={Boolean(initialValues)}
        options={toOptions(appliances.map(({ id, name }) => ({ label: name, value: id })))}
        title={t('ConsumptionSimulator:appliances')}
        value={appliance?.id ?? null}
        onChange={(chosen) =>
          setValues((held) =>
            chooseAppliance(
              held,
              appliances.find(({ id }) => id === chosen),
            ),
          )
        }
      />
      {appliance?.useTemperatureField ? (
        <>
          <QVSelect
            {...questions}
            options={toOptions(
              (appliance.classes ?? []).map(({ kWh, name }) => ({ label: name, value: kWh })),
            )}
            title={t('ConsumptionSimulator:efficiency')}
            value={applianceEfficiency ?? null}
            onChange={(value) => change({ applianceEfficiency: value ?? undefined })}
          />
          <QVSelect
            {...questions}
            options={temperatures}
            title={t('ConsumptionSimulator:usageTemp')}
            value={usage_temp ?? null}
            onChange={(value) => change({ usage_temp: value ?? undefined })}
          />
        </>
      ) : null}
      <QVSelect
        {...questions}
        options={amountOptions}
        title={t('ConsumptionSimulator:amount')}
        value={applianceAmount ?? null}
        onChange={(value) => change({ applianceAmount: value ?? undefined })}
      />
      <QVSelect
        {...questions}
        disabled={!appliance || appliance.predefinedValue}
        options={usageOptions}
        title={t('ConsumptionSimulator:estimatedDailyUse')}
        value={applianceUsage ?? null}
        onChange={(value) => change({ applianceUsage: value ?? undefined })}
      />
      <QVButton
        colorTheme="primary"
        disabled={!toLoad(values, true)}
        Icon={initialValues ? 'IconPencil' : 'IconPlus'}
        size="large"
        onPress={() => onSubmit(values)}
      >
        {t(initialValues ? 'ConsumptionSimulator:edit' : 'ConsumptionSimulator:add')}
      </QVButton>
    </View>
  )
}

const styles = StyleSheet.create({ form: { gap: 16, marginTop: 8 } })
