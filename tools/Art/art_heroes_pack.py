"""Small files: shared outlines are written once, common stroke settings once on the root."""
import os, subprocess, tempfile
from art_heroes_rig import *

from paths import ART, DATA, measurer


def num(v):
    t = f"{v:.1f}"
    t = t[:-2] if t.endswith(".0") else t
    return t.replace("0.", ".", 1) if t.startswith(("0.", "-0.")) else t


def join(v):
    o = ""
    for t in map(num, v): o += t if not o or t[0] == "-" or (t[0] == "." and "." in re.split("[ -]", o)[-1]) else " " + t
    return o


def short(d):
    """The same outline with relative moves, at one decimal."""
    tok = re.findall(r"[A-Za-z]|-?(?:\d+\.\d+|\.\d+|\d+)", d); i = 0; x = y = sx = sy = 0.0; o = ""; last = ""; cmd = ""
    n = dict(M=2, L=2, H=1, V=1, C=6, A=7, Z=0)
    while i < len(tok):
        if tok[i].isalpha(): cmd = tok[i]; i += 1
        up = cmd.upper(); rel = cmd != up; v = [float(t) for t in tok[i:i + n[up]]]; i += n[up]
        if up == "Z": o += "Z"; x, y, last = sx, sy, "Z"; continue
        ax = (up in "MLC" and [a + (x if k % 2 == 0 else y) * rel for k, a in enumerate(v)]) or (up == "H" and [v[0] + x * rel]) or (up == "V" and [v[0] + y * rel]) or v[:5] + [v[5] + x * rel, v[6] + y * rel]
        ax = [round(a, 1) for a in ax] if up != "A" else ax
        rx = [a - (x if k % 2 == 0 else y) for k, a in enumerate(ax)] if up in "MLC" else [ax[0] - x] if up == "H" else [ax[0] - y] if up == "V" else ax[:5] + [ax[5] - x, ax[6] - y]
        a, r = join(ax), join(rx); c, t = (up, a) if len(a) <= len(r) or (up == "M" and not o) else (up.lower(), r)
        glue = "" if t[0] == "-" else " "
        o += glue + t if c == last and c not in "Mm" else c + t
        last = c
        if up == "H": x = ax[0]
        elif up == "V": y = ax[0]
        else: x, y = ax[-2], ax[-1]
        if up == "M": sx, sy = x, y; cmd = "l" if rel else "L"
    return o


