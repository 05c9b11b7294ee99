/** The local backend stands in for the services. */
export const geocoderAddress = '/peers/geocode'
export const predictionsAddress = '/peers/places'
export const placeDetailsAddress = '/peers/place'
