#!/usr/bin/env python3
"""Composes the music and the click in shipped/bgm and the sandbox's two effects. Needs the program `lame`."""

import array
import math
import pathlib
import subprocess

RATE = 44100
ROOT = pathlib.Path(__file__).resolve().parent.parent

# Timbres: seconds of attack, decay per second, and the partials as (multiple, loudness).
BELL = (0.003, 4.5, [(1, 1), (2, 0.3), (4, 0.08)])
PAD = (0.6, 0.9, [(1, 1), (2, 0.15)])
BASS = (0.02, 1.6, [(1, 1), (2, 0.3)])
TICK = (0.001, 90, [(1, 1), (2.4, 0.3)])


def write(path, seconds, notes):
    """A note is (start, MIDI pitch, loudness, timbre). What rings past the end wraps, so a loop has no seam."""
    track = [0.0] * round(seconds * RATE)
    for start, pitch, loudness, (attack, decay, partials) in notes:
        step = 2 * math.pi * 440 * 2 ** ((pitch - 69) / 12) / RATE
        first = round(start * RATE)
        for i in range(round(6 / decay * RATE)):
            level = loudness * min(1, i / RATE / attack) * math.exp(-decay * i / RATE)
            track[(first + i) % len(track)] += level * sum(a * math.sin(m * step * i) for m, a in partials)
    samples = array.array("h", (round(math.tanh(value) * 32000) for value in track))
    (ROOT / path).parent.mkdir(parents=True, exist_ok=True)
    subprocess.run(["lame", "--quiet", "-r", "-s", "44.1", "-m", "m", "--resample", "44.1", "-V", "7", "-",
                    ROOT / path], input=samples.tobytes(), check=True)


def music(path, chords, beat):
    notes = []
    for bar, chord in enumerate(chords):
        start = bar * 8 * beat
        notes.append((start, chord[0] - 12, 0.16, BASS))
        notes += [(start, pitch, 0.07, PAD) for pitch in chord]
        figure = [0, 2, 3, None, 1, 3, 2, None] if bar % 2 == 0 else [3, None, 2, 1, None, 2, 0, None]
        notes += [(start + i * beat, chord[n] + 12, 0.09, BELL) for i, n in enumerate(figure) if n is not None]
    write(path, len(chords) * 8 * beat, notes)


def fanfare(path, run, chord):
    notes = [(i * 0.08, pitch, 0.3, BELL) for i, pitch in enumerate(run)]
    notes += [(len(run) * 0.08, pitch, 0.22, BELL) for pitch in chord]
    write(path, len(run) * 0.08 + 1.4, notes)


C, A, F, G = (60, 64, 67, 71), (57, 60, 64, 67), (53, 57, 60, 64), (55, 59, 62, 64)
E, D = (52, 55, 59, 62), (50, 57, 60, 65)
music("shipped/bgm/loading.mp3", [F, C], 0.36)
music("shipped/bgm/lobby.mp3", [C, A, F, G, E, A, D, G], 0.36)
write("shipped/bgm/click.mp3", 0.08, [(0, 84, 0.35, TICK)])
fanfare("sandbox/sounds/great.mp3", [72, 76, 79], [79, 84, 88])
fanfare("sandbox/sounds/jackpot.mp3", [67, 72, 76, 79, 72, 76, 79, 84, 76, 79, 84, 88], [79, 84, 88, 91])
