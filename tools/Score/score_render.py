#!/usr/bin/python3
"""Renders the written sound into content/sound: `score_render.py` renders everything, `score_render.py level_bgm boss` only the files whose names begin so.
Needs Debian's python3-numpy, python3-scipy, fluidsynth, fluid-soundfont-gm, vorbis-tools and sox."""
import glob, os, sys
from multiprocessing import Pool
import numpy as np
import score_drums, score_life, score_sounds
import score_band as band, score_mix as mix

MADE = dict(ui=score_sounds.UI, battle=score_sounds.BATTLE, home={**score_sounds.HOME, **score_life.HOME}, steps=score_life.STEPS, weather=score_sounds.WEATHER)
EXACT = ("drums", "army")                                        # sounds on the beat are written at a higher quality
PIECES = [open(path, encoding="utf-8").read() for path in sorted(glob.glob(mix.CONTENT + "/scores/*/*.score"))]


def music(text):
    tail = band.read(text)[0].get("tail")
    if tail:
        head, x, _ = band.render(text, loop=False, tail=float(tail))
        start = int((mix.BEAT0 - .004) * mix.RATE)
        mix.save("jingles/" + head["name"], mix.ending(x[:, start:]), 4)
        return head["name"]
    head, x, pulse = band.render(text)
    mix.save("music/" + head["name"], x, 2.5)
    if pulse is not None: mix.save("music/" + head["name"].replace("bgm", "beat"), pulse, 2.5, mono=True, top=12)
    return head["name"]


def effect(job):
    """A short sound: loudness of its strongest 0.4 s, or its peak where the sound is too short to reach it."""
    folder, name = job
    if folder == "drums":
        x = score_drums.DRUMS[name]()
        kind = name.rstrip("_23")                                # a second and third stroke are as loud as the first
        aim = -13 - 1.5 * kind.endswith("normal") - 4 * kind.endswith("miss") - 2 * kind.startswith("fourth")
    elif folder == "army":
        word, _, kind = name.partition("_fever")
        x, aim = score_drums.call(word, fever="_fever" in name), -13
    else: aim, make = MADE[folder][name]; x = make()
    x = np.atleast_2d(x)
    if folder in ("ui", "battle"): x = mix.cut(x, lo=45, loop=False)
    x = mix.level(x, aim, loop=False) if folder == "weather" else mix.short(x, aim)
    if folder in ("ui", "battle"): x = mix.ending(x, .08)
    mix.save(f"{folder}/{name}", x, 4 if folder in EXACT else 2, mono=True)
    return name


def run(job): return effect(job) if isinstance(job, tuple) else music(job)


def main(wanted):
    jobs = [(p, band.read(p)[0]["name"]) for p in PIECES]
    for folder, names in dict(drums=score_drums.DRUMS, army=[c + f for c in score_drums.CALLS for f in ("", "_fever") if not (f and "_2" in c)], **MADE).items():
        jobs += [((folder, n), n) for n in names]
    known = [n for _, n in jobs]
    jobs = [j for j, n in jobs if not wanted or n.startswith(tuple(wanted))]
    unknown = [w for w in wanted if not any(n.startswith(w) for n in known)]
    if unknown: sys.exit("No sound begins with " + ", ".join(unknown))
    with Pool(min(8, os.cpu_count())) as pool:
        for name in pool.imap_unordered(run, jobs): print(name, flush=True)


if __name__ == "__main__": main(sys.argv[1:])
