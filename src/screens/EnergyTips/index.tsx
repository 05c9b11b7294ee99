/*
 * Shows the tips for one place of the home as a carousel with dots, a share action and a dialog
 * for the whole text. The outer screen sets the header title, reads the tips by the place's id and
 * picks between loading, no results and the list. The inner component holds the state of the list:
 * which card is in front, and which tip the dialog shows. EnergyTip draws the cards and reports
 * presses back through callbacks.
 */
import { useCallback, useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { LoadingWrapper } from '@app/components/LoadableWrapper'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { Pagination } from '@app/components/Pagination'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { EnergyTip as Tip } from '@app/services/energyAdvisorService'
import { actionCreators as energyActions } from '@app/store/energyAdvisor/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { Carousel, QVLabel, QVModal, verticalScale } from '@kit'
import { shareText } from '@platform/share'

import { CAROUSEL_HEIGHT, EnergyTip } from './EnergyTip'

/**
 * Adds this route's parameters to the shared map, so that ScreenProps and navigate calls are
 * checked against them.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** The place. */
    EnergyTips: { id: number; name: string }
  }
}

/**
 * Flooring first and doubling after gives an even whole number: a scaled 4.6 becomes 4 and then 8,
 * which halves without a fraction.
 */
const CARDS_SPACING = 2 * Math.floor(verticalScale(4))
const CARDS_VISIBLE_EDGE = 2 * Math.floor(verticalScale(10))
/** With more tips than that, the dots move. */
const PAGING_AMOUNT = 5

/**
 * An empty title falls back to the general word as well, not just a missing one. The share message
 * and the dialog both use this.
 */
const titleOf = ({ title }: Tip) => title || t('EnergyAdvisor:tip')

/**
 * The store links come from the configuration when the message is built, and follow the translated
 * text on lines of their own.
 */
const getShareMessage = (tip: Tip) => {
  const { android, ios } = UtilityConfiguration.base.parameters.general.store_links
  const message = t('EnergyAdvisor:shareMessage', { title: titleOf(tip), description: tip.description })
  return `${message}\niOS: ${ios}\n\nAndroid: ${android}`
}

function Tips({ tips }: { tips: Tip[] }) {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { width } = useWindowDimensions()
  // Follows the carousel through onChange and feeds the dots; setting it doesn't move the
  // carousel.
  const [index, setIndex] = useState(0)
  // Kept apart from isOpen: closing leaves the tip in place, so the dialog still has its title and
  // text while it goes away.
  const [opened, setOpened] = useState<Tip>()
  const [isOpen, setIsOpen] = useState(false)

  const open = (tip: Tip) => {
    setOpened(tip)
    setIsOpen(true)
  }
  // A rejected share ends in a snackbar message, so no rejection is left unhandled.
  const share = (tip: Tip) => {
    shareText(t('EnergyAdvisor:tip'), getShareMessage(tip)).catch(() =>
      dispatch(snackbar.displayError(t('EnergyAdvisor:shareError'))),
    )
  }

  // One tip gets no dots, 2 to 5 get plain ones, and from 6 on the complex form is used.
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      <View style={styles.texts}>
        <QVLabel variant="title3" weight="bold">
          {t('EnergyAdvisor:tipsTitle')}
        </QVLabel>
        <QVLabel colorTheme="gray">{t('EnergyAdvisor:tipsDescription')}</QVLabel>
      </View>
      <Carousel
        contentHeight={CAROUSEL_HEIGHT}
        contentWidth={width}
        items={tips}
        keyExtractor={({ id }) => id}
        renderItem={(tip) => <EnergyTip tip={tip} onSeeMore={() => open(tip)} onShare={() => share(tip)} />}
        spacing={CARDS_SPACING}
        visibleEdge={CARDS_VISIBLE_EDGE}
        onChange={setIndex}
      />
      {tips.length > 1 ? (
        <Pagination
          activeColor={AppColors.primary}
          activeIndex={index}
          isComplex={tips.length > PAGING_AMOUNT}
          quantity={PAGING_AMOUNT}
          total={tips.length}
        />
      ) : null}
      <QVModal
        acceptButton={{ text: t('App:accept'), onPress: () => setIsOpen(false) }}
        title={opened && titleOf(opened)}
        visible={isOpen}
        onRequestClose={() => setIsOpen(false)}
      >
        <QVLabel>{opened?.description}</QVLabel>
      </QVModal>
    </ScrollView>
  )
}

/** How to save energy in one place of the home, a card for each tip. */
export function EnergyTips({ navigation, route }: ScreenProps<'EnergyTips'>) {
  const dispatch = useAppDispatch()
  const {
    energyTips,
    energyTipsError: error,
    energyTipsLoading,
  } = useAppSelector((state) => state.energyAdvisor)
  const { id, name } = route.params
  // A layout effect runs before the screen is painted, so the place's name is in the header from
  // the start.
  useLayoutEffect(() => navigation.setOptions({ title: name }), [name, navigation])
  // Before anything is drawn: the store still holds the tips of the place before.
  const read = useCallback(() => void dispatch(energyActions.getEnergyTips(id)), [dispatch, id])
  // A new id makes a new read, so this runs again when the route's place changes.
  useLayoutEffect(read, [read])

  // An error shows its message with a way to retry. An empty list without an error gets the text
  // for no tips and no retry.
  return (
    <LoadingWrapper loading={energyTipsLoading}>
      <NoResultsWrapper
        error={error || energyTips.length === 0}
        message={error ?? t('EnergyAdvisor:noTips')}
        onRefresh={error ? read : undefined}
      >
        <Tips tips={energyTips} />
      </NoResultsWrapper>
    </LoadingWrapper>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, paddingTop: 24 },
  // In line with the card in front.
  texts: { gap: 4, paddingHorizontal: CARDS_SPACING + CARDS_VISIBLE_EDGE },
})
