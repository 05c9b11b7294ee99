/**
 * The Google Maps web services that place searches and lookups are sent to.
 */
export const geocoderAddress = 'https://maps.googleapis.com/maps/api/geocode/json'
export const predictionsAddress = 'https://maps.googleapis.com/maps/api/place/autocomplete/json'
export const placeDetailsAddress = 'https://maps.googleapis.com/maps/api/place/details/json'
