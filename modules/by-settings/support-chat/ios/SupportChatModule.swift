import ExpoModulesCore
import WebimMobileSDK

/// The vendor's SDK as it is; what can be decided elsewhere is decided in `nativeChat.ts`.
/// The SDK takes calls only on the queue that made the session, and that has to be the main one.
public final class SupportChatModule: Module, MessageListener, FatalErrorHandler,
  VisitSessionStateListener, SendMessageCompletionHandler, SendFileCompletionHandler {
  /// Outlives the module, which is made anew with the app's script.
  private static var session: WebimSession?

  private var tracker: MessageTracker?
  private var isLoading = false
  private var starting: Promise?
  /// What is on its way, by the ids of the messages.
  private var sending: [String: Promise] = [:]

  public func definition() -> ModuleDefinition {
    Name("DolvenikSupportChat")
    Events("messageAdded", "messageRemoved", "messageChanged", "allMessagesRemoved", "sessionEnded")

    // Answers once the service has let the visitor in; a refusal comes as "sessionEnded".
    AsyncFunction("resume") { (account: String, location: String, userFields: String?, appVersion: String, promise: Promise) in
      self.end()
      let own = try self.sessionBuilder(account, location, userFields)
        .set(appVersion: appVersion)
        .set(fatalErrorHandler: self)
        .build()
      Self.session = own
      self.starting = promise
      own.getStream().set(visitSessionStateListener: self)
      self.tracker = try self.newTracker()
      try own.resume()
    }.runOnQueue(.main)

    AsyncFunction("pause") { () -> Void in
      if let session = Self.session { try session.pause() }
    }.runOnQueue(.main)

    AsyncFunction("end") {
      self.end()
    }.runOnQueue(.main)

    // Clears what the SDK keeps of a visitor, or of strangers. Its own way holds up the main thread
    // for two seconds; a session that is built and never runs clears at once.
    AsyncFunction("forget") { (userFields: String?) in
      self.end()
      self.removeMessages()
      try self.sessionBuilder("none", "none", userFields)
        .set(isVisitorDataClearingEnabled: true)
        .set(isLocalHistoryStoragingEnabled: false)
        .build()
        .destroy()
    }.runOnQueue(.main)

    AsyncFunction("getLastMessages") { (limit: Int, promise: Promise) in
      try self.freeTracker().getLastMessages(byLimit: limit, completion: self.answer(to: promise))
    }.runOnQueue(.main)

    AsyncFunction("getNextMessages") { (limit: Int, promise: Promise) in
      try self.freeTracker().getNextMessages(byLimit: limit, completion: self.answer(to: promise))
    }.runOnQueue(.main)

    AsyncFunction("getUnreadByVisitorMessageCount") { () -> Int in
      try self.stream().getUnreadByVisitorMessageCount()
    }.runOnQueue(.main)

    AsyncFunction("setChatRead") {
      try self.stream().setChatRead()
    }.runOnQueue(.main)

    AsyncFunction("sendMessage") { (text: String, promise: Promise) in
      let id = try self.stream().send(message: text, completionHandler: self)
      try self.keep(promise, for: id)
    }.runOnQueue(.main)

    AsyncFunction("sendFile") { (address: URL, name: String, mimeType: String, promise: Promise) in
      let content = try Data(contentsOf: address)
      let id = try self.stream()
        .send(file: content, filename: name, mimeType: mimeType, completionHandler: self)
      try self.keep(promise, for: id)
      // From its own copy the SDK would send the file anew at every load until it has arrived.
      try? FileManager.default.removeItem(at: URL.cachesDirectory.appending(path: id))
    }.runOnQueue(.main)
  }

  // MARK: - What the SDK tells

  public func changed(state previousState: VisitSessionState, to newState: VisitSessionState) {
    starting?.resolve()
    starting = nil
  }

  public func on(error: WebimError) {
    let ended = Self.session
    // The SDK promises no thread here.
    DispatchQueue.main.async {
      guard ended === Self.session else { return }
      self.end()
      self.sendEvent("sessionEnded", ["reason": "\(error.getErrorType())"])
    }
  }

  public func onSuccess(messageID: String) {
    sending.removeValue(forKey: messageID)?.resolve()
  }

  public func onFailure(messageID: String, error: SendFileError) {
    // A file that is too big is refused before the SDK has told its id.
    DispatchQueue.main.async {
      self.sending.removeValue(forKey: messageID)?.reject("ERR_CHAT_REFUSED", "\(error)")
    }
  }

  public func added(message newMessage: Message, after previousMessage: Message?) {
    tell("messageAdded", newMessage)
  }

  public func removed(message: Message) {
    tell("messageRemoved", message)
  }

  public func changed(message oldVersion: Message, to newVersion: Message) {
    tell("messageChanged", newVersion)
  }

  public func removedAllMessages() {
    sendEvent("allMessagesRemoved")
  }

  // MARK: - Steps

  private func tell(_ event: String, _ message: Message) {
    sendEvent(event, ["msg": Self.record(of: message)])
  }

  private func sessionBuilder(_ account: String, _ location: String, _ userFields: String?) throws -> SessionBuilder {
    let builder = Webim.newSessionBuilder().set(accountName: account).set(location: location)
    guard let userFields else { return builder }
    // The SDK would silently make a stranger of a visitor whose fields are not all texts.
    let json = try JSONSerialization.jsonObject(with: Data(userFields.utf8)) as? [String: Any]
    guard json?["fields"] is [String: String] || json?["id"] is String else {
      throw Exception(name: "WrongVisitor", description: "The visitor's fields are not all texts")
    }
    return builder.set(visitorFieldsJSONString: userFields)
  }

  private func end() {
    try? Self.session?.destroy()
    Self.session = nil
    tracker = nil
    sending = [:]
  }

  /// With some starts the SDK begins a new file of messages, and no longer knows the old one.
  private func removeMessages() {
    let folder = URL.libraryDirectory
    let names = (try? FileManager.default.contentsOfDirectory(atPath: folder.path)) ?? []
    for name in names where name.hasPrefix(WMKeychainWrapper.dbFilePrefix) {
      try? FileManager.default.removeItem(at: folder.appending(path: name))
    }
  }

  private func stream() throws -> MessageStream {
    guard let session = Self.session else {
      throw Exception(name: "NoChatSession", description: "No chat session runs")
    }
    return session.getStream()
  }

  private func newTracker() throws -> MessageTracker {
    isLoading = false
    return try stream().newMessageTracker(messageListener: self)
  }

  /// A tracker answers every request after one that is still open with nothing; then another takes over.
  private func freeTracker() throws -> MessageTracker {
    if let tracker, !isLoading { return tracker }
    let next = try newTracker()
    tracker = next
    return next
  }

  private func answer(to promise: Promise) -> ([Message]) -> Void {
    isLoading = true
    return { messages in
      self.isLoading = false
      promise.resolve(messages.map(Self.record))
    }
  }

  private func keep(_ promise: Promise, for id: String) throws {
    if id.isEmpty {
      throw Exception(name: "ChatRefused", description: "The SDK doesn't take it")
    }
    sending[id] = promise
  }

  private static func record(of message: Message) -> [String: Any] {
    let file = message.getData()?.getAttachment()?.getFileInfo()
    let fields: [String: Any?] = [
      "id": message.getID(),
      "type": "\(message.getType())",
      "status": message.getSendStatus().rawValue,
      "text": file?.getFileName() ?? message.getText(),
      "name": message.getSenderName(),
      "url": file?.getURL()?.absoluteString,
      "contentType": file?.getContentType(),
      "time": message.getTime().timeIntervalSince1970 * 1000,
    ]
    return fields.compactMapValues { $0 }
  }
}
