import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '../primitives/Text'
import { calcDesignSize } from '../tokens'
import { GrabHandle } from './GrabHandle'

/** The frame of a sheet that explains something: handle, title and content. */
export function ParentModal({ title, children }: { title?: string; children?: ReactNode }) {
  return (
    <View style={styles.frame}>
      <View style={styles.handleLine}>
        <GrabHandle />
      </View>
      <Text size={20} weight="semi-bold" style={styles.title} role="heading">
        {title}
      </Text>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { width: '100%', padding: calcDesignSize(16), paddingBottom: calcDesignSize(48) },
  handleLine: { marginBottom: calcDesignSize(28) },
  title: { marginBottom: calcDesignSize(2) },
})
