#pragma once

// Leads to the site's customer service, from every "contact us". It needs nothing downloaded, so it also
// works on the error page.

#include <QPointer>
#include <QQuickItem>

#include "core/common/VersionInfo.h"
#include "engine/Task.h"

namespace CustomerServiceController {

// Whether the site names a page for customer service. Without one, nothing that would lead there is shown.
bool HasPage();
void HideWithoutPage(QQuickItem& button);

// Asks the player, and then opens the page. With a parent, the question and the page open inside it.
void OpenPopup(VersionInfo::Languages useLanguage = VersionInfo::Languages::None,
               QQuickItem* parent = nullptr);
// Opens the page without a question, in the web popup or in the system browser as the site says.
Task<> OpenWebView(QPointer<QQuickItem> parent);

}  // namespace CustomerServiceController
