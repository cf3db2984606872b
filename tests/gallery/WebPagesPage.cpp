/*
 * Shows one web view with a formatted fragment and one whose address is refused. The page stays
 * busy until the fragment's view changes its height.
 */
#include "engine/scene/SceneComponent.h"
#include "localization/MessageLibrary.h"
#include "ui/web/CanvasWebViewHost.h"

namespace {

class WebPagesPage : public SceneComponent {
  Part<CanvasWebViewHost> Rules{this, "Rules"};
  Part<CanvasWebViewHost> Failed{this, "Failed"};

  void OnCreate() override {
    const auto text = [](const char* key) { return MessageLibrary::GetTextString(key); };
    // Only %1 to %4 are filled in; the percent sign of +5% has no digit after it and stays.
    Rules->ShowFragment(QStringLiteral("<h2>%1</h2><p>%2 <color=#3DDC97>+5%</color> <a href='#'>%3</a></p>"
                                       "<table><tr><th>VIP<th>%4<tr><td>1<td>500<tr><td>2<td>2,000</table>"
                                       "<iframe src='https://localhost/video'></iframe>")
                            .arg(text("VIPClubWndTitle"), text("GameRecentPlay"), text("GameListRecommend"),
                                 text("DepositPageTitle")));
    Failed->ShowUrl("file:///refused");
    // Naming Object() as the receiver ends the connection when that object goes, so the function
    // never runs on a closed page.
    QObject::connect(Rules.Get(), &QQuickItem::implicitHeightChanged, Object(),
                     [this] { Object()->setProperty("busy", false); });
  }
};

}  // namespace

REGISTER_COMPONENT(WebPagesPage);
