#include "messages/sidebar/SidebarPanel.h"

#include <QQuickWindow>

#include "data/LobbyGameListData.h"
#include "engine/storage/Paths.h"
#include "ui/floating/FloatingLayer.h"

REGISTER_COMPONENT(SidebarPanel);

namespace {

// A picture is blurred by shrinking it by 2 to the power of this, and stretching it again step by step.
constexpr int kBlurSteps = 4;

QImage Blurred(QImage picture) {
  const QSize whole = picture.size();
  for (int step = kBlurSteps; step > 0; --step) {
    picture = picture.scaled(whole / (1 << step), Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
  }
  return picture;
}

}  // namespace

void SidebarPanel::SetData(const Action& closeAction, const Action& onClickAction) {
  OnTap(CloseButton, closeAction);
  OnTap(CloseBackgroundButton, closeAction);
  for (SidebarSection* section : Sections.All()) section->OnClickAction = onClickAction;

  const QImage& logo = LobbyGameListData::Instance().LogoSprite;
  logo.isNull() ? IconImage->SetSource(QUrl::fromLocalFile(Paths::Shipped() + "/app_logo.png"))
                : IconImage->SetImage(logo);
}

void SidebarPanel::OpenView(bool isOpen) {
  using FloatingLayer::Reason;
  if (!isOpen) return Slide->OpenView(false, [](bool) { FloatingLayer::Release(Reason::SideMenu); });
  if (Slide->Openness() == 0) BlurTheLobby();
  FloatingLayer::Hide(Reason::SideMenu);
  Slide->OpenView(true);
}

void SidebarPanel::OnDestroy() {
  FloatingLayer::Release(FloatingLayer::Reason::SideMenu);
}

// Takes the blurred picture before the floating buttons are hidden for the menu, so that they are in it.
void SidebarPanel::BlurTheLobby() {
  QQuickWindow* const window = Object()->window();
  const QImage lobby = window && window->isExposed() ? window->grabWindow() : QImage();
  if (IsAlive()) DepthOfField->SetImage(lobby.isNull() ? lobby : Blurred(lobby));
}

void SidebarPanel::UpdateView() {
  for (SidebarSection* section : Sections.All()) section->UpdateView();
}
