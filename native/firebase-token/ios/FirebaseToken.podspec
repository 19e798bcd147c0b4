Pod::Spec.new do |s|
  s.name = 'FirebaseToken'
  s.version = '1.0.0'
  s.summary = 'Gets the token to which Firebase delivers push messages'
  s.homepage = 'https://firebase.google.com'
  s.license = 'UNLICENSED'
  s.author = 'Zorvi'
  s.source = { :path => '.' }
  s.platforms = { :ios => '16.4' }
  s.swift_version = '5.9'
  s.static_framework = true
  s.source_files = '*.swift'

  s.dependency 'ExpoModulesCore'
  # The last versions for CocoaPods. Swift code can import them, and Firebase's own Swift code can import the
  # utilities, because Expo gives a module map to every library that is named here.
  s.dependency 'FirebaseCore', '~> 12.19.0'
  s.dependency 'FirebaseMessaging', '~> 12.19.0'
  s.dependency 'GoogleUtilities'
end
