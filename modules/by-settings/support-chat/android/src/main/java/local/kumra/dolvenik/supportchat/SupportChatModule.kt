package local.kumra.dolvenik.supportchat

import android.net.Uri
import android.os.Handler
import android.os.HandlerThread
import expo.modules.kotlin.Promise
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import kotlinx.coroutines.CoroutineScope
import kotlinx.coroutines.SupervisorJob
import kotlinx.coroutines.android.asCoroutineDispatcher
import kotlinx.coroutines.launch
import ru.webim.android.sdk.FatalErrorHandler.FatalErrorType
import ru.webim.android.sdk.Message
import ru.webim.android.sdk.MessageListener
import ru.webim.android.sdk.MessageStream
import ru.webim.android.sdk.MessageTracker
import ru.webim.android.sdk.Webim
import ru.webim.android.sdk.WebimError
import ru.webim.android.sdk.WebimSession

/**
 * The SDK takes calls only on the thread that made the session. One of its own keeps the SDK's slow
 * encrypted storage off the screens' thread.
 */
private val chatThread by lazy {
  val thread = HandlerThread("supportChat").apply { start() }
  CoroutineScope(Handler(thread.looper).asCoroutineDispatcher() + SupervisorJob())
}

/** The vendor's SDK as it is; what can be decided elsewhere is decided in `nativeChat.ts`. */
class SupportChatModule : Module(), MessageListener {
  private var session: WebimSession? = null
  private var tracker: MessageTracker? = null
  private var isLoading = false

  override fun definition() = ModuleDefinition {
    Name("DolvenikSupportChat")
    Events("messageAdded", "messageRemoved", "messageChanged", "allMessagesRemoved", "sessionEnded")

    // An event that finds the app's script gone would bring down the app.
    OnDestroy { chatThread.launch { end() } }

    // Answers once the service has let the visitor in; a refusal comes as "sessionEnded".
    AsyncFunction("resume") { account: String, location: String, userFields: String?, appVersion: String, promise: Promise ->
      end()
      val own = sessionBuilder(account, location, userFields)
        .setAppVersion(appVersion)
        .setErrorHandler { error ->
          // After this one the session goes on, with storage that is not encrypted.
          if (error.errorType != FatalErrorType.GENERAL_SECURITY_ERROR) {
            session = null
            // The error's text may quote an address with the visitor's fields.
            sendEvent("sessionEnded", mapOf("reason" to error.errorType.name))
          }
        }
        .build()
      session = own
      own.stream.addVisitSessionStateListener { _, _ -> promise.resolve() }
      follow(own.stream)
      own.resume()
    }.runOnQueue(chatThread)

    AsyncFunction("pause") { session?.pause() }.runOnQueue(chatThread)

    AsyncFunction("end") { end() }.runOnQueue(chatThread)

    // Clears what the SDK keeps of a visitor, or of strangers. Its own way waits for the network
    // first; a session that is built and never runs clears at once.
    AsyncFunction("forget") { userFields: String? ->
      end()
      sessionBuilder("none", "none", userFields).setClearVisitorData(true).build().destroy()
    }.runOnQueue(chatThread)

    AsyncFunction("getLastMessages") { limit: Int, promise: Promise ->
      freeTracker().getLastMessages(limit, answerTo(promise))
    }.runOnQueue(chatThread)

    AsyncFunction("getNextMessages") { limit: Int, promise: Promise ->
      freeTracker().getNextMessages(limit, answerTo(promise))
    }.runOnQueue(chatThread)

    AsyncFunction("getUnreadByVisitorMessageCount") {
      stream().unreadByVisitorMessageCount
    }.runOnQueue(chatThread)

    AsyncFunction("setChatRead") { stream().setChatRead() }.runOnQueue(chatThread)

    AsyncFunction("sendMessage") { text: String, promise: Promise ->
      stream().sendMessage(text, null, object : MessageStream.DataMessageCallback {
        override fun onSuccess(messageId: Message.Id) = promise.resolve()

        override fun onFailure(
          messageId: Message.Id,
          dataMessageError: WebimError<MessageStream.DataMessageCallback.DataMessageError>
        ) = promise.refuse(dataMessageError)
      })
    }.runOnQueue(chatThread)

    AsyncFunction("sendFile") { address: String, name: String, mimeType: String, promise: Promise ->
      val file = File(requireNotNull(Uri.parse(address).path))
      stream().sendFile(file, name, mimeType, object : MessageStream.SendFileCallback {
        @Deprecated("The SDK never calls it")
        override fun onProgress(id: Message.Id, sentBytes: Long) = Unit

        override fun onSuccess(id: Message.Id) = promise.resolve()

        override fun onFailure(
          id: Message.Id,
          error: WebimError<MessageStream.SendFileCallback.SendFileError>
        ) = promise.refuse(error)
      })
    }.runOnQueue(chatThread)
  }

  override fun messageAdded(before: Message?, message: Message) = tell("messageAdded", message)

  override fun messageRemoved(message: Message) = tell("messageRemoved", message)

  override fun messageChanged(from: Message, to: Message) = tell("messageChanged", to)

  override fun allMessagesRemoved() = sendEvent("allMessagesRemoved", emptyMap())

  private fun tell(event: String, message: Message) =
    sendEvent(event, mapOf("msg" to recordOf(message)))

  private fun sessionBuilder(account: String, location: String, userFields: String?) =
    Webim.newSessionBuilder()
      .setContext(requireNotNull(appContext.reactContext).applicationContext)
      .setAccountName(account)
      .setLocation(location)
      .setStoreHistoryLocally(false)
      // After a failed look-up the SDK would turn to the vendor's own hosts with the visitor's data.
      .setExtraDomains(emptyList())
      .apply { if (userFields != null) setVisitorFieldsJson(userFields) }

  private fun end() {
    session?.destroy()
    session = null
  }

  private fun stream() = checkNotNull(session) { "No chat session runs" }.stream

  private fun follow(stream: MessageStream): MessageTracker {
    isLoading = false
    return stream.newMessageTracker(this).also { tracker = it }
  }

  /** A tracker refuses every request after one that has not been answered; then another takes over. */
  private fun freeTracker(): MessageTracker {
    val stream = stream()
    return tracker.takeUnless { isLoading } ?: follow(stream)
  }

  private fun answerTo(promise: Promise): MessageTracker.GetMessagesCallback {
    isLoading = true
    return MessageTracker.GetMessagesCallback { messages ->
      isLoading = false
      promise.resolve(messages.map(::recordOf))
    }
  }
}

private fun Promise.refuse(error: WebimError<*>) =
  reject("ERR_CHAT_REFUSED", error.errorType.toString(), null)

private fun recordOf(message: Message): Map<String, Any?> {
  val file = message.attachment?.fileInfo
  return mapOf(
    "id" to message.clientSideId.toString(),
    "type" to message.type.name,
    "status" to message.sendStatus.name,
    "text" to (file?.fileName ?: message.text),
    "name" to message.senderName,
    "url" to file?.url,
    "contentType" to file?.contentType,
    "time" to message.time.toDouble()
  )
}
