import { createContext, type ReactNode, useContext } from 'react';
import { Avatar } from '@/net/student/Avatar';
import type { KnownStudent } from '@/net/student/students';
import { useStudent } from '@/net/student/useStudent';
import { CHAT_AVATAR } from '@/practice/frame/ChatLine';
import { Picture } from '@/ui/Picture';
import { StyleSheet } from '@/ui/theme';

const Pupil = createContext<KnownStudent>({ usId: null });

/** Around an activity that shows talks: asks once who the pupil is. */
export const WithPupil = ({ children }: { children: ReactNode }) => (
  <Pupil value={useStudent().student}>{children}</Pupil>
);

export const UserAvatar = () => <Avatar student={useContext(Pupil)} size={CHAT_AVATAR} />;

export const AiAvatar = () => (
  <Picture path="assets/action/test/apple.png" contentFit="cover" style={styles.avatar} />
);

const styles = StyleSheet.create({
  avatar: { width: CHAT_AVATAR, height: CHAT_AVATAR, borderRadius: CHAT_AVATAR / 2 },
});
