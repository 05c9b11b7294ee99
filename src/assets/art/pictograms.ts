/*
 * Joins the icon family with further pictograms into one table, and derives from it the type of
 * the names that may be asked for. Each own entry is a single path string that may hold several
 * separate strokes, each begun by its own M.
 */
import { iconFamily } from './iconFamily'

// Pictograms that the icon family lacks, on the same grid of 24 by 24 and in the same line.
const own = {
  meter:
    'M7 3h10a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM8.5 6.500h7v3.500h-7zM12.5 12l-1.5 2h2l-1.5 2M9 18v3M15 18v3',
  'meter-estimated':
    'M12 18H7a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v6M8.5 6.500h7v3.500h-7zM9 18v3M14.5 16.500c1-1.3 2-1.3 3 0s2 1.3 3 0M14.5 20c1-1.3 2-1.3 3 0s2 1.3 3 0',
  pylon: 'M7 21L11 3h2l4 18M5 8h14M4 13h16M5 8v1.5M19 8v1.5M4 13v1.5M20 13v1.5M8.8 13L17 21M15.2 13L7 21',
  'phone-flame':
    'M5 4h4l2 5-2.5 1.5a11 11 0 0 0 5 5L15 13l5 2v4a2 2 0 0 1-2 2A16 16 0 0 1 3 6a2 2 0 0 1 2-2M17.2 2c0 2-1.2 2.7-2.1 3.7-.7 .8-1.1 1.5-1.1 2.4a3.5 3.5 0 0 0 7 0c0-1.1-.6-2.2-1.2-2.9-.6 .9-1 1.1-1.6 1.1 .6-1.5 .2-3.3-1-4.3z',
  'power-exceeded': 'M10 4L4 13h5l-1 7 6-9H9l1-7M18.5 20V9M15.5 12l3-3 3 3M15.5 5h6',
  'receipt-bolt':
    'M5 21V5a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v16l-3-2-2 2-2-2-2 2-2-2-3 2M12.8 6.500L9.8 11h4.400l-3 4.5',
  'chart-histogram-solid':
    'M3 20a1 1 0 0 1 1-1h16a1 1 0 0 1 0 2H4a1 1 0 0 1-1-1zM5 12h2a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zM11 8h2a1 1 0 0 1 1 1v7a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1V9a1 1 0 0 1 1-1zM17 4h2a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1z',
  'package-solid':
    'M12.5 2.300l7.5 4.2-8 4.5-8-4.5 7.5-4.200a1 1 0 0 1 1 0zM3 8.200l8 4.500v9l-7.5-4.200a1 1 0 0 1-.5-.9zM21 8.200v8.400a1 1 0 0 1-.5.9L13 21.700v-9z',
  'tools-solid':
    'M7.3 2.700a6 6 0 0 1 7.8 7.800l6 6a3.2 3.2 0 0 1-4.6 4.600l-6-6a6 6 0 0 1-7.8-7.800L6 10.6 10.6 6z',
}

/**
 * The own drawings are spread last, so one that shares its name with an icon of the family
 * replaces it without any error.
 */
export const pictograms = { ...iconFamily, ...own }

/**
 * Follows the joined table: an entry added to either source becomes a valid name, and removing one
 * makes its typed uses fail to compile.
 */
export type PictogramName = keyof typeof pictograms
