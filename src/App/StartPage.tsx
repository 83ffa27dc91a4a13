import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, View } from 'react-native';

import { ISetLanguageUseCaseType } from '../Core/Data/Localization/types';
import { fromCore } from '../Core/Frame/Application/fromCore';
import { component } from '../Core/Frame/Binding/component';
import type { MediaQuery } from '../Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '../Core/Frame/Binding/types';
import { IConfigurationRepositoryType } from '../Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType } from '../Core/Frame/Contracts/localization';
import { IProfileRepositoryType, type Profile } from '../Core/Frame/Contracts/session';
import { ICacheDataSourceType, IStorageDataSourceType } from '../Core/Frame/Contracts/storage';
import { useObservable } from '../Core/Frame/Observables/useObservable';
import { startCore } from '../Core/Frame/StartUp/startCore';
import { CoreConfig } from '../Core/Frame/State/CoreConfig';
import { PrimaryButtonView } from '../Core/Presentation/Components/Buttons/PrimaryButtonView';
import { AnimatedImageView } from '../Core/Presentation/Components/Images/AnimatedImageView';
import { AnimatedTextView } from '../Core/Presentation/Components/Texts/AnimatedTextView';
import { H1View, H3View, ParagraphView } from '../Core/Presentation/Components/Texts/typographicViews';
import { TestNavigator } from '../Core/Presentation/Navigation/TestNavigator';
import { PressArea } from '../Platform/PressArea';

/** The keys of the note in both stores. */
const NOTE = 'start_note';

const getStyle = ({ colors }: StyleTheme, media: MediaQuery) =>
  ({
    screen: { flex: 1, backgroundColor: colors?.background_color },
    page: {
      width: '100%',
      maxWidth: 1120,
      alignSelf: 'center',
      padding: 24,
      gap: 24,
      ...media.md({ padding: 48, gap: 48 }),
    },
    columns: { gap: 24, ...media.md({ flexDirection: 'row', alignItems: 'center', gap: 48 }) },
    column: media.md({ flex: 1 }) ?? {},
    picture: { width: '100%', aspectRatio: 4 / 3, borderRadius: 24, overflow: 'hidden' },
    title: { color: colors?.primary_color },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 32 },
    icon: { color: colors?.primary_color },
  }) as const;

