// Must come first: lazily loaded screens depend on it in a browser.
import 'expo'
import '@/app/AppEntry'
