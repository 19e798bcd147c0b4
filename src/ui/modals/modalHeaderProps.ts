export interface ModalScreenHeaderProps {
  /** Whether Android shows the close button and the fade under it. */
  showAndroidHeader?: boolean
  /** Whether iOS shows the grab handle and the fade under it. */
  showIosHeader?: boolean
}
