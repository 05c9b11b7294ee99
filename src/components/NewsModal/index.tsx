/*
 * Shows the news from the store one at a time in a modal. NewsModal decides whether there is
 * anything to show, and NewsDialog keeps the position and the checkbox for as long as it is
 * mounted. An item is drawn either as a bare picture or as a page with header, text and checkbox,
 * and both forms share the step controls and the way of closing. Closing dispatches closeNews and,
 * if the box is ticked, stores the ids of the whole list.
 */
import { useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import { QVCheckBox, QVIcon, QVLabel, QVModal, WINDOW_HEIGHT } from '@kit'

import { headerArea, PICTURE_HEIGHT, pictureHeader, pictureOnly } from '@app/components/dialogStyles'
import { PageSteps } from '@app/components/PageSteps'
import { Page } from '@app/components/PageSteps/Page'
import { AppColors } from '@app/components/theme/colors'
import { useImageRatio } from '@app/components/useImageRatio'
import { t } from '@app/i18n'
import { ID_CONSTANTS, TEST_IDS } from '@app/navigation/testIds'
import type { NewsItem } from '@app/services/newsService'
import { userConfigStorage } from '@app/services/storage'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/news/actions'

import { getShownNews, readTitle } from './newsList'

/** The distributor's news, after signing in. */
export function NewsModal() {
  const visible = useAppSelector((state) => state.news.newsVisible)
  const news = useAppSelector((state) => state.news.newsToShow)
  const shown = getShownNews(news)
  // Each showing is a dialog of its own, so that it begins with the first of the news.
  return visible && shown.length > 0 ? <NewsDialog news={shown} /> : null
}

function NewsDialog({ news }: { news: NewsItem[] }) {
  const dispatch = useAppDispatch()
  const [activeIndex, setActiveIndex] = useState(0)
  // Belongs to the dialog and not to one item, so a tick survives moving between the news.
  const [neverShowAgain, setNeverShowAgain] = useState(false)
  // Keeps the index inside a list that has become shorter: with index 3 and two items left,
  // Math.min gives 1, the last one. An empty list would give -1 and no item, which the length
  // check in NewsModal rules out.
  const item = news[Math.min(activeIndex, news.length - 1)]
  // Only a picture that stands alone needs its ratio, so other items pass undefined. The hook
  // itself must run for both forms and therefore comes before the early return.
  const [ratio, handlePictureLoad] = useImageRatio(item.image_only ? item.image_url : undefined)

  // The dispatch comes first, so closing doesn't wait for the storage. The stored ids include news
  // that the customer never moved on to.
  const handleClose = () => {
    dispatch(actionCreators.closeNews())
    if (!neverShowAgain) return
    // Where it can't be stored, the news show again next time.
    userConfigStorage.setViewedNews(news.map(({ id }) => id)).catch(() => undefined)
  }

  const steps = (
    <PageSteps
      activeIndex={activeIndex}
      ids={TEST_IDS.newsModal}
      onClose={handleClose}
      onMove={setActiveIndex}
      total={news.length}
    />
  )

  if (item.image_only) {
    // There is no checkbox in this form, but a tick made on another item still counts when closing
    // from here. Until the picture's ratio is known, PICTURE_HEIGHT holds its place. A single item
    // is drawn without the step controls.
    return (
      <QVModal
        {...dialogProps}
        visible
        onRequestClose={handleClose}
        closeButtonVariant="filled"
        style={pictureOnly}
      >
        <Image
          key={item.id}
          onLoad={handlePictureLoad}
          source={{ uri: item.image_url }}
          style={[styles.picture, ratio ? { aspectRatio: ratio } : { height: PICTURE_HEIGHT }]}
        />
        {news.length > 1 ? <View style={styles.stepsUnderPicture}>{steps}</View> : null}
      </QVModal>
    )
  }

  // The ScrollView is keyed by item, so each text starts at its top and not where the previous one
  // was scrolled to.
  return (
    <QVModal
      {...dialogProps}
      visible
      onRequestClose={handleClose}
      closeButtonVariant={item.image_url ? 'filled' : undefined}
      imageComponent={
        item.image_url ? (
          <Image resizeMode="cover" source={{ uri: item.image_url }} style={styles.header} />
        ) : (
          <QVIcon name="IconInfoCircle" size={100} colorTheme="light" shade="01" />
        )
      }
      imageStyles={[headerArea, { backgroundColor: AppColors.actionAccent04 }]}
      style={pictureHeader}
    >
      <Page>
        <QVLabel variant="subtitle1" weight="semibold">
          {readTitle(item.title)}
        </QVLabel>
        <ScrollView key={item.id} bounces={false} style={styles.body}>
          <QVLabel
            withMarkdown
            colorTheme="gray"
            markdownStyles={{ link: { color: AppColors.primary, textDecorationLine: 'underline' } }}
            dataTestId={TEST_IDS.newsModal.description}
          >
            {item.description}
          </QVLabel>
        </ScrollView>
      </Page>
      <QVCheckBox
        title={t('NewsModal:neverShowAgain')}
        value={neverShowAgain}
        onChange={() => setNeverShowAgain(!neverShowAgain)}
        dataTestId={TEST_IDS.newsModal.neverShowAgain}
      />
      {steps}
    </QVModal>
  )
}

/**
 * Shared by both forms and spread first, so that a form's own properties win over these.
 */
const dialogProps = {
  dataTestId: ID_CONSTANTS.NEWS_MODAL,
  closeButtonColorTheme: 'negative',
  disableTouchable: true,
  hideSeparatorBar: true,
  modalBackgroundColor: 'rgba(0, 0, 0, 0.8)',
}

/**
 * The body is capped at half the window's height: a longer text scrolls inside it and doesn't push
 * the checkbox and the steps out of the dialog.
 */
const styles = StyleSheet.create({
  header: { width: '100%', height: PICTURE_HEIGHT },
  body: { maxHeight: WINDOW_HEIGHT / 2 },
  picture: { width: '100%', borderRadius: 15 },
  stepsUnderPicture: { padding: 16 },
})
