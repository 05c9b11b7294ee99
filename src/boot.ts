/**
 * What every other module may read while it loads: the texts, then the configuration, then the number locales,
 * which take the currency and the locale from it. Loaded before the kit, the store and the screens.
 */
import '@app/i18n'
import '@app/config'
import '@app/i18n/numbers'
