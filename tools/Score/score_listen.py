#!/usr/bin/python3
"""Listens to the running game: what plays when and how loud, where it is silent, whether the beat ever moves, and how far the army's
answers lie from it.

    tools/Bench/run listen evening.raw          an evening, played and written down
    score_listen.py evening.raw [FROM TO]       seconds of it
    score_listen.py pieces                      how much each piece of music has to say
    score_listen.py parts                       how even each piece is, and whether its beat track is loudest on the beat

A recording holds 32 bit floats in two channels. That of a game with a sound device is made by SDL's disk driver:

    SDL_AUDIO_DRIVER=disk SDL_AUDIO_DISK_OUTPUT_FILE=out.raw SDL_AUDIO_DEVICE_SAMPLE_FRAMES=256 ./play --data FOLDER

Needs python3-numpy, python3-scipy, vorbis-tools and sox."""
import glob, os, sys
import numpy as np
from scipy import signal
import score_mix as mix

RATE, SLOW, BEAT, BEAT0 = 48000, 4000, .5, .16
WINDOW, HOP, SURE = 4., 2., .22
IN_BATTLE = ("level_", "boss_", "fever_", "arena_")


def slow(x): return signal.decimate(x, RATE // SLOW, ftype="fir")


def band(x): return signal.sosfiltfilt(signal.butter(2, [300, 6000], "band", fs=RATE, output="sos"), x)


class Pieces:
    """All music of the project, as one channel."""

    def __init__(self):
        self.full = {os.path.basename(p)[:-4]: mix.load(p).mean(0) for p in sorted(glob.glob(mix.SOUND + "/music/*.ogg") + glob.glob(mix.SOUND + "/jingles/*.ogg"))
                     if "_beat_" not in p}
        self.slow = {n: slow(x) for n, x in self.full.items()}
        self.turned = {n: np.fft.rfft(x) for n, x in self.slow.items()}

    def find(self, x, at):
        """→ likeness, name, second of the recording at which the piece began (exact to the sample)."""
        y, best = slow(x), (0, "", 0)
        for n, r in self.slow.items():
            m = min(len(y), len(r))
            c = np.fft.irfft(self.turned[n] * np.conj(np.fft.rfft(y[:m], len(r))), len(r))
            i = int(np.argmax(c))
            like = c[i] / (np.linalg.norm(y[:m]) * np.linalg.norm(np.take(r, np.arange(i, i + m), mode="wrap")) + 1e-9)
            if like > best[0]: best = (like, n, i)
        like, n, i = best
        if like < SURE: return 0, "", 0
        r, k = self.full[n], 60                                  # only a few samples around the place found by the rough search
        part = np.take(r, np.arange(i * 12 - k, i * 12 + len(x) + k), mode="wrap")
        c = signal.fftconvolve(band(part), band(x)[::-1], "valid")
        return like, n, at - (i * 12 - k + int(np.argmax(c))) / RATE


def silences(x, least=.4):
    z = np.abs(x).max(0) < 3e-5
    d = np.diff(np.concatenate([[0], z.view(np.int8), [0]]))
    return [(a / RATE, b / RATE) for a, b in zip(np.where(d == 1)[0], np.where(d == -1)[0]) if b - a > least * RATE]


def segments(x, pieces, start):
    """Stretches in which one piece runs on without a jump."""
    out = []
    for i in range(0, x.shape[1] - int(WINDOW * RATE) + 1, int(HOP * RATE)):
        w = x[:, i:i + int(WINDOW * RATE)].mean(0)
        if np.abs(w).max() < 3e-4: continue
        like, name, begun = pieces.find(w, start + i / RATE)
        if not name: continue
        length = len(pieces.full[name]) / RATE
        last = out[-1] if out else None
        # A piece may hold the same bars twice, so only the place within the beat tells a jump from a likeness.
        apart = (begun - last["begun"] + BEAT / 2) % BEAT - BEAT / 2 if last else 1
        if last and last["name"] == name and abs(apart) < .002: last["to"] = start + i / RATE + WINDOW
        else: out.append(dict(name=name, begun=begun % length, first=start + i / RATE, to=start + i / RATE + WINDOW))
    return [s for s in out if s["to"] - s["first"] > WINDOW]      # a single window comes from a change between two pieces


def answers(x, start, begun):
    """Milliseconds between the beat and the first sample of each call of the army."""
    found, y = [], band(x.mean(0))
    for path in glob.glob(mix.SOUND + "/army/*.ogg"):
        r = band(mix.load(path).mean(0))[:int(1.9 * RATE)]
        if len(y) <= len(r): continue
        c = signal.fftconvolve(y, r[::-1], "valid")
        e = np.sqrt(np.maximum(signal.fftconvolve(y ** 2, np.ones(len(r)), "valid"), 1e-9))
        c = c / (e * np.linalg.norm(r))
        for p in signal.find_peaks(c, height=.36, distance=int(1.5 * RATE))[0]: found.append((start + p / RATE, c[p]))
    found.sort()
    kept = []
    for f in found:                                              # of similar calls the best match counts
        if kept and f[0] - kept[-1][0] < 1.2: kept[-1] = max(kept[-1], f, key=lambda k: k[1])
        else: kept.append(f)
    beats = np.array([(t - begun - BEAT0) / BEAT for t, _ in kept])
    return 1000 * BEAT * (beats - np.round(beats))


def listen(path, start=0., end=None):
    x = np.fromfile(path, "<f4", offset=int(start * RATE) * 8, count=-1 if end is None else int((end - start) * RATE) * 2).reshape(-1, 2).T
    quiet = [(a + start, b + start) for a, b in silences(x)]
    for a, b in quiet: print(f"{a:8.2f} silent for {b - a:.2f} s")
    last = None
    for s in segments(x, Pieces(), start):
        part = x[:, int((s["first"] - start) * RATE):int((s["to"] - start) * RATE)]
        line = f"{s['first']:8.2f} to {s['to']:7.2f}  {s['name']:24} all together {mix.loudness(part):6.1f} LUFS, peak {20 * np.log10(mix.true_peak(part) + 1e-9):5.1f}"
        if s["name"].startswith(IN_BATTLE):
            held = last and any(last["to"] - WINDOW < b and a < s["first"] + WINDOW for a, b in quiet)
            moved = (s["begun"] - last["begun"] + BEAT / 2) % BEAT - BEAT / 2 if last else 0
            if last and not held and abs(moved) > .002: line += f"  THE BEAT MOVED by {1000 * moved:+.0f} ms"
            late = answers(part, s["first"], s["begun"])
            if len(late) > 2: line += f"  {len(late)} answers, {np.median(late):+.1f} ms after the beat ({late.min():+.1f} to {late.max():+.1f})"
            last = s
        else: last = None
        print(line)


def distinct():
    """Bars of a piece that are not nearly the same as an earlier one, by the tones that sound in them."""
    for path in sorted(glob.glob(mix.SOUND + "/music/*.ogg")):
        if "_beat_" in path: continue
        x = mix.load(path).mean(0)
        f, _, z = signal.stft(x, RATE, nperseg=8192, noverlap=8192 - 6000)
        power, tone = np.abs(z) ** 2, np.round(12 * np.log2(np.maximum(f, 1) / 440)).astype(int) % 12
        heard = (f > 60) & (f < 3000)
        c = np.array([power[(tone == k) & heard].sum(0) for k in range(12)])
        c = c / (c.sum(0) + 1e-12)
        bars = [c[:, i:i + 16].ravel() for i in range(0, c.shape[1] - 15, 16)]
        seen = []
        for b in (b / np.linalg.norm(b) for b in bars):
            if all(b @ s < .93 for s in seen): seen.append(b)
        print(f"{os.path.basename(path)[:-4]:28}{len(x) / RATE:4.0f} s  {len(seen):2} different bars of {len(bars)}")


def parts():
    """How loud each eight seconds of a piece are against its whole; of a beat track, beats on which a stroke between them is louder."""
    for path in sorted(glob.glob(mix.SOUND + "/music/*.ogg")):
        x, name = mix.load(path), os.path.basename(path)[:-4]
        if "_beat_" in name:
            e = np.convolve((signal.sosfilt(mix.K, np.concatenate([x[0, -RATE:], x[0]]))[RATE:]) ** 2, np.ones(2400))[2399:]
            beats = np.array([e[int((BEAT0 + i * BEAT / 4) * RATE) % x.shape[1]] for i in range(int(x.shape[1] / RATE / BEAT) * 4)]).reshape(-1, 4)
            print(f"{name:28}{(beats[:, 1:].max(1) > 1.26 * beats[:, 0]).sum():3} of {len(beats)} beats hidden")
        else:
            loud = [mix.loudness(x[:, i:i + 8 * RATE]) - mix.loudness(x) for i in range(0, x.shape[1] - 6 * RATE, 8 * RATE)]
            print(f"{name:28}{max(loud) - min(loud):5.1f} dB apart: ", *(f"{d:+.0f}" for d in loud))


if __name__ == "__main__":
    if len(sys.argv) < 2: sys.exit(__doc__)
    if sys.argv[1] == "pieces": distinct()
    elif sys.argv[1] == "parts": parts()
    else: listen(sys.argv[1], *map(float, sys.argv[2:4]))
