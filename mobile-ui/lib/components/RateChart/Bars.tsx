/*
 * Draws the coloured bars of a rate in one of two ways. With stage cells, the width of a stage
 * depends on how many parts it has, and its parts share it equally. Without them, the parts of all
 * stages lie in a single row and their widths follow their ranges of consumption.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '../QVLabel'
import { getStageWidth, getSubStageWidth, SUB_STAGE_MARGIN } from './geometry'
import type { RateStagesTypes, StageType, SubStageType } from './types'

/**
 * The chart also takes this as the height of the bars until they have been measured.
 */
export const BAR_HEIGHT = 33

/** For data without a colour of its own. */
const PLAIN_COLOR = '#A8A8A8'

/**
 * The margin is taken out of `width`, not added to it, so widths that sum to 100 still fill the
 * row exactly.
 */
type BarProps = { subStage: SubStageType; width: number; margin?: number }

/** `width` and `margin` are percent of the row. */
const SubStage = ({ subStage, width, margin = SUB_STAGE_MARGIN }: BarProps) => (
  <View
    style={{
      height: BAR_HEIGHT,
      width: `${Math.max(width - margin, 0)}%`,
      marginRight: `${margin}%`,
      backgroundColor: subStage.color || PLAIN_COLOR,
    }}
  />
)

/**
 * A lone stage gets no heading, as there is nothing to tell it from. Of three parts each has
 * 33.33%: the first two give 0.3 of it to their margin, the last one keeps it all.
 */
function Stage({ stage, stages }: { stage: StageType; stages: RateStagesTypes }) {
  const subStages = stage.sub_rate_stages
  return (
    <View style={[styles.stage, { width: `${getStageWidth(stage, stages)}%` }]}>
      {stages.length > 1 ? (
        <View style={styles.group}>
          <QVLabel colorTheme="light" variant="small">
            {String(stage.group)}
          </QVLabel>
        </View>
      ) : null}
      <View style={styles.row}>
        {subStages.map((subStage, index) => (
          <SubStage
            key={subStage.category}
            margin={index === subStages.length - 1 ? 0 : SUB_STAGE_MARGIN}
            subStage={subStage}
            width={100 / subStages.length}
          />
        ))}
      </View>
    </View>
  )
}

type Props = { stages: RateStagesTypes; totalRange: number; withoutStages: boolean }

/** The stages side by side; without stage cells their parts lie in one row, as wide as their ranges. */
export function Bars({ stages, totalRange, withoutStages }: Props) {
  if (!withoutStages) {
    return (
      <View style={styles.row}>
        {stages.map((stage) => (
          <Stage key={stage.group} stage={stage} stages={stages} />
        ))}
      </View>
    )
  }
  // Ranges 0–150, 150–325 and 325 upwards with a total of 425 give 35.3%, 41.2% and 23.5%. The key
  // joins group and category, since two stages may use the same category.
  return (
    <View style={styles.row}>
      {stages.flatMap(({ group, sub_rate_stages }) =>
        sub_rate_stages.map((subStage) => (
          <SubStage
            key={`${group}.${subStage.category}`}
            subStage={subStage}
            width={(getSubStageWidth(subStage, totalRange) * 100) / totalRange || 0}
          />
        )),
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%' },
  stage: { flexShrink: 1, marginRight: 2 },
  group: { alignItems: 'center', width: '100%', marginBottom: 6, backgroundColor: '#3A3A3A' },
})
