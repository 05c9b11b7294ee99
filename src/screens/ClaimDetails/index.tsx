/*
 * Shows one filed claim or procedure on a card: its status, its number and the filed details.
 * Everything comes from the route parameters; nothing is fetched or kept in state. The nested
 * details are flattened by `toLines`, and each resulting line is drawn by `DetailLine`, which
 * picks its style from the depth.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { FormResponseBadge } from '@app/components/FormResponseBadge'
import { formResponseStatus } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { FormDetailNode } from '@app/services/formTypes'
import { isClaimFormType } from '@app/store/forms/formTypes'
import { QVLabel, SeparatorBar, Surface } from '@kit'

import { type Line, toLines } from './details'

/**
 * Adds this route to the app's shared parameter list, which is what lets
 * `ScreenProps<'ClaimDetails'>` type `route.params` below.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    ClaimDetails: {
      details?: FormDetailNode[]
      externalId?: string
      formType: string
      statusItem: string
      statusLabel: string
      title?: string
    }
  }
}

/**
 * Fills the label's placeholder, since the number is drawn in a label of its own; the translated
 * text is trimmed afterwards.
 */
const NO_NUMBER = { supportNumber: '' }

/**
 * A name without a value at depth 0 is a section heading and gets space above it. A field left
 * blank is no heading, because `writeValue` turns it into '-', which counts as a value. Names at
 * depth 2 and below are drawn small.
 */
const DetailLine = ({ depth, name, value }: Line) => (
  <View style={[styles.line, depth === 0 && name && !value ? styles.section : null]}>
    {name ? (
      <QVLabel
        colorTheme={depth === 0 ? 'gray' : 'dark'}
        variant={depth > 1 ? 'small' : undefined}
        weight={depth === 0 ? 'medium' : undefined}
      >
        {name}
      </QVLabel>
    ) : null}
    {value ? <QVLabel variant="small">{value}</QVLabel> : null}
  </View>
)

/** One claim or procedure, with all that the distributor knows of it. */
export function ClaimDetails({ route }: ScreenProps<'ClaimDetails'>) {
  // Missing details become an empty list, so the card then ends after its information heading.
  const { details = [], externalId, formType, statusItem, statusLabel } = route.params
  const { bottom } = useSafeAreaInsets()
  // Picks between the claim and the procedure wording, for both the number's label and the heading
  // above the details.
  const isClaim = isClaimFormType(formType)

  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}>
      <Surface elevation={1} style={styles.card}>
        {statusItem === formResponseStatus.PENDING ? null : (
          <View style={styles.row}>
            <QVLabel colorTheme="gray" weight="medium">
              {t('CustomerSupport:status')}
            </QVLabel>
            <FormResponseBadge status={statusItem} statusLabel={statusLabel} />
          </View>
        )}
        <View style={styles.row}>
          <QVLabel colorTheme="gray" weight="medium">
            {t(isClaim ? 'CustomerSupport:claimNumber' : 'CustomerSupport:procedureNumber', NO_NUMBER).trim()}
          </QVLabel>
          <QVLabel>{`#${externalId ?? ''}`}</QVLabel>
        </View>
        <SeparatorBar />
        <QVLabel colorTheme="gray" variant="small" weight="medium">
          {t(isClaim ? 'CustomerSupport:claimInformation' : 'CustomerSupport:procedureInformation')}
        </QVLabel>
        {toLines(details).map((line, index) => (
          <DetailLine key={index} {...line} />
        ))}
      </Surface>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  line: { gap: 2 },
  section: { marginTop: 8 },
})