def compact(body):
    # light that leaks at the edge is the stroke of the dyed piece itself
    s = re.sub(r'<path d="([^"]+)" fill="(url\(#d-\w+\))"/><path d="\1" fill="none" stroke="#FFE9B8" stroke-width="([\d.]+)" stroke-linejoin="round" opacity=".75"/>', r'<path d="\1" fill="\2" stroke="#FFE9B8" stroke-width="\3" stroke-opacity=".75"/>', body)
    s = re.sub(r'<path d="([^"]+)" fill="(url\(#d-\w+\))"/><path d="\1" fill="none" (stroke="#221033" stroke-width="[\d.]+") stroke-linejoin="round" />', r'<path d="\1" fill="\2" \3/>', s)
    s = re.sub(r'<path d="([^"]+)" fill="(url\(#d-\w+\))"/><path d="\1" fill="none" stroke="#FFE9B8" stroke-width="3.8" stroke-linejoin="round"/>', r'<path d="\1" fill="\2" stroke="#FFE9B8" stroke-width="3.8"/>', s)
    for a in (' fill="none"', ' stroke-linecap="round"', ' stroke-linejoin="round"'): s = s.replace(a, "")
    s = s.replace(' stroke-dasharray=', ' stroke-linecap="butt" stroke-dasharray=')
    s = re.sub(r'="(-?)0\.(\d)', r'="\1.\2', s); s = re.sub(r'([ ,MLCHV-])0\.(\d)', r'\1.\2', s); s = re.sub(r' +/>', '/>', s); s = re.sub(r'(stroke-width="\d+)\.0"', r'\1"', s)
    s = tidy(s)
    s = re.sub(r' d="([^"]+)"', lambda m: f' d="{short(m[1])}"', s)
    count, n = {}, 0                                                     # (an outline drawn by <use> cannot have dashes of its own)
    for d in re.findall(r' d="([^"]+)"(?![^>]*dasharray)', s): count[d] = count.get(d, 0) + 1
    defs = ""
    for d, c in count.items():
        if c > 1 and (c - 1) * len(d) > 22 * c + 16:
            i = "abcdefghijklmnopqrstuvwxyz"[n % 26] + (str(n // 26) if n > 25 else ""); n += 1
            defs += f'<path id="{i}" d="{d}"/>'; s = re.sub(f'<path d="{re.escape(d)}"(?![^>]*dasharray)', f'<use xlink:href="#{i}"', s)
    return s, defs


def cull(s, box, tiny=0):
    """Leaves out what lies outside the picture, or is too small to be seen in it."""
    x0, y0, w, h = box; stack, out = [(1, 0, 0, 1, 0, 0)], []

    def mul(m, n): return (m[0]*n[0]+m[2]*n[1], m[1]*n[0]+m[3]*n[1], m[0]*n[2]+m[2]*n[3], m[1]*n[2]+m[3]*n[3], m[0]*n[4]+m[2]*n[5]+m[4], m[1]*n[4]+m[3]*n[5]+m[5])
    for t in re.split(r'(<[^>]+>)', s):
        if t.startswith("<g"):
            m = stack[-1]
            for k, v in re.findall(r'(translate|rotate|scale)\(([^)]*)\)', (re.search(r'transform="([^"]*)"', t) or [0, ""])[1]):
                v = [float(q) for q in v.split(",")]; a = math.radians(v[0])
                m = mul(m, (1, 0, 0, 1, v[0], v[1]) if k == "translate" else (math.cos(a), math.sin(a), -math.sin(a), math.cos(a), 0, 0) if k == "rotate" else (v[0], 0, 0, v[-1], 0, 0))
            stack.append(m)
        elif t == "</g>": stack.pop()
        elif t[:5] in ("<path", "<circ", "<elli"):
            get = lambda k, d=0: float((re.search(f' {k}="([-\\d.]+)"', t) or [0, d])[1])
            if t[:5] == "<path":
                v = [float(q) for q in re.findall(r"-?\d*\.?\d+", re.search(r' d="([^"]+)"', t)[1])]; p = list(zip(v[0::2], v[1::2]))
                if re.search(r' d="[^"]*[a-zHVA]', t): out.append(t); continue
            else: rx, ry = get("rx") or get("r"), get("ry") or get("r"); p = [(get("cx") + i * rx, get("cy") + j * ry) for i in (-1, 1) for j in (-1, 1)]
            m = stack[-1]; q = [(m[0]*a + m[2]*b + m[4], m[1]*a + m[3]*b + m[5]) for a, b in p]; e = get("stroke-width") / 2 * math.hypot(m[0], m[1])
            a0, b0, a1, b1 = min(c[0] for c in q) - e, min(c[1] for c in q) - e, max(c[0] for c in q) + e, max(c[1] for c in q) + e
            if a1 < x0 or a0 > x0 + w or b1 < y0 or b0 > y0 + h or max(a1 - a0, b1 - b0) < tiny: continue
        out.append(t)
    s = "".join(out)
    while re.search(r'<g\b[^>]*></g>', s): s = re.sub(r'<g\b[^>]*></g>', "", s)
    return s


def plain_small(s, limit=17):
    """In a small icon a dye that is only seen on tiny pieces needs no gradient."""
    big = set()
    for t, dye in re.findall(r'(<[^>]*?)fill="url\(#d-(\w+)\)"', s):
        m = re.search(r' r="([\d.]+)"', t); d = re.search(r' d="([^"]+)"', t); n = 0
        if m: n = float(m[1]) * 2
        elif d:
            v = [float(q) for q in re.findall(r"-?\d+\.?\d*", d[1])]; n = max(max(v[0::2]) - min(v[0::2]), max(v[1::2]) - min(v[1::2]))
        if n > limit: big.add(dye)
    s = s.replace('stroke="#FFE9B8" stroke-width="4.2" stroke-linejoin="round" opacity=".75"', 'stroke="#FFE9B8" stroke-width="3.8" stroke-linejoin="round"')
    return re.sub(r'url\(#d-(\w+)\)', lambda m: m[0] if m[1] in big else DYES[m[1]][1], s)


def tidy(s):
    """Joins moves that follow each other and drops groups that do nothing."""
    def joined(m):
        t = m.group(1)
        while True:
            q = re.sub(r'translate\(([-\d.]+),([-\d.]+)\) translate\(([-\d.]+),([-\d.]+)\)', lambda k: f"translate({f(float(k[1])+float(k[3]))},{f(float(k[2])+float(k[4]))})", t, count=1)
            if q == t: break
            t = q
        t = re.sub(r'translate\(-?0,-?0\) ?|scale\(1,1\) ?', '', t).strip()
        return f'<g transform="{t}"' if t else "<g"
    s = re.sub(r'<g transform="([^"]*)"', joined, s.replace("\n", ""))
    s = re.sub(r'scale\(([\d.]+),\1\)', r'scale(\1)', s)
    while True:                                                         # a group around one group: one move
        stack = []
        tok = re.split(r'(<g\b[^>]*>|</g>)', s)
        pairs = {}
        for i, x in enumerate(tok):
            if x.startswith("<g"): stack.append(i)
            elif x == "</g>": pairs[stack.pop()] = i
        kill = set()
        for a, b in pairs.items():
            if tok[a] == "<g>": kill |= {a, b}; continue
            m = re.fullmatch(r'<g transform="([^"]*)">', tok[a])
            if m and a not in kill and b + 2 < len(tok) and not tok[b + 1] and tok[b + 2] == tok[a] and b not in kill: kill |= {b, b + 2}; break
        if not kill: return s
        s = "".join(x for i, x in enumerate(tok) if i not in kill)


def write(path, body, box, size=None, defs=""):
    """box: x y w h. size: width and height in pixels of a 1280 x 720 screen."""
    body = cull(body, box); full = f"{ART}/{path}.svg"; os.makedirs(os.path.dirname(full), exist_ok=True)
    s, shared = compact(body)
    w, h = size or (box[2], box[3])
    d = used(s, defs or dye_defs() + lace_defs() + blur_defs())
    t = (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="{f(w)}" height="{f(h)}" viewBox="{" ".join(f(v) for v in box)}">'
         + f"<defs>{d}{shared}</defs>\n<g fill=\"none\" stroke-linecap=\"round\" stroke-linejoin=\"round\">{s}</g></svg>\n")
    t = re.sub(r">\n+<", "><", t); t = re.sub(r"(</defs>|</g>)(?=<)", r"\1\n", t)
    open(full, "w").write(t)
    return full


def extent(drawings):
    """Painted area of each drawing (name: SVG text), as the game's library draws it."""
    with tempfile.TemporaryDirectory() as d:
        for n, t in drawings.items(): open(f"{d}/{n}.svg", "w").write(t)
        out = subprocess.run(measurer() + [f"{d}/{n}.svg" for n in drawings], capture_output=True, text=True, check=True).stdout
    return {os.path.basename(l.rsplit(" ", 4)[0])[:-4]: [float(v) for v in l.rsplit(" ", 4)[1:]] for l in out.splitlines()}
