import type { RouteName } from './routes'

/**
 * The parameters of each screen that takes some. A feature adds those of its screens beside them:
 *
 *     declare module '@/services/navigation/routeParams' {
 *       interface AppParamList {
 *         EnterPhone: { email: string }
 *       }
 *     }
 */
// oxlint-disable-next-line typescript/no-empty-object-type -- filled by the features
export interface AppParamList {}

/** What any screen may be given. */
export interface LayoutRouteParams {
  /** A frame around the screen leaves room at the top already. */
  disableLayoutPaddingTop?: boolean
  /** "modal" makes it a modal, anything else a card. */
  presentation?: string
  /** Where several screens of one route can be open: the same id returns to the same one. */
  id?: string
  /** Always there when a link opened the screen, never otherwise. */
  routeName?: string
}

/** A screen that does not say what it takes gets only what any may be given. */
export type ParamsOf<Name extends RouteName> = Name extends keyof AppParamList
  ? AppParamList[Name] & LayoutRouteParams
  : LayoutRouteParams

/** Whether the screen can do without any parameters. */
type NeedsNone<Name extends RouteName> = Partial<ParamsOf<Name>> extends ParamsOf<Name> ? true : false

/** What follows a route's name: nothing is needed where the screen can do without. */
export type ParamsArgument<Name extends RouteName> =
  NeedsNone<Name> extends true ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>]

/** A route with its parameters, where several are opened in one step. */
export type RouteStep = {
  [Name in RouteName]: { name: Name } & (NeedsNone<Name> extends true
    ? { params?: ParamsOf<Name> }
    : { params: ParamsOf<Name> })
}[RouteName]
