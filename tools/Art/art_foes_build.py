"""Writes everything of the other side: parts, data/foes.json, heads, cards, map pictures, props, shots, effects. With ids as arguments: only those foes."""
import importlib, json, os, subprocess, sys, tempfile
from concurrent.futures import ThreadPoolExecutor
from art_foes import *
from art_foes_cards import *
from art_foes_props import PROPS, build, halo_defs

from paths import ART as OUT, DATA, HERE, measurer

for m in ("trunk", "river", "masks", "ink", "bosses", "robots"):
    if os.path.exists(f"{HERE}/art_foes_{m}.py"): importlib.import_module("art_foes_" + m)
DEFS = dye_defs() + lace_defs() + ui_defs() + halo_defs()                 # after the families: they bring dyes

ALIAS = dict(armF="arm", armB="arm", legF="leg", legB="leg", legF2="leg", legB2="leg", wingF="wing", wingB="wing", wingF2="wing-low", wingB2="wing-low", off="tool", earF="ear", earB="ear", hornF="horn", hornB="horn", bowF="bow", bowB="bow")


ABOUT = ("Angles in degrees, clockwise; joint = place of the part's 0,0 in its parent; root stands hip_height above the feet, lift raises it; a unit's own poses change the common ones; "
         "in hurt and fall a part takes its -hurt file. More: size = width and height when idle; scale = size on the stage beside the army; hover = how far it floats up and down; aim = where shot (shots/) starts; "
         "crown = where a captain's plume (rank) is pinned. Everybody looks right; foes are drawn mirrored.")


ROUND = re.compile(r'<(circle|ellipse)((?: (?:cx|cy|r|rx|ry)="[^"]*")+)((?: (?:fill|stroke|stroke-width|opacity)="[^"]*")+)/>')


def compact(s):
    """Neighbours of one style become one path or one group."""
    for style in (r' fill="none"[^>]*', r' fill="#[0-9A-Fa-f]+"'):
        rx = re.compile(rf'<path d="([^"]+)"({style})/><path d="(M[^"]+)"\2/>')
        while True:
            t = rx.sub(r'<path d="\1\3"\2/>', s)
            if t == s: break
            s = t
    out, i = [], 0
    while i < len(s):
        m = ROUND.match(s, i)
        if not m: j = s.find("<", i + 1); j = len(s) if j < 0 else j; out.append(s[i:j]); i = j; continue
        run = [m]; e = m.end()
        while (n := ROUND.match(s, e)) and n[3] == m[3]: run.append(n); e = n.end()
        out.append(f"<g{m[3]}>" + "".join(f"<{r[1]}{r[2]}/>" for r in run) + "</g>" if len(run) > 1 and "opacity" not in m[3] else s[i:e]); i = e
    s = "".join(out)
    leaf = re.compile(r'<g transform="([^"]+)">((?:(?!</?g[ >]).){60,}?)</g>'); seen, n = {}, [0]      # pieces that repeat
    for m in leaf.finditer(s): seen[m[2]] = seen.get(m[2], 0) + 1
    names = {}
    def once(m):
        c = m[2]; k = seen[c]
        if k < 2 or (k - 1) * (len(c) - 22) < 30 or 'id="' in c: return m[0]
        if c in names: return f'<use xlink:href="#{names[c]}" transform="{m[1]}"/>'
        names[c] = f"u{len(names)}"; return f'<g transform="{m[1]}"><g id="{names[c]}">{c}</g></g>'
    s = leaf.sub(once, s)
    s = re.sub(r'<g transform="([^"]+)"><g transform="([^"]+)">((?:(?!</?g).)*)</g></g>', r'<g transform="\1 \2">\3</g>', s)
    ids = set(re.findall(r'xlink:href="#([^"]+)"', s))
    s = re.sub(r'<g id="([^"]+)">((?:(?!</?g[ >]).)*)</g>', lambda m: m[0] if m[1] in ids else m[2], s)
    s = s.replace(' fill="none"', "").replace("<svg ", '<svg fill="none" ', 1).replace('<stop offset="0" ', "<stop ")
    return s.replace("translate(0,0)", "").replace(' transform=" ', ' transform="').replace(' transform=""', "").replace(") ", ")").replace(' cx="0"', "").replace(' cy="0"', "")


