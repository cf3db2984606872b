// Serves the two sound effects that a game can ask for. They have no words, so every language gets the same.

#include "platform/Area.h"

SANDBOX_AREA(SoundHost) {
  router.Folder("/resources/common/audio/", [](const HttpRequest& request) {
    QFile clip(":/sounds/" + request.Path.section('/', -1).section('_', 0, 0) + ".mp3");
    return clip.open(QIODevice::ReadOnly) ? HttpReply::Text(200, "audio/mpeg", clip.readAll())
                                          : HttpReply::NotFound();
  });
}
