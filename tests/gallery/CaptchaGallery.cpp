// Shows the captcha popup without a server: on the page, or with the notice, that the template's "shows"
// names.

#include <QPainter>

#include "core/common/ImageTool.h"
#include "ui/captcha/VerificationUnit.h"

namespace {

QString Picture(QSize size, const QColor& ground, const QRect& patch, const QString& letters = {}) {
  QImage picture(size, QImage::Format_ARGB32);
  picture.fill(ground);
  QPainter painter(&picture);
  painter.fillRect(patch, QColor(255, 255, 255, 150));
  painter.setFont(QFont("Roboto", 64));
  painter.drawText(picture.rect(), Qt::AlignCenter, letters);
  painter.end();
  return ImageTool::Texture2DToBase64(picture);
}

class CaptchaGallery : public SceneComponent {
  PartList<VerificationUnit> Popups{this, "Popup"};

  void OnCreate() override {
    for (VerificationUnit* popup : Popups.All()) {
      const QString shows = popup->Object()->property("shows").toString();
      popup->Loading->setVisible(shows == "loading");
      popup->Unavailable->setVisible(shows == "unavailable");
      if (shows == "slide") {
        popup->SlidePage->Object()->SetActive(true);
        popup->SlidePage->SetData(
            {"1", CaptchaData{.BackgroundImage = Picture({600, 320}, "steelblue", {380, 120, 80, 80}),
                              .SliderImage = Picture({80, 320}, Qt::transparent, {0, 120, 80, 80})}});
      } else if (shows == "digit") {
        popup->DigitPage->SetData(
            {"2", CaptchaData{.BackgroundImage = Picture({600, 200}, "tan", {}, "4 8 1 5")}});
      }
    }
  }
};
REGISTER_COMPONENT(CaptchaGallery);

}  // namespace
