/*
 * Shows the pets that can be drawn, one tag at a time, and opens a dialog on the one that is
 * tapped. Two loads run side by side: the catalogue decides between the tabs and the pending
 * state, while the owned cards only decide whether the dialog reveals the grown pet. The chosen
 * tag is kept as an index, from which the visible pets are derived at each render.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '@/base/useLoaded';
import { Pending } from '@/ui/Pending';
import { Header } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { getCardData, ownCards } from '../cards';
import { Card } from '../frame/Card';
import { Night } from '../frame/Night';
import { drawable } from '../odds';
import type { PetCardDefinition } from '../records';
import { DialogInfo } from './DialogInfo';

/** The pets that can be drawn, with their title and their tags in the order in which they come. */
async function loadPets() {
  const catalogue = await getCardData();
  // No answer and an empty catalogue end alike in null, which keeps the page at its pending state
  // instead of showing a strip without tabs.
  if (!catalogue?.length) return null;
  const pets = drawable(catalogue);
  // A set keeps the order of insertion: pets tagged A, B, A give the tabs A, B. As the tags come
  // from the drawable pets, no tab is without cards. The title is the first subject that isn't
  // empty.
  return {
    pets,
    title: pets.find(({ card_subject }) => card_subject)?.card_subject,
    tags: [...new Set(pets.map(({ card_tag }) => card_tag))],
  };
}

/** The catalogue of all pets. */
export function GameInfoPage() {
  const { bottom } = useSafeAreaInsets();
  const { answer: catalogue, failed, retry } = useLoaded(loadPets);
  // While the answer is undefined the pupil counts as owning nothing, so the grown pet stays
  // secret. Only level 3 of the same card reveals it; a lower level doesn't.
  const { answer: owned = [] } = useLoaded(ownCards.read);
  const [selected, onType] = useState(0);
  const [pet, setPet] = useState<PetCardDefinition>();
  // Kept apart from `pet`: closing the dialog clears only this, and the last pet stays in `data`
  // until another is tapped.
  const [isOpen, setOpen] = useState(false);
  // Undefined until the catalogue has come; then index 0 chooses the first tag.
  const tag = catalogue?.tags[selected];
  return (
    <Night>
      <Header title={catalogue?.title} titleColor={Ink.onColor} bgTransparent hairline={false} />
      <Text style={styles.question}>你想知道，如何成为一个好主人吗？</Text>
      {catalogue ? (
        <>
          <ScrollView
            horizontal
            role="tablist"
            showsHorizontalScrollIndicator={false}
            style={styles.strip}
            contentContainerStyle={styles.tags}
          >
            {catalogue.tags.map((name, at) => (
              <Tap
                key={name}
                label={name}
                role="tab"
                aria-selected={at === selected}
                onPress={() => onType(at)}
                style={[styles.tag, at === selected && styles.chosen]}
              >
                <Text style={[styles.tagText, at === selected && styles.chosenText]}>{name}</Text>
              </Tap>
            ))}
          </ScrollView>
          <ScrollView contentContainerStyle={[styles.cards, { paddingBottom: Math.max(bottom, s(20)) }]}>
            {catalogue.pets
              .filter(({ card_tag }) => card_tag === tag)
              .map((card) => (
                <Tap
                  key={card.card_id}
                  label={card.card_name}
                  onPress={() => {
                    // React batches both changes in this handler, so the dialog opens with the
                    // tapped pet and not with the one before.
                    setPet(card);
                    setOpen(true);
                  }}
                  style={styles.pet}
                >
                  <Card image={card.images[0]} width={s(150)} />
                  <Text style={styles.name}>{card.card_name}</Text>
                </Tap>
              ))}
          </ScrollView>
        </>
      ) : (
        <Pending failed={failed} onRetry={retry} color={Ink.onColor} />
      )}
      <DialogInfo
        show={isOpen}
        setShow={setOpen}
        data={pet && { ...pet, lv3: owned.some(({ id, lv }) => id === pet.card_id && lv === 3) }}
      />
    </Night>
  );
}

const { gold, goldGrad, goldText } = Colors.dark;

/**
 * A scroll view grows to fill its parent by default. The zeros in `strip` hold it to the height of
 * its tags and leave the rest to the cards. `flexGrow` in `tags` lets a few tabs be centred, while
 * many still scroll.
 */
const styles = StyleSheet.create({
  question: { ...Type.note, textAlign: 'center', color: Ink.onColor, opacity: 0.7 },
  strip: { flexGrow: 0, flexShrink: 0 },
  tags: { flexGrow: 1, justifyContent: 'center', gap: s(8), padding: s(16) },
  tag: {
    paddingHorizontal: s(16),
    paddingVertical: s(6),
    borderRadius: s(16),
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  chosen: { backgroundColor: gold },
  tagText: { ...Type.label, color: Ink.onColor },
  chosenText: { fontWeight: '700', color: goldText },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(16), padding: s(8) },
  pet: { alignItems: 'center', gap: s(6) },
  name: { ...Type.body, fontWeight: '600', color: goldGrad },
});
