/*
 * Assembles a card: a raised surface holding a main area with an optional background picture, the
 * header and the body, followed by an optional message and a row of bottom actions. The main area
 * becomes touchable when `mainAction` is given. The loading strategy decides where the skeleton
 * loader is wrapped: around everything inside the surface, around the header and body alone, or
 * nowhere. Props not taken here travel on to `Header` as one object.
 */
import { memo, type ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'

import { QVSkeletonLoader } from '../QVSkeletonLoader'
import { Surface } from '../Surface'
import { IS_WEB } from '../utils/platform'
import { AdditionalMessage } from './AdditionalMessage'
import { BottomActions } from './BottomActions'
import { DEFAULT_LOADER_PROPS, INTERNAL_LOADER_STRATEGY, ROOT_LOADER_STRATEGY } from './constants'
import { Header } from './Header'
import type { QVActionCardProps } from './types'

export type { Adornment, BottomAction, HeaderAction, QVActionCardProps } from './types'

/** A raised card with a header, a body and actions; the whole card can be pressable. */
export const QVActionCard = memo(function QVActionCard({
  children,
  withBodyPadding = true,
  mainAction,
  BackgroundImage,
  backgroundHeight = '100%',
  backgroundWidth = '100%',
  additionalMessage,
  bottomActions = [],
  bottomActionsVariant,
  loading = false,
  loadingProps = DEFAULT_LOADER_PROPS,
  surfaceElevation = 1,
  ...header
}: QVActionCardProps) {
  // These three are read without being removed from `header`, because `Header` needs them as well.
  const { size = 'small', classNames, dataTestId } = header
  // The default is repeated here for callers whose own `loadingProps` leave out `strategy`. The
  // remaining settings go to the skeleton loader, which has no use for the strategy.
  const { strategy = ROOT_LOADER_STRATEGY, ...placeholders } = loadingProps
  const isInternal = strategy === INTERNAL_LOADER_STRATEGY
  // Matches the header's padding, 24 for 'medium' and 16 otherwise, so body and header line up.
  const bodyInset = size === 'medium' ? 24 : 16

  // Called at two levels with conditions that exclude each other, so at most one loader surrounds
  // the content. With a strategy other than 'root' or 'internal', neither call wraps and the
  // content stays visible while loading.
  const withLoader = (content: ReactNode, isWrapped: boolean) =>
    isWrapped ? (
      <QVSkeletonLoader loading={loading} {...placeholders}>
        {content}
      </QVSkeletonLoader>
    ) : (
      content
    )

  // The body has no top padding because the header's bottom padding already separates them.
  // Turning off `withBodyPadding` removes the side insets only; the bottom one stays.
  const headerAndBody = (
    <View style={[styles.content, classNames?.headerAndChildrenContainer]}>
      <Header {...header} />
      {children ? (
        <View
          style={[
            { paddingBottom: bodyInset, paddingHorizontal: withBodyPadding ? bodyInset : 0 },
            classNames?.childrenContainer,
          ]}
        >
          {children}
        </View>
      ) : null}
    </View>
  )

  // Shared by the touchable and the plain variant, so both have the same style, test id and
  // children. The picture comes before the content and is positioned absolutely, so it takes no
  // room in the layout.
  const area = {
    style: [styles.pressable, classNames?.innerContainer],
    testID: dataTestId,
    children: (
      <>
        {BackgroundImage ? (
          <BackgroundImage
            height={backgroundHeight}
            width={backgroundWidth}
            style={[styles.background, classNames?.backgroundImage]}
          />
        ) : null}
        {withLoader(headerAndBody, isInternal)}
      </>
    ),
  }

  // Message and bottom actions lie outside the touchable area, so a press on them isn't a press on
  // the card. Under 'internal' they are hidden while loading, since the loader there covers only
  // header and body. An empty message object counts as no message.
  const card = (
    <>
      {mainAction ? (
        <TouchableOpacity
          {...area}
          // The card holds buttons of its own, which a browser's button element must not.
          accessibilityRole={IS_WEB ? undefined : 'button'}
          activeOpacity={0.6}
          disabled={loading}
          onPress={() => mainAction()}
        />
      ) : (
        <View {...area} />
      )}
      {additionalMessage && Object.keys(additionalMessage).length > 0 && !(isInternal && loading) ? (
        <AdditionalMessage {...additionalMessage} size={size} />
      ) : null}
      {bottomActions.length > 0 && !(isInternal && loading) ? (
        <BottomActions actions={bottomActions} bottomActionsVariant={bottomActionsVariant} />
      ) : null}
    </>
  )

  return (
    <Surface elevation={surfaceElevation} style={[styles.container, classNames?.container]}>
      {withLoader(card, strategy === ROOT_LOADER_STRATEGY)}
    </Surface>
  )
})

/**
 * `overflow: 'hidden'` clips the picture to the rounded corners, and the content's `zIndex` keeps
 * it above the picture.
 */
const styles = StyleSheet.create({
  container: { borderRadius: 8 },
  pressable: { width: '100%', borderRadius: 8, overflow: 'hidden' },
  background: { position: 'absolute' },
  content: { width: '100%', zIndex: 1 },
})
