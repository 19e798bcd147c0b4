import { yupResolver } from '@hookform/resolvers/yup'
import {
  useForm,
  type FieldValues,
  type Resolver,
  type UseFormProps,
  type UseFormReturn,
} from 'react-hook-form'
import type { ObjectSchema } from 'yup'

/** The state of a form that is checked when it is sent, and from then on with every change. */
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
  // The library hands out one object and one `watch` for good. Compiled components would keep the first value
  // that `watch` gave them, so both are new with every render.
  return { ...form, watch: form.watch.bind(undefined) as typeof form.watch }
}
