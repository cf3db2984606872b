// Makes graphic captchas and checks the answers: a puzzle piece to slide into its gap, or letters to type.

#include <QRandomGenerator>
#include <cmath>

#include "account/Proofs.h"
#include "art/CaptchaArt.h"
#include "art/Encode.h"
#include "platform/Area.h"

namespace {

struct TrackPoint {
  int X = 0;
  qint64 T = 0;
  QString Type;
  static constexpr auto Fields() {
    return std::tuple(Field("x", &TrackPoint::X), Field("t", &TrackPoint::T),
                      Field("type", &TrackPoint::Type));
  }
};

// The player's answer to a captcha: letters in "data", or a drag across the picture at the size at which the
// client showed it.
struct CaptchaAnswer {
  QString Id;
  QString Data;
  int BgImageWidth = 0;
  std::vector<TrackPoint> TrackList;
  static constexpr auto Fields() {
    return std::tuple(Field("id", &CaptchaAnswer::Id), Field("data", &CaptchaAnswer::Data),
                      Field("bgImageWidth", &CaptchaAnswer::BgImageWidth),
                      Field("trackList", &CaptchaAnswer::TrackList));
  }
};

constexpr int PictureWidth = 600;
constexpr int Tolerance = 9;

QString DataUrl(const QImage& image, const char* format) {
  return "data:image/" + QString::fromLatin1(format) + ";base64," +
         QString::fromLatin1(EncodePicture(image, format).toBase64());
}

JsonValue MakeSlider(Captchas& captchas) {
  const SliderPuzzle puzzle = PaintSliderPuzzle();
  const Captcha captcha = captchas.Add({{}, puzzle.GapX, {}});
  return JsonValue::Object(
      {{"id", captcha.Id},
       {"captcha", JsonValue::Object({{"type", "SLIDER"},
                                      {"backgroundImage", DataUrl(puzzle.Background, "jpeg")},
                                      {"sliderImage", DataUrl(puzzle.Piece, "png")},
                                      {"bgImageWidth", puzzle.Background.width()},
                                      {"bgImageHeight", puzzle.Background.height()},
                                      {"sliderImageWidth", puzzle.Piece.width()},
                                      {"sliderImageHeight", puzzle.Piece.height()},
                                      {"data", {}}})}});
}

JsonValue MakeLetters(Captchas& captchas, const QString& type) {
  const QString letters = QString::number(QRandomGenerator::system()->bounded(1000, 10000));
  const QImage picture = PaintLetters(letters);
  const Captcha captcha = captchas.Add({{}, 0, letters});
  return JsonValue::Object(
      {{"id", captcha.Id},
       {"captcha", JsonValue::Object({{"type", type},
                                      {"backgroundImage", DataUrl(picture, "png")},
                                      {"sliderImage", ""},
                                      {"bgImageWidth", picture.width()},
                                      {"bgImageHeight", picture.height()},
                                      {"data", JsonValue::Object({{"length", int(letters.size())}})}})}});
}

bool IsDraggedHome(const Captcha& captcha, const CaptchaAnswer& answer) {
  const std::vector<TrackPoint>& track = answer.TrackList;
  if (track.size() < 3 || answer.BgImageWidth <= 0) return false;
  if (track.front().Type != "down" || track.back().Type != "up" || track.back().T <= track.front().T)
    return false;
  const double x = double(track.back().X) * PictureWidth / answer.BgImageWidth;
  return std::abs(x - captcha.GapX) <= Tolerance;
}

}  // namespace

SANDBOX_AREA(CaptchaApi) {
  router.Get("/player-api/captchaConfig", [&](const HttpRequest&) {
    return Success(JsonValue::Object({{"captchaSwitch", platform.Site["captchaSwitch"]},
                                      {"captchaType", platform.State<Captchas>().Type}}));
  });

  router.Post("/player-api/captcha/get", [&](const HttpRequest&) {
    return Success(platform.State<Captchas>().Type == "SLIDER"
                       ? MakeSlider(platform.State<Captchas>())
                       : MakeLetters(platform.State<Captchas>(), platform.State<Captchas>().Type));
  });

  router.Post("/player-api/captcha/check", [&](const HttpRequest& request) {
    const auto answer = Json::Read<CaptchaAnswer>(request.Body);
    const Captcha captcha = platform.State<Captchas>().Take(answer.Id);
    if (captcha.Id.isEmpty()) return Refusal("This captcha has expired");
    const bool isRight =
        captcha.Letters.isEmpty() ? IsDraggedHome(captcha, answer) : captcha.Letters == answer.Data.trimmed();
    if (isRight) platform.State<Captchas>().Pass(captcha.Id);
    return Success(isRight);
  });

  router.Control("PUT", "captcha",
                 [&](const JsonValue& order) { platform.State<Captchas>().Type = order["type"].ToText(); });
  router.Control("GET", "captcha", [&](const JsonValue& order) {
    const Captchas& captchas = platform.State<Captchas>();
    const Captcha captcha = captchas.Find(order.Contains(u"id") ? order["id"].ToText() : captchas.LastId);
    return JsonValue::Object({{"gapX", captcha.GapX}, {"letters", captcha.Letters}});
  });
}
