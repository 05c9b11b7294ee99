/*
 * Shows placeholder shapes for content being loaded: a simple count of lines, a custom layout, and
 * the state where loading is off and real content is passed as children.
 */
import { QVLabel, QVSkeletonLoader } from '@kit'

import { Sample } from '../Sample'

export function QVSkeletonLoaderPage() {
  // items nests three levels: rows, then columns, then the bars stacked in a column. The first row
  // has a 48 by 48 square, a pair of bars and a short bar; count={2} asks for the layout twice.
  return (
    <>
      <Sample title="Three lines">
        <QVSkeletonLoader count={3} />
      </Sample>
      <Sample title="Rows of columns, twice">
        <QVSkeletonLoader
          alignment="spaceBetween"
          count={2}
          items={[
            [
              [{ height: 48, width: 48 }],
              [{ height: 14 }, { height: 10, width: '60%' }],
              [{ height: 20, width: 60 }],
            ],
            [[{ height: 32, width: 100 }], [{ height: 32, width: 100 }]],
          ]}
        />
      </Sample>
      <Sample title="Not loading">
        <QVSkeletonLoader loading={false}>
          <QVLabel>El contenido</QVLabel>
        </QVSkeletonLoader>
      </Sample>
    </>
  )
}
