import { useMutation } from '@tanstack/react-query'
import { useEffect, useRef } from 'react'
import type { ApiError } from '@/services/api/apiError'
import { runHandler } from './runHandler'

export interface MutationUnitProps<Data> {
  onSuccessHandler?: (data: Data) => unknown
  onErrorHandler?: (error: ApiError) => unknown
}

interface MutationUnitOptions {
  /** Attempts after a failed one; the handler of errors runs only when they are used up. */
  retry?: boolean | number
  /** No handler runs once the screen has been left, so that a late answer opens nothing. */
  onlyWhileOpen?: boolean
}

type MutationUnit<Verb extends string, Data, Body> = Record<Verb, (body: Body) => void> & {
  isLoading: boolean
  isError: boolean
  isSuccess: boolean
  error: ApiError | null
  data: Data | undefined
}

/**
 * Makes the hook of one change at the server; its trigger has the name given:
 *
 *     export const useEnableCardSigner = createMutationUnit('enableCardSigner', postEnableCardSigner)
 *     const { enableCardSigner, isLoading } = useEnableCardSigner({ onSuccessHandler, onErrorHandler })
 */
export function createMutationUnit<Verb extends string, Data, Body = void>(
  verb: Verb,
  request: (body: Body) => Promise<Data>,
  { onlyWhileOpen = false, ...options }: MutationUnitOptions = {},
) {
  function useMutationUnit({ onSuccessHandler, onErrorHandler }: MutationUnitProps<Data> = {}) {
    const isOpen = useRef(true)
    useEffect(() => {
      isOpen.current = true
      return () => {
        isOpen.current = false
      }
    }, [])
    const isAwaited = () => isOpen.current || !onlyWhileOpen

    const mutation = useMutation<Data, ApiError, Body>({
      ...options,
      // Without a network a request fails with a message, instead of waiting unseen until there is one.
      networkMode: 'always',
      mutationFn: body => request(body),
      onSuccess: data => isAwaited() && runHandler(onSuccessHandler, data),
      onError: error => isAwaited() && runHandler(onErrorHandler, error),
    })
    const { mutate, isPending: isLoading, isError, isSuccess, error, data } = mutation
    return {
      [verb]: (body: Body) => mutate(body),
      isLoading,
      isError,
      isSuccess,
      error,
      data,
    } as MutationUnit<Verb, Data, Body>
  }
  return useMutationUnit
}
