"""Mixing, room, loudness and files. A loop is treated as a ring: what rings on past its end sounds at its start."""
import functools, os, subprocess, tempfile, wave
import numpy as np
from scipy import ndimage, signal

RATE = 48000
BEAT0 = .16                                                      # beat n lies at 0.16 + 0.5 n seconds
HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.normpath(HERE + "/../../content")
SOUND = CONTENT + "/sound"


def db(x): return 10 ** (x / 20)


def ring(x, at, length):
    """Lays a part that begins at second `at` onto a ring of `length` samples."""
    out = np.zeros((2, length))
    x = np.atleast_2d(x)
    if len(x) == 1: x = np.repeat(x, 2, 0)
    i = int(round(at * RATE)) % length
    while x.shape[1]:
        n = min(length - i, x.shape[1])
        out[:, i:i + n] += x[:, :n]
        x, i = x[:, n:], 0
    return out


def filtered(x, sos, loop=True):
    pre = min(x.shape[-1], RATE) if loop else 0
    return signal.sosfilt(sos, np.concatenate([x[..., x.shape[-1] - pre:], x], -1))[..., pre:]


def cut(x, lo=None, hi=None, loop=True, order=2):
    if lo: x = filtered(x, signal.butter(order, lo, "high", fs=RATE, output="sos"), loop)
    if hi: x = filtered(x, signal.butter(order, hi, "low", fs=RATE, output="sos"), loop)
    return x


def peak(x, f, gain, q=1., loop=True):
    """One bell of an equaliser."""
    a, w = 10 ** (gain / 40), 2 * np.pi * f / RATE
    s = np.sin(w) / (2 * q)
    b = np.array([[1 + s * a, -2 * np.cos(w), 1 - s * a, 1 + s / a, -2 * np.cos(w), 1 - s / a]])
    return filtered(x, b / b[0, 3], loop)


def shelf(x, f, gain, loop=True):
    """Makes high tones louder or softer."""
    return x + (db(gain) - 1) * cut(x, lo=f, loop=loop, order=1)


@functools.lru_cache(None)
def room(length=1.3, dark=5000, seed=5):
    """The theatre's echo: a few near walls, then a tail that loses its high tones first."""
    r = np.random.default_rng(seed)
    t = np.arange(int(length * 1.4 * RATE)) / RATE
    x = np.zeros((2, len(t)))
    for lo, hi, k in ((120, 700, 1), (700, 2500, .85), (2500, dark, .6), (dark, 12000, .35)):
        b = signal.butter(1, [lo, hi], "band", fs=RATE, output="sos")
        x += signal.sosfilt(b, r.standard_normal(x.shape)) * np.exp(-6.9 * t / (length * k))
    x *= np.minimum(1, t / .02)
    for i in range(9): x[i % 2, int(r.uniform(.007, .05) * RATE)] += r.choice((-1, 1)) * 6 * .8 ** i
    return x / np.sqrt((x ** 2).sum(1, keepdims=True))


def echo(x, length=1.3, dark=5000, loop=True):
    ir = room(length, dark)
    if not loop: return np.array([signal.fftconvolve(x[c], ir[c])[:x.shape[1]] for c in (0, 1)])
    n = x.shape[1]
    ir = ring(ir, 0, n)
    return np.fft.irfft(np.fft.rfft(x) * np.fft.rfft(ir), n)


# Loudness by ITU-R BS.1770: two filters, blocks of 0.4 s, quiet blocks left out.
K = np.array([[1.53512485958697, -2.69169618940638, 1.19839281085285, 1, -1.69065929318241, .73248077421585],
              [1, -2, 1, 1, -1.99004745483398, .99007225036621]])


def loudness(x):
    x = np.atleast_2d(x)
    n, hop = int(.4 * RATE), int(.1 * RATE)
    if x.shape[1] < n: x = np.pad(x, ((0, 0), (0, n - x.shape[1])))
    y = signal.sosfilt(K, x) ** 2
    s = np.concatenate([np.zeros((len(y), 1)), np.cumsum(y, 1)], 1)
    i = np.arange(0, x.shape[1] - n + 1, hop)
    p = ((s[:, i + n] - s[:, i]) / n).sum(0) * (2 if len(y) == 1 else 1)      # a mono file comes out of both speakers
    if not (p > 1e-7).any(): return -70.
    p = p[p > 1e-7]
    p = p[p > p.mean() * .1]
    return -.691 + 10 * np.log10(p.mean())


def true_peak(x):
    return float(np.abs(signal.resample_poly(np.atleast_2d(x), 4, 1, axis=-1)).max())


