/** The local backend stands in for the service. */
export const geocoderAddress = '/peers/geocode'
