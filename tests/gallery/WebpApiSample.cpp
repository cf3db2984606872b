/*
 * Makes three picture calls against a sandbox server of its own before it waits for the first
 * result, and then expects that each picture has arrived.
 */
#include <gtest/gtest.h>

#include "engine/scene/SceneComponent.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"
#include "ui/pictures/ApiWebpExtension.h"

namespace {

// Shows three pictures side by side, each as its request returns it.
class WebpApiSample : public SceneComponent {
  Part<PictureItem> RawImage1{this, "RawImage1"};
  Part<PictureItem> RawImage2{this, "RawImage2"};
  Part<PictureItem> RawImage3{this, "RawImage3"};

  void OnCreate() override {
    const auto still = ApiWebpExtension::GetTexture2D(Request("games/1005_en_US.webp"));
    const auto jpeg = ApiWebpExtension::GetTexture2D(Request("games/1002_en_US.jpg"));
    // The third call is handed its item and gives back just a value that is tested as true or
    // false. The first two give back pictures, which are set below.
    const auto animated = ApiWebpExtension::SetRawImage(Request("gift.webp"), RawImage3.Get());
    RawImage1->SetImage(Await(still));
    RawImage2->SetImage(Await(jpeg));
    EXPECT_TRUE(Await(animated) && RawImage1->HasPicture() && RawImage2->HasPicture());
  }
  ApiOperation::Pointer Request(const char* path) const {
    return ApiOperation::Create(sandbox_.Url() + "/demo/" + path, true);
  }

  SandboxProcess sandbox_;
};

}  // namespace

REGISTER_COMPONENT(WebpApiSample);
