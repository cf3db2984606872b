#pragma once

// What every "contact us" leads to. It needs nothing downloaded, so it also works on the error page.

#include <QPointer>
#include <QQuickItem>

#include "core/common/VersionInfo.h"
#include "engine/Task.h"

namespace CustomerServiceController {

// Asks first. With a parent, the question and the page open inside it.
void OpenPopup(VersionInfo::Languages useLanguage = VersionInfo::Languages::None,
               QQuickItem* parent = nullptr);

}  // namespace CustomerServiceController
