import { type ReactElement, useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'

import { PageSteps } from '@app/components/PageSteps'
import { Page } from '@app/components/PageSteps/Page'
import { ID_CONSTANTS, TEST_IDS } from '@app/navigation/testIds'
import { userConfigStorage } from '@app/services/storage'
import { QVCheckBox, QVLabel, QVModal } from '@kit'

export type WalkthroughPage = { title: string; description: string; image?: ReactElement }

type Props = {
  pages: readonly WalkthroughPage[]
  /** Where the device notes that the customer doesn't want to see this again, and what. */
  walkthroughKey: string
  walkthroughId: string
  /** Offers never to show this again: on the last page, or on every one. */
  checkBoxLabel?: string
  showAlwaysCheckbox?: boolean
  continueLabel?: string
  withMarkdown?: boolean
  /** The cross may stand on a picture. */
  closeButtonColorTheme?: string
  /** A share of the screen: pages of different lengths must not make the card jump. */
  minHeight?: number
  /** Told whether the customer went through to the last page, and which one was in front. */
  onClose?: (read: boolean, page: number) => void
}

const ids = TEST_IDS.walkthrough

/** Introduces a screen in a few pages. Only its own buttons close it. */
export function Walkthrough({
  pages,
  walkthroughKey,
  walkthroughId,
  checkBoxLabel,
  showAlwaysCheckbox = false,
  continueLabel,
  withMarkdown = false,
  closeButtonColorTheme,
  minHeight,
  onClose,
}: Props) {
  const { height } = useWindowDimensions()
  const [visible, setVisible] = useState(true)
  const [activeIndex, setActiveIndex] = useState(0)
  const [neverShowAgain, setNeverShowAgain] = useState(false)
  const page = pages[activeIndex]
  const isLast = activeIndex === pages.length - 1

  const close = (read: boolean) => {
    setVisible(false)
    onClose?.(read, activeIndex)
    // Where it can't be noted, the pages show again next time.
    if (neverShowAgain) userConfigStorage.setViewedOB(walkthroughKey, walkthroughId).catch(() => undefined)
  }

  if (!page) return null
  return (
    <QVModal
      closeButtonColorTheme={closeButtonColorTheme}
      dataTestId={ID_CONSTANTS.WALKTHROUGH}
      disableTouchable
      hideSeparatorBar
      imageComponent={page.image}
      modalStyles={
        minHeight === undefined ? undefined : { innerContainer: { minHeight: minHeight * height } }
      }
      onRequestClose={() => close(false)}
      style={styles}
      visible={visible}
    >
      <Page>
        <QVLabel
          accessibilityRole="header"
          dataTestId={ids.title}
          variant="subtitle1"
          weight="bold"
          withMarkdown={withMarkdown}
        >
          {page.title}
        </QVLabel>
        <QVLabel colorTheme="gray" dataTestId={ids.description} withMarkdown={withMarkdown}>
          {page.description}
        </QVLabel>
      </Page>
      {checkBoxLabel && (showAlwaysCheckbox || isLast) ? (
        <QVCheckBox
          dataTestId={ids.checkbox}
          onChange={() => setNeverShowAgain(!neverShowAgain)}
          title={checkBoxLabel}
          value={neverShowAgain}
        />
      ) : null}
      <PageSteps
        activeIndex={activeIndex}
        continueLabel={continueLabel}
        ids={ids}
        onClose={() => close(true)}
        onMove={setActiveIndex}
        total={pages.length}
      />
    </QVModal>
  )
}

// A page's picture is more than the icon that dialogs have room for.
const styles = StyleSheet.create({ imageContainer: { height: 'auto', marginBottom: 0 } })
