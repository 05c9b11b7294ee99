/*
 * Renders a gallery page of loading indicators: a spinner with and without a message, bare
 * spinners in several sizes and colours, a three-dot form, and a loader wrapped around content.
 * The first samples are static. The last one takes its flag from Hold, which hands its render
 * function a value and a setter, so one button both shows and flips the state.
 */
import { View } from 'react-native'

import { Hold, Sample } from '../Sample'

import { Loading, QVButton, QVLabel, QVLoading, QVTextInput } from '@kit'

export function QVLoadingPage() {
  // The wrapped text field gets no value from the page, so what is typed lives below QVLoading;
  // preventUnmount is what the sample relies on to keep it while loading toggles.
  return (
    <>
      <Sample title="Spinner, with a message">
        <QVLoading loading />
        <QVLoading loading message="Estamos buscando tus facturas" size={48} />
      </Sample>
      <Sample row title="Sizes and colours">
        <Loading size={24} thickness={2} />
        <Loading color="#E80C2C" size={40} />
        <Loading color="#0D6759" size={40} thickness={6} />
      </Sample>
      <Sample title="Three dots">
        <View style={{ height: 200 }}>
          <QVLoading loading useUtilityLoading />
        </View>
      </Sample>
      <Sample title="Over content that stays mounted">
        <Hold initial={false}>
          {(loading, setLoading) => (
            <>
              <QVButton onPress={() => setLoading(!loading)}>{loading ? 'Mostrar' : 'Cargar'}</QVButton>
              <QVLoading loading={loading} preventUnmount size={40}>
                <QVTextInput placeholder="Lo escrito se conserva" version="V1" />
                <QVLabel>Contenido</QVLabel>
              </QVLoading>
            </>
          )}
        </Hold>
      </Sample>
    </>
  )
}
