"""Small pictures: shapes, motifs and the writer that evens out size and place. The pictures themselves are in art_icons_*.py.

A picture is SVG text drawn around 0,0 in a 64 box. `even` fits it, so a drawing may be a little too large or off the middle."""
import math, os, re, subprocess, tempfile, zlib
from base import *

INK, LAMP, GOLD = T["ink"], T["lamp"], T["gold"]
from paths import ART, measurer


# ---------------------------------------------------------------- leather, with fewer bytes than base.P
def P(d, dye="red", sw=2, lace=None, lo=.8):
    """A piece of dyed leather. From 1.9 upwards the light leaks at its edge; thinner pieces lie on others."""
    ink = f'stroke="{INK}" stroke-width="{sw*.86:.1f}" stroke-linejoin="round"'
    if sw < 1.9 and not lace: return f'<path d="{d}" fill="url(#d-{dye})" {ink}/>'
    s = f'<path d="{d}" fill="url(#d-{dye})"' + (f' stroke="{LEAK}" stroke-opacity=".75" stroke-width="{sw+2.2:.1f}" stroke-linejoin="round"/>' if sw >= 1.9 else "/>")
    if lace: s += f'<path d="{d}" fill="url(#l-{lace})" opacity="{lo}"/>'
    return s + f'<path d="{d}" fill="none" {ink}/>'


def I(d, dye="gold", sw=1.6): return P(d, dye, sw)


def ball(x, y, r, dye="red", sw=2): return P(cp(x, y, r), dye, sw) if sw >= 1.9 else f'<circle cx="{f(x)}" cy="{f(y)}" r="{f(r)}" fill="url(#d-{dye})" stroke="{INK}" stroke-width="{sw*.9:.1f}"/>'


# ---------------------------------------------------------------- outlines
def cp(x, y, r, ry=None):
    ry = ry or r
    return f"M{f(x-r)},{f(y)}a{f(r)},{f(ry)} 0 1 1 {f(2*r)},0a{f(r)},{f(ry)} 0 1 1 {f(-2*r)},0Z"


def rr(x, y, w, h, r=3):
    return f"M{f(x+r)},{f(y)}h{f(w-2*r)}q{f(r)},0 {f(r)},{f(r)}v{f(h-2*r)}q0,{f(r)} {f(-r)},{f(r)}h{f(2*r-w)}q{f(-r)},0 {f(-r)},{f(-r)}v{f(2*r-h)}q0,{f(-r)} {f(r)},{f(-r)}Z"


def pt(r, a, x=0, y=0): return x + r * math.sin(math.radians(a)), y - r * math.cos(math.radians(a))


def ln(pts, close=True): return "M" + "L".join(f"{f(a)},{f(b)}" for a, b in pts) + ("Z" if close else "")


def pg(n, r, a0=0, x=0, y=0): return ln([pt(r, a0 + 360 * i / n, x, y) for i in range(n)])


def st(n, R_, r_, a0=0, x=0, y=0): return ln([pt(r_ if i % 2 else R_, a0 + 180 * i / n, x, y) for i in range(2 * n)])


def sl(*p): return ln(list(p) + [(-a, b) for a, b in reversed(p) if a])          # mirrored, straight


def scal(n, r, d, x=0, y=0):
    """A scalloped disc."""
    p = [pt(r, 360 * i / n, x, y) for i in range(n)]; rr_ = f(r * math.sin(math.pi / n) * d)
    return f"M{f(p[0][0])},{f(p[0][1])}" + "".join(f"A{rr_},{rr_} 0 0 1 {f(a)},{f(b)}" for a, b in p[1:] + p[:1]) + "Z"


def again(s, *turns):
    """The same drawing once more for each transform, without writing it again."""
    i = "u%x" % (zlib.crc32(s.encode()) % 65536)
    return f'<g id="{i}">{s}</g>' + "".join(f'<use xlink:href="#{i}" transform="{t}"/>' for t in turns)


def mir(s): return again(s, "scale(-1,1)") if len(s) > 90 else s + G(s, k=-1, sy=1)


