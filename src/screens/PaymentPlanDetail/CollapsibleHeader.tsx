/*
 * Draws a band with the plan's creation date and, folded beneath it, its totals. Both come ready
 * as text from the helpers in `./plan`; the only state here is whether the totals are folded, and
 * the button switches it.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { QVButton, QVLabel, useTogglableState } from '@kit'
import { Collapsible } from '@kit/Collapsible'

import { getCreationDate, getTotals, type HeaderRow } from './plan'

/**
 * Takes the same shape as the rows of getTotals, so a row can be spread straight into it. The
 * title also serves as the key there and has to be unique among the rows.
 */
const Fact = ({ subtitle, title }: HeaderRow) => (
  <View>
    <QVLabel variant="small" colorTheme="light" shade="01">
      {title}
    </QVLabel>
    <QVLabel colorTheme="light" shade="01" weight="medium">
      {subtitle}
    </QVLabel>
  </View>
)

/** When the plan was made, and on request what is left of it. */
export function CollapsibleHeader({ paymentPlan }: { paymentPlan: PaymentPlan }) {
  // Starts folded. The one flag drives the Collapsible, the direction of the chevron and the
  // wording of the button, so the three cannot disagree.
  const [collapsed, toggle] = useTogglableState(true)
  return (
    <View style={[styles.band, { backgroundColor: AppColors.actionNeutral05 }]}>
      <Fact title={t('PaymentPlan:createdAt')} subtitle={getCreationDate(paymentPlan)} />
      <Collapsible collapsed={collapsed}>
        <View style={styles.totals}>
          {getTotals(paymentPlan).map((row) => (
            <Fact key={row.title} {...row} />
          ))}
        </View>
      </Collapsible>
      <View style={styles.toggle}>
        <QVButton
          variant="text"
          colorTheme="negative"
          Icon={collapsed ? 'IconChevronDown' : 'IconChevronUp'}
          iconPlacement="right"
          onPress={toggle}
        >
          {t(collapsed ? 'AccountCollapsibleHeader:seeMore' : 'AccountCollapsibleHeader:seeLess')}
        </QVButton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingTop: 16 },
  totals: { gap: 12, paddingTop: 12 },
  toggle: { alignItems: 'flex-end' },
})
