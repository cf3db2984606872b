#include "localization/VersionUpdateInformation.h"

QString VersionUpdateInformation::GetContent(VersionInfo::Languages language) const {
  const QString content = [&] {
    switch (language) {
      case VersionInfo::Languages::Lang_zh_CN:
        return Lang_zh_CN;
      case VersionInfo::Languages::Lang_th_TH:
        return Lang_th_TH;
      case VersionInfo::Languages::Lang_hi_IN:
        return Lang_hi_IN;
      case VersionInfo::Languages::Lang_ID_ID:
        return Lang_id_ID;
      case VersionInfo::Languages::Lang_BN_BD:
        return Lang_bn_BD;
      default:
        return Lang_en_US;
    }
  }();
  return content.isEmpty() ? Lang_en_US : content;
}
