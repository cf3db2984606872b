#pragma once

// The id by which the servers know this device: drawn once and kept in the data folder. It never reaches a
// log.

#include <QString>

namespace DeviceUtils {

// The device's id, unscrambled.
QString GetEngineDeviceIdRaw();
// Whether the next start will know the id. Tries once more to write one down that couldn't be written before.
bool KeepsEngineDeviceId();
// The device's id as it travels in headers: scrambled Base64.
QString GetPreferredDeviceIdRaw();
QString Encode(const QString& text);

QString ToMd5Lower32(const QString& text);
// The digest after which the device's guest account is named.
QString GetDeviceIdMD5Hash();

}  // namespace DeviceUtils
