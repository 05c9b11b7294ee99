/*
 * Shows the components that lie on, between or above other content: raised surfaces, separators,
 * counters, a dialog, an overlay, transitions and snackbars. The static samples map over a list of
 * values to put the variants next to each other. Where something has to open and close, a Hold
 * passes a value and its setter to its child function, and the sample hands both to the component,
 * so that the component asks to be closed and the sample decides. The page itself has no state.
 */
import { View } from 'react-native'

import {
  IconBadge,
  Modal,
  Overlay,
  QVButton,
  QVIcon,
  QVLabel,
  SeparatorBar,
  Snackbar,
  Surface,
  TransitionText,
  TransitionView,
} from '@kit'

import { Hold, Sample } from '../Sample'

/**
 * The const assertion keeps the four words as literal types instead of widening them to string, so
 * each one can be passed as an alert. They also serve as the keys of the snackbars.
 */
const ALERTS = ['info', 'success', 'warning', 'error'] as const

/**
 * Dialog, overlay and transitions each have a Hold of their own, so opening one leaves the others
 * as they are. The dialog's two buttons and its dismissal all end in setVisible(false), while the
 * overlay has no button and relies on onDismiss. The transitions start visible, and one press
 * turns both of them. The snackbars are visible all the time, each in a box 72 high.
 */
export function SurfacesPage() {
  return (
    <>
      <Sample style={{ gap: 20, padding: 12, backgroundColor: '#F6F7F8' }} title="Surface">
        {[0, 1, 2, 3, 4].map((elevation) => (
          <Surface key={elevation} elevation={elevation} style={{ padding: 16, borderRadius: 8 }}>
            <QVLabel>Elevation {elevation}</QVLabel>
          </Surface>
        ))}
        <Surface elevation={2} position="top" style={{ padding: 16 }}>
          <QVLabel>At the bottom of a screen</QVLabel>
        </Surface>
      </Sample>
      <Sample title="Separators">
        <SeparatorBar />
        <SeparatorBar colorTheme="light" shade="05" />
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <QVLabel>Uno</QVLabel>
          <SeparatorBar style={{ width: 1 }} />
          <QVLabel>Dos</QVLabel>
        </View>
      </Sample>
      <Sample row style={{ padding: 16, gap: 40 }} title="Counter on an element">
        {[0, 7, 128].map((count) => (
          <IconBadge
            key={count}
            badgeLabel={count}
            mainElement={<QVIcon name="IconBell" size={32} />}
            visible
          />
        ))}
      </Sample>
      <Sample title="Dialog, overlay, transitions and snackbar">
        <Hold initial={false}>
          {(visible, setVisible) => (
            <>
              <QVButton onPress={() => setVisible(true)}>Dialog</QVButton>
              <Modal
                acceptButton={{ title: 'Aceptar', onPress: () => setVisible(false) }}
                cancelButton={{ title: 'Cancelar', onPress: () => setVisible(false) }}
                dismissable
                title="¿Eliminar el archivo?"
                visible={visible}
                onDismiss={() => setVisible(false)}
              >
                <QVLabel>Vas a tener que adjuntarlo de nuevo para terminar el trámite.</QVLabel>
              </Modal>
            </>
          )}
        </Hold>
        <Hold initial={false}>
          {(visible, setVisible) => (
            <>
              <QVButton onPress={() => setVisible(true)}>Overlay</QVButton>
              <Overlay
                dismissable
                global
                style={{ justifyContent: 'flex-end' }}
                visible={visible}
                onDismiss={() => setVisible(false)}
              >
                <Surface style={{ padding: 24 }}>
                  <QVLabel>Contenido</QVLabel>
                </Surface>
              </Overlay>
            </>
          )}
        </Hold>
        <Hold<boolean> initial>
          {(visible, setVisible) => (
            <View style={{ minHeight: 110, gap: 8 }}>
              <QVButton onPress={() => setVisible(!visible)}>Transition</QVButton>
              <TransitionText big text="Un título" visible={visible} />
              <TransitionView transition="slide" visible={visible}>
                <QVLabel>Y su contenido</QVLabel>
              </TransitionView>
            </View>
          )}
        </Hold>
      </Sample>
      {ALERTS.map((alert) => (
        <View key={alert} style={{ height: 72 }}>
          <Snackbar alert={alert} message="No pudimos cargar tus facturas. Probá de nuevo." visible />
        </View>
      ))}
    </>
  )
}
