package com.halvern.messages

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.os.PowerManager
import android.util.Log
import expo.modules.interfaces.taskManager.TaskServiceProviderHelper
import expo.modules.notifications.notifications.background.BackgroundRemoteNotificationTaskConsumer

/** Sees to it that a push message reaches the script, and that the script has the time to show it. */
class PushReceiver : BroadcastReceiver() {
  override fun onReceive(context: Context, intent: Intent) {
    val application = context.applicationContext
    if (intent.action == Intent.ACTION_MY_PACKAGE_REPLACED) registerTask(application) else stayAwake(application)
  }

  /**
   * Messages go to a task that the script registers whenever it runs. A phone that has updated the application by itself,
   * at night, hasn't run it yet.
   */
  private fun registerTask(application: Context) {
    val id = application.packageName
    try {
      TaskServiceProviderHelper.getTaskServiceImpl(application)
        ?.registerTask(TASK, id, id, BackgroundRemoteNotificationTaskConsumer::class.java, emptyMap<String, Any>())
    } catch (error: Exception) {
      Log.e("PushReceiver", "No messages until the application is opened", error)
    }
  }

  /** The system lets a phone at rest sleep on as soon as the message is handed over. The script starts only then. */
  private fun stayAwake(application: Context) {
    val lock = held ?: (application.getSystemService(Context.POWER_SERVICE) as PowerManager)
      .newWakeLock(PowerManager.PARTIAL_WAKE_LOCK, "alerts:message")
      .apply { setReferenceCounted(false) }
      .also { held = it }
    lock.acquire(LONGEST_MS)
  }

  private companion object {
    /** As in `app/platform/messages/pushMessaging.ts`. */
    const val TASK = "push-messages"

    /** The script ends its work on a message within this time. */
    const val LONGEST_MS = 30_000L

    /** A lock that nobody holds on to is given back. */
    var held: PowerManager.WakeLock? = null
  }
}
