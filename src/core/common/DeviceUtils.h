#pragma once

// The id by which the servers know this device: drawn once and kept in the data folder. It never reaches a
// log.

#include <QString>

namespace DeviceUtils {

// As it is.
QString GetEngineDeviceIdRaw();
// Whether the next start will know it. One that couldn't be written down is written now, if that is possible.
bool KeepsEngineDeviceId();
// As it travels in headers: scrambled Base64.
QString GetPreferredDeviceIdRaw();
QString Encode(const QString& text);

QString ToMd5Lower32(const QString& text);
// What the device's guest account is named after.
QString GetDeviceIdMD5Hash();

}  // namespace DeviceUtils
