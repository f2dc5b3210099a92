"""Places: vocabulary for all backgrounds. No blurs: glows are gradients, shadows are stacked strokes, so a scene rasterises fast."""
import os, random, re
from base import *
import ui
from scenery import mix, grad, roof, hall, pine, blossom, lantern, cloud, plum_branch, waves, bridge, smooth

from paths import ART as OUT
W = 2560                       # a stage layer repeats after this width
DARK = "#1A0B3A"
RIM = "#FFF8DC"                # the lit edge of paper
I = T["ink"]
D = {}                         # gradients that were asked for, by id
SYM = {}                       # drawings that are used many times, by id
SHEETS = [0]                   # how many sheets of paper were cut so far


def n(v):
    return f(round(v, 1))


# ------------------------------------------------------------------ gradients on demand
def lin(*stops, x=0):
    """A vertical (or, with x, horizontal) gradient; stops are colour, (colour, offset) or (colour, offset, opacity)."""
    st = [(s, i / max(1, len(stops) - 1), 1) if isinstance(s, str) else (*s, 1)[:3] for i, s in enumerate(stops)]
    k = "v" + "".join(f"{c[1:]}{round(o*100)}{'' if a == 1 else round(a*100)}" for c, o, a in st) + ("x" if x else "")
    D[k] = grad(k, [(round(o, 2), c, a) for c, o, a in st], 0, 0, 1 if x else 0, 0 if x else 1)
    return f"url(#{k})"


def rad(*stops, cx=.5, cy=.5, r=.5):
    st = [(s, i / max(1, len(stops) - 1), 1) if isinstance(s, str) else (*s, 1)[:3] for i, s in enumerate(stops)]
    k = "r" + "".join(f"{c[1:]}{round(o*100)}{'' if a == 1 else round(a*100)}" for c, o, a in st) + (f"-{cx}-{cy}-{r}".replace(".", "") if (cx, cy, r) != (.5, .5, .5) else "")
    D[k] = f'<radialGradient id="{k}" cx="{cx}" cy="{cy}" r="{r}">' + "".join(f'<stop offset="{round(o, 2)}" stop-color="{c}"' + (f' stop-opacity="{a}"' if a != 1 else "") + "/>" for c, o, a in st) + "</radialGradient>"
    return f"url(#{k})"


def glow(x, y, rx, ry=None, c="#FFD890", o=.7):
    """Soft light without a filter."""
    return f'<ellipse cx="{n(x)}" cy="{n(y)}" rx="{n(rx)}" ry="{n(ry or rx)}" fill="{rad((c, 0, o), (c, .45, round(o*.42, 2)), (c, 1, 0))}"/>'


def R(x, y, w, h, fill, o=1, rx=0, extra=""):
    return f'<rect x="{n(x)}" y="{n(y)}" width="{n(w)}" height="{n(h)}" fill="{fill}"' + (f' rx="{n(rx)}"' if rx else "") + (f' opacity="{o}"' if o != 1 else "") + f"{' ' + extra if extra else ''}/>"


def E(x, y, rx, ry, fill, o=1, extra=""):
    return f'<ellipse cx="{n(x)}" cy="{n(y)}" rx="{n(rx)}" ry="{n(ry)}" fill="{fill}"' + (f' opacity="{o}"' if o != 1 else "") + f"{' ' + extra if extra else ''}/>"


def sil(d, c, rim=None, w=1.3, o=.85):
    """A silhouette cut from one sheet: colour and its lit edge in one path."""
    return f'<path d="{d}" fill="{c}"' + (f' stroke="{rim}" stroke-width="{w}" stroke-opacity="{o}" stroke-linejoin="round"' if rim else "") + "/>"


def backlit(body, edge=1.9, light=2.2):
    """A drawing as one piece of leather: a dark edge around all of it, and around that the lamp's light, which leaks at the cut."""
    def grown(colour, by):
        def shape(m):
            t = m.group(0); a = dict(re.findall(r' ([\w-]+)="([^"]*)"', t)); fill = a.get("fill", "#000000")
            if min(float(a.get(k, 1)) for k in ("opacity", "fill-opacity" if fill != "none" else "stroke-opacity")) < .45 or re.match(r"url\(#[lr]|" + DARK, fill): return ""
            width = float(a.get("stroke-width", 0)) if a.get("stroke", "none") != "none" else 0
            t = re.sub(r' (?:fill|stroke|stroke-width|opacity|fill-opacity|stroke-opacity|stroke-linejoin|stroke-linecap)="[^"]*"', "", t)
            return t[:-2] + f' fill="{"none" if fill == "none" else colour}" stroke="{colour}" stroke-width="{n(width + 2 * by)}" stroke-linejoin="round" stroke-linecap="round"/>'
        return re.sub(r"<(?:path|circle|ellipse|rect)\b[^>]*/>", shape, body)
    return grown(LEAK, edge + light) + grown(T["ink"], edge) + body


def B(x, y, w, h, dye, rx=4, sw=2, **k):
    """A box of leather with round corners."""
    return P(f"M{n(x+rx)},{n(y)}H{n(x+w-rx)}Q{n(x+w)},{n(y)} {n(x+w)},{n(y+rx)}V{n(y+h-rx)}Q{n(x+w)},{n(y+h)} {n(x+w-rx)},{n(y+h)}H{n(x+rx)}Q{n(x)},{n(y+h)} {n(x)},{n(y+h-rx)}V{n(y+rx)}Q{n(x)},{n(y)} {n(x+rx)},{n(y)}Z", dye, sw, **k)


