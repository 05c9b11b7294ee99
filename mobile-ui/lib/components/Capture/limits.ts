/** What an album of `count` photos still takes, by the greatest number allowed; none without a number. */
export function getLimits(count: number, maxImages?: number) {
  const isOnlyOnePicture = maxImages === 1 && count === 1
  return {
    isOnlyOnePicture,
    isItPossibleToAddAnotherPhoto: !isOnlyOnePicture && maxImages !== undefined && count <= maxImages,
    numberOfPhotosInTheAlbumHasExceeded: count === maxImages,
  }
}
