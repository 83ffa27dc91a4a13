import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { waitTimeout } from '#/Core/Frame/Timing/waitTimeout';
import { PrimaryButtonView } from '../Buttons/PrimaryButtonView';
import { TertiaryButtonView } from '../Buttons/TertiaryButtonView';
import { DarkGround, type Gallery } from '../Kit/gallery';
import { LoadingView } from '../Progress/LoadingView';
import { H4View, ParagraphView, SmallView } from '../Texts/typographicViews';
import { InlineModalView } from './InlineModalView';
import { LoadingPopUpView } from './LoadingPopUpView';
import { ModalView } from './ModalView';

const paragraph = 'Your place is kept until ten minutes before the beginning. After that it goes to the waiting list.';

/** Something to cover, with a button that shows the overlay for a while. */
function Covered({ time, children }: { time: number; children: (visible: boolean) => ReactNode }) {
  const [visible, setVisible] = useState(false);
  const show = async () => {
    setVisible(true);
    await waitTimeout(time);
    setVisible(false);
  };
  return (
    <View style={styles.covered}>
      <ParagraphView>{paragraph}</ParagraphView>
      <PrimaryButtonView text={`Show for ${time} ms`} onPress={() => void show()} />
      {children(visible)}
    </View>
  );
}

function Dialog({ paragraphs }: { paragraphs: number }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <PrimaryButtonView text={`Open with ${paragraphs}`} onPress={() => setVisible(true)} />
      <ModalView visible={visible} cardStyle={styles.card}>
        <H4View>Before you cancel</H4View>
        {Array.from({ length: paragraphs }, (_, index) => (
          <ParagraphView key={index}>{paragraph}</ParagraphView>
        ))}
        <TertiaryButtonView text="Close" onPress={() => setVisible(false)} />
      </ModalView>
    </>
  );
}

export const gallery: Gallery = {
  title: 'Overlays',
  states: {
    'loading rings': () => <LoadingView />,
    'with a text below': () => (
      <LoadingView containerStyle={styles.centred}>
        <SmallView>Looking for free places ...</SmallView>
      </LoadingView>
    ),
    'on dark ground': () => (
      <DarkGround>
        <LoadingView />
      </DarkGround>
    ),
    'while something loads': () => (
      <View style={styles.covered}>
        <ParagraphView>{paragraph}</ParagraphView>
        <LoadingPopUpView visible />
      </View>
    ),
    'loading pop-up': () => <Covered time={2000}>{(visible) => <LoadingPopUpView visible={visible} />}</Covered>,
    'stays for a second when it was short': () => (
      <Covered time={100}>
        {(visible) => (
          <InlineModalView visible={visible} delayHide={500} containerStyle={styles.message}>
            <SmallView>Saved</SmallView>
          </InlineModalView>
        )}
      </Covered>
    ),
    'without shadow': () => (
      <View style={styles.covered}>
        <InlineModalView visible noShadow containerStyle={styles.message}>
          <SmallView>Saved</SmallView>
        </InlineModalView>
      </View>
    ),
    dialog: () => <Dialog paragraphs={1} />,
    'dialog that scrolls': () => <Dialog paragraphs={20} />,
  },
};

const styles = StyleSheet.create({
  centred: { alignItems: 'center', gap: 8 },
  covered: { minHeight: 140, gap: 12 },
  message: { padding: 20 },
  card: { maxWidth: 480 },
});
