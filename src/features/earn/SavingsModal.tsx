import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { ModalScreenContainer } from '@/ui/modals/ModalScreenContainer'
import { Text } from '@/ui/primitives/Text'
import { calcDesignSize } from '@/ui/tokens'

/** A modal page that explains savings. */
export const SavingsModal = ({ children }: { children: ReactNode }) => (
  <ModalScreenContainer>
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Text size={20} weight="semi-bold" role="heading" style={styles.title}>
        How savings works
      </Text>
      {children}
    </ScrollView>
  </ModalScreenContainer>
)

const styles = StyleSheet.create({
  content: { padding: calcDesignSize(16), paddingBottom: calcDesignSize(48) },
  title: { marginBottom: calcDesignSize(16) },
})
