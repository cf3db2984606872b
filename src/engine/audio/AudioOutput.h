#pragma once

// The device's speaker. Decoder and sound library lie in a library beside the program, which is loaded with
// the first sound and off the main thread; a machine without a sound device never loads it.

#include <QByteArray>

class AudioOutput {
 public:
  // Null without a sound device.
  static AudioOutput* Instance();
  // For tests: plays in place of the device's output. Null gives the device its place back.
  static void Substitute(AudioOutput* output);

  virtual ~AudioOutput() = default;

  // Clips are MPEG audio; one that can't be read is silent. Volumes go from 0 to 1.

  // Repeats the clip without end, in place of the music before. An empty clip ends the music.
  virtual void PlayMusic(const QByteArray& clip, float volume) = 0;
  // Plays the clip once, over whatever is playing.
  virtual void PlayOnce(const QByteArray& clip, float volume) = 0;
};
