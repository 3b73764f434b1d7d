import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { isIos } from '@/base/device';
import { navigationRef, router } from '@/base/router';
import { useStore } from '@/base/Store';
import { Text } from '../Text';
import { Ink, StyleSheet, s, Type } from '../theme';
import { UnionModal } from '../UnionModal';
import { whenGone } from '../useAfterClosing';
import { aiConsent } from '.';
import { ConsentQuestion } from './ConsentQuestion';

export const AI_CONSENT_TITLE = '使用 AI 学习功能';
export const AI_CONSENT_TEXT_BEFORE_LINK =
  'AI 学习功能会将你的语音、文字和照片发送给腾讯云、微软和 DeepSeek 处理，用于识别、评测和生成回复。详见';
export const AI_CONSENT_LINK_TEXT = '《隐私政策》';
export const AI_CONSENT_TEXT_AFTER_LINK = '。';

const question = new ConsentQuestion(navigationRef, isIos ? 700 : 50);

/** Asks the pupil on behalf of the consent service. Mounted once, beside the navigators. */
export function AiConsentHost() {
  const visible = useStore(question.visible);
  useEffect(() => {
    void aiConsent.load();
    aiConsent.setPresenter(question.ask, question.routeKey);
    return () => {
      aiConsent.setPresenter(null);
      question.close();
    };
  }, []);

  return (
    <UnionModal
      type="center"
      visible={visible}
      title={AI_CONSENT_TITLE}
      wrapStyle={styles.card}
      childrenStyle={styles.body}
      onOverlayClose={false}
      cancelText="暂不同意"
      confirmText="同意"
      cancelButtonStyle={styles.button}
      confirmButtonStyle={styles.button}
      onClose={() => question.answer(false)}
      onConfirm={() => question.answer(true)}
      {...whenGone(question.settle)}
    >
      <ScrollView>
        <Text style={styles.text}>
          {AI_CONSENT_TEXT_BEFORE_LINK}
          <Text
            role="link"
            style={styles.link}
            onPress={() => router.navigate('/document', { docType: 'private' })}
          >
            {AI_CONSENT_LINK_TEXT}
          </Text>
          {AI_CONSENT_TEXT_AFTER_LINK}
        </Text>
      </ScrollView>
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: s(340) },
  body: { flexShrink: 1, paddingHorizontal: s(20), paddingVertical: s(8) },
  text: { ...Type.body, color: Ink.soft },
  link: { color: Ink.tint },
  button: { flex: 1, maxWidth: '100%' },
});
