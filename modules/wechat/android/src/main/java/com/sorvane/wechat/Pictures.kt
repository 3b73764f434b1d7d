package com.sorvane.wechat

import android.graphics.Bitmap
import android.graphics.BitmapFactory
import android.util.Base64
import java.io.ByteArrayOutputStream
import java.net.URL

internal fun toBase64Png(picture: ByteArray): String {
  val output = ByteArrayOutputStream()
  BitmapFactory.decodeByteArray(picture, 0, picture.size)?.compress(Bitmap.CompressFormat.PNG, 100, output)
  return Base64.encodeToString(output.toByteArray(), Base64.NO_WRAP)
}

/** Reads a picture and makes it as small as WeChat asks; null when there is none to read. */
internal fun thumbnail(address: String, longestSide: Int, maxBytes: Int): ByteArray? {
  val picture = try {
    URL(address).openStream().use { BitmapFactory.decodeStream(it) }
  } catch (_: java.io.IOException) {
    null
  } ?: return null
  val scale = minOf(1.0, longestSide.toDouble() / maxOf(picture.width, picture.height))
  val width = maxOf(1, (picture.width * scale).toInt())
  val height = maxOf(1, (picture.height * scale).toInt())
  val small = Bitmap.createScaledBitmap(picture, width, height, true)
  for (quality in 90 downTo 10 step 20) {
    val output = ByteArrayOutputStream()
    small.compress(Bitmap.CompressFormat.JPEG, quality, output)
    if (output.size() <= maxBytes) return output.toByteArray()
  }
  return null
}
