import { registerRootComponent } from 'expo';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { shareModal } from '@/net/share';
import { GlobalModalHost } from '@/ui/GlobalModalHost';
import { GlobalToast } from '@/ui/GlobalToast';
import { modal } from '@/ui/modal';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { toast } from '@/ui/toast';
import { Listening } from './Listening';

const course = {
  title: '小灯船',
  description: '一个故事，六种难度',
  path: '/course?d=350',
  onShared: () => toast.show({ text: '已分享', showIndicator: false }),
};

function openNotes() {
  modal.open({ title: '学习笔记', render: () => <Text>先听，再说。</Text> });
}

/** Sharing, windows and background sound by themselves, without the pages of the app that use them. */
function Stage() {
  return (
    <SafeAreaProvider>
      <View style={{ flex: 1, padding: 24, gap: 16 }}>
        <ThemedButton onPress={() => shareModal.open(course)}>分享课程</ThemedButton>
        <ThemedButton onPress={openNotes}>打开笔记</ThemedButton>
        <ThemedButton
          onPress={() => {
            void shareModal.open(course);
            setTimeout(openNotes, 1000);
          }}
        >
          先分享，再打开笔记
        </ThemedButton>
        <Listening />
      </View>
      <GlobalToast />
      <GlobalModalHost />
    </SafeAreaProvider>
  );
}

registerRootComponent(Stage);