def write(path, body, vb, root=""):
    full = f"{OUT}/{path}.svg"; os.makedirs(os.path.dirname(full), exist_ok=True)
    s = svg(round(vb[2]), round(vb[3]), body, DEFS, " ".join(f(v) for v in vb))
    if "dasharray" not in s: s = re.sub(r' stroke-linecap="round"| stroke-linejoin="round"', "", s).replace("<svg ", '<svg stroke-linecap="round" stroke-linejoin="round" ', 1)
    s = compact(re.sub(r" +/>", "/>", re.sub(r">\n+<", "><", s))).replace("<defs></defs>", "")
    if "xlink:href" not in s: s = s.replace(' xmlns:xlink="http://www.w3.org/1999/xlink"', "")
    if root: s = s.replace("<svg ", f"<svg {root} ", 1)
    open(full, "w").write(s); return len(s)


def bounds(jobs, size=800):
    """name -> body; gives name -> painted box."""
    h = size // 2; names = {}; r = {}
    with tempfile.TemporaryDirectory() as tmp:
        for i, (n, b) in enumerate(jobs.items()): names[f"{tmp}/{i}.svg"] = n; open(f"{tmp}/{i}.svg", "w").write(svg(size, size, b, DEFS, f"{-h} {-h} {size} {size}"))
        files = list(names); measure = measurer(); run = lambda part: subprocess.run(measure + part, capture_output=True, text=True).stdout
        with ThreadPoolExecutor() as pool:
            for line in "".join(pool.map(run, [files[i::8] for i in range(min(8, len(files)))])).splitlines():
                p, x, y, w, hh = line.rsplit(" ", 4); r[names[p]] = (float(x) - h, float(y) - h, float(w), float(hh))
    return r


def fit(box, pad=1): x, y, w, h = box; return (x - pad, y - pad, w + 2 * pad, h + 2 * pad)


def into(box, w, h, pad=2, foot=None):
    """Scale and shift that fit a painted box into a w x h picture; with foot, 0,0 lies that far above the lower edge."""
    x, y, bw, bh = box; k = min((w - 2 * pad) / bw, (h - 2 * pad) / bh)
    return k, w / 2 - (x + bw / 2) * k, h / 2 - (y + bh / 2) * k if foot is None else h - foot


def map_picture(u, art, box, name, put):
    x0, y0, w0, h0 = box; boss = u["family"] == "boss"; q = (.58 if boss else .74) * u["k"]; stand = 110 if boss else 66
    w = max(stand + 14, w0 * q + 8); h = -y0 * q + 26; cx = w / 2 + (x0 + w0 / 2) * q
    put(f"mapIcons_Common/{name}", G(map_stand(u["family"], stand), min(max(cx, stand / 2 + 7), w - stand / 2 - 7), h - 14) + f'<g transform="translate({f(cx)},{f(h-13)}) scale({-q:.3f},{q:.3f})">{plain(art, 12)}</g>', round(w), round(h))


