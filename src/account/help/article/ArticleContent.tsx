import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { Ground, StyleSheet, s } from '@/ui/theme';
import { getHelpAssetUrl, type HelpArticleBlock } from '../files';
import { HelpFilm } from '../video/HelpFilm';
import { honouredBox, honouredText } from './honoured';
import {
  articleBulletStyles,
  articleNumberStyles,
  articleTextStyles,
  articleViewStyles,
  plainText,
} from './looks';
import { getAspectRatio, numberBlocks } from './numbers';

/** One help article: headings, paragraphs, items, pictures and films. */
export function ArticleContent({ content }: { content: readonly HelpArticleBlock[] }) {
  if (!content.length) return null;
  const numbers = numberBlocks(content);
  return (
    <View style={styles.article}>
      {content.map((block, i) => (
        <Block key={i} {...block} number={numbers[i]} />
      ))}
    </View>
  );
}

function Block({ number, ...block }: HelpArticleBlock & { number?: number }) {
  const { type, src, scale, id, userName, poster } = block;
  const aspectRatio = getAspectRatio(scale);
  if (type === 'text') return <TextBlock {...block} number={number} />;
  if (type === 'pic' && src) {
    return (
      <View style={[styles.frame, styles.picture, { aspectRatio }]}>
        <Picture path={getHelpAssetUrl(src)} contentFit="cover" style={StyleSheet.absoluteFill} />
      </View>
    );
  }
  if (type !== 'channel-video' || !id || !userName) return null;
  return (
    <View style={[styles.frame, styles.film, { aspectRatio }]}>
      <HelpFilm src={src ?? ''} title="视频" poster={getHelpAssetUrl(poster)} />
    </View>
  );
}

function TextBlock({
  class: classes = [],
  content = [],
  style,
  number,
}: HelpArticleBlock & { number?: number }) {
  const bullet = classes.find((name) => Object.hasOwn(articleBulletStyles, name));
  const level = number === undefined ? undefined : ['n3', 'n2', 'n1'].find((name) => classes.includes(name));
  const look = [plainText, ...classes.map((name) => articleTextStyles[name])];
  return (
    <View style={[styles.block, ...classes.map((name) => articleViewStyles[name]), honouredBox(style)]}>
      {bullet && <View style={articleBulletStyles[bullet]} />}
      {level && (
        <Text style={[plainText, articleTextStyles[level], styles.number, articleNumberStyles[level]]}>
          {`${number}.`}
        </Text>
      )}
      <Text role={/h[12]/.test(classes.join()) ? 'heading' : undefined} style={look}>
        {content.map((run, i) => (
          <Text key={i} style={honouredText(run.style)}>
            {run.text}
          </Text>
        ))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  article: { paddingTop: s(12) },
  block: { minHeight: s(12) },
  number: { position: 'absolute', top: 0 },
  frame: {
    width: '100%',
    marginTop: s(24),
    borderRadius: s(16),
    overflow: 'hidden',
    backgroundColor: Ground.quiet,
  },
  picture: isTablet ? { width: '80%', alignSelf: 'center' } : {},
  film: { backgroundColor: '#000' },
});