def limit(x, top, loop=True):
    """Turns down only the moments that are too loud, beginning 3 ms before them."""
    mode = "wrap" if loop else "nearest"
    p = np.abs(np.atleast_2d(x)).max(0)
    p = ndimage.maximum_filter1d(p, int(.006 * RATE), mode=mode)
    g = np.minimum(1, top / np.maximum(p, 1e-9))
    g = ndimage.minimum_filter1d(g, int(.01 * RATE), mode=mode)
    return x * ndimage.uniform_filter1d(ndimage.uniform_filter1d(g, int(.006 * RATE), mode=mode), int(.004 * RATE), mode=mode)


def level(x, lufs, top=-1.5, loop=True):
    """Brings a sound to its loudness; peaks stay under `top` dB."""
    for _ in range(4):
        x = x * db(lufs - loudness(x))
        x = limit(x, db(top - .4), loop)
    return x


def ride(x, share):
    """A hand on the fader: brings the quiet and the loud parts of a loop nearer to its mean, so slowly that no stroke changes."""
    n = 4 * RATE
    e = ndimage.uniform_filter1d((filtered(x, K) ** 2).sum(0), n, mode="wrap")
    return x * ndimage.uniform_filter1d((e.mean() / np.maximum(e, 1e-9)) ** (share / 2), n, mode="wrap")


def momentary(x):
    """Loudness of the strongest 0.4 s: the measure for short sounds."""
    x = np.atleast_2d(x)
    n, hop = int(.4 * RATE), 960
    y = signal.sosfilt(K, np.pad(x, ((0, 0), (0, n)))) ** 2
    c = np.concatenate([np.zeros((len(y), 1)), np.cumsum(y, 1)], 1)
    i = np.arange(0, x.shape[1] + 1, hop)
    return 10 * np.log10(((c[:, i + n] - c[:, i]) / n).sum(0).max() * (2 if len(x) == 1 else 1) + 1e-12) - .691


def short(x, lufs, top=-1.5):
    """Brings a short sound to its loudness. Where a stroke is too brief for that, its tips are rounded, never more than 7 dB."""
    g = min(db(lufs - momentary(x)), db(top + 7) / np.abs(x).max())
    x, knee = x * g, .5 * db(top)
    a = np.abs(x)
    x = np.where(a > knee, np.sign(x) * (knee + knee * np.tanh((a - knee) / knee)), x)
    return limit(x, db(top - .3), loop=False)


def seam(x, loop=True):
    """Brings both ends of a loop to zero, so that not even its first start clicks."""
    n = int(.012 * RATE)
    w = .5 + .5 * np.cos(np.pi * np.arange(n) / n)
    x = x.copy()
    a = .5 * (x[..., :1] + x[..., -1:])
    x[..., :n] -= a * w
    x[..., -n:] -= a * w[::-1]
    return x


def ending(x, out=.6):
    """Removes the silence at the end and fades the rest out."""
    e = np.abs(x).max(0) > db(-54)
    x = x[:, :len(e) - int(np.argmax(e[::-1]))].copy()
    n = min(int(out * RATE), x.shape[1] // 2)
    x[:, -n:] *= np.cos(np.linspace(0, np.pi / 2, n)) ** 2
    x[:, :48] *= np.linspace(0, 1, 48)
    return x


def save(name, x, quality=4, mono=False, top=0):
    """`top`: highest tone kept, in kHz; drums need few high ones and their files become smaller."""
    x = np.atleast_2d(x)
    if mono and len(x) == 2: x = x.mean(0, keepdims=True)
    path = os.path.join(SOUND, name + ".ogg")
    os.makedirs(os.path.dirname(path), exist_ok=True)
    d = np.random.default_rng(1).triangular(-1, 0, 1, x.shape)
    y = np.clip(np.round(x * 32767 + d), -32768, 32767).astype("<i2")
    with tempfile.NamedTemporaryFile(suffix=".wav") as f:
        with wave.open(f.name, "wb") as w:
            w.setnchannels(len(x)); w.setsampwidth(2); w.setframerate(RATE); w.writeframes(y.T.tobytes())
        subprocess.run(["oggenc", "-Q", "-q", str(quality), "-s", "1", *(["--advanced-encode-option", f"lowpass_frequency={top}"] if top else []), "-o", path, f.name],
                       check=True, stderr=subprocess.DEVNULL)
    return path


def load(path):
    raw = subprocess.run(["oggdec", "-Q", "-R", "-o", "-", path], capture_output=True, check=True).stdout
    info = subprocess.run(["soxi", "-c", path], capture_output=True, text=True).stdout
    return np.frombuffer(raw, "<i2").reshape(-1, int(info)).T / 32768
