/*
 * Checks when a stored chat is resumed, by the age of its last message and the storage switch.
 */
import dayjs from 'dayjs'

import { UtilityConfiguration } from '@app/config'

import { shouldSendActivities } from './retention'

const { messageStorage } = UtilityConfiguration.pemoChatbot.parameters
/**
 * A copy, since the tests change the shared object in place.
 */
const before = { ...messageStorage }
afterEach(() => Object.assign(messageStorage, before))

const ago = (minutes: number) => dayjs().subtract(minutes, 'minute').toISOString()

// Whole hours count: 6:59 is 6 and passes, 7:00 is 7 and fails.
it.each([
  { last: ago(6 * 60 + 59), enabled: true, goesOn: true },
  { last: ago(7 * 60), enabled: true, goesOn: false },
  { last: undefined, enabled: true, goesOn: false },
  { last: ago(1), enabled: false, goesOn: false },
])('a chat goes on: $goesOn (last message $last, storage $enabled)', ({ last, enabled, goesOn }) => {
  messageStorage.enabled = enabled
  expect(shouldSendActivities([{ timestamp: ago(0) }, { timestamp: last }])).toBe(goesOn)
})