# ---------------------------------------------------------------- motifs
DROP = "M0,-6C3,-2 4,0 4,2.4A4,4 0 1 1 -4,2.4C-4,0 -3,-2 0,-6Z"
FLAME = "M1,-25C4,-15 15,-11 15,4C15,15 8,22 0,22C-8,22 -15,15 -15,5C-15,-1 -12,-6 -9,-9C-8,-5 -6,-3 -4,-3C-6,-11 -3,-19 1,-25Z"
BOLT = "M5,-25L-14,4H-3L-7,25L14,-6H3Z"
HEART = "M0,21C-14,11 -24,2 -22,-9C-20,-20 -6,-21 0,-10C6,-21 20,-20 22,-9C24,2 14,11 0,21Z"
CLOUD = "M-17,11C-27,11 -27,-2 -18,-3C-19,-13 -6,-17 -1,-10C5,-17 17,-12 15,-3C26,-3 26,11 16,11Z"


def lz(x, y, r, c=None, o=1): return F(f"M{f(x)},{f(y-r*1.4)}l{f(r)},{f(r*1.4)}l{f(-r)},{f(r*1.4)}l{f(-r)},{f(-r*1.4)}Z", c or LAMP, o)


def jewel(x, y, r, dye="jade"): return ball(x, y, r, dye, 1.6) + f'<ellipse cx="{f(x-r*.3)}" cy="{f(y-r*.36)}" rx="{f(r*.3)}" ry="{f(r*.22)}" fill="{LAMP}"/>'


def tassel(x, y, dye="red", n=9, k=1):
    return G(I("M-2.4,0H2.4L4,%sL0,%sL-4,%sZ" % (n, n - 1.6, n), dye, 1.4) + ball(0, -.6, 2.5, "gold", 1.3), x, y, 0, k)


def spark(x, y, r, c=None, o=1): return F(f"M{f(x)},{f(y-r)}Q{f(x)},{f(y)} {f(x+r)},{f(y)}Q{f(x)},{f(y)} {f(x)},{f(y+r)}Q{f(x)},{f(y)} {f(x-r)},{f(y)}Q{f(x)},{f(y)} {f(x)},{f(y-r)}Z", c or LAMP, o)


# ---------------------------------------------------------------- files
NIGHT = dict(red=("#EE5236", "#8E1B22"), orange=("#F5822F", "#A23A14"), gold=("#E09A30", "#84430F"), jade=("#35B58C", "#0F5546"), blue=("#4485EE", "#1B3A94"), plum=("#A061E0", "#4A2080"), ink=("#56388C", "#1E0F38"),
             teal=("#3BA3B8", "#154A6B"), rose=("#EA7688", "#98294E"), moss=("#86AC40", "#3F5F26"), stone=("#828CB6", "#3D4470"), wood=("#A8503A", "#4A1A1B"))      # a dye without its bright middle: lamp cuts stay clear on it
DEFS = dye_defs() + lace_defs() + "\n".join(f'<radialGradient id="s-{n}" cx=".5" cy=".42" r=".62"><stop offset="0" stop-color="{a}"/><stop offset="1" stop-color="{b}"/></radialGradient>' for n, (a, b) in NIGHT.items())


def body(s):
    """Round joins and ends are said once for the whole picture."""
    s = s.replace(' stroke-linejoin="round"', "").replace(' stroke-linecap="round"', "")
    return f'<g stroke-linejoin="round" stroke-linecap="round">{s}</g>'


def write(pack, name, s, box="-32 -32 64 64"):
    x, y, w, h = box.split()
    p = os.path.join(ART, pack, name + ".svg"); os.makedirs(os.path.dirname(p), exist_ok=True)
    open(p, "w").write(svg(w, h, body(s), DEFS, box))
    return p


def even(pics, side=56, area=2560):
    """Fit each picture: its longer side at most `side`, its frame at most `area`, its middle at 0,0."""
    with tempfile.TemporaryDirectory() as t:
        names = list(pics)
        for i, n in enumerate(names): open(f"{t}/{i}.svg", "w").write(svg(128, 128, pics[n], DEFS, "-64 -64 128 128"))
        out = subprocess.run(measurer() + [f"{t}/{i}.svg" for i in range(len(names))], capture_output=True, text=True).stdout.split("\n")
    r = {}
    for n, line in zip(names, out):
        x, y, w, h = map(float, line.split(" ")[1:])
        k = round(min(side / max(w, h), math.sqrt(area / w / h) if w * h > area else 9), 2)
        if not .8 < k < 1.3: print(f"  {n}: drawn at {k}")
        dx, dy = -(x - 64 + w / 2) * k, -(y - 64 + h / 2) * k
        r[n] = pics[n] if abs(k - 1) < .03 and abs(dx) + abs(dy) < 1.2 else G(pics[n], dx, dy, 0, k)
    return r