# ------------------------------------------------------------------ sheets of paper
def ridge(peaks, base, step=32, rough=0, seed=1, a=1.7, b=1.25, width=W, x0=None, x1=None):
    """A ridge line that meets itself after `width`. Peaks are x, height, half width [, width of the right side]."""
    r = random.Random(seed); m = round(width / step); tab = [r.random() for _ in range(m)]
    pts = []
    for i in range(-2 if x0 is None else x0 // step, (m + 3) if x1 is None else x1 // step + 1):
        x = i * step; h = 0
        for p in peaks:
            px, ph, pw = p[:3]; pr = p[3] if len(p) > 3 else pw
            for q in (-width, 0, width):
                d = x - px - q; t = abs(d) / (pr if d > 0 else pw)
                if t < 1: h += (ph * (1 - t ** a) ** b) ** 5
        pts.append((x, base - h ** .2 - tab[i % m] * rough))
    return pts


def sheet(pts, fill, rim="#FFE6A6", bottom=900, strata=0, so=.5, rw=1.8, gap=11, snow=False):
    """One sheet: soft shadow on the sheet behind, paper, cut strata, lit edge. The outline is written once and used again."""
    SHEETS[0] += 1; i = f"s{SHEETS[0]}"
    p = [(round(x), round(y)) for x, y in pts]
    d = smooth(p) + f"V{bottom}H{p[0][0]}Z"
    u = lambda a: f'<use xlink:href="#{i}" {a}/>'
    s = f'<defs><path id="{i}" d="{d}"/></defs>'
    s += u(f'fill="none" stroke="{DARK}" stroke-width="20" stroke-opacity=".07"') + u(f'fill="none" stroke="{DARK}" stroke-width="9" stroke-opacity=".11"')
    s += u(f'fill="{fill}"')
    for j in range(strata): s += u(f'fill="none" stroke="{rim}" stroke-width="1.3" stroke-opacity="{so*(1-j/(strata+1)):.2f}" transform="translate(0,{n((j+1)*gap+j*j*1.6)})"')
    if snow: s += u(f'fill="none" stroke="#FFFFFF" stroke-width="9" stroke-opacity=".9" transform="translate(0,4)"')
    return s + u(f'fill="none" stroke="{rim}" stroke-width="{rw}"')


def misty(c, p, t=.35):
    """Paper of a sheet: its colour above, thinning into mist below."""
    return lin(c, (mix(c, p["mist"], t), 1))


def wrap(s, x, w, width=W):
    """Draws a thing again on the other side when it crosses the seam (x and half width)."""
    return s + (G(s, width, 0) if x - w < 0 else "") + (G(s, -width, 0) if x + w > width else "")


def at(fn, x, *a, w=150, **k):
    return wrap(fn(x, *a, **k), x, w)


# ------------------------------------------------------------------ plants (root at x, y)
def lobes(cx, cy, rx, ry, m=9, a0=0, k=1.05):
    """A crown with a scalloped edge."""
    p = [(cx + rx * math.cos(a0 + 2 * math.pi * i / m), cy + ry * math.sin(a0 + 2 * math.pi * i / m)) for i in range(m)]
    d = f"M{n(p[0][0])},{n(p[0][1])}"
    for i in range(m):
        q = p[(i + 1) % m]; r = math.dist(p[i], q) / 2 * k; d += f"A{n(r)},{n(r)} 0 0 1 {n(q[0])},{n(q[1])}"
    return d + "Z"


def crown_tree(x, y, k=1, c="#3A2A72", rim="#FFE6A6", leaf=None, seed=1, trunk=None, fruit=None, m=11):
    """A broad tree: maple, plum, peach; `leaf` is the colour of the crown."""
    r = random.Random(seed); leaf = leaf or c; tr = trunk or c
    s = sil("M-5,2C-3,-20 -9,-34 -22,-52L-17,-55C-8,-46 -4,-44 -1,-38C0,-52 4,-62 12,-72L17,-69C9,-58 7,-46 8,-38C13,-44 20,-48 27,-50L29,-46C16,-38 8,-26 8,2Z", tr, rim, 1, .5)
    for px, py, rx, ry in ((-26, -70, 30, 20), (30, -68, 30, 19), (3, -94, 36, 24)):
        s += sil(lobes(px, py, rx, ry, m, r.random() * 6), leaf, rim, 1.3, .8)
        s += "".join(L(f"M{n(px+dx)},{n(py+dy)}q{n(5)},-6 11,-1", 1.2, rim, .5) for dx, dy in ((-14, 4), (4, -5), (8, 9)))
        if fruit: s += "".join(dot(px + r.uniform(-.75, .75) * rx, py + r.uniform(-.7, .7) * ry, r.uniform(1.8, 3), fruit, .95) for _ in range(7))
    return G(s, x, y, 0, k)


def fir(x, y, k=1, c="#2A2A6E", rim="#FFFFFF", snow=None, tiers=4):
    """A pointed fir with scalloped skirts."""
    s = R(-3, -10, 6, 14, c)
    for i in range(tiers):
        w = 34 - i * 6.6; yy = -8 - i * 19
        d = f"M{n(-w)},{n(yy)}Q{n(-w*.7)},{n(yy+7)} {n(-w*.34)},{n(yy+1)}Q0,{n(yy+8)} {n(w*.34)},{n(yy+1)}Q{n(w*.7)},{n(yy+7)} {n(w)},{n(yy)}C{n(w*.5)},{n(yy-10)} {n(w*.2)},{n(yy-22)} 0,{n(yy-33)}C{n(-w*.2)},{n(yy-22)} {n(-w*.5)},{n(yy-10)} {n(-w)},{n(yy)}Z"
        s += sil(d, c, rim, 1.2, .7)
        if snow: s += F(f"M{n(-w*.62)},{n(yy-7)}C{n(-w*.3)},{n(yy-14)} {n(-w*.12)},{n(yy-24)} 0,{n(yy-33)}C{n(w*.12)},{n(yy-24)} {n(w*.3)},{n(yy-14)} {n(w*.62)},{n(yy-7)}Q{n(w*.3)},{n(yy-12)} {n(w*.1)},{n(yy-7)}Q{n(-w*.2)},{n(yy-13)} {n(-w*.62)},{n(yy-7)}Z", snow, .92)
    return G(s, x, y, 0, k)


def bamboo(x, y, h=300, k=1, c="#1E5A50", rim="#EAFBD8", lean=0, seed=1, leaves=7, w=7, gap=42):
    """One stem with its nodes and leaf groups."""
    r = random.Random(seed); s = ""; d = ""
    m = int(h / gap)
    for i in range(m):
        y0, y1 = -i * gap, -(i + 1) * gap + 3; ww = w * (1 - i / m * .35)
        s += f'<path d="M{n(-ww/2)},{n(y0)}Q{n(-ww/2+1)},{n((y0+y1)/2)} {n(-ww/2-.6)},{n(y1)}H{n(ww/2+.6)}Q{n(ww/2-1)},{n((y0+y1)/2)} {n(ww/2)},{n(y0)}Z"/>'
        d += f"M{n(-ww/2+1.2)},{n(y0-3)}V{n(y1+4)}"
    s = G(s, extra=f'fill="{c}"') + L(d, 1.1, rim, .6)
    lf = ""; g = ""
    for i in range(leaves):
        yy = -h * r.uniform(.3, 1); sd = r.choice((-1, 1)); lf += f"M0,{n(yy)}l{sd*14},-8"; g += use("bleaf", sd * 14, yy - 8, 0, round(r.uniform(.85, 1.15), 2), flip=sd)
    s += G(g, extra=f'fill="{c}"')
    return G(s + L(lf, 1.6, c), x, y, lean, k)


SYM["bleaf"] = '<path d="M0,0Q14,-15 34,-12Q16,-4 0,0ZM0,0Q18,-3 34,8Q15,9 0,0ZM0,0Q14,8 22,28Q6,17 0,0Z"/>'


def palm(x, y, k=1, c="#7A3E5E", rim="#FFE9B8", flip=1):
    s = L("M0,2C4,-30 0,-62 12,-96", 7, c) + L("M3,-8l6,-2M4,-22l6,-2M3,-36l6,-2M4,-50l6,-2M6,-64l6,-2M9,-78l5,-2", 1.2, rim, .5)
    for a, ln in ((-168, 46), (-140, 52), (-112, 46), (-70, 44), (-40, 52), (-12, 48), (14, 34), (172, 34)):
        t = math.radians(a); ex, ey = 12 + ln * math.cos(t), -98 + ln * math.sin(t) * .8 + 20; mx, my = 12 + ln * .55 * math.cos(t), -98 + ln * .72 * math.sin(t) - 9
        s += sil(f"M12,-98Q{n(mx)},{n(my-7)} {n(ex)},{n(ey)}Q{n(mx)},{n(my+8)} 12,-98Z", c, rim, 1, .6)
    return G(s + dot(9, -93, 3.4, rim, .8) + dot(15, -92, 3, rim, .8), x, y, 0, k * flip, sy=k)


def willow(x, y, k=1, c="#2B447F", rim="#EAFBD8", flip=1, seed=2):
    """A willow: boughs that arch over and hang down in tapering strands."""
    r = random.Random(seed); back = front = ""
    s = sil("M-8,3C-3,-22 -12,-44 -2,-70C0,-84 -8,-92 -14,-98L-6,-102C0,-98 4,-92 6,-86C10,-96 18,-102 28,-104L30,-97C18,-94 14,-82 13,-68C9,-44 14,-22 11,3Z", c, rim, 1.1, .5) + L("M0,-8C2,-26 -4,-44 2,-62M6,-12C8,-30 6,-44 8,-58", 1.1, rim, .4)
    for i in range(19):
        t = (i - 9) / 9; px = 8 + t * 56; top = -112 + 34 * t * t + r.uniform(-3, 3); ln = (44 + 34 * (1 - abs(t)) * r.random() + 26 * abs(t)) * r.uniform(.8, 1.1); sw = t * 9 + r.uniform(-2, 2)
        d = f"M{n(px)},{n(top)}C{n(px-5+sw*.3)},{n(top+ln*.3)} {n(px-4+sw)},{n(top+ln*.7)} {n(px+sw*1.2)},{n(top+ln)}C{n(px+5+sw)},{n(top+ln*.7)} {n(px+6+sw*.3)},{n(top+ln*.3)} {n(px)},{n(top)}Z"
        if i % 2: back += d
        else: front += d
    top = lobes(-22, -98, 32, 20, 9, .3) + lobes(38, -98, 32, 20, 9, 1) + lobes(8, -112, 36, 22, 10, .6)
    return G(sil(back, mix(c, rim, .12), rim, .8, .35) + s + sil(front, c, rim, 1, .6) + sil(top, c, rim, 1.1, .7) + F(lobes(8, -102, 30, 17, 8), c) + L("M-34,-102q8,-8 18,-3M0,-118q10,-8 20,-1M32,-100q9,-8 18,-1M2,-100q9,-6 17,0", 1.3, rim, .55), x, y, 0, k * flip, sy=k)


def grass(x, y, k=1, c="#120B30", seed=1, m=7, h=46, spread=34, rim=None):
    """A tuft of blades in front of the players."""
    r = random.Random(seed); s = ""
    for i in range(m):
        a = (i - (m - 1) / 2) / m * spread; hh = h * r.uniform(.6, 1.1)
        s += f"M{n(a-2.4)},6C{n(a-1)},{n(-hh*.5)} {n(a*1.8)},{n(-hh*.8)} {n(a*2.6+4)},{n(-hh)}C{n(a*2.1+4)},{n(-hh*.7)} {n(a+4)},{n(-hh*.4)} {n(a+3)},6Z"
    return G(sil(s, c, rim, 1, .45), x, y, 0, k)


def reed(x, y, k=1, c="#120B30", rim="#FFE6A6", seed=1, m=4, h=70):
    """Bulrushes with their brown heads."""
    r = random.Random(seed); s = grass(0, 0, 1, c, seed + 9, 6, h * .7, 40, rim)
    for i in range(m):
        a = (i - (m - 1) / 2) * 13 + r.uniform(-3, 3); hh = h * r.uniform(.75, 1.15)
        s += L(f"M{n(a*.6)},4Q{n(a*.8)},{n(-hh*.5)} {n(a*1.3)},{n(-hh)}", 2, c) + G(R(-3.4, -17, 6.8, 17, c, 1, 3.4, f'stroke="{rim}" stroke-width="1" stroke-opacity=".6"') + L("M0,-17v-7", 1.4, c), a * 1.3, -hh + 4, a * .4)
    return G(s, x, y, 0, k)


def lotus_leaf(x, y, k=1, c="#1E5A6E", rim="#DFFBE6", bud=None):
    s = sil("M-34,0C-34,-12 34,-12 34,0C34,12 6,12 0,3C-5,12 -34,12 -34,0Z", c, rim, 1.2, .8) + L("M0,2L-24,-2M0,2L-10,-7M0,2L10,-7M0,2L24,-2M0,2L22,6M0,2L-22,6", 1, rim, .5)
    if bud: s += "".join(F(f"M4,-6C{4+a-6},-10 {4+a-6},-20 {4+a},-28C{4+a+6},-20 {4+a+5},-10 4,-6Z", cc) for a, cc in ((-13, bud), (13, bud), (-6, mix(bud, "#FFFFFF", .25)), (6, mix(bud, "#FFFFFF", .25)), (0, mix(bud, "#FFFFFF", .5))))
    return G(s, x, y, 0, k)


LEAF = "M0,-12L3,-6L8,-9L7,-3L12,0L6,2L7,7L1.4,4.6L0,12L-1.4,4.6L-7,7L-6,2L-12,0L-7,-3L-8,-9L-3,-6Z"
SYM["leaf"] = f'<path d="{LEAF}"/>'


def maple_leaf(x, y, k, c, r=0):
    return use("leaf", x, y, r, k, f'fill="{c}"')


def coral(x, y, k, c, rim, seed=1):
    r = random.Random(seed); d = ""
    def br(px, py, a, ln, w):
        nonlocal d
        ex, ey = px + ln * math.cos(a), py + ln * math.sin(a); d += f"M{n(px)},{n(py)}Q{n((px+ex)/2+r.uniform(-5,5))},{n((py+ey)/2)} {n(ex)},{n(ey)}"
        if w > 2: br(ex, ey, a - r.uniform(.3, .6), ln * .74, w * .76); br(ex, ey, a + r.uniform(.3, .6), ln * .74, w * .76)
    br(0, 6, -1.57 + r.uniform(-.1, .1), 34, 6)
    return G(L(d, 9, rim, .5) + L(d, 7, c), x, y, 0, k)


def rock(x, y, w, h, c, rim, seed=1, o=.7):
    r = random.Random(seed); p = [(-w / 2, 4), (-w * .46, -h * r.uniform(.3, .5)), (-w * .2, -h * r.uniform(.75, 1)), (w * .12, -h), (w * .36, -h * r.uniform(.5, .7)), (w / 2, 4)]
    return G(sil("M" + "L".join(f"{n(a)},{n(b)}" for a, b in p) + "Z", c, rim, 1.4, o) + L(f"M{n(p[2][0])},{n(p[2][1])}L{n(-w*.08)},{n(-h*.4)}L{n(w*.1)},{n(-h*.3)}M{n(p[3][0])},{n(p[3][1])}L{n(w*.2)},{n(-h*.5)}", 1.1, rim, .45), x, y)


# ------------------------------------------------------------------ buildings
def house(x, y, w, tiers=1, c="#3A2A72", rim="#FFE6A6", lit="#FFDF90", wall=32, rh=24, rc=None, k=1, top="ball", bars=2):
    return hall(x, y, w, tiers, c, rim, lit, k, wall, rh, False, top, rc, bars)


def hut(x, y, w=70, c="#3A2A72", rim="#FFE6A6", lit="#FFDF90", k=1, stilts=0, rc=None):
    """A thatched hut."""
    h = w * .42; s = ""
    if stilts: s += L("".join(f"M{n(a*w*.4)},{n(-stilts)}V4" for a in (-1, -.34, .34, 1)) + f"M{n(-w*.4)},{n(-stilts*.5)}L{n(w*.4)},{n(-stilts)}", 3.4, c)
    s += G(R(-w * .4, -h, w * .8, h + 2, c) + R(-w * .28, -h * .72, w * .2, h * .46, lit) + R(w * .06, -h * .72, w * .2, h * .74, lit) + L(f"M{n(-w*.18)},{n(-h*.72)}v{n(h*.46)}M{n(w*.16)},{n(-h*.72)}v{n(h*.74)}", 1.2, c)
           + sil(f"M{n(-w*.6)},{n(-h*.86)}C{n(-w*.4)},{n(-h*1.3)} {n(-w*.26)},{n(-h*2)} {n(-w*.14)},{n(-h*2.1)}L{n(w*.14)},{n(-h*2.1)}C{n(w*.26)},{n(-h*2)} {n(w*.4)},{n(-h*1.3)} {n(w*.6)},{n(-h*.86)}Q{n(w*.45)},{n(-h*.7)} {n(w*.3)},{n(-h*.84)}Q{n(w*.15)},{n(-h*.68)} 0,{n(-h*.84)}Q{n(-w*.15)},{n(-h*.68)} {n(-w*.3)},{n(-h*.84)}Q{n(-w*.45)},{n(-h*.7)} {n(-w*.6)},{n(-h*.86)}Z", rc or c, rim, 1.3)
           + L("".join(f"M{n(a*w*.1)},{n(-h*2)}Q{n(a*w*.24)},{n(-h*1.5)} {n(a*w*.42)},{n(-h*.96)}" for a in (-1, -.5, 0, .5, 1)), 1, rim, .4), 0, -stilts)
    return G(s, x, y, 0, k)


def wall_tower(x, y, k=1, c="#7A2B3E", rim="#FFE6A6", lit="#FFE9A8", flag="#E4442C"):
    """A watch tower of the long wall."""
    s = sil("M-30,4L-25,-56H25L30,4Z", c, rim, 1.3) + sil("M-30,-56V-72H-20V-64H-10V-72H10V-64H20V-72H30V-56Z", c, rim, 1.3)
    s += "".join(F(f"M{a-4},-24V-36A4,4 0 0 1 {a+4},-36V-24Z", lit) for a in (-13, 0, 13)) + L("M-28,-16H28M-26,-46H26", 1, rim, .5)
    s += G(sil(roof(34, 16, 8), c, rim, 1.2), 0, -76) + L("M0,-92V-122", 2, c) + F("M0,-121C10,-126 14,-116 26,-120L22,-112L26,-105C14,-101 10,-110 0,-106Z", flag)
    return G(s, x, y, 0, k)


def stupa(x, y, k=1, c="#A85A5E", rim="#FFF0C8", lit="#FFF3C8"):
    s = sil("M-44,4V-10H-36V-20H36V-10H44V4Z", c, rim, 1.2) + sil("M-30,-20C-36,-52 -14,-66 -9,-70H9C14,-66 36,-52 30,-20Z", c, rim, 1.3)
    s += F("M-8,-20V-36C-8,-46 8,-46 8,-36V-20Z", lit) + L("M-31,-30C-14,-24 14,-24 31,-30M-27,-46C-12,-42 12,-42 27,-46", 1.1, rim, .55)
    s += sil("M-9,-70V-76H9V-70ZM-7,-76L-2,-106H2L7,-76Z", c, rim, 1.1) + L("M-6,-82H6M-5,-88H5M-4,-94H4", 1, rim, .7) + dot(0, -109, 3.6, rim)
    return G(s, x, y, 0, k)


def tent(x, y, k=1, c="#E8C27A", rim="#FFF3C8", lit="#FFE9A8", band="#E4442C"):
    s = sil("M-46,4C-46,-14 -42,-22 -40,-24C-24,-40 -10,-46 0,-50C10,-46 24,-40 40,-24C42,-22 46,-14 46,4Z", c, rim, 1.3) + L("M-41,-22C-20,-16 20,-16 41,-22", 4, band) + L("M-41,-22C-20,-16 20,-16 41,-22", 1, rim, .9)
    s += F("M-9,4V-12C-9,-19 9,-19 9,-12V4Z", lit) + L("M0,-50V-60M-26,-34L-30,-20M26,-34L30,-20M-10,-45L-13,-19M10,-45L13,-19", 1.3, rim, .5) + dot(0, -60, 3, band)
    return G(s, x, y, 0, k)


def lighthouse(x, y, k=1, c="#3A4E8E", rim="#FFE6C8", lit="#FFF3C8", beam=True):
    s = (F("M0,-128L150,-176V-92Z", lin((lit, 0, .55), (lit, 1, 0), x=1)) + F("M0,-128L-150,-176V-92Z", lin((lit, 0, 0), (lit, 1, .55), x=1))) if beam else ""
    s += sil("M-24,4L-14,-106H14L24,4Z", c, rim, 1.3) + L("M-21,-22H21M-18,-50H18M-16,-78H16", 1.2, rim, .6) + "".join(F(f"M-4,{y0}v-9a4,4 0 0 1 8,0v9Z", lit) for y0 in (-30, -58, -86))
    s += R(-18, -112, 36, 6, c) + R(-11, -140, 22, 28, lit) + L("M-11,-112V-140M0,-112V-140M11,-112V-140", 1.6, c) + G(sil(roof(26, 18, 8), c, rim, 1.2), 0, -138) + dot(0, -160, 3, rim)
    return G(s, x, y, 0, k)


def junk(x, y, k=1, c="#5A2F6E", sail="#F08A5A", rim="#FFE6C8", flip=1):
    """A boat with ribbed sails."""
    s = ""
    for px, py, w, h in ((-22, -12, 34, 62), (16, -14, 42, 86)):
        s += L(f"M{px},-4V{py-h-10}", 2.4, c) + sil(f"M{n(px-w*.34)},{py}L{n(px-w*.44)},{n(py-h*.8)}Q{n(px-w*.1)},{n(py-h*1.05)} {n(px+w*.34)},{n(py-h)}Q{n(px+w*.8)},{n(py-h*.5)} {n(px+w*.62)},{py}Z", sail, rim, 1.3)
        s += L("".join(f"M{n(px-w*(.34+.1*j/5))},{n(py-h*.17*j)}Q{n(px+w*.2)},{n(py-h*.17*j-3)} {n(px+w*(.64+.06*math.sin(j)))},{n(py-h*.185*j)}" for j in range(1, 5)), 1.2, c, .7)
    s += sil("M-50,-14C-44,-6 -30,-4 0,-4C26,-4 40,-8 52,-22L46,2C42,10 34,12 0,12C-34,12 -40,8 -44,0Z", c, rim, 1.3) + L("M-42,1C-20,5 24,5 44,-4", 1.1, rim, .6) + "".join(dot(a, 6, 1.7, rim, .8) for a in (-26, -13, 0, 13, 26))
    return G(s, x, y, 0, k * flip, sy=k)


def gate(x, y, w, h, c, rim, name="", k=1, roofc=None):
    """An honour gate with three openings."""
    a = w / 2; rc = roofc or c; s = "".join(R(p * a - 5, -h, 10, h + 4, c, 1, 0, f'stroke="{rim}" stroke-width="1" stroke-opacity=".5"') for p in (-1, -.42, .42, 1))
    s += R(-a - 10, -h * .8, w + 20, 7, c) + R(-a * .5, -h, a, 9, c) + L(f"M{n(-a-10)},{n(-h*.8)}H{n(a+10)}M{n(-a*.5)},{n(-h)}H{n(a*.5)}", 1.3, rim)
    for p in (-.71, .71): s += G(sil(roof(a * .6, 15, 8), rc, rim, 1.3), p * a, -h * .8 - 4)
    s += G(sil(roof(a * .96, 24, 12), rc, rim, 1.4) + L(f"M{n(-a*.26)},-24H{n(a*.26)}", 2.2, rim) + dot(0, -28, 4, rim), 0, -h - 6)
    s += G(R(-a * .3, -11, a * .6, 22, T["wood7"], 1, 3, f'stroke="{T["gold"]}" stroke-width="1.6"') + (text(name, 0, 6, 17, T["goldL"], ls=2) if name else ""), 0, -h * .8 + 22)
    return G(s, x, y, 0, k)


def fence(x0, x1, y, c, rim, h=16, step=30):
    """A balustrade: posts with lotus heads and cut panels."""
    s = R(x0, y - h * .78, x1 - x0, 3, c) + R(x0, y - 4, x1 - x0, 4, c); d = ""; x = x0
    while x <= x1 + .1:
        s += R(x - 3, y - h, 6, h, c) + dot(x, y - h - 2, 3.6, c); d += f"M{n(x-3)},{n(y-h)}a3.6,3.6 0 0 1 6,0"
        if x < x1 - 1: d += f"M{n(x+8)},{n(y-h*.5)}h{n(step-16)}"
        x += step
    return s + L(d + f"M{n(x0)},{n(y-h*.78)}H{n(x1)}", 1.2, rim, .75)


# ------------------------------------------------------------------ lamps
def lamp(x, y, k=1, c="#E4442C", cord=10):
    """A round lantern without filters."""
    s = glow(0, 0, 40, None, "#FFB65A", .6) + L(f"M0,{-cord-16}V-16", 1.5, T["gold"]) + f'<path d="M-9,-15C-26,-12 -26,12 -9,15H9C26,12 26,-12 9,-15Z" fill="{rad("#FFD08A", (mix(c, "#FF9A4A", .35), .6), c)}" stroke="#5A1420" stroke-width="1.4"/>'
    s += L("M-5,-15C-14,-8 -14,8 -5,15M5,-15C14,-8 14,8 5,15", 1, T["goldL"], .6) + F("M-10,-18h20v4h-20ZM-10,14h20v4h-20Z", T["gold"]) + L("M-3,18L-4,30M0,18L0,33M3,18L4,30", 1.4, T["gold"])
    return G(s, x, y, 0, k)


def lanterns(x0, y0, x1, y1, sag, m, k=.5):
    p = lambda t: (x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + sag * 4 * t * (1 - t))
    s = L(f"M{x0},{y0}Q{(x0+x1)/2},{(y0+y1)/2+sag*2} {x1},{y1}", 1.6, "#2A0D17", .9)
    for i in range(m):
        x, y = p((i + 1) / (m + 1)); s += lamp(x, y + 26 * k, k, ("#E4442C", "#F58F3A")[i % 2])
    return s


def stone_lamp(x, y, k, c, rim, lit):
    s = glow(0, -36, 40, None, lit, .6) + sil("M-13,4V-3H-6V-24H-12V-29H12V-24H6V-3H13V4Z", c, rim, 1.2) + R(-10, -46, 20, 18, c) + R(-6, -43, 12, 12, lit) + sil("M-20,-45C-12,-48 -8,-56 0,-62C8,-56 12,-48 20,-45C14,-42 -14,-42 -20,-45Z", c, rim, 1.2) + dot(0, -64, 3, rim)
    return G(s, x, y, 0, k)


def boat_light(x, y, k=1):
    s = glow(0, 3, 38, 16, "#FFB65A", .75) + "".join(F(f"M0,5C{a-5},3 {a-6},-5 {a},-11C{a+5},-5 {a+4},3 0,5Z", c) for a, c in ((-11, "#E4442C"), (11, "#E4442C"), (-5, "#FF7A58"), (5, "#FF7A58"), (0, "#FFB48A"))) + F("M0,1C-3,-3 -2,-8 0,-12C2,-8 3,-3 0,1Z", "#FFF3C8")
    return G(s, x, y, 0, k)


# ------------------------------------------------------------------ sky
def bank(circles, c, rim, hooks=(), rw=1.5):
    """A bank of clouds cut from one sheet."""
    s = "".join(f'<circle cx="{n(x)}" cy="{n(y+7)}" r="{n(r+4)}"/>' for x, y, r in circles); s = G(s, extra=f'fill="{DARK}" opacity=".16"')
    s += G("".join(f'<circle cx="{n(x)}" cy="{n(y)}" r="{n(r+rw)}"/>' for x, y, r in circles), extra=f'fill="{rim}"') + G("".join(f'<circle cx="{n(x)}" cy="{n(y)}" r="{n(r)}"/>' for x, y, r in circles), extra=f'fill="{c}"')
    return s + L("".join(spiral(x, y, r, 1.5, a, fl) for x, y, r, a, fl in hooks), 2, rim, .9) if hooks else s


def both(l):
    return [(sg * x, *r) for sg in (1, -1) for x, *r in l]


def wing(c1, c2, rim, icicles=False):
    """Clouds that hang from the upper edge like a curtain, the same to both sides of 0."""
    s = ""
    if icicles:
        for x, y, h in ((30, 220, 60), (64, 206, 40), (104, 168, 66), (140, 158, 38), (176, 134, 54), (206, 122, 30), (240, 102, 46), (276, 76, 34), (300, 62, 22)):
            s += "".join(sil(f"M{n(sg*(x-9))},{y-30}L{sg*x},{y+h-24}L{n(sg*(x+9))},{y-30}Z", lin(c1, "#FFFFFF"), "#FFFFFF", 1, .8) for sg in (1, -1))
    s += bank(both([(20, 60, 90), (160, 20, 80), (262, 14, 46), (30, 146, 66), (78, 112, 62), (150, 84, 56), (226, 62, 44), (286, 44, 30)]), c1, rim, [(sg * x, y, r, 2 if sg > 0 else 1, sg) for sg in (1, -1) for x, y, r in ((92, 136, 25), (156, 98, 23), (230, 72, 18))])
    return s + bank(both([(60, 6, 70), (150, -4, 44), (14, 86, 62), (70, 62, 54), (142, 44, 40), (198, 34, 26)]), c2, rim, [(sg * x, y, r, 2 if sg > 0 else 1, sg) for sg in (1, -1) for x, y, r in ((34, 98, 24), (88, 74, 20), (146, 54, 15))])


HOURS = dict(
    day=dict(sky=("#FFFFF6", "#FFF4CC", "#B2E3DA", "#4E9FCB", "#25508E"), glow="#7CC6D2", disc="#FFFFFF", hill=("#D6EBC6", "#A5D3BE"), far="#7FB0C8", tower="#2B4F8E", roof="#1C3A78", wall=("#D9694A", "#A33A3A"), rim="#FFFBE4", lit="#FFF2BE", mist="#FFF6D6", bark="#5A2F3E", petal=("#FF9AA8", "#FFC1C4", "#F4828A")),
    dusk=dict(sky=("#FFF3CC", "#FFCE7E", "#E9805A", "#4C2F86", "#0E0A36"), glow="#A8527A", disc="#FFF8E0", hill=("#E58A70", "#B05C80"), far="#8C4787", tower="#281E68", roof="#100B36", wall=("#4A348E", "#281E68"), rim="#FFDC94", lit="#FFD078", mist="#FFD79A", bark="#140B36", petal=("#FF6A55", "#F04B3E", "#FF8A74")),
    night=dict(sky=("#EEF4FF", "#AEC0F2", "#565EB6", "#262068", "#0A072A"), glow="#3E3F92", disc="#FBFDFF", hill=("#5A64B4", "#3C4496"), far="#343A88", tower="#181848", roof="#0B0A2C", wall=("#2A2A72", "#181848"), rim="#BFCBFF", lit="#FFD670", mist="#8FA0E6", bark="#0B0A2A", petal=("#E4627E", "#C8476E", "#F08A9A")),
)


def lamp_sky(p, w=1280, h=720, sun=(650, 246, 104), cx=None, cy=300, r=730, halo=True):
    """The cloth with one lamp behind it; p is a mood with `sky` (core, warm, mid, edge, night) and perhaps `glow`."""
    a, b, c, d, e = p["sky"]; g = p.get("glow", mix(c, d)); cx = cx or sun[0]
    D["cl" + a[1:] + e[1:] + str(int(r))] = (f'<radialGradient id="cl{a[1:]}{e[1:]}{int(r)}" gradientUnits="userSpaceOnUse" cx="{cx}" cy="{cy}" r="{r}"><stop offset="0" stop-color="{a}"/><stop offset=".28" stop-color="{b}"/>'
        f'<stop offset=".5" stop-color="{c}"/><stop offset=".64" stop-color="{g}"/><stop offset=".78" stop-color="{d}"/><stop offset="1" stop-color="{e}"/></radialGradient>')
    s = R(0, 0, w, h, f"url(#cl{a[1:]}{e[1:]}{int(r)})")
    if sun[2]:
        x, y, q = sun; s += glow(x, y, q * 2.1, None, a, .9) + f'<circle cx="{x}" cy="{y}" r="{q}" fill="{p.get("disc", "#FFFDF0")}"/>'
        if halo: s += ring(x, y, q * 1.11, 1.4, p.get("disc", "#FFFDF0"), .8) + ring(x, y, q * 1.23, 1, p.get("disc", "#FFFDF0"), .45)
    return s


def stars(m, w, h, seed=1, c="#FFF3C8", y0=0):
    r = random.Random(seed)
    return "".join(dot(r.uniform(4, w - 4), y0 + r.uniform(4, h), r.choice((.9, 1.1, 1.4, 1.8)), c, r.choice((.5, .7, .9))) for _ in range(m))


def birds(x, y, k=1, c="#FFFFFF", m=5):
    return "".join(L(f"M{n(x+i*26*k-13*k)},{n(y+abs(i-m//2)*11*k)}q{n(7*k)},{n(-9*k)} {n(13*k)},0q{n(6*k)},{n(-9*k)} {n(13*k)},0", 2.4 * k, c, .9) for i in range(m))


# ------------------------------------------------------------------ weather
RAMP = dict(rain=("#141A48", "#22386F", "#3D6795", "#6399AC", "#92C8C0", "#C6EAD6", "#F4FCEC"), snow=("#1E1C56", "#3A3C8E", "#5F68B8", "#8797DC", "#B4C4F3", "#DCE6FF", "#FFFFFF"),
            storm=("#140C38", "#2E1D63", "#53348A", "#7F4FAE", "#B57BCB", "#E9B4E6", "#FFECFF"),
            dusk=("#1A0F44", "#38226C", "#663884", "#A2527F", "#D97C72", "#FCB985", "#FFEFCB"), night=("#0A0828", "#15154A", "#262A70", "#3E489C", "#6474C4", "#98A8E8", "#DCE6FF"))
KEEP = dict(rain=.42, snow=.3, storm=.36, dusk=.42, night=.24)
LIGHTS = {"#FFB65A", "#FF9A4A", "#E4442C", "#F58F3A", "#FF7A58", "#FFB48A", "#FFD08A", "#FFF3C8", "#FFD98A", "#F4B63C", "#FFEBA4", "#FFE9A8", "#FFE9A0", "#FFF0A0", "#FFE08A", "#FFE6A0", "#FFF0A8", "#FFF2BE", "#FFC46A", "#F08A4A", "#FFFDF0", "#FFE0A0", "#F59A4A", "#F5A04A", "#F7B44A", "#FFFEF0"}   # lamps stay warm in every weather


def grade(c, w):
    """A colour in another weather: part of its own hue, part of the weather's ramp at the same brightness."""
    v = [int(c[i:i + 2], 16) / 255 for i in (1, 3, 5)]; y = (.3 * v[0] + .59 * v[1] + .11 * v[2]) ** dict(rain=1.2, snow=.92, storm=1.5, dusk=1.45, night=2.2)[w]
    r = RAMP[w]; t = min(.9999, y) * (len(r) - 1); i = int(t)
    warm = v[0] - v[2] > .2 and v[0] >= v[1]
    k = (.97 if w == "night" else .82) if c in LIGHTS else KEEP[w] * ((.56 if warm else 1) if w != "dusk" else (1 if warm else .4))
    return mix(mix(r[i], r[i + 1], t - i), c, k)


PLAIN = ("#2A1830", "#5E4A5C", "#92806F", "#BBA88A", "#DCCBA8", "#F3E6C8", "#FFFAEC")


def undyed(svg_text):
    """The colours of things that are still locked or not coloured in yet: undyed leather."""
    def g(m):
        c = m.group(0); v = [int(c[i:i + 2], 16) / 255 for i in (1, 3, 5)]; y = min(.9999, .3 * v[0] + .59 * v[1] + .11 * v[2]) * 6; i = int(y)
        return mix(PLAIN[i], PLAIN[i + 1], y - i)
    return re.sub(r"#[0-9A-Fa-f]{6}\b", g, svg_text)


def weathered(svg_text, w):
    return re.sub(r"#[0-9A-Fa-f]{6}\b", lambda m: grade(m.group(0).upper(), w), svg_text)


def sharp(s):
    """Takes the blurred copies out of a drawing from the interface; a glow replaces them."""
    return re.sub(r'<(?:path|circle|ellipse|rect)\b[^>]*filter="[^"]*"[^>]*/>', "", s)


def big_drum(x, y, r, kind="tiko", light=.8):
    c = "#8FD0FF" if kind == "tiko" else "#FFB07A"
    return glow(x, y, r * 1.9, None, c, light) + sharp(ui.drum(x, y, r, kind).replace(f' id="drum-{kind}"', ""))


# ------------------------------------------------------------------ own lettering: strokes on a field of 100, so that signs need no font
HAN = {
 "鼓": "M6,15L47,13M26,2V29M11,30L43,28M13,41H40V59H13ZM15,67L20,78M39,65L33,77M3,89L49,84M56,23L99,20M78,3V44M59,49H91C85,68 73,84 53,97M63,58C70,74 82,87 99,95",
 "行": "M34,3C28,14 20,22 9,29M37,28C30,42 20,54 5,62M24,47V98M50,19L93,17M44,46L99,43M77,46V89C77,97 70,95 60,88",
 "楼": "M3,28L38,25M21,4V98M20,32C17,48 11,60 3,70M24,38L37,50M70,3V48M46,26L97,24M52,8L60,18M90,7L82,18M67,28C61,38 54,43 44,48M73,28C80,37 88,42 98,46M41,64L99,61M63,50C58,64 53,72 49,80C62,83 78,90 92,98M86,63C80,80 66,92 46,98",
 "灯": "M24,4V44C24,66 16,84 3,97M5,26L12,42M42,22L31,39M26,58L41,76M48,20L98,17M74,19V88C74,97 66,94 56,87",
}


def glyph(ch, x, y, size, c=None, w=9, o=1):
    return G(L(HAN[ch], w, c, o), x - size / 2, y - size / 2, 0, round(size / 100, 3))


def lettered(m):
    """A sign that a drawing writes with a font is drawn with our own strokes instead."""
    a = dict(re.findall(r'([\w-]+)="([^"]*)"', m.group(1))); k = float(a["font-size"])
    return glyph(m.group(2), float(a["x"]), float(a["y"]) - k * .36, k * .9, a["fill"])


# ------------------------------------------------------------------ files
def use(i, x=0, y=0, r=0, k=1, extra="", flip=1):
    t = f"translate({n(x)},{n(y)})" + (f"rotate({n(r)})" if r else "") + (f"scale({round(k*flip,2)},{round(k,2)})" if k != 1 or flip != 1 else "")
    return f'<use xlink:href="#{i}" transform="{t}"{" " + extra if extra else ""}/>'


def thin(m):
    """Opacity on a plain shape becomes fill or stroke opacity, which needs no layer of its own."""
    t = m.group(0); o = re.search(r' opacity="([^"]+)"', t)
    if not o or "fill-opacity" in t or "stroke-opacity" in t or "filter" in t: return t
    k = "stroke-opacity" if 'fill="none"' in t else "fill-opacity" if " stroke=" not in t else None
    return t.replace(o.group(0), f' {k}="{o.group(1)}"') if k else t


def share(body):
    """Puppet parts that occur twice (arms, legs, a soldier's dress) are written once."""
    rows = body.split("\n"); m = [re.match(r'^(<g transform="[^"]*">)(.{260,})</g>$', r) for r in rows]; n_ = {}
    for q in m:
        if q: n_[q.group(2)] = n_.get(q.group(2), 0) + 1
    ids = {c: f"q{i}" for i, (c, k) in enumerate(n_.items()) if k > 1}
    if not ids: return body
    return "<defs>" + "".join(f'<g id="{i}">{c}</g>' for c, i in ids.items()) + "</defs>" + "\n".join(f'{q.group(1)}<use xlink:href="#{ids[q.group(2)]}"/></g>' if q and q.group(2) in ids else r for r, q in zip(rows, m))


def document(body, w, h, vb=None, attrs=""):
    """The same text whatever was drawn before: gradients and symbols stand in alphabetical order, sheets are counted from 1."""
    body = share(re.sub(f"<text ([^>]*)>([{''.join(HAN)}])</text>", lettered, body))
    body = re.sub(r"<(?:path|circle|ellipse|rect)\b[^>]*/>", thin, body)
    sy = {i: SYM[i] for i in sorted(SYM) if f'"#{i}"' in body}
    if sy: body = "<defs>" + "".join(f'<g id="{i}">{g}</g>' for i, g in sy.items()) + "</defs>" + body
    s = svg(w, h, body, dye_defs() + lace_defs() + blur_defs() + ui.ui_defs() + "".join(D[k] for k in sorted(D)) + SKYL, vb)
    sheets = {i: f"s{k}" for k, i in enumerate(dict.fromkeys(re.findall(r'(?<=")s\d+(?=")', s)), 1)}
    s = re.sub(r'(?<=["#])s\d+(?=")', lambda m: sheets.get(m.group(0), m.group(0)), s)
    s = re.sub(r"(?<=[ ,MLCQVHAZSTmlcqvhazst\"])0\.(\d)", r".\1", re.sub(r"(\d)\.0(?=[ ,\"MLCQVHAZSTmlcqvhaz-])", r"\1", s))
    return s.replace("<svg ", f"<svg {attrs} ", 1) if attrs else s


SKYL = '<linearGradient id="skyl" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#F2734A"/><stop offset="1" stop-color="#FFE9A8"/></linearGradient>'
DONE = []


def put(name, body, w, h, vb=None, stretch=None, top=None, post=None):
    """Writes <pack>/<name>.svg."""
    a = (f'data-stretch="{stretch}"' if stretch else "") + (f' data-top="{top}"' if top is not None else "")
    s = document(body, w, h, vb, a.strip())
    if post: s = post(s)
    p = f"{OUT}/{name}.svg"; os.makedirs(os.path.dirname(p), exist_ok=True); open(p, "w").write(s); DONE.append(p)
    if len(s) > 120000: print("too large", name, len(s))
