#!/usr/bin/python3
"""Measures the finished files: length, loudness, peak, the step across the loop's seam, beats against 0.16 + 0.5 n, spectrum.
`score_check.py [beginning of a name …]`; with `-p FOLDER` it also draws waveform and spectrogram (python3-matplotlib).
Without names it writes sounds.tsv, the list of all files."""
import glob, os, sys
from multiprocessing import Pool
import numpy as np
import score_mix as mix

LOOPS = ("battle/fire", "battle/rain", "battle/wind")
BANDS = (63, 125, 250, 500, 1000, 2000, 4000, 8000)


def onsets(x, beats=None):
    """How far the nearest attack lies from each beat, in ms; beats without an attack are left out."""
    x = mix.cut(x.mean(0), lo=500)
    e = np.convolve(np.abs(x), np.ones(12) / 12, "same")
    out = []
    for n in range(int((len(x) / mix.RATE - .2) * 2)):
        c = int((mix.BEAT0 + n * .5) * mix.RATE)
        w = e[c - 960:c + 960]
        before, top = w[:860].max(), w[900:1300].max()
        if top < 4 * before: continue                            # masked by a sound that still rings
        out.append((np.argmax(w > before + .15 * (top - before)) - 960) / 48)
    return np.array(out)


def seam(x):
    """The step from last to first sample, and how far high tones at the seam rise above those around it, in dB."""
    y = mix.cut(np.concatenate([x[:, -4800:], x[:, :4800]], 1), lo=7000, loop=False, order=4).mean(0) ** 2
    e = np.convolve(y, np.ones(96), "same")[2400:-2400]           # 2 ms of the highest tones, where a click would show
    return np.abs(x[:, 0] - x[:, -1]).max(), 10 * np.log10(e[2350:2450].max() / np.sort(e)[int(len(e) * .9)])


def bands(x):
    s = np.abs(np.fft.rfft(x.mean(0))) ** 2
    f = np.fft.rfftfreq(x.shape[1], 1 / mix.RATE)
    return [10 * np.log10(s[(f > c / 1.414) & (f <= c * 1.414)].sum() / s.sum() + 1e-9) for c in BANDS]


def measure(path):
    x = mix.load(path)
    name = os.path.relpath(path, mix.SOUND)[:-4]
    loud = mix.loudness if name.startswith(("music/", "jingles/", "weather/")) else mix.momentary
    row = f"{name:34}{x.shape[1] / mix.RATE:8.3f}s {len(x)}ch {loud(x):6.1f} LUFS  peak {20 * np.log10(mix.true_peak(x) + 1e-9):5.1f}"
    if name.startswith("music/"):
        a, b = seam(x)
        row += f"  seam {a:.3f} {b:+.0f} dB"
        if "_beat_" in name or "_bgm_" in name:
            o = onsets(x)
            if len(o): row += f"  beats {len(o):3} {np.median(o):+.2f} ms, worst {np.abs(o).max():.2f}"
    else: row += f"  attack {np.argmax(np.abs(x).max(0) > .1 * np.abs(x).max()) / 48:5.1f} ms"
    loop = f"0\t{x.shape[1]}" if name.startswith("music/") or name in LOOPS else "\t"
    return row + "  " + " ".join(f"{b:.0f}" for b in bands(x)), f"{name}\t{x.shape[1] / mix.RATE:.3f}\t{len(x)}\t{loud(x):.1f}\t{loop}"


def draw(path, folder):
    import matplotlib; matplotlib.use("Agg")
    import matplotlib.pyplot as plt
    x = mix.load(path).mean(0)
    fig, (a, b) = plt.subplots(2, 1, figsize=(15, 7), gridspec_kw=dict(height_ratios=(1, 3)))
    t = np.arange(len(x)) / mix.RATE
    a.plot(t[::max(1, len(x) // 20000)], x[::max(1, len(x) // 20000)], lw=.4); a.set_xlim(0, t[-1]); a.set_ylim(-1, 1)
    b.specgram(x, 4096 if len(x) > 96000 else 512, mix.RATE, noverlap=2048 if len(x) > 96000 else 448, vmin=-130, vmax=-30, cmap="magma"); b.set_yscale("symlog", linthresh=500); b.set_ylim(30, 18000)
    a.set_title(os.path.basename(path)); fig.tight_layout()
    fig.savefig(os.path.join(folder, os.path.basename(path)[:-4] + ".png"), dpi=75); plt.close(fig)


if __name__ == "__main__":
    args, folder = sys.argv[1:], None
    if args[:1] == ["-p"]: folder, args = args[1], args[2:]
    files = sorted(f for f in glob.glob(mix.SOUND + "/**/*.ogg", recursive=True) if not args or os.path.basename(f).startswith(tuple(args)))
    with Pool(8) as pool:
        table = []
        for row, entry in pool.imap(measure, files): print(row); table.append(entry)
        if not args: open(mix.HERE + "/sounds.tsv", "w").write("name\tseconds\tchannels\tLUFS\tloop from sample\tto\n" + "\n".join(table) + "\n")
        if folder: pool.starmap(draw, [(f, folder) for f in files])