def pictures(ids):
    todo = {k: u for k, u in FOES.items() if not ids or k in ids}; sizes = {}
    jobs = {}
    for k, u in todo.items():
        jobs[k + "/head"] = head(u); jobs[k + "/face"] = figure(u, only=u["face"] or u["icon"]); jobs[k + "/card"] = figure(u, "idle"); jobs[k + "/skill"] = figure(u, "cast"); jobs[k + "/near"] = figure(u, "cast", only=u["face"] or u["icon"])
        low = dict(u, legs=min(u["legs"], 70)); jobs[k + "/map"] = figure(low, "march1")
        if u["family"] not in ("boss", "robot"): rank = dict(rank=(captain_plume, *u["crown"], 30)); jobs[k + "/captain"] = figure(u, "attack", extra=rank); jobs[k + "/mapcap"] = figure(low, "march1", extra=rank)
    box = bounds(jobs, 1000)
    def put(path, body, w, h): sizes[path] = write(path, body, (0, 0, w, h))
    def portrait_(k, w, pad, g=lambda s, q: s): q, x, y = into(box[k + "/face"], w, w, pad); return f'<g transform="translate({f(x)},{f(y)}) scale({q:.3f})">{g(plain(jobs[k + "/head"], 0, min(1.8, max(1, (.8 / q) ** .7)) if w < 90 else 1), q)}</g>'
    for k, u in todo.items():
        for keep, least in ((3, 1.1), (2, 1.2), (2, 1.5), (1, 1.7), (1, 2.2), (1, 2.8), (1, 3.6), (1, 4.6)):                  # an icon has 4 KB
            small_ = lambda s, q: lean(flat(s, keep), q, least)
            put(f"monster_smallicon_Common/{k}", portrait_(k, 64, 3, small_), 64, 64)
            if sizes[f"monster_smallicon_Common/{k}"] <= 4096: break
        put(f"monsterAvatar_Common/{k}", portrait_(k, 96, 4), 96, 96); q, x, y = into(box[k + "/head"], 80, 80, 10); put(f"BattleResultPage_Common/{k}", f'<g transform="translate({f(x)},{f(y)}) scale({q:.3f})">{small_(plain(jobs[k + "/head"], 0, min(1.8, max(1, (.8 / q) ** .7))), q)}</g>', 80, 80)
        q, x, y = into(box[k + "/card"], 104, 104, 3); b = min(1.6, max(1, (.7 / q) ** .6))
        put(f"MonsterImg_Common/{k}", f'<g transform="translate({f(104-x)},{f(y)}) scale({-q:.3f},{q:.3f})">{plain(jobs[k + "/card"], 0, b)}</g>', 104, 104)
        x0, y0, w0, h0 = box[k + "/skill"]; q = min(104 / w0, 104 / h0) * 1.3; hx, hy, hw, hh = box[k + "/near"]; q = min(q, 96 / hw, 100 / hh)         # the skill card: a close view of the master casting
        put(f"MonsterImg_Common/{k}-2", f'<g transform="translate({f(52+(hx+hw/2)*q)},{f(50-(hy+hh/2)*q)}) scale({-q:.3f},{q:.3f})">{plain(jobs[k + "/skill"], 0, b)}</g>', 104, 104)
        if k + "/captain" in jobs: q, x, y = into(box[k + "/captain"], 104, 104, 3); put(f"MonsterImg_Common/{k}-captain", f'<g transform="translate({f(104-x)},{f(y)}) scale({-q:.3f},{q:.3f})">{plain(jobs[k + "/captain"], 0, b)}</g>', 104, 104)
        for job, name in ((k + "/map", k), (k + "/mapcap", k + "-captain")):
            if job in jobs: map_picture(u, jobs[job], box[job], name, put)
    if not ids:
        for k in ("normal", "elite", "skill", "captain", "boss"): sizes[k] = write(f"MonsterImg_Common/frame-{k}", card_frame(k), (0, -12, 128, 156), 'data-stretch="40 52 40 40"')
        write("MonsterImg_Common/ground", card_ground(), (0, 0, 104, 104), 'data-stretch="8 8 8 40"')
        for i in range(1, 6): write(f"BattleResultPage_Common/BG{i}", level_ground(i), (0, 0, 80, 80), 'data-stretch="20 20 20 20"')
        for n in ("Atk", "Def", "Hp"): write(f"mapIcons_Common/{n}", mark(n), (-28, -28, 56, 56)); write(f"mapIcons_Common/{n}Bre", mark(n, True), (-28, -28, 56, 56))
        for n in ("Red", "Blue", "Green"): write(f"mapIcons_Common/{n}", buff_ring(n, False), (-80, -80, 160, 160)); write(f"mapIcons_Common/{n}Center", buff_ring(n, True), (-80, -80, 160, 160))
    top = sorted(sizes.items(), key=lambda q: -q[1]); print(len(sizes), "pictures; largest:", top[:4], "heads over 4 KB:", sum(1 for n, v in sizes.items() if "smallicon" in n and v > 4096))


def props():
    build(bounds); box = bounds(PROPS, 800); sizes = {n: write(n, a, fit(box[n])) for n, a in PROPS.items()}
    top = sorted(sizes.items(), key=lambda q: -q[1]); print(len(sizes), "props, shots and effects; largest:", top[:5])


