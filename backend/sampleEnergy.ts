/** The appliances of the consumption simulator, the rates that it reckons with, and the tips to save energy. */

type Tip = { title: string; content: string }
/**
 * Has either one kWh value or a list of classes with a value each. What is left out here is filled
 * in by sampleCategories, but only for kWh and tips; the other fields stay missing in the answer.
 */
type Appliance = {
  name: string
  kWh?: number
  /**
   * Used in place of kWh: the air conditioner has three classes, and its own kWh goes out as 0.
   */
  classes?: { name: string; kWh: number }[]
  useTemperatureField?: boolean
  /**
   * Set only where it is true, so its absence has to be read as false.
   */
  predefinedValue?: boolean
  tips?: Tip[]
}

/**
 * kWh by efficiency class; A takes the least.
 */
const COOLING = [
  { name: 'A', kWh: 0.82 },
  { name: 'B', kWh: 0.95 },
  { name: 'C', kWh: 1.08 },
]

/**
 * The order matters, because ids come from positions. Add categories and appliances at the end, or
 * the ids of those that follow will shift. Each icon has to be a key of ICONS, or drawIcon finds
 * nothing for its address.
 */
const CATEGORIES: { name: string; title: string; icon: string; appliances: Appliance[] }[] = [
  {
    name: 'climatization',
    title: 'Climatización',
    icon: 'fan',
    appliances: [
      {
        name: 'Aire acondicionado de 3000 frigorías',
        useTemperatureField: true,
        classes: COOLING,
        tips: [
          { title: 'Usalo en 24 °C', content: 'Cada grado menos aumenta el consumo cerca de un 7%.' },
          {
            title: 'Limpiá los filtros',
            content:
              'Con los filtros sucios el equipo trabaja más para enfriar lo mismo. Lavalos una vez por mes.',
          },
        ],
      },
      { name: 'Estufa de cuarzo de dos velas', kWh: 1.2 },
      {
        name: 'Ventilador de pie',
        kWh: 0.09,
        tips: [{ title: 'Apagalo al salir', content: 'Refresca a las personas, no a los ambientes.' }],
      },
    ],
  },
  {
    name: 'kitchen',
    title: 'Cocina',
    icon: 'pot',
    appliances: [
      {
        name: 'Heladera con freezer',
        kWh: 0.055,
        predefinedValue: true,
        tips: [
          { title: 'Dejala respirar', content: 'Separala 15 centímetros de la pared y lejos del horno.' },
        ],
      },
      { name: 'Horno eléctrico', kWh: 1.04 },
      { name: 'Microondas', kWh: 0.64 },
      { name: 'Pava eléctrica', kWh: 2 },
    ],
  },
  {
    name: 'laundry',
    title: 'Lavado y planchado',
    icon: 'washer',
    appliances: [
      { name: 'Lavarropas automático de 5 kg', kWh: 0.18 },
      { name: 'Lavarropas con calentamiento de agua', kWh: 0.88 },
      { name: 'Plancha', kWh: 0.6 },
      { name: 'Secarropas', kWh: 0.9 },
    ],
  },
  {
    name: 'light',
    title: 'Iluminación',
    icon: 'bulb',
    appliances: [
      { name: 'Lámpara LED de 9 W', kWh: 0.009 },
      { name: 'Tubo fluorescente', kWh: 0.04 },
    ],
  },
  {
    name: 'electronics',
    title: 'Electrónica',
    icon: 'screen',
    appliances: [
      { name: 'Computadora de escritorio', kWh: 0.2 },
      { name: 'Consola de juegos', kWh: 0.15 },
      { name: 'Televisor LED de 50"', kWh: 0.09 },
    ],
  },
]

/**
 * Categories count from 1 and appliances from 0: Horno eléctrico, second in the second category,
 * is 201. This leaves room for 100 appliances before ids run into the next category's. The
 * defaults stand before the spread, so an appliance's own kWh and tips replace them. The address
 * given should have no slash at its end, as one is added.
 */
export const sampleCategories = (iconsAddress: string) =>
  CATEGORIES.map(({ icon, appliances, ...category }, index) => ({
    id: index + 1,
    ...category,
    icon: `${iconsAddress}/${icon}.svg`,
    usage: 0,
    selections: [],
    appliances: appliances.map((appliance, position) => ({
      id: (index + 1) * 100 + position,
      kWh: 0,
      tips: [],
      ...appliance,
    })),
  }))

/**
 * One for each stage, by position. Four is the most that a rate has here; a fifth stage would get
 * no colour.
 */
const COLORS = ['#7BC67E', '#F2C94C', '#F2994A', '#EB5757']

/** Where each stage begins, its fixed charge, and its price by kWh. */
const toRates = (stages: readonly [from: number, charge: number, price: number][]) =>
  stages.map(([from, charge, price], index) => ({
    name: `R${index + 1}`,
    color: COLORS[index],
    range: [from, stages[index + 1]?.[0] ?? 'Infinity'],
    charge: [{ value: charge }],
    variableCharge: [{ value: price }],
    bonification: [{ city: 'GBA', is_social_rate: true, value: 500 }],
    maximum_cap: 0.9,
  }))

/**
 * Wraps the stages in a single level without a numeric limit. It returns a list, so it can be all
 * the levels of a rate or be spread among others.
 */
