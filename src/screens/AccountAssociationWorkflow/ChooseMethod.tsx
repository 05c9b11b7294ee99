/*
 * Offers the association methods as cards and binds the pick to `ACCOUNT_METHOD_FIELD` of the
 * association form. `FormField` hands `draw` the input and the error: the input goes on to the
 * cards, the error stands below them as an alert.
 */
import { View } from 'react-native'

import {
  ACCOUNT_ASSOCIATION_FORM,
  ACCOUNT_METHOD_FIELD,
  associationMethods,
} from '@app/components/accounts/association/methods'
import { MethodSelectionCards } from '@app/components/accounts/MethodSelectionCards'
import { FormField } from '@app/components/forms/FormField'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVLabel } from '@kit'
import { required } from '@common/validators'

/**
 * Made once, outside the component, so that the field gets the same array at each render. The
 * message is therefore translated when the module loads.
 */
const rules = [required(t('Forms:requiredField'))]

/** By what the customer wants their supplies looked up. */
export function ChooseAccountAssociationMethod({ currentStep }: { currentStep: number }) {
  return (
    <FormField
      name={ACCOUNT_METHOD_FIELD}
      validate={rules}
      draw={({ error, ...input }) => (
        <View style={{ gap: 16 }}>
          <MethodSelectionCards
            currentStep={currentStep}
            dataTestId={TEST_IDS.AccountAssociationWorkflow.selectAssociationMethod}
            formName={ACCOUNT_ASSOCIATION_FORM}
            input={input}
            options={associationMethods}
          />
          {error ? (
            <QVLabel accessibilityRole="alert" colorTheme="error">
              {error}
            </QVLabel>
          ) : null}
        </View>
      )}
    />
  )
}