def main(ids):
    todo = {k: u for k, u in FOES.items() if not ids or k in ids}
    stand = {}                                                     # who lies down lies on the ground; who stands has the lower foot on it
    for k, u in todo.items():
        stand[k + "/fall"] = figure(u, "fall")
        legs = [p for p in u["parts"] if p.startswith(("leg", "wheel"))]
        for pose in ("idle", "march1", "march2", "attack", "cast", "defend", "hurt"):
            if legs and angles(u, pose).get("lift", 0) <= 8: stand[f"{k}/{pose}"] = figure(u, pose, only=legs)
    for n, (x, y, w, h) in bounds(stand, 1000).items():
        k, pose = n.split("/"); u = FOES[k]; p = u["poses"].setdefault(pose, {}); low = y + h - (2 if pose == "fall" else 1)
        if abs(low) > .8: p["lift"] = round(angles(u, pose).get("lift", 0) + low, 1)
    for u in FOES.values():                                        # a breath, and the swing before a blow
        i, a, m1, m2 = (angles(u, p) for p in ("idle", "attack", "march1", "march2")); joints = [j for j in {**i, **a, **m1} if j in u["parts"]]
        u["poses"]["idle2"] = {"lift": i.get("lift", 0), **{j: round(i.get(j, 0) + (.7 if "wing" in j else .22) * (m2.get(j, 0) - m1.get(j, 0)), 1) for j in joints if "leg" not in j}}
        u["poses"]["windup"] = {"lift": i.get("lift", 0), **{j: round(i.get(j, 0) - .36 * (a.get(j, 0) - i.get(j, 0)), 1) for j in joints if "leg" not in j}}
        for p in u["poses"].values():
            for j in [j for j, v in p.items() if j not in u["parts"] and j not in ("root", "lift")]: del p[j]
    jobs, rig, seen = {}, {}, {}
    size = {k: (round(w), round(-y)) for k, (x, y, w, h) in bounds({k: figure(u, "idle") for k, u in FOES.items()}, 1000).items()}
    for k, u in FOES.items():
        parts = []
        for p, (fn, parent, joint, order) in sorted(u["parts"].items(), key=lambda q: q[1][3]):
            art = draws(fn)
            if art not in seen:
                n = f"foes/{k}-{ALIAS.get(p, p)}"; i = 2
                while n in jobs: n = f"foes/{k}-{ALIAS.get(p, p)}-{i}"; i += 1
                seen[art] = n; jobs[n] = art
                if "hurt" in inspect.signature(fn).parameters: jobs[n + "-hurt"] = draws(fn, True)
            parts.append(dict(part=p, file=seen[art] + ".svg", parent=parent, joint=list(joint), order=order))
        rig[k] = dict(name=f"{u['zh']} {u['en']}", how=u["how"].split(" | "), family=u["family"], role=u["role"], chapters=[BOSSES.index(k) + 1] if k in BOSSES else FAMILIES[u["family"]][2], hip_height=u["legs"], size=size[k], scale=u["k"], hover=u["hover"], aim=list(u["aim"]), shot=u["shot"], crown=u["crown"] and dict(parent=u["crown"][0], joint=list(u["crown"][1])), parts=parts, poses=u["poses"])
    if ids: jobs = {n: b for n, b in jobs.items() if any(n.startswith(f"foes/{i}-") for i in ids)}
    jobs["foes/captain-plume"] = captain_plume()
    box = bounds(jobs); big = []
    for n, b in jobs.items():
        size = write(n, b, fit(box[n]))
        if size > 6144: big.append((n, size))
    json.dump(dict(about=ABOUT, poses=POSES, families={k: dict(name=f"{z} {e}", chapters=c) for k, (z, e, c) in FAMILIES.items()}, rank=dict(file="foes/captain-plume.svg", order=30), units=rig), open(f"{DATA}/foes.json", "w"), ensure_ascii=False, indent=1)
    print(len(jobs), "parts; too big:", big); pictures(ids)
    if not ids: props()


if __name__ == "__main__": main(sys.argv[1:])
