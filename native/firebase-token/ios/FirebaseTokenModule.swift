import ExpoModulesCore
import FirebaseCore
import FirebaseMessaging

/// The backend sends push messages through Firebase, which has a token of its own for each iPhone. Everything else
/// about notifications is the task of `expo-notifications`.
public class FirebaseTokenModule: Module {
  public func definition() -> ModuleDefinition {
    Name("FirebaseToken")

    // `appleToken` is Apple's push token as hexadecimal digits. Resolves to null if the app has no project.
    AsyncFunction("getToken") { (appleToken: String, promise: Promise) in
      guard let messaging = projectMessaging() else {
        promise.resolve()
        return
      }
      messaging.apnsToken = bytes(appleToken)
      messaging.token { token, error in
        if let error {
          promise.reject(error)
        } else {
          promise.resolve(token ?? "")
        }
      }
    }
    .runOnQueue(.main)

    AsyncFunction("deleteToken") { (promise: Promise) in
      guard let messaging = projectMessaging() else {
        promise.resolve()
        return
      }
      messaging.deleteToken { error in
        if let error {
          promise.reject(error)
        } else {
          promise.resolve()
        }
      }
    }
    .runOnQueue(.main)
  }
}

/// Nil if the build did not get the file `GoogleService-Info.plist`. Firebase would end the app without it.
private func projectMessaging() -> Messaging? {
  if FirebaseApp.app() == nil {
    guard let options = FirebaseOptions.defaultOptions() else {
      return nil
    }
    FirebaseApp.configure(options: options)
  }
  return Messaging.messaging()
}

private func bytes(_ hex: String) -> Data {
  Data(stride(from: 0, to: hex.count, by: 2).compactMap { UInt8(hex.dropFirst($0).prefix(2), radix: 16) })
}