const withoutSubsidy = (stages: Parameters<typeof toRates>[0]) => [
  { name: 'high_subsidies', consumptionLimit: '', rates: toRates(stages) },
]

/**
 * Found by the account's normalized_rate. Each stage ends where the next begins, so starts must
 * rise: those of T1R give 0 to 150, 150 to 325, 325 to 500, and 500 onwards. The last end is the
 * text 'Infinity', because JSON would turn the number into null. A level's limit is separate from
 * its stages: low_subsidies stops at 350 although its stages go past 500.
 */
export const consumptionLevels = [
  {
    rate: 'T1R',
    levels: [
      ...withoutSubsidy([
        [0, 1100, 76],
        [150, 1500, 78],
        [325, 2600, 104],
        [500, 4200, 118],
      ]),
      {
        name: 'low_subsidies',
        consumptionLimit: 350,
        standardizedVariableCharge: 18,
        rates: toRates([
          [0, 900, 62],
          [150, 1200, 66],
          [325, 1800, 80],
          [500, 3100, 84],
        ]),
      },
      {
        name: 'medium_subsidies',
        consumptionLimit: 250,
        standardizedVariableCharge: 12,
        rates: toRates([
          [0, 1000, 70],
          [150, 1400, 72],
          [325, 2200, 92],
          [500, 3700, 100],
        ]),
      },
    ],
  },
  {
    rate: 'T2',
    levels: withoutSubsidy([
      [0, 5000, 71.5],
      [1000, 7800, 74],
    ]),
  },
  { rate: 'T3', levels: withoutSubsidy([[0, 40000, 55]]) },
]

/**
 * Tips are pairs read by position, title first, unlike the simulator's, which are objects.
 */
type Place = { name: string; icon: string; tips: [title: string, description: string][] }

/**
 * Tips by room, apart from those of the appliances. The icons are shared with the simulator and
 * come from the same ICONS keys. A place may have no tips at all, as Jardín does, so a screen has
 * to cope with an empty list.
 */
export const PLACES: Place[] = [
  {
    name: 'Cocina',
    icon: 'pot',
    tips: [
      ['Heladera', 'Abrila lo menos posible y no guardes comida caliente.'],
      [
        'Horno eléctrico',
        'Aprovechá el calor: apagalo diez minutos antes de que termine la cocción y no abras la puerta para mirar, porque cada vez que la abrís pierde una cuarta parte de la temperatura. Si vas a cocinar varias cosas, hacelas una detrás de la otra para no tener que calentarlo de nuevo, y usá fuentes de vidrio o cerámica, que guardan mejor el calor.',
      ],
      ['Pava eléctrica', 'Calentá solo el agua que vayas a usar.'],
      ['', 'Tapá las ollas: se cocina más rápido y con menos energía.'],
      ['Microondas', 'Para porciones chicas gasta mucho menos que el horno.'],
      ['Lavavajillas', 'Usalo con la carga completa y en el programa económico.'],
    ],
  },
  {
    name: 'Living',
    icon: 'screen',
    tips: [
      ['Modo de espera', 'Desenchufá los equipos que no uses: en espera también consumen.'],
      ['Luz natural', 'Abrí las cortinas de día y pintá las paredes de colores claros.'],
    ],
  },
  {
    name: 'Dormitorio',
    icon: 'fan',
    tips: [['Aire acondicionado', 'Usalo en 24 °C y cerrá puertas y ventanas.']],
  },
  {
    name: 'Lavadero',
    icon: 'washer',
    tips: [['Lavarropas', 'Lavá con agua fría y con la carga completa.']],
  },
  { name: 'Jardín', icon: 'bulb', tips: [] },
]

/**
 * Path data for a 24 by 24 box. The shapes are drawn as lines without fill, so a new one has to be
 * made of strokes.
 */
const ICONS: Record<string, string> = {
  bulb: 'M9 18h6M10 21h4M12 3a6 6 0 0 0-3.5 10.9c.6.5 1 1.3 1 2.1h5c0-.8.4-1.6 1-2.1A6 6 0 0 0 12 3z',
  fan: 'M12 12c-4-1-5-8-1-8 3 0 2 5 1 8zM12 12c3-3 9-1 7 3-2 2-5-1-7-3zM12 12c0 4-5 8-7 5-1-3 4-4 7-5z',
  pot: 'M5 10h14v7a3 3 0 0 1-3 3H8a3 3 0 0 1-3-3zM2 12h3M19 12h3M4 7h16M10 4h4',
  screen: 'M3 5h18v12H3zM8 21h8M12 17v4',
  washer: 'M5 3h14v18H5zM8 6h2M12 17.5a4 4 0 1 0 0-8 4 4 0 0 0 0 8z',
}

/**
 * Looks only at the record's own keys. A plain lookup would also find inherited names such as
 * 'toString' and put a function into the path. An unknown name gives undefined, which the caller
 * has to handle.
 */
export const drawIcon = (name: string): string | undefined =>
  Object.hasOwn(ICONS, name)
    ? `<svg xmlns="http://www.w3.org/2000/svg" width="48" height="48" viewBox="0 0 24 24" fill="none" stroke="#1B444F" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"><path d="${ICONS[name]}"/></svg>`
    : undefined
