import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';

import { IConfigurationRepositoryType } from '../Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType } from '../Core/Frame/Contracts/localization';
import { IProfileRepositoryType, type Profile } from '../Core/Frame/Contracts/session';
import { ICacheDataSourceType, IStorageDataSourceType } from '../Core/Frame/Contracts/storage';
import { useObservable } from '../Core/Frame/Observables/useObservable';
import { ISetLanguageUseCaseType } from '../Core/Data/Localization/types';

import { begin, core } from './begin';

/** The keys of the note in both stores. */
const NOTE = 'start_note';

const useConfiguration = () => useObservable(core(IConfigurationRepositoryType).configuration);

/** The colour of everything that can be pressed; the fallback is what a first start without the server shows. */
const usePrimaryColor = (): string => useConfiguration().application?.theme?.colors?.primary_color ?? '#3c0e5b';

/** What the studio's server makes of the application, until its menus are here. */
export function StartPage() {
  const tree = useConfiguration();
  const primary = usePrimaryColor();
  const [message, setMessage] = useState('');
  // Before any bound view is made: it would start the core by itself, without knowing of a server.
  const [beginning] = useState(begin);
  const [hasBegun, setHasBegun] = useState(false);

  useEffect(() => {
    void beginning.then(() => setHasBegun(true));
  }, [beginning]);

  const texts = tree.customer?.texts?.general ?? {};
  const picture = tree.application?.assets?.images?.intro_url;
  const { background_color: backgroundColor, text_color: color = '#2b2233' } = tree.application?.theme?.colors ?? {};

  return (
    <ScrollView style={{ backgroundColor }} contentContainerStyle={styles.page}>
      <View style={styles.picture}>
        {typeof picture === 'string' && <Image source={{ uri: picture }} style={styles.fill} aria-hidden />}
      </View>
      <Text role="heading" aria-level={1} style={[styles.title, { color: primary }]}>
        {tree.brand_name ?? 'Lumet'}
      </Text>
      <Text style={[styles.lead, { color }]}>{texts.onWelcomeTitle}</Text>
      <Text style={[styles.text, { color }]}>{texts.onWelcomeDescription}</Text>
      {message !== '' && (
        <Text role="alert" style={styles.message}>
          {message}
        </Text>
      )}
      <Languages title={texts.language ?? 'Language'} onEnd={setMessage} />
      {hasBegun && <Regions onEnd={setMessage} />}
      {hasBegun && <Note />}
    </ScrollView>
  );
}

/** `onEnd` gets what went wrong, or nothing. */
function Languages({ title, onEnd }: { title: string; onEnd: (message: string) => void }) {
  const localization = core(ILocalizationRepositoryType);
  const languages = useObservable(localization.getLanguages());
  const language = useObservable(localization.getLanguage());
  const choose = (code: string) => {
    core(ISetLanguageUseCaseType)
      .execute(code)
      .then(() => onEnd(''))
      .catch((error: Error) => onEnd(error.message));
  };
  const options = languages.map(({ code, title: name }) => ({ key: code, title: name }));
  return <Choices title={title} options={options} chosen={language} onChoose={choose} />;
}

function Regions({ onEnd }: { onEnd: (message: string) => void }) {
  const profiles = core(IProfileRepositoryType);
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
  const primary = usePrimaryColor();
  if (options.length < 2) return null;
  return (
    <View role="radiogroup" aria-label={title} style={styles.group}>
      <Text style={styles.label}>{title}</Text>
      <View style={styles.row}>
        {options.map((option) => {
          const isChosen = option.key === chosen;
          return (
            <Pressable
              key={option.key}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(option.key)}
              style={[styles.choice, { borderColor: primary }, isChosen && { backgroundColor: primary }]}
            >
              <Text style={{ color: isChosen ? '#fff' : primary }}>{option.title}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

function Note() {
  const primary = usePrimaryColor();
  const [text, setText] = useState('');
  const [stored, setStored] = useState<string | null>(null);
  const cached = useObservable(core(ICacheDataSourceType).getCache<string>(NOTE).data);

  useEffect(() => {
    void core(IStorageDataSourceType).get(NOTE).then(setStored);
  }, []);

  const save = async () => {
    core(ICacheDataSourceType).updateCache(NOTE, text);
    setStored(await core(IStorageDataSourceType).set(NOTE, text));
  };

  return (
    <View style={styles.group}>
      <Text style={styles.label}>A note to yourself, kept on this device</Text>
      <View style={styles.row}>
        <TextInput aria-label="Note" value={text} onChangeText={setText} style={styles.input} />
        <Pressable
          role="button"
          onPress={() => void save()}
          style={[styles.choice, { borderColor: primary, backgroundColor: primary }]}
        >
          <Text style={styles.saveText}>Save</Text>
        </Pressable>
      </View>
      {stored !== null && <Text style={styles.text}>{`In the storage: ${stored}`}</Text>}
      {cached !== undefined && <Text style={styles.text}>{`In the file cache: ${cached}`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 24, paddingTop: 40, gap: 8 },
  picture: { aspectRatio: 16 / 9, borderRadius: 24, overflow: 'hidden', backgroundColor: '#ece4ef', marginBottom: 16 },
  fill: { width: '100%', height: '100%' },
  title: { fontSize: 34, fontWeight: '600' },
  lead: { fontSize: 20, lineHeight: 28 },
  text: { fontSize: 16, lineHeight: 24, color: '#2b2233' },
  message: { fontSize: 16, lineHeight: 24, color: '#9b2c16' },
  group: { marginTop: 24, gap: 8 },
  label: { fontSize: 14, color: '#6a6172' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 18, borderRadius: 22, borderWidth: 1 },
  saveText: { color: '#fff' },
  input: {
    flex: 1,
    minWidth: 160,
    minHeight: 44,
    paddingHorizontal: 14,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: '#cfc6d4',
    fontSize: 16,
  },
});
