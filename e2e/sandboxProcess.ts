// Starts a sandbox that stores nothing, on a free port, and prints its address.
import { createSandbox } from '../sandbox/app'
import { serve } from '../sandbox/serve'

serve(createSandbox({ log: () => {} }), 0).then(({ address }) => console.log(address))
