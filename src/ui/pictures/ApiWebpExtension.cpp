/*
 * Turns the reply to an API operation into a picture, an animation or the content of an item. The
 * ending of the request's path picks the route: "webp" in any case has its bytes fetched and
 * decoded here, and the rest is left to the operation's own picture loading. SetRawImage builds on
 * GetTexture2DList, which wraps a still picture as an animation so that both kinds reach the
 * player alike.
 */
#include "ui/pictures/ApiWebpExtension.h"

#include "ui/pictures/WebpPlayer.h"
#include "ui/pictures/WebpReader.h"

namespace ApiWebpExtension {
namespace {

bool IsWebp(const ApiOperation& operation) {
  return operation.Request().Path.endsWith(QLatin1String("webp"), Qt::CaseInsensitive);
}

Task<QByteArray> FetchBytes(ApiOperation::Pointer operation) {
  operation->Request().Action = ApiAction::Byte;
  const Ref<ApiResponse> response = co_await operation->SendRequest();
  // No response gives empty bytes, which go on to the decoder like any others.
  if (!response) co_return QByteArray();
  if (response->Status != 200) {
    Console::Warning(QStringLiteral("Load Webp Image Fail. Url: %1, Status: %2")
                         .arg(operation->Request().Uri.toString(), QString::number(response->Status)));
  }
  co_return response->Bytes;
}

}  // namespace

Task<QImage> GetTexture2D(ApiOperation::Pointer apiOperation) {
  if (IsWebp(*apiOperation)) {
    const QByteArray bytes = co_await FetchBytes(apiOperation);
    co_return co_await WebpReader::WebpBytes2Texture2D(bytes);
  }
  const Ref<ApiResponse> response = co_await apiOperation->GetTexture(false, false);
  if (!response) co_return QImage();
  co_return response->Texture;
}

Task<Animation> GetTexture2DList(ApiOperation::Pointer apiOperation) {
  if (IsWebp(*apiOperation)) {
    const QByteArray bytes = co_await FetchBytes(apiOperation);
    co_return co_await WebpReader::WebpBytes2Texture2DList(bytes);
  }
  // The path isn't WebP here, so this takes the second route of GetTexture2D. A null picture
  // leaves the list without frames, which SetRawImage reports as false.
  const QImage picture = co_await GetTexture2D(apiOperation);
  Animation still;
  if (!picture.isNull()) still.Frames.push_back({picture});
  co_return still;
}

Task<bool> SetRawImage(ApiOperation::Pointer apiOperation, PictureItem* rawImage) {
  // Taken before the wait, so that a load begun on the item meanwhile makes this one stale and a
  // slow reply can't cover the newer picture.
  const auto ticket = rawImage->BeginLoad();
  Animation list = co_await GetTexture2DList(apiOperation);
  if (!ticket.IsLatest() || list.Frames.empty()) co_return false;
  WebpPlayer::SetData(*rawImage, std::move(list));
  co_return true;
}

}  // namespace ApiWebpExtension
