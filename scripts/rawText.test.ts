import { RuleTester } from 'oxlint/plugins-dev'
import { describe, it } from 'vitest'
import phones from './lib/rawText.mjs'

RuleTester.describe = describe
RuleTester.it = it

const tester = new RuleTester({ languageOptions: { parserOptions: { lang: 'jsx' } } })
const broken = (code: string) => ({ code, errors: 1 })

tester.run('no-raw-text', phones.rules['no-raw-text'], {
  valid: [
    `<View><Text>{' '}</Text></View>`,
    `<View>{items.length > 0 && <Text>{items.length}</Text>}</View>`,
    `<View>\n  {''}\n  <Button icon={<Label>new</Label>} text="more" />\n</View>`,
  ],
  invalid: [
    `<View>{' '}</View>`,
    `<View><Text>one</Text> <Text>two</Text></View>`,
    `<Animated.View>{items.length && <Text>some</Text>}</Animated.View>`,
    `<PageLayout>{isKnown ? <>{' '}<Text>name</Text></> : null}</PageLayout>`,
    '<ScrollView>{name && `${name}.`}</ScrollView>',
  ].map(broken),
})
