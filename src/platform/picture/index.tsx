export { CachedPicture as Picture } from './CachedPicture'
