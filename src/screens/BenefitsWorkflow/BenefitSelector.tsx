/*
 * Lets the user pick one of the benefits on offer, in up to two sections: discounts and
 * entitlements. The list and the selection come in as props, and a press sends back the result of
 * toggleBenefit, so the parent owns the choice and this component keeps only the visibility of its
 * modal. Loading and the empty list are settled by early returns before any card is built. When
 * the user still has to be validated, a placeholder replaces the entitlement cards, and its press
 * leads through the modal to the validation workflow and, on success, to a new fetch.
 */
import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { QVAsset } from '@app/components/QVAsset'
import { statusHeader } from '@app/components/StatusBanner'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { shouldValidateSecondaryDocument } from '@app/navigation/postSignIn'
import { ROUTES } from '@app/navigation/routes'
import type { BenefitProduct, OrderBenefit } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { benefitActions } from '@app/store/order/benefits'
import { QVBanner, QVLabel, QVModal, QVSelectableCard } from '@kit'

import { DISCOUNT, ENTITLEMENT, getBenefitValue, isSameBenefit, ofCategory, toggleBenefit } from './benefits'
import { EntitlementsPlaceholder } from './EntitlementsPlaceholder'

/**
 * Picked out once when the module loads. With enabled false the entitlements section is not drawn,
 * whatever the list holds.
 */
const { entitlements: entitlementsSwitch } =
  UtilityConfiguration.secondaryDocumentValidationWorkflow.parameters

const Section = ({ children, title }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <QVLabel variant="subtitle1" weight="medium">
      {title}
    </QVLabel>
    {children}
  </View>
)

const NoBenefits = () => (
  <View style={styles.empty}>
    <QVAsset height={180} name="asset-Orders-noBenefits" resizeMode="contain" width={220} />
    <QVLabel style={styles.centered} variant="subtitle1" weight="medium">
      {t('BenefitsWorkflow:benefitSelectorEmptyTitle')}
    </QVLabel>
  </View>
)

/**
 * The selection is controlled from outside: an empty OrderBenefit means that nothing is chosen,
 * and setSelectedBenefit also receives an empty one when the chosen card is pressed again.
 */
type Props = {
  benefits: readonly BenefitProduct[]
  selectedBenefit: OrderBenefit
  setSelectedBenefit: (benefit: OrderBenefit) => void
}

/** The benefits for the order, of which it takes one. */
export function BenefitSelector({ benefits, selectedBenefit, setSelectedBenefit }: Props) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const { benefitsLoading } = useAppSelector((state) => state.order)
  const user = useAppSelector((state) => state.auth.currentUser)
  const [validationModalVisible, setValidationModalVisible] = useState(false)

  // Must stay below the hooks, which have to run in the same order on each render. The modal is
  // not drawn while loading, but its visibility state is kept.
  if (benefitsLoading) return <LoadingRender />

  const discounts = ofCategory(benefits, DISCOUNT)
  const entitlements = ofCategory(benefits, ENTITLEMENT)
  // Only the two known categories count. A list of three benefits that all have some other
  // category gives 0 + 0 and shows the empty state.
  if (discounts.length + entitlements.length === 0) return <NoBenefits />

  // Closes the modal before navigating, so that it is no longer open when the user comes back.
  // Both outcomes go back; only success also fetches the benefits again.
  const validate = () => {
    setValidationModalVisible(false)
    navigation.navigate(ROUTES.SecondaryDocumentValidationWorkflow, {
      onSuccess: () => {
        navigation.goBack()
        void dispatch(benefitActions.getBenefits())
      },
      onFailure: () => navigation.goBack(),
    })
  }
  // The key joins the same two fields that isSameBenefit compares, since one code can occur under
  // several products: code A under products 10 and 11 gives "10 A" and "11 A", two cards that are
  // selected independently.
  const toCard = (item: BenefitProduct) => (
    <QVSelectableCard
      key={`${item.product_external_id} ${item.benefit.benefit_code}`}
      additionalInfo={{ title: getBenefitValue(item.benefit) }}
      checkIcon={false}
      description={item.name}
      Icon={{ name: 'IconTicket' }}
      numberOfLines={1}
      selected={isSameBenefit(selectedBenefit, item)}
      size="small"
      titleText={item.benefit.benefit_code}
      onPress={() => setSelectedBenefit(toggleBenefit(selectedBenefit, item))}
    />
  )
  // The entitlement cards are drawn for a missing user as well, because the placeholder needs both
  // a user and a pending validation.
  return (
    <View style={styles.list}>
      <QVBanner
        colorTheme="information"
        icon={{ colorTheme: 'information', name: 'IconInfoCircle' }}
        size="small"
        text={t('BenefitsWorkflow:bannerDescription')}
      />
      {discounts.length > 0 ? (
        <Section title={t('BenefitsWorkflow:discountsSectionTitle')}>{discounts.map(toCard)}</Section>
      ) : null}
      {entitlementsSwitch.enabled && entitlements.length > 0 ? (
        <Section title={t('BenefitsWorkflow:entitlementsSectionTitle')}>
          {user && shouldValidateSecondaryDocument(user) ? (
            <EntitlementsPlaceholder onPress={() => setValidationModalVisible(true)} />
          ) : (
            entitlements.map(toCard)
          )}
        </Section>
      ) : null}
      <QVModal
        {...statusHeader('information')}
        acceptButton={{ text: t('BenefitsWorkflow:entitlementsValidationAction'), onPress: validate }}
        cancelButton={{ text: t('Base:back'), onPress: () => setValidationModalVisible(false) }}
        disableTouchable
        subtitle={t('BenefitsWorkflow:entitlementsValidationSubtitle')}
        title={t('BenefitsWorkflow:entitlementsValidationTitle')}
        visible={validationModalVisible}
        onRequestClose={() => setValidationModalVisible(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 24 },
  section: { gap: 12 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  centered: { textAlign: 'center' },
})
