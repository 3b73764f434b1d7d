package com.sorvane.system

import android.content.ContentValues
import android.os.Build
import android.provider.MediaStore.Downloads
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File

private class NotSavedException : CodedException("The phone's download folder did not take the file")

class DownloadsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Downloads")

    // Copies a file into the public download folder, and gives the name that it got there.
    AsyncFunction("save") { source: File, name: String, type: String ->
      val resolver = appContext.reactContext?.contentResolver ?: throw Exceptions.ReactContextLost()
      // Before Android 10 the app would have to ask for the right to write into every folder.
      if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) throw NotSavedException()
      val entry = ContentValues()
      entry.put(Downloads.DISPLAY_NAME, name)
      entry.put(Downloads.MIME_TYPE, type)
      // Nobody else sees the file before it is whole.
      entry.put(Downloads.IS_PENDING, 1)
      val saved = resolver.insert(Downloads.EXTERNAL_CONTENT_URI, entry) ?: throw NotSavedException()
      try {
        val output = resolver.openOutputStream(saved) ?: throw NotSavedException()
        output.use { source.inputStream().use { input -> input.copyTo(output) } }
        entry.clear()
        entry.put(Downloads.IS_PENDING, 0)
        resolver.update(saved, entry, null, null)
      } catch (error: Exception) {
        resolver.delete(saved, null, null)
        throw error
      }
      // The second file of a name has a number behind it.
      val row = resolver.query(saved, arrayOf(Downloads.DISPLAY_NAME), null, null, null)
      row?.use { if (it.moveToFirst()) it.getString(0) else null } ?: name
    }
  }
}
