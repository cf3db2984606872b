/*
 * Hands out the output that callers play on: a substitute if one is set, else one shared thread
 * that starts with the first request. Its calls only put an event in a queue, so the caller waits
 * for neither loading nor decoding. Requests made while the library is still loading stay queued
 * until the thread's event loop runs; if loading fails, they do nothing.
 */
#include "engine/audio/AudioOutput.h"

#include <QLibrary>
#include <QThread>

#include "engine/Console.h"

namespace {

AudioOutput* substituteOutput = nullptr;

// The sound library plays through the desktop's sound server only.
bool HasSoundDevice() {
  return qEnvironmentVariableIsSet("PULSE_SERVER") ||
         QFile::exists(qEnvironmentVariable("XDG_RUNTIME_DIR") + "/pulse/native");
}

// Hands every call to the library's output, which lives in a thread of its own.
class SoundThread : public QThread, public AudioOutput {
 public:
  SoundThread() {
    inbox_.moveToThread(this);
    start();
  }
  ~SoundThread() override {
    quit();
    wait();
  }

  void PlayMusic(const QByteArray& clip, float volume) override {
    Post(&AudioOutput::PlayMusic, clip, volume);
  }
  void PlayOnce(const QByteArray& clip, float volume) override { Post(&AudioOutput::PlayOnce, clip, volume); }

 private:
  void run() override {
    QLibrary library(QCoreApplication::applicationDirPath() + "/libaudio_output");
    if (const auto create = reinterpret_cast<AudioOutput* (*)()>(library.resolve("CreateAudioOutput"))) {
      output_.reset(create());
    } else {
      Console::Warning("there is no sound: " + library.errorString());
    }
    exec();
    // The output must go in the thread that made it, since its timers can only be stopped there.
    output_.reset();
  }

  void Post(void (AudioOutput::*play)(const QByteArray&, float), const QByteArray& clip, float volume) {
    QMetaObject::invokeMethod(&inbox_, [=, this] {
      if (output_) std::invoke(play, *output_, clip, volume);
    });
  }

  QObject inbox_;
  std::unique_ptr<AudioOutput> output_;
};

}  // namespace

AudioOutput* AudioOutput::Instance() {
  if (substituteOutput) return substituteOutput;
  static const bool hasDevice = HasSoundDevice();
  static SoundThread* device = nullptr;
  if (hasDevice && !device && !QCoreApplication::closingDown()) {
    device = new SoundThread;
    // Runs while the application object is going down, so that the thread has ended before that
    // object is gone.
    qAddPostRoutine([] { delete std::exchange(device, nullptr); });
  }
  return device;
}

void AudioOutput::Substitute(AudioOutput* output) {
  substituteOutput = output;
}
