// A sandbox that forgets everything, on a free port. Prints its address.
import { createSandbox } from '../sandbox/app'
import { serve } from '../sandbox/serve'

serve(createSandbox({ log: () => {} }), 0).then(({ address }) => console.log(address))
