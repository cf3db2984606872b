/*
 * Holds the one settings object, built when first asked for.
 */
#include "data/LocalSettingData.h"

LocalSettingData& LocalSettingData::Instance() {
  static LocalSettingData data;
  return data;
}
