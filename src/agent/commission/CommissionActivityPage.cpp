#include "agent/commission/CommissionActivityPage.h"

#include "agent/commission/CommissionDetail.h"
#include "core/assets/FilePathMgr.h"
#include "core/common/EnumExtensions.h"
#include "core/common/VersionInfo.h"

REGISTER_COMPONENT(CommissionActivityPage);

Task<> CommissionActivityPage::Load() {
  if (ActivityImage->GetStatus() == PictureSlot::Shown) co_return;
  const auto detail = co_await CommissionDetail();
  if (!detail) co_return ActivityImage->Load({});
  const QString standard =
      QStringLiteral("/images/sales-promotion/page-banner/activity_img_banner_commission/h5/%1.png")
          .arg(EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage));
  ActivityImage->Load(detail->ActivityPopImage.isNull() ? FilePathMgr::GetActivityImaegPath(standard)
                                                        : detail->ActivityPopImage);
}
