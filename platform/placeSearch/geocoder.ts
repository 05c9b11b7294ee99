export const geocoderAddress = 'https://maps.googleapis.com/maps/api/geocode/json'
