/*
 * Loads pictures through each of the program's ways of showing them, all from one sandbox. The
 * delay for slow pictures and the sprite for the logo are set up before any loading starts. The
 * page's items name their pictures by a "path", and filling ends when all but the slow ones are
 * settled.
 */
#include "app/SkinChangSystem.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"
#include "ui/pictures/ApiWebpExtension.h"
#include "ui/pictures/GifImage.h"
#include "ui/pictures/UIImageUrlLoading.h"
#include "ui/pictures/UrlImage.h"

namespace {

// Loads the page's pictures from a sandbox. Those under "slow" never arrive.
class PicturesPage : public SceneComponent {
  PartList<GifImage> Gifs{this, "Gif"};
  PartList<UrlImage> UrlImages{this, "UrlImage"};
  PartList<UIImageUrlLoading> UrlIcons{this, "UrlIcon"};
  PartList<PictureItem> Webps{this, "Webp"};

  void OnCreate() override {
    sandbox_.AddFault(JsonValue::Object({{"path", "/demo/slow/*"}, {"delay", 60'000}}));
    Object()->setProperty("host", Host());
    // The sprite comes from a file that the page names, not from the sandbox.
    SkinChangSystem::Instance().CommonSkinAtlas.Sprites["logo"] = {"logo",
                                                                   Object()->property("local").toUrl()};
    for (GifImage* gif : Gifs.All()) gif->SetGifFromUrl(UrlOf(gif->Object()));
    for (UrlImage* image : UrlImages.All()) image->SetData(UrlOf(image->Object()));
    for (UIImageUrlLoading* icon : UrlIcons.All()) icon->SetData(UrlOf(icon->Object()));
    // These are awaited one by one, so a slow path among them would hold up the whole page.
    for (PictureItem* item : Webps.All())
      Await(ApiWebpExtension::SetRawImage(ApiOperation::Create(UrlOf(item), true), item));
    const auto pictures = Object()->findChildren<PictureSlot*>();
    WaitUntil([&] {
      return std::ranges::none_of(pictures, [](const PictureSlot* slot) {
        // Without this exception the wait would be held up by pictures that are delayed on
        // purpose.
        return slot->GetStatus() == PictureSlot::Loading && !slot->Url().contains("/slow/");
      });
    });
  }

  QString Host() const { return sandbox_.Url() + "/demo/"; }
  // A path of slow/a.png, for example, becomes /demo/slow/a.png on the sandbox and so falls under
  // the delay.
  QString UrlOf(const QQuickItem* item) const { return Host() + item->property("path").toString(); }

  SandboxProcess sandbox_;
};

}  // namespace

REGISTER_COMPONENT(PicturesPage);
