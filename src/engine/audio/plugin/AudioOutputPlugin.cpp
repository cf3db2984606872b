// The only code that links the decoder and the sound library: it mixes the clips into one stream.

#include <mpg123.h>

#include <QAudioSink>
#include <QHash>
#include <QMediaDevices>
#include <QTimer>
#include <algorithm>
#include <memory>
#include <span>

#include "engine/audio/AudioOutput.h"

namespace {

using Samples = QList<qint16>;  // left and right in turn

constexpr int kRate = 44100;
constexpr int kChannels = 2;
// At 44100 Hz this is 3528 frames, or 14112 bytes at 4 bytes a frame. The feeding timer refills it
// about every 15 ms, so a few late turns don't interrupt the sound.
constexpr int kBufferMicroseconds = 80'000;
constexpr int kFeedMilliseconds = 15;
// A sound server that restarts is away for a moment.
constexpr int kReopenMilliseconds = 2000;
// The device stays open so long for the next tap.
constexpr qsizetype kLingerSamples = 5 * kRate * kChannels;
// The longest clip that is read, because a small file may unpack to hours of sound.
constexpr qsizetype kMostSamples = 300 * kRate * kChannels;

// Unpacks a whole clip to stereo at kRate, whatever it was recorded in. Input that yields no sound
// gives an empty list, which Add then ignores.
Samples Decode(const QByteArray& clip) {
  const std::unique_ptr<mpg123_handle, decltype(&mpg123_delete)> decoder(mpg123_new(nullptr, nullptr),
                                                                         mpg123_delete);
  if (!decoder) return {};
  mpg123_param(decoder.get(), MPG123_ADD_FLAGS, MPG123_QUIET, 0);
  mpg123_param(decoder.get(), MPG123_FORCE_RATE, kRate, 0);
  mpg123_format_none(decoder.get());
  mpg123_format(decoder.get(), kRate, MPG123_STEREO, MPG123_ENC_SIGNED_16);
  mpg123_open_feed(decoder.get());
  mpg123_feed(decoder.get(), reinterpret_cast<const unsigned char*>(clip.constData()), clip.size());

  Samples samples;
  qint16 piece[8192];
  // A read may report a new format before it gives any sound, so the loop must go on past that
  // state. When the fed bytes are used up, the state becomes MPG123_NEED_MORE and ends the loop,
  // after the last piece has been appended.
  for (int state = MPG123_OK;
       (state == MPG123_OK || state == MPG123_NEW_FORMAT) && samples.size() < kMostSamples;) {
    size_t bytes = 0;
    state = mpg123_read(decoder.get(), piece, sizeof piece, &bytes);
    samples.append(Samples(piece, piece + bytes / sizeof(qint16)));
  }
  return samples;
}

struct Voice {
  Samples Clip;
  float Volume = 0;
  bool Loops = false;
  qsizetype Position = 0;

  bool IsOver() const { return Position >= Clip.size(); }
  void AddTo(std::span<qint16> mix) {
    for (qint16& sample : mix) {
      if (IsOver()) return;
      // Clamped after each voice: 30000 in the mix plus 10000 at volume 0.5 makes 35000, which a
      // qint16 can't hold, so it becomes 32767.
      sample = static_cast<qint16>(std::clamp(sample + Clip.at(Position++) * Volume, -32768.F, 32767.F));
      if (Loops && IsOver()) Position = 0;
    }
  }
};

class Mixer : public AudioOutput {
 public:
  Mixer() {
    feeding_.setInterval(kFeedMilliseconds);
    feeding_.callOnTimeout([this] { Feed(); });
    reopening_.setInterval(kReopenMilliseconds);
    reopening_.callOnTimeout([this] { Open(); });
  }

  void PlayMusic(const QByteArray& clip, float volume) override {
    // The old music goes before the new clip is decoded, so an empty or unreadable clip leaves no
    // music at all.
    std::erase_if(voices_, [](const Voice& voice) { return voice.Loops; });
    Add({Decode(clip), volume, true});
  }

  void PlayOnce(const QByteArray& clip, float volume) override {
    // Keyed by the clip's bytes. An unreadable clip is kept too, as an empty list, so it isn't
    // decoded again at the next call.
    if (!effects_.contains(clip)) effects_.insert(clip, Decode(clip));
    Add({effects_.value(clip), volume});
  }

 private:
  void Add(Voice voice) {
    // An empty clip must not open the device.
    if (voice.IsOver()) return;
    voices_.push_back(std::move(voice));
    // With the device closed, a new voice tries to open it at once and doesn't wait for the
    // reopening timer.
    sink_ ? Feed() : Open();
  }

  void Open() {
    const QAudioDevice device = QMediaDevices::defaultAudioOutput();
    if (device.isNull()) return Shut();
    QAudioFormat format;
    format.setSampleRate(kRate);
    format.setChannelCount(kChannels);
    format.setSampleFormat(QAudioFormat::Int16);
    sink_ = std::make_unique<QAudioSink>(device, format);
    sink_->setBufferSize(format.bytesForDuration(kBufferMicroseconds));
    stream_ = sink_->start();
    if (!stream_) return Shut();
    reopening_.stop();
    feeding_.start();
    Feed();
  }

  void Feed() {
    if (sink_->state() == QAudio::StoppedState || (voices_.empty() && silence_ > kLingerSamples))
      return Shut();
    const qsizetype frames = sink_->bytesFree() / (kChannels * qsizetype(sizeof(qint16)));
    if (frames == 0) return;
    std::vector<qint16> mix(frames * kChannels);
    // Counts the samples of silence written in a row. Past 441000, which is five seconds, the next
    // turn closes the device; a voice sets the count back to 0.
    silence_ = voices_.empty() ? silence_ + std::ssize(mix) : 0;
    for (Voice& voice : voices_) voice.AddTo(mix);
    std::erase_if(voices_, std::mem_fn(&Voice::IsOver));
    stream_->write(reinterpret_cast<const char*>(mix.data()), std::ssize(mix) * qsizetype(sizeof(qint16)));
  }

  // The music goes on as soon as there is a device again; an effect would come too late.
  void Shut() {
    feeding_.stop();
    std::erase_if(voices_, [](const Voice& voice) { return !voice.Loops; });
    // The stream belongs to the sink and is gone once that is reset.
    stream_ = nullptr;
    sink_.reset();
    if (voices_.empty()) {
      reopening_.stop();
    } else {
      reopening_.start();
    }
  }

  QHash<QByteArray, Samples> effects_;
  std::vector<Voice> voices_;
  std::unique_ptr<QAudioSink> sink_;
  QIODevice* stream_ = nullptr;
  QTimer feeding_;
  QTimer reopening_;
  qsizetype silence_ = 0;
};

}  // namespace

extern "C" Q_DECL_EXPORT AudioOutput* CreateAudioOutput() {
  return new Mixer;
}
