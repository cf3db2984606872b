#pragma once

// Follows the link of a banner or a custom activity. A link that leads nowhere is a warning in the log.

#include <functional>

#include "services/rewards/ActivityType.h"
#include "services/site/LinkTypes.h"

namespace JumpSpecifiedPage {

using Action = std::function<void()>;

struct JumpPageData {
  ::LinkType LinkType{};
  ::LinkTarget LinkTarget{};
  ActivityType LinkTargetType = ActivityType::None;
  QString LinkTargetId;
  ::LinkOpenWay LinkOpenWay{};
  QString Link;

  template <class Record>
  static JumpPageData Of(const Record& record) {
    return {record.LinkType,     record.LinkTarget,  record.LinkTargetType,
            record.LinkTargetId, record.LinkOpenWay, record.Link};
  }
};

bool LeadsSomewhere(const JumpPageData& data);
// The callback becomes the close action of the window that opens.
void LinkToPage(const JumpPageData& data, Action callBack = {});
void JumpInnerPage(LinkTarget target, ActivityType targetType, const QString& targetId, Action callBack = {});

}  // namespace JumpSpecifiedPage
