import { yupResolver } from '@hookform/resolvers/yup'
import {
  useForm,
  type FieldValues,
  type Resolver,
  type UseFormProps,
  type UseFormReturn,
} from 'react-hook-form'
import type { ObjectSchema } from 'yup'

/** A form that is validated on submit, and from then on with every change. */
export function useFormWithSchema<Values extends FieldValues>(
  schema: ObjectSchema<Values>,
  options?: UseFormProps<Values>,
): UseFormReturn<Values> {
  'use no memo'
  const form = useForm<Values>({
    ...options,
    resolver: yupResolver(schema) as unknown as Resolver<Values>,
    mode: 'onSubmit',
    reValidateMode: 'onChange',
  })
  // The library always returns the same object with the same `watch`. Components optimised by the React compiler would
  // keep the first value of `watch`, so both are new in every render.
  return { ...form, watch: form.watch.bind(undefined) as typeof form.watch }
}
