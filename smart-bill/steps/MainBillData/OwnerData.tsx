/*
 * Turns the bill's client into rows and draws them in a card, with a badge below for those who
 * adhere to the digital bill. ownerDataToShow needs just the bill and the config, no hooks, so it
 * can also be called outside a component.
 */
import { DigitalBillAdherenceBadge } from '../../components/badges'
import { Card } from '../../components/Card'
import { type Detail, IconAndDetails } from '../../components/IconAndDetails'
import { type SmartBillContextValue, type StepProps, useSmartBill } from '../../context'
import type { SmartBill } from '../../types'

/** Who holds the supply, where it is, and where its bills go: to an address, or by e-mail. */
export function ownerDataToShow(
  bill: SmartBill,
  { formatters, texts, validators }: SmartBillContextValue['config'],
): Detail[] {
  // A bill without a client still gives rows, with their values undefined.
  const client = bill.client ?? {}
  const { account_address, adherence_to_digital_bill: isDigital, client_number, postal_address } = client
  // Shared by the location row and the postal one. The postal address is added as a description
  // when it differs from the account's, so the same address isn't written twice in a row.
  const addresses = {
    mainText: account_address,
    mainTextDescription: postal_address === account_address ? undefined : postal_address,
  }
  // The client number appears here when showNisNumber is false and in MeasurementInfo when it is
  // true, so the two conditions must stay opposite. For delivery, true leaves the e-mail row,
  // false the postal row.
  const rows: (Detail | false)[] = [
    {
      ...addresses,
      icon: 'LocationIcon',
      secondaryText: texts.accountAddress,
      tooltipMessage: texts.locationTooltip,
    },
    {
      icon: 'HolderIcon',
      mainText: client.holder_name,
      secondaryText: texts.holderName,
      tooltipMessage: texts.holderNameTooltip,
    },
    !validators.showNisNumber(bill) && {
      icon: 'AccountIcon',
      mainText: client_number && formatters.clientNumberFormatter(client_number),
      secondaryText: texts.clientNumber,
      tooltipMessage: texts.clientNumberTooltip,
    },
    {
      icon: 'TaxIcon',
      mainText: client.iva_condition,
      secondaryText: texts.ivaCondition,
      tooltipMessage: texts.ivaConditionTooltip,
    },
    // Where the backend doesn't say how the bills are sent, both ways are shown.
    isDigital !== false && {
      icon: 'EmailIcon',
      mainText: client.email_digital_bill,
      secondaryText: texts.emailDigitalBill,
      tooltipMessage: texts.emailDigitalBillTooltip,
    },
    !isDigital && {
      ...addresses,
      icon: 'MailIcon',
      secondaryText: texts.postalAddress,
      tooltipMessage: texts.mailAddressTooltip,
    },
  ]
  return rows.filter((row) => row !== false)
}

export function OwnerData({ bill }: StepProps) {
  const { config } = useSmartBill()
  return (
    <Card title={config.texts.clientDataTitle}>
      {ownerDataToShow(bill, config).map((row) => (
        <IconAndDetails key={row.secondaryText} {...row} />
      ))}
      {bill.client?.adherence_to_digital_bill ? <DigitalBillAdherenceBadge /> : null}
    </Card>
  )
}
