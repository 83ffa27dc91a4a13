import { useEffect, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';

import { IConfigurationRepositoryType } from '../Core/Frame/Contracts/configuration';
import { ILocalizationRepositoryType } from '../Core/Frame/Contracts/localization';
import { IProfileRepositoryType } from '../Core/Frame/Contracts/session';
import { ICacheDataSourceType, IStorageDataSourceType } from '../Core/Frame/Contracts/storage';
import { useObservable } from '../Core/Frame/Observables/useObservable';
import { ISetLanguageUseCaseType } from '../Core/Data/Localization/types';

import { begin, core } from './begin';

/** The keys of the note in both stores. */
const NOTE = 'start_note';

/** What the studio's server makes of the application, until its menus are here. */
export function StartPage() {
  const tree = useObservable(core(IConfigurationRepositoryType).configuration);
  const [message, setMessage] = useState('');

  const [hasBegun, setHasBegun] = useState(false);

  useEffect(() => {
    begin()
      .catch((error: Error) => setMessage(`This is what we had last time. ${error.message}`))
      .finally(() => setHasBegun(true));
  }, []);

  const colors = tree.application?.theme?.colors ?? {};
  const color = colors.text_color ?? '#24312c';
  const texts = tree.customer?.texts?.general ?? {};
  const logo = tree.application?.assets?.images?.logo_url;

  return (
    <ScrollView style={{ backgroundColor: colors.background_color ?? '#fff' }} contentContainerStyle={styles.page}>
      {typeof logo === 'string' && (
        <Image source={{ uri: logo }} style={styles.logo} resizeMode="contain" aria-hidden />
      )}
      <Text role="heading" aria-level={1} style={[styles.title, { color }]}>
        {tree.brand_name ?? 'Lumet'}
      </Text>
      <Text style={[styles.lead, { color }]}>{texts.onWelcomeTitle}</Text>
      <Text style={[styles.text, { color }]}>{texts.onWelcomeDescription}</Text>
      {message !== '' && (
        <Text role="alert" style={styles.message}>
          {message}
        </Text>
      )}
      <Languages primary={colors.primary_color} onFailure={setMessage} />
      {hasBegun && <Regions primary={colors.primary_color} />}
      {hasBegun && <Note primary={colors.primary_color} />}
    </ScrollView>
  );
}

function Languages({ primary, onFailure }: { primary?: string; onFailure: (message: string) => void }) {
  const localization = core(ILocalizationRepositoryType);
  const languages = useObservable(localization.getLanguages());
  const language = useObservable(localization.getLanguage());
  const choose = (code: string) => {
    core(ISetLanguageUseCaseType)
      .execute(code)
      .then(() => onFailure(''))
      .catch((error: Error) => onFailure(error.message));
  };
  return (
    <Choices
      title="Language"
      options={languages.map(({ code, title }) => ({ key: code, title }))}
      chosen={language}
      primary={primary}
      onChoose={choose}
    />
  );
}

function Regions({ primary }: { primary?: string }) {
  const profiles = core(IProfileRepositoryType);
  const [regions, setRegions] = useState<Array<{ key: string; title: string }>>([]);
  const chosen = useObservable(profiles.getProfile());

  useEffect(() => {
    profiles
      .getProfiles()
      .then((list) => setRegions(list.value.map(({ keyword, title }) => ({ key: keyword, title }))))
      .catch(() => setRegions([]));
  }, [profiles]);

  return (
    <Choices
      title="Region, from the next start on"
      options={regions}
      chosen={chosen}
      primary={primary}
      onChoose={(keyword) => profiles.setProfileKeyword(keyword)}
    />
  );
}

interface ChoicesProps {
  title: string;
  options: Array<{ key: string; title: string }>;
  chosen: string;
  primary?: string;
  onChoose: (key: string) => void;
}

function Choices({ title, options, chosen, primary = '#2f5d50', onChoose }: ChoicesProps) {
  if (options.length === 0) return null;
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

function Note({ primary = '#2f5d50' }: { primary?: string }) {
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
  page: { flexGrow: 1, width: '100%', maxWidth: 520, alignSelf: 'center', padding: 24, paddingTop: 56, gap: 8 },
  logo: { width: 72, height: 72 },
  title: { fontSize: 34, fontWeight: '600' },
  lead: { fontSize: 20, lineHeight: 28 },
  text: { fontSize: 16, lineHeight: 24, color: '#24312c' },
  message: { fontSize: 16, lineHeight: 24, color: '#9b2c16' },
  group: { marginTop: 24, gap: 8 },
  label: { fontSize: 14, color: '#5b6761' },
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
    borderColor: '#c9cfca',
    fontSize: 16,
  },
});
