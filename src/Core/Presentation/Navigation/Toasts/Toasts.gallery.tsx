import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Toast } from '#/Core/Frame/Contracts/navigation';
import { CoreRoutes } from '#/Core/Frame/Navigation/CoreRoutes';
import { submitRouteParams } from '#/Core/Frame/Navigation/routeRegistry';
import type { Gallery } from '#/Core/Presentation/Components/Kit/gallery';
import { API_URL } from '#/Platform/Device/environment';
import { ToastView } from './ToastView';

const toasts: Toast[] = [
  { id: 'booked', type: 'success', text: 'Your place is booked' },
  { id: 'late', type: 'warning', icon: 'kq-clock-time-start-at', text: 'The class begins in ten minutes' },
  {
    id: 'full',
    type: 'error',
    image: `${API_URL}/files/leaf.svg`,
    text: 'The class is full. Shall we tell you when a place is free again?',
    interactions: [
      { action: 'yes', type: 'dense', text: 'Tell me' },
      { action: 'no', type: 'dense', text: 'No' },
    ],
    timestamp: '18:04',
  },
  { id: 'plain', type: 'note' as 'success', text: 'Of a type without looks' },
];

function Toasts() {
  useEffect(() => submitRouteParams(CoreRoutes.toast, toasts), []);
  return (
    <View style={styles.place}>
      <ToastView />
    </View>
  );
}

export const gallery: Gallery = { title: 'Toasts', states: { 'of every type': Toasts } };

const styles = StyleSheet.create({ place: { height: 420, marginHorizontal: -33 } });