/** What the studio's server makes of the application, until its menus are here. */
const StartView = component({ ...CoreConfig, componentName: 'start', style: getStyle })(({
  assets,
  style,
  getAppConfigurationUseCase,
}: BoundProps<typeof getStyle>) => {
  const tree = getAppConfigurationUseCase.configuration.value;
  const { brand_name: brand = 'Lumet', phone, website_url: website } = tree;
  const texts = tree.customer?.texts?.general ?? {};
  const { intro_url: intro, notifications_permission_url: lotus, membership_image_url: room } = assets.images ?? {};
  const [message, setMessage] = useState('');
  const contacts = { 'kq-call': phone, location: website?.replace(/^https?:\/\//, '') };
  return (
    <ScrollView style={style.screen} contentContainerStyle={style.page}>
      <View style={style.columns}>
        <View style={style.column}>
          <AnimatedImageView image={intro} resizeMode="cover" containerStyle={style.picture} />
        </View>
        <View style={style.column}>
          <H1View textStyle={style.title}>{brand}</H1View>
          <H3View>{texts.onWelcomeTitle}</H3View>
          <ParagraphView>{texts.onWelcomeDescription}</ParagraphView>
          {Object.entries(contacts).map(
            ([icon, text]) =>
              text && (
                <View key={icon} style={style.row}>
                  <AnimatedImageView icon={icon} color={style.icon.color} />
                  <AnimatedTextView>{text}</AnimatedTextView>
                </View>
              ),
          )}
        </View>
      </View>
      <View>
        {message !== '' && (
          <View role="alert">
            <AnimatedTextView textStyle={styles.message}>{message}</AnimatedTextView>
          </View>
        )}
        <Languages title={texts.language ?? 'Language'} onEnd={setMessage} />
        <Regions onEnd={setMessage} />
        <Note />
      </View>
      <View style={style.columns}>
        {Object.entries({ lotus, room }).map(([name, image]) => (
          <View key={name} style={style.column}>
            <AnimatedImageView image={image} resizeMode="cover" containerStyle={style.picture} />
          </View>
        ))}
      </View>
    </ScrollView>
  );
});

const screens = [{ name: 'start', component: StartView, options: { headerShown: false, title: 'Lumet' } }];

export function StartPage() {
  // Before any bound view is made: it would start the core by itself, without knowing of a server.
  const [beginning] = useState(() => startCore({ analytics: true }));
  const [hasBegun, setHasBegun] = useState(false);
  useEffect(() => {
    void beginning.then(() => setHasBegun(true));
  }, [beginning]);
  return hasBegun && <TestNavigator screens={screens} />;
}

const useConfiguration = () => useObservable(fromCore(IConfigurationRepositoryType).configuration);

/** `onEnd` gets what went wrong, or nothing. */
function Languages({ title, onEnd }: { title: string; onEnd: (message: string) => void }) {
  const localization = fromCore(ILocalizationRepositoryType);
  const languages = useObservable(localization.getLanguages());
  const language = useObservable(localization.getLanguage());
  const choose = (code: string) => {
    fromCore(ISetLanguageUseCaseType)
      .execute(code)
      .then(() => onEnd(''))
      .catch((error: Error) => onEnd(error.message));
  };
  const options = languages.map(({ code, title: name }) => ({ key: code, title: name }));
  return <Choices title={title} options={options} chosen={language} onChoose={choose} />;
}

function Regions({ onEnd }: { onEnd: (message: string) => void }) {
  const profiles = fromCore(IProfileRepositoryType);
  const [regions, setRegions] = useState<Profile[]>([]);
  const chosen = useObservable(profiles.getProfile());

  useEffect(() => {
    profiles
      .getProfiles()
      .then((list) => setRegions(list.value))
      .catch((error: Error) => onEnd(error.message));
  }, [profiles, onEnd]);

  return (
    <Choices
      title="Region, from the next start on"
      options={regions.map(({ keyword, title }) => ({ key: keyword, title }))}
      chosen={chosen}
      onChoose={(keyword) => profiles.setProfileKeyword(keyword)}
    />
  );
}

interface ChoicesProps {
  title: string;
  options: Array<{ key: string; title: string }>;
  chosen: string;
  onChoose: (key: string) => void;
}

function Choices({ title, options, chosen, onChoose }: ChoicesProps) {
  const primary = useConfiguration().application?.theme?.colors?.primary_color;
  if (options.length < 2) return null;
  return (
    <View role="radiogroup" aria-label={title} style={styles.group}>
      <AnimatedTextView textStyle={styles.label}>{title}</AnimatedTextView>
      <View style={styles.row}>
        {options.map((option) => {
          const isChosen = option.key === chosen;
          return (
            <PressArea
              key={option.key}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(option.key)}
              style={[styles.choice, { borderColor: primary }, isChosen && { backgroundColor: primary }]}
            >
              <AnimatedTextView textStyle={{ color: isChosen ? '#fff' : primary }}>{option.title}</AnimatedTextView>
            </PressArea>
          );
        })}
      </View>
    </View>
  );
}

function Note() {
  const [text, setText] = useState('');
  const [stored, setStored] = useState<string | null>(null);
  const cached = useObservable(fromCore(ICacheDataSourceType).getCache<string>(NOTE).data);

  useEffect(() => {
    void fromCore(IStorageDataSourceType).get(NOTE).then(setStored);
  }, []);

  const save = async () => {
    fromCore(ICacheDataSourceType).updateCache(NOTE, text);
    setStored(await fromCore(IStorageDataSourceType).set(NOTE, text));
  };

  return (
    <View style={styles.group}>
      <AnimatedTextView textStyle={styles.label}>A note to yourself, kept on this device</AnimatedTextView>
      <View style={styles.row}>
        <TextInput aria-label="Note" value={text} onChangeText={setText} style={styles.input} />
        <PrimaryButtonView text="Save" onPress={() => void save()} wrapperStyle={styles.save} />
      </View>
      {stored !== null && <AnimatedTextView>{`In the storage: ${stored}`}</AnimatedTextView>}
      {cached !== undefined && <AnimatedTextView>{`In the file cache: ${cached}`}</AnimatedTextView>}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { fontSize: 16, lineHeight: 24, color: '#9b2c16' },
  group: { marginTop: 24, gap: 8 },
  label: { fontSize: 14, lineHeight: 20 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 18, borderRadius: 22, borderWidth: 1 },
  save: { minWidth: 96, maxWidth: 160 },
  input: {
    flex: 1,
    minWidth: 160,
    maxWidth: 420,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#cfc6d4',
    fontSize: 16,
  },
});
