/*
 * Fills an empty list's place with a picture, a title and a subtitle, and offers a button when
 * there is an action.
 */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { NoResults } from '@app/components/NoResults'
import { QVButton } from '@kit'

/**
 * The button's text and handler come as one object, so neither can be given without the other.
 */
type Props = { title: string; subtitle: string; action?: { title: string; onPress: () => void } }

export const NoProducts = ({ action, subtitle, title }: Props) => (
  <NoResults
    image={AssetRegistry.Orders.noProducts}
    message={title}
    messageProps={{ variant: 'title3', weight: 'medium' }}
    style={{ flex: 1 }}
    subtitle={subtitle}
    subtitleProps={{ colorTheme: 'gray' }}
  >
    {action ? (
      <QVButton colorTheme="neutral" onPress={action.onPress}>
        {action.title}
      </QVButton>
    ) : null}
  </NoResults>
)
