import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CollapsableContainer } from '@/ui/animated/CollapsableContainer'
import { handleOpenLinks } from '@/ui/helpers/openLinks'
import { Icon, type IconName } from '@/ui/primitives/Icon'
import { Text } from '@/ui/primitives/Text'
import { Touchable } from '@/ui/primitives/Touchable'
import { ComponentContainer } from '@/ui/rows/ComponentContainer'
import { ComponentContainerList, type ContainerListRow } from '@/ui/rows/ComponentContainerList'
import { errorAlert } from '@/ui/toasts/toasts'
import { calcDesignSize, colors } from '@/ui/tokens'

export interface AboutLink {
  icon: IconName
  title: string
  link?: string
}

interface AboutProps {
  aboutList: readonly ContainerListRow[]
  /** The first link is always visible. The others are shown after a press on "More". */
  aboutDetailsList: readonly AboutLink[]
  description?: string
}

/** The asset's symbol and network, its links and its description. */
export function About({ aboutList, aboutDetailsList, description }: AboutProps) {
  const [isExpanded, setIsExpanded] = useState(false)
  const [firstLink, ...otherLinks] = aboutDetailsList
  return (
    <>
      <ComponentContainerList
        labelName="About"
        rightButtonLabel={isExpanded ? 'Less' : 'More'}
        onPressRightButton={() => setIsExpanded(!isExpanded)}
        containerCustomStyle={styles.heading}
        list={aboutList}
      />
      <ComponentContainer>
        {firstLink && <RowItem {...firstLink} />}
        <CollapsableContainer expanded={isExpanded}>
          {otherLinks.map(aboutLink => (
            <View key={aboutLink.title} style={styles.otherLink}>
              <RowItem {...aboutLink} />
            </View>
          ))}
        </CollapsableContainer>
      </ComponentContainer>
      {!!description && (
        <ComponentContainer>
          <Text size={17}>{description}</Text>
        </ComponentContainer>
      )}
    </>
  )
}

const openWebView = (link?: string) => (link ? void handleOpenLinks(link) : errorAlert('No link provided'))

const RowItem = ({ icon, title, link }: AboutLink) => (
  <Touchable role="link" onPress={() => openWebView(link)} style={styles.line}>
    <Icon name={icon} size={calcDesignSize(20)} />
    <Text size={17} weight="semi-bold" style={styles.title}>
      {title}
    </Text>
    <Icon name="external-link" size={calcDesignSize(20)} color={colors['blue-50']} />
  </Touchable>
)

const styles = StyleSheet.create({
  heading: { marginTop: calcDesignSize(24) },
  otherLink: { paddingTop: calcDesignSize(20) },
  line: { flexDirection: 'row', alignItems: 'center', gap: calcDesignSize(8) },
  title: { flex: 1 },
})
