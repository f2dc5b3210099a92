"""Interface parts: common_Common and ui_bg_Common. The modules art_interface_* add icons, the battle and the backdrops; `art_interface_guide.py` writes them all.

A part is drawn to the edge of its box. Raised things keep a foot of 4 below for their thickness. A stretchable part names its fixed borders;
its colours change only between them (tone), so that the middle can be pulled to any size."""
import os, re, zlib
from icons import *
from scenery import *
from art_interface_letters import LETTERS

from paths import ART as OUT, HERE
PARTS = {}                       # "pack/name" -> dict(w, h, body, stretch, vb, note)
GR = {}                          # gradients made on the way
INKD = "#16070F"                 # outline of the frame

TONES = dict(
    wood=("#6B2A26", "#4A191F", "#2A0D17"), woodD=("#331019", "#26101A", "#1B0912"), woodL=("#84392F", "#5E2426", "#3A121B"),
    sheet=("#FFF6DF", "#FDE8BF", "#F3CF94"), own=("#FFF6CC", "#FFE7A0", "#FBD07A"), strip=("#FFFBEE", "#FFF4DA", "#FCE6BC"), stripD=("#F0D6A6", "#E9CB96", "#E2BF86"),
    red=("#FF8A5C", "#E4442C", "#AE2226"), redH=("#FFB07A", "#F2583A", "#C42E2A"), redP=("#C52F27", "#A82024", "#8A1820"),
    jadeT=("#5FC79C", "#1E8567", "#0F5545"), blueT=("#7DB2F2", "#2F6DCC", "#183E96"),
    jade=("#7FE0B4", "#2FA983", "#14705C"), jadeH=("#A8F2CC", "#3FC096", "#1B8068"), jadeP=("#1F7F66", "#176A57", "#0F5545"),
    brown=("#8E4332", "#6A2A28", "#47181F"), brownH=("#AB5840", "#823632", "#5A2026"), brownP=("#3A131B", "#2C0E17", "#220A12"),
    gold=("#FFE9A0", "#F6BC48", "#CC7C22"), goldH=("#FFF4C8", "#FFCC5E", "#DE8E2C"), goldP=("#D9982E", "#BE7B22", "#A2621C"),
    blue=("#9CCBFF", "#3F86EC", "#1E48A8"), blueH=("#BFE0FF", "#5A9CF6", "#2858BC"), blueP=("#2558B8", "#1C479C", "#163A84"),
    plum=("#D9A8F6", "#9552D6", "#552491"), grey=("#8A777C", "#6C5B64", "#54454E"), night=("#30246D", "#20174F", "#150E36"),
    hp=("#C6F7B8", "#4CC46F", "#1E8A55"), foe=("#FFC08A", "#F0502F", "#B3202B"), en=("#FFF6C8", "#FFB93A", "#F0702A"), xp=("#BFE6FF", "#4C9BF2", "#2456B8"), shield=("#FFFFFF", "#D3DCF4", "#8D97BE"),
)


def tone(name, y1, y2):
    """A vertical gradient whose colours change only between y1 and y2 (picture units)."""
    i = f"{name}{int(y1)}_{int(y2)}"
    a, b, c = TONES[name]
    GR[i] = (f'<linearGradient id="{i}" gradientUnits="userSpaceOnUse" x1="0" y1="{f(y1)}" x2="0" y2="{f(y2)}"><stop offset="0" stop-color="{a}"/>'
             f'<stop offset=".5" stop-color="{b}"/><stop offset="1" stop-color="{c}"/></linearGradient>')
    return f"url(#{i})"


def defs_all():
    return dye_defs() + lace_defs() + ui_defs() + "".join(GR.values()) + blur_defs()


def part(name, w, h, body, stretch=None, vb=None, note="", pack="common_Common"):
    PARTS[f"{pack}/{name}"] = dict(w=w, h=h, body=body, stretch=stretch, vb=vb or (0, 0, w, h), note=note)


def doc(p):
    d = used(p["body"], p.get("defs", "") + defs_all()).replace("\n", "")
    s = f' data-stretch="{" ".join(map(str, p["stretch"]))}"' if p["stretch"] else ""
    x = ' xmlns:xlink="http://www.w3.org/1999/xlink"' if "xlink:" in p["body"] else ""
    body = p["body"]
    if p.get("soft"):                                      # icons: round joins and caps are said once
        body = re.sub(r' stroke-line(cap|join)="round"', "", body); s += ' stroke-linecap="round" stroke-linejoin="round"'
    return (f'<svg xmlns="http://www.w3.org/2000/svg"{x} width="{p["w"]}" height="{p["h"]}" viewBox="{" ".join(f(v) for v in p["vb"])}"{s}>'
            + (f"<defs>{d}</defs>\n" if d else "\n") + re.sub(r"(/>|</g>)(?=<)", r"\1\n", body) + "\n</svg>\n")


def write(packs=None):
    n = {}
    for k, p in PARTS.items():
        pack = k.split("/")[0]
        if packs and pack not in packs: continue
        os.makedirs(f"{OUT}/{pack}", exist_ok=True)
        open(f"{OUT}/{k}.svg", "w").write(doc(p)); n[pack] = n.get(pack, 0) + 1
    return n


# ------------------------------------------------------------------ building blocks
def shape(d, fill, edge=INKD, ew=2): return f'<path d="{d}" fill="{fill}" stroke="{edge}" stroke-width="{ew}"/>'


def wood(w, h, fill, c=9, foot=4, line=GOLD, inset=5, lw=1.3, base="#0F050C", x=0, y=0, lo=.9):
    """A carved plaque that fills its box; its foot is the thickness below."""
    s = F(notch(x + 1, y + 1 + foot, w - 2, h - foot - 2, c), base, .5) if foot else ""
    s += shape(notch(x + 1, y + 1, w - 2, h - foot - 2, c), fill)
    return s + (L(notch(x + inset, y + inset, w - 2 * inset, h - foot - 2 * inset, max(3, c - 2)), lw, line, lo) if line else "")


def paper(w, h, fill, r=8, foot=0, line="#C9803A", edge=INKD, ew=3, inset=8, x=0, y=0, lo=.8):
    s = R(x + ew / 2, y + ew / 2 + foot, w - ew, h - foot - ew, r, "#5A2A1E", o=.4) if foot else ""
    s += R(x + ew / 2, y + ew / 2, w - ew, h - foot - ew, r, fill, edge, ew)
    return s + (R(x + inset, y + inset, w - 2 * inset, h - foot - 2 * inset, max(2, r - 4), "none", line, 1.3, lo) if line else "")


def word(t, x, y, size, fill, ls=0, edges=()):
    """Letters as outlines, so that a picture needs no font. edges: (colour, width) from the outside in."""
    adv = [LETTERS[c][0] for c in t]; k = size / 100; W = sum(adv) * k + ls * (len(t) - 1)
    x0 = x - W / 2; g = []
    for c, a in zip(t, adv): g.append((x0, LETTERS[c][1])); x0 += a * k + ls
    b = "".join(f'<path transform="translate({f(px)},{f(y)}) scale({k:.3g})" d="{p}"/>' for px, p in g)
    if not edges: return f'<g fill="{fill}">{b}</g>'
    i = f"t{zlib.crc32(b.encode()):x}"                     # drawn several times, written once
    s = f'<defs><g id="{i}">{b}</g></defs>'
    for c, w in edges: s += f'<use xlink:href="#{i}" fill="{c}" stroke="{c}" stroke-width="{w/k:.3g}" stroke-linejoin="round"/>'
    return s + f'<use xlink:href="#{i}" fill="{fill}"/>'


def lozenge(x, y, r, c=None, o=1): return F(f"M{f(x)},{f(y-r)}L{f(x+r)},{f(y)}L{f(x)},{f(y+r)}L{f(x-r)},{f(y)}Z", c or T["lamp"], o)


def top_hooks(x, y, w, c="#C9803A", k=.62):
    """Carved hooks in the upper corners; they end 30 inside the edge, so text and buttons keep clear."""
    return hook(x, y, k, 0, 1, c) + hook(x + w, y, k, 0, -1, c)


# ------------------------------------------------------------------ windows
def frame(w, h, top=66, side=16, bottom=16, c=20, keys=None):
    """The theatre: carved wood above, lit paper below. The meander stays inside the fixed borders."""
    s = shape(notch(1.5, 1.5, w - 3, h - 3, c), tone("wood", 90, h - 40), INKD, 3)
    s += L(notch(6.5, 6.5, w - 13, h - 13, c - 3), 1.8, GOLD)
    n = keys if keys is not None else int((w / 2 - 150) // 22); kw = n * 22
    if n:
        y0 = 11
        for x0 in (30, w - 30 - kw): s += G(R(0, 0, kw, 44, 0, "url(#key)", o=.36), x0, y0)
        s += L(f"M{30+kw+10},{y0+13}H{w-40-kw}M{30+kw+10},{y0+31}H{w-40-kw}", 1.5, GOLD, .4)
        for x0 in (30 + kw + 8, w - 38 - kw): s += lozenge(x0, y0 + 22, 4.4, GOLD, .55)
    s += R(side, top, w - 2 * side, h - top - bottom, 8, INKD) + R(side + 3, top + 3, w - 2 * side - 6, h - top - bottom - 6, 6, tone("sheet", 110, h - 50))
    s += R(side + 9, top + 9, w - 2 * side - 18, h - top - bottom - 18, 4, "none", "#C9803A", 1.3, .8)
    s += "".join(rivet(x, y, 2.8) for x in (side / 2 + 2.6, w - side / 2 - 2.6) for y in (top + 14, h - 44))
    return s


def lamp(k=1, dye="red", cord=4, glow=0):
    """A paper lantern without filters."""
    s = lantern(0, 0, k, "", dye, cord, False).replace(' opacity=".45" filter="url(#blur4)"', ' opacity=".4"')
    return (f'<circle r="{glow}" fill="url(#halo)" opacity=".75"/>' if glow else "") + s


GR["halo"] = '<radialGradient id="halo"><stop offset="0" stop-color="#FFE9A8" stop-opacity=".95"/><stop offset=".45" stop-color="#FFB65A" stop-opacity=".5"/><stop offset="1" stop-color="#FF8A3A" stop-opacity="0"/></radialGradient>'


def windows():
    part("frame", 1080, 584, frame(1080, 584), (480, 110, 480, 60), note="large window, paper from y 66")
    part("frame_medium", 760, 480, frame(760, 480), (330, 110, 330, 60), note="medium window")
    part("frame_small", 520, 340, frame(520, 340, keys=5), (190, 110, 190, 60), note="small window")
    s = wood(460, 280, tone("wood", 60, 220), 16, 6, inset=5, lw=1.6) + R(15, 15, 430, 244, 7, INKD) + R(18, 18, 424, 238, 5, tone("sheet", 60, 220))
    s += top_hooks(25, 25, 410)
    part("dialog", 460, 280, s, (60, 60, 60, 66), note="confirm box, hint, small choice")
    s = wood(200, 160, tone("wood", 50, 110), 12, 4, inset=6) + top_hooks(12, 12, 176)
    part("panel", 200, 160, s, (50, 50, 50, 54), note="dark detail side")
    part("panel_plain", 120, 80, wood(120, 80, tone("wood", 20, 56), 9, 4), (20, 20, 20, 24), note="wood without hooks")
    part("panel_night", 120, 80, wood(120, 80, tone("night", 20, 56), 9, 4, "#8FD0FF", lo=.55), (20, 20, 20, 24), note="night cloth on a stage")
    part("sheet", 120, 80, paper(120, 80, tone("sheet", 20, 60)), (20, 20, 20, 20), note="paper on wood")
    part("well", 80, 60, R(1, 1, 78, 58, 8, "#E7C58C", "#C99A62", 1.6) + L("M9,2.6H71", 2, "#A8743F", .35), (14, 14, 14, 14), note="sunk field on paper, for lists and grids")
    part("well_dark", 80, 60, R(1, 1, 78, 58, 8, "#1B0912", "#7A3A2A", 1.6) + L("M9,2.6H71", 2, "#000000", .5), (14, 14, 14, 14), note="sunk field on wood")
    part("veil", 8, 8, R(0, 0, 8, 8, 0, "#0B0620", o=.62), (3, 3, 3, 3), note="dims what lies behind a window")
    part("title", 232, 52, wood(232, 52, tone("wood", 2, 50), 12, 0, inset=5, lw=1.6), (40, 26, 40, 26), note="title plaque, half over the frame's top")
    rf = lambda w, h, ov, n: G(F(roof(w, h, ov), "url(#btnP)", 1, 'stroke="#2A0A14" stroke-width="2.4"') + L(f"M{f(-w*.27)},{-h}H{f(w*.27)}", 3, GOLD) + L("".join(f"M{f(i*w*.043)},{-h+3}C{f(i*w*.048)},{f(-h*.53)} {f(i*w*.06)},{f(-h*.24)} {f(i*w*.0717)},0" for i in range(-n, n + 1)), 1.2, T["goldL"], .5) + L(f"M{f(-w/2)},{f(h*.135)}H{f(w/2)}", 2, GOLD) + ball(0, -h - 5, 6, "gold", 1.8))
    part("title_roof", 350, 54, rf(300, 34, 16, 6), vb=(-175, -47, 350, 54), note="stands on the title plaque")
    part("title_roof_small", 236, 46, rf(196, 27, 13, 6), vb=(-118, -39, 236, 46))
    part("lantern", 64, 72, lamp(.82, "red", 4, 31), vb=(-32, -32, 64, 72), note="hangs at both sides of a title")
    # cloth
    v = valance(0, 256, 0, 4, 19).replace('filter="url(#blur4)" ', "")
    part("valance", 256, 32, v, note="repeat every 64 below a lintel")
    part("lintel", 242, 58, R(0, 0, 242, 58, 0, tone("wood", 2, 54)) + G(R(0, 0, 242, 44, 0, "url(#key)", o=.24), 0, 6) + R(0, 51.8, 242, 1.6, 0, GOLD) + R(0, 56, 242, 2, 0, INKD), note="top bar of a full screen: repeat it in x")


def lists():
    part("row", 160, 72, paper(160, 72, tone("strip", 16, 54), 8, 3, None, "#C99A62", 1.6), (16, 16, 16, 18), note="list row on paper")
    part("row_selected", 160, 72, R(1, 1, 158, 67, 9, "#FFB93A", o=.5) + R(3, 3, 154, 63, 8, "#FFFDF2", T["red"], 2.4) + R(6, 6, 148, 57, 5.4, "none", "#FFC46A", 1.6), (18, 18, 18, 20))
    part("row_own", 160, 72, paper(160, 72, tone("own", 4, 66), 8, 3, None, "#C9822A", 1.8) + R(5, 5, 150, 59, 5, "none", "#FFF6D0", 1.4, .8), (16, 16, 16, 18), note="the player's own row")
    part("row_off", 160, 72, paper(160, 72, tone("stripD", 16, 54), 8, 3, None, "#C2A070", 1.6), (16, 16, 16, 18), note="read, claimed, not reachable")
    part("row_dark", 160, 56, wood(160, 56, tone("woodD", 2, 54), 7, 0, "#8A4A2E", 4, 1.1), (16, 14, 16, 14), note="row on wood")
    part("row_dark_selected", 160, 56, wood(160, 56, tone("redP", 2, 54), 7, 0, T["goldL"], 4, 1.5), (16, 14, 16, 14))
    part("card", 160, 200, paper(160, 200, tone("strip", 40, 160), 9, 4, "#E3B876", "#8A4A30", 2.2, 6), (20, 20, 20, 24), note="upright card on paper: goods, days, choices")
    part("card_selected", 160, 200, R(1, 1, 158, 194, 10, "#FFB93A", o=.55) + R(4, 4, 152, 188, 8, "#FFFDF2", T["red"], 2.8) + R(8, 8, 144, 180, 5.4, "none", "#FFC46A", 1.8), (22, 22, 22, 26))
    part("card_off", 160, 200, paper(160, 200, tone("stripD", 40, 160), 9, 4, "#CDA974", "#A88458", 2.2, 6), (20, 20, 20, 24))
    part("card_dark", 160, 200, wood(160, 200, tone("wood", 30, 160), 10, 4, GOLD, 5, 1.4), (20, 20, 20, 24), note="upright card on a scene")
    part("plaque", 120, 52, wood(120, 52, tone("wood", 2, 46), 9, 4), (20, 16, 20, 20), note="sign, name, small bar on a scene")
    part("plaque_dark", 120, 44, wood(120, 44, tone("woodD", 2, 42), 9, 0, inset=4), (20, 15, 20, 15), note="chat line, counter")
    part("plaque_small", 72, 24, wood(72, 24, tone("wood", 2, 22), 6, 0, inset=3, lw=1.1), (14, 12, 14, 12), note="level, drum name")
    for n, t, l in (("red", "red", T["goldL"]), ("jade", "jadeT", "#D6FFE9"), ("blue", "blueT", "#DCEEFF"), ("plum", "plum", "#F3DEFF"), ("gold", "gold", "#FFF8D8"), ("grey", "grey", "#D8CACD"), ("wood", "woodL", "#F4B63C")):
        part(f"tag_{n}", 60, 22, R(1, 1, 58, 20, 10, tone(t, 2, 20), l, 1.3), (11, 11, 11, 11), note="small round label" if n == "red" else "")
    part("name_strip", 80, 28, f'<path d="M0,0H80V28H0Z" fill="url(#fadeV)"/>', (4, 27, 4, 0), note="dark foot of a portrait, for its name")
    GR["fadeV"] = '<linearGradient id="fadeV" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#1D0A14" stop-opacity="0"/><stop offset="1" stop-color="#1D0A14" stop-opacity=".92"/></linearGradient>'
    # headings and dividers
    part("heading", 200, 30, F("M15,1H185L199,15L185,29H15L1,15Z", tone("wood", 4, 26)) + L("M17,4.5H183L193.5,15L183,25.5H17L6.5,15Z", 1.2, GOLD, .9) + lozenge(17, 15, 3.6, GOLD) + lozenge(183, 15, 3.6, GOLD), (30, 15, 30, 15), note="head of a group on paper")
    part("divider", 200, 12, L("M2,6H90M110,6H198", 1.3, "#B9804A", .8) + lozenge(100, 6, 5, "#C9803A") + lozenge(88, 6, 2, "#C9803A") + lozenge(112, 6, 2, "#C9803A"), note="on paper; fixed width")
    part("divider_dark", 200, 12, L("M2,6H90M110,6H198", 1.3, GOLD, .65) + lozenge(100, 6, 5, GOLD) + lozenge(88, 6, 2, GOLD) + lozenge(112, 6, 2, GOLD), note="on wood")
    part("line", 24, 3, R(0, 1, 24, 1.4, 0, "#B9804A", o=.6), (2, 1, 2, 1), note="thin rule on paper")
    part("line_dark", 24, 3, R(0, 1, 24, 1.4, 0, GOLD, o=.5), (2, 1, 2, 1), note="thin rule on wood")
    part("line_up", 3, 24, R(1, 0, 1.4, 24, 0, "#B9804A", o=.6), (1, 2, 1, 2), note="upright rule")


def tabs():
    def tab_(h, fill, on):
        d = f"M1.2,{h}V13A12,12 0 0 0 13,1.2H91A12,12 0 0 0 102.8,13V{h}"
        return (F(d + "Z", fill) + L(d, 2.4, INKD) + L(f"M5,{h}V15A10,10 0 0 0 15,5H89A10,10 0 0 0 99,15V{h}", 1.2, GOLD if not on else "#C9803A", .9)).replace('stroke-linecap="round"', "")
    part("tab_on", 104, 48, tab_(48, "#FFF7E2", True), (24, 20, 24, 6), note="stands on the frame's paper, 3 into it")
    part("tab", 104, 42, tab_(42, tone("brown", 3, 41), False), (24, 20, 24, 6))
    sd = lambda fill, line, ew=2: F("M159,1H12A11,11 0 0 1 1,12V44A11,11 0 0 1 12,55H159Z", fill) + L("M160,1H12A11,11 0 0 1 1,12V44A11,11 0 0 1 12,55H160", ew, INKD) + L("M160,5H14A10,10 0 0 1 5,14V42A10,10 0 0 1 14,51H160", 1.2, line, .9)
    part("side_tab", 160, 56, sd(tone("brown", 2, 54), GOLD), (24, 16, 8, 16), note="left list of a window; open at the right")
    part("side_tab_on", 160, 56, sd("#FFF3D6", "#C9803A"), (24, 16, 8, 16))
    part("switch_bar", 200, 40, R(1, 1, 198, 38, 19, "#D9AE72", "#A87440", 1.6) + L("M19,3H181", 2, "#8A5A30", .35), (20, 20, 20, 20), note="holds two to five choices")
    part("switch_on", 90, 34, R(1, 1, 88, 32, 16, tone("red", 3, 31), "#7A1A1E", 1.6) + R(4, 4, 82, 26, 13, "none", T["goldL"], 1.2, .9), (17, 17, 17, 17), note="the chosen one; the others bear only text")


def buttons():
    def b(t, off=0, line=T["goldL"], base="#3A0C16", glow=False, h=56, c=10, hl=.35):
        s = F(notch(1, 5, 158, h - 6, c), base) if not off else ""
        s += shape(notch(1, 1 + off, 158, h - 6, c), tone(t, 2 + off, h - 6 + off), "#2A0A14") + L(notch(5, 5 + off, 150, h - 14, max(3, c - 2)), 1.4 if not glow else 2.2, line, .95)
        return s + (L(f"M{c+5},{3.4+off}H{155-c}", 2, "#FFFFFF", hl) if hl else "")
    kinds = (("primary", "red", "#3A0C16"), ("secondary", "brown", "#1D0A12"), ("confirm", "jade", "#0A3A30"), ("gold", "gold", "#6A3A10"), ("blue", "blue", "#0F2456"))
    notes = dict(primary="the one action of a window", secondary="all others", confirm="yes, take, add", gold="pays with gems or money", blue="social, help, links")
    for n, t, base in kinds:
        gl = T["goldL"] if n != "gold" else "#FFFBE6"
        part(f"button_{n}", 160, 56, b(t, 0, gl, base), (24, 15, 24, 17), note=notes[n])
        part(f"button_{n}_hover", 160, 56, b(t + "H", 0, "#FFFBE6", base, True, hl=.5), (24, 15, 24, 17))
        part(f"button_{n}_pressed", 160, 56, b(t + "P", 4, gl, base, hl=.1), (24, 18, 24, 13))
    part("button_disabled", 160, 56, b("grey", 0, "#A9979C", "#382C34", hl=.15), (24, 15, 24, 17))
    # small ones for rows: 36 high
    def sm(t, off=0, line=T["goldL"], base="#3A0C16"):
        s = F(notch(1, 4, 94, 31, 7), base) if not off else ""
        return s + shape(notch(1, 1 + off, 94, 31, 7), tone(t, 2 + off, 33 + off), "#2A0A14", 1.8) + L(notch(4, 4 + off, 88, 25, 5), 1.2, line, .95)
    for n, t, base in kinds: 
        part(f"small_{n}", 96, 36, sm(t, 0, base=base), (16, 14, 16, 17), note="in list rows" if n == "primary" else "")
        part(f"small_{n}_pressed", 96, 36, sm(t + "P", 3, base=base), (16, 16, 16, 15))
    part("small_disabled", 96, 36, sm("grey", 0, "#A9979C", "#382C34"), (16, 14, 16, 17))
    # the great action: meander on both ends, plain in the middle
    def big(t, off=0, base="#3A0C16"):
        s = F(notch(2, 9, 296, 82, 16), base) if not off else ""
        s += shape(notch(1.5, 1.5 + off, 297, 83, 16), tone(t, 2 + off, 84 + off), "#2A0A14", 2.4)
        s += "".join(G(R(0, 0, 66, 66, 0, "url(#key)", o=.22), x, 10 + off) for x in (16, 218)) + L(notch(7.5, 7.5 + off, 285, 71, 13), 2, T["goldL"])
        return s + L(f"M24,{4.4+off}H276", 2, "#FFFFFF", .35 if not off else .1)
    part("button_big", 300, 92, big("red"), (90, 46, 90, 46), note="campaign, start the battle"); part("button_big_hover", 300, 92, big("redH"), (90, 46, 90, 46)); part("button_big_pressed", 300, 92, big("redP", 6), (90, 46, 90, 46)); part("button_big_disabled", 300, 92, big("grey", 0, "#382C34"), (90, 46, 90, 46))
    # round
    def rd(t, off=0, r=23, line=GOLD, base="#0F050C"):
        s = (f'<circle cx="26" cy="{26+3}" r="{r+1}" fill="{base}" opacity=".6"/>' if not off else "") + f'<circle cx="26" cy="{25+off}" r="{r}" fill="{tone(t, 6, 46)}" stroke="{INKD}" stroke-width="2.4"/>'
        return s + ring(26, 25 + off, r - 4, 1.6, line)
    for n, t in (("", "wood"), ("_hover", "brownH"), ("_pressed", "woodD"), ("_disabled", "grey")):
        off = 2 if n == "_pressed" else 0
        part(f"round{n}", 52, 54, rd(t, off, line=GOLD if n != "_disabled" else "#A9979C"), note="bears a glyph" if not n else "")
        x = lambda o: L(f"M19,{18+o}l14,14M33,{18+o}l-14,14", 4.2, "#FFF8E0")
        part(f"close{n}", 52, 54, rd({"": "red", "_hover": "redH", "_pressed": "redP", "_disabled": "grey"}[n], off, line=T["goldL"]) + x(off), note="upper right corner of a window" if not n else "")
    part("round_paper", 52, 54, rd("sheet", line="#C9803A"), note="on wood; bears a dark glyph")
    # page arrows: a paper wing with a cut hook
    def arr(fx):
        a = P("M14,-26C-2,-16 -16,-8 -20,0C-16,8 -2,16 14,26C8,12 8,-12 14,-26Z", "red") + L("M4,-12C-4,-8 -9,-4 -11,0C-9,4 -4,8 4,12", 2) + rivet(9.4, 0, 2.6)
        return G(a, 0, 0, 0, fx, sy=1)
    for n, fx in (("left", 1), ("right", -1)):
        part(f"arrow_{n}", 48, 64, arr(fx), vb=(-24, -32, 48, 64), note="turns a page" if fx > 0 else "")


def controls():
    tr = lambda on, off=False: R(1, 1, 74, 34, 17, tone("jade" if on else "stripD", 4, 32) if not off else tone("grey", 4, 32), "#5A2A1E", 2) + R(4.4, 4.4, 67.2, 27.2, 13.6, "none", "#D6FFE9" if on else "#B98A52", 1.1, .7)
    kn = lambda x, d="gold": f'<circle cx="{x}" cy="19.6" r="15.4" fill="#3A131B" opacity=".5"/>' + ball(x, 18, 14.6, d, 1.8) + petals(x, 18, 6, 1.8, 8.6, 2.6, "#FFF3C8", .95)
    part("toggle_on", 76, 38, tr(1) + kn(57)); part("toggle_off", 76, 38, tr(0) + kn(19, "wood"))
    bx = R(1.5, 1.5, 33, 33, 7, "#FFF8E4", "#7A3A2A", 2.4) + R(5, 5, 26, 26, 4, "none", "#D9A868", 1.2)
    tk = lambda c="#2FA983", e="#0A3A30": f'<path d="M9,18L16,25.6L30,8" fill="none" stroke="{e}" stroke-width="7.6" stroke-linecap="round" stroke-linejoin="round"/><path d="M9,18L16,25.6L30,8" fill="none" stroke="{c}" stroke-width="4.4" stroke-linecap="round" stroke-linejoin="round"/>'
    part("check_off", 36, 36, bx); part("check_on", 36, 36, bx + tk())
    rb = f'<circle cx="18" cy="18" r="16" fill="#FFF8E4" stroke="#7A3A2A" stroke-width="2.4"/>' + ring(18, 18, 12, 1.2, "#D9A868")
    part("radio_off", 36, 36, rb); part("radio_on", 36, 36, rb + ball(18, 18, 8.4, "red", 1.8) + dot(18, 18, 2.4))
    # slider: track, fill, knob
    part("slider", 120, 16, R(1, 1, 118, 14, 7, "#5A2A1E", "#8A4A30", 1.6) + L("M9,3.6H111", 2, "#2A0D17", .6), (10, 8, 10, 8), note="track; the fill lies on it")
    part("slider_fill", 60, 16, R(3, 3, 54, 10, 5, tone("en", 3, 13)) + R(7, 4.6, 46, 2, 1, "#FFFFFF", o=.55), (10, 8, 10, 8))
    part("slider_knob", 40, 42, kn(20), note="drum head; 4 lower when held")
    # bars
    part("bar", 100, 18, R(.8, .8, 98.4, 16.4, 8.2, "#12060F", "#B26A1E", 1.3) + R(3, 3, 94, 12, 6, "#3A1B2E"), (10, 9, 10, 9), note="track of all bars; the fill is inset 3")
    for n, t in (("hp", "life, own side"), ("foe", "life, enemy"), ("en", "energy, capacity"), ("xp", "experience"), ("shield", "shield, over the life")):
        part(f"bar_{n}", 60, 12, R(0, 0, 60, 12, 6, tone(n, 0, 12)) + R(5, 2, 50, 2.2, 1.1, "#FFFFFF", o=.5), (7, 6, 7, 6), note=t)
    part("bar_thin", 60, 8, R(.6, .6, 58.8, 6.8, 3.4, "#3A1B2E", "#12060F", 1.2), (5, 4, 5, 4), note="over a unit's head"); part("bar_thin_hp", 40, 4, R(0, 0, 40, 4, 2, "#4CC46F"), (3, 2, 3, 2)); part("bar_thin_foe", 40, 4, R(0, 0, 40, 4, 2, "#F0502F"), (3, 2, 3, 2))
    rg = lambda c, w, o=1: f'<circle cx="40" cy="40" r="33" fill="none" stroke="{c}" stroke-width="{w}" opacity="{o}"/>'
    part("ring", 80, 80, rg("#12060F", 12) + rg("#3A1B2E", 8) + ring(40, 40, 38.6, 1.2, "#B26A1E") + ring(40, 40, 27.4, 1.2, "#B26A1E"), note="round progress: track"); part("ring_fill", 80, 80, rg("#F0702A", 8) + rg("#FFB93A", 5) + rg("#FFF6C8", 1.4, .8), note="fill it radially")
    # scroll bars
    part("scroll", 14, 80, R(1, 1, 12, 78, 6, "#D9AC72", "#B9804A", 1.2), (7, 8, 7, 8)); th = lambda fill: R(1, 1, 14, 58, 7, fill, "#5A1420", 1.8)
    part("scroll_thumb", 16, 60, th("#E4442C") + L("M4.6,9V51", 1.8, "#FF9A6E", .9) + L("M12,9V51", 1.4, "#8A1820", .7), (8, 14, 8, 14), note="length shows the visible share")
    part("scroll_dark", 10, 80, R(1, 1, 8, 78, 4, "#1B0912", "#5A2A24", 1.2), (5, 6, 5, 6), note="on wood"); part("scroll_dark_thumb", 10, 40, R(1, 1, 8, 38, 4, "#B97A3A", "#2A0D17", 1.2), (5, 8, 5, 8))
    # fields
    fd = lambda fill, e, ew=2, sh="#A8743F": R(ew / 2, ew / 2, 160 - ew, 44 - ew, 8, fill, e, ew) + L("M11,3.4H149", 2, sh, .3)
    part("input", 160, 44, fd("#FFFAEC", "#A8703E"), (14, 14, 14, 14)); part("input_focus", 160, 44, R(0, 0, 160, 44, 10, "#FFB93A", o=.6) + fd("#FFFFFF", T["red"], 3), (14, 14, 14, 14)); part("input_disabled", 160, 44, fd("#E2CBA4", "#B99A70"), (14, 14, 14, 14))
    chev = lambda up=0, c="#FFF3C8": L("M133,19l7,7l7,-7" if not up else "M133,26l7,-7l7,7", 3.2, c)
    dd = lambda t="brown": fd("#FFFAEC", "#A8703E") + F("M120,2H152A6,6 0 0 1 158,8V36A6,6 0 0 1 152,42H120Z", tone(t, 6, 38)) + L("M120,2.6V41.4", 1.6, "#5A2A1E")
    part("dropdown_field", 160, 44, dd(), (14, 22, 44, 22), note="without its arrow, which turns"); part("dropdown", 160, 44, dd() + chev(), (14, 22, 44, 22), note="text from x 14"); part("dropdown_open", 160, 44, dd("red") + chev(1), (14, 22, 44, 22))
    part("dropdown_list", 160, 80, R(1, 5, 158, 74, 8, "#0F050C", o=.4) + R(1, 1, 158, 74, 8, "#FFFAEC", "#8A4A30", 2.2), (14, 14, 14, 18))
    sq = lambda t, g, off=0, c="#FFF8E0": (F(notch(1, 4, 38, 35, 7), "#0F050C", .6) if not off else "") + shape(notch(1, 1 + off, 38, 35, 7), tone(t, 4, 34)) + L(notch(4.4, 4.4 + off, 31.2, 28.2, 5), 1.2, T["goldL"] if t != "grey" else "#A9979C", .9) + L(g if not off else g.replace("18.5", "21.5").replace("11.5", "14.5"), 3.6, c)
    for n, g in (("minus", "M13,18.5H27"), ("plus", "M13,18.5H27M20,11.5V25.5")):
        part(f"{n}", 40, 40, sq("jade" if n == "plus" else "brown", g), note="stepper" if n == "minus" else ""); part(f"{n}_disabled", 40, 40, sq("grey", g, 0, "#CFC1C4"))
    part("stepper_field", 80, 40, R(1, 1, 78, 36, 6, "#FFFAEC", "#A8703E", 1.8) + L("M9,3H71", 2, "#A8743F", .3), (10, 12, 10, 14), note="the number between minus and plus")
    part("add", 24, 24, f'<circle cx="12" cy="12" r="10.6" fill="url(#btnJ)" stroke="{INKD}" stroke-width="1.5"/>' + L("M7,12h10M12,7v10", 2.6, "#FFFDF0"), note="buys more, at a counter's end")
    part("counter", 150, 32, R(1, 1, 148, 30, 15, tone("woodD", 4, 28), INKD, 2) + R(3.6, 3.6, 142.8, 24.8, 12.4, "none", GOLD, 1.1, .9), (17, 16, 17, 16), note="money, stamina")


def marks():
    part("badge", 24, 24, f'<circle cx="12" cy="12" r="10.4" fill="url(#btnR)" stroke="#FFF3C8" stroke-width="1.8"/>', (11, 11, 11, 11), note="number of new things"); part("badge_dot", 14, 14, f'<circle cx="7" cy="7" r="5.6" fill="url(#btnR)" stroke="#FFF3C8" stroke-width="1.6"/>')
    part("badge_new", 26, 26, f'<circle cx="13" cy="13" r="11.4" fill="url(#btnR)" stroke="#FFF3C8" stroke-width="1.8"/>' + word("新", 13, 18, 14.5, "#FFFDF2"))
    fl = lambda t, c: F("M4,1H40L36,10L40,19H4A3,3 0 0 1 1,16V4A3,3 0 0 1 4,1Z", tone(t, 1, 19), 1, f'stroke="{c}" stroke-width="1.4"')
    part("badge_flag", 42, 20, fl("red", "#FFF3C8"), note="limited, discount: its text in code"); part("badge_up", 24, 24, f'<circle cx="12" cy="12" r="10.4" fill="url(#btnJ)" stroke="#FFF3C8" stroke-width="1.8"/>' + L("M7.6,12.6l4.4,-5l4.4,5M12,8.6V17", 2.4, "#FFFDF2"), note="can be improved")
    st = lambda d, cut="#FFF3C8": P("M0,-20C3,-9 7,-6.4 19,-6.2C10,.6 8.6,5.4 11.8,16.2C2.6,9.8 -2.6,9.8 -11.8,16.2C-8.6,5.4 -10,.6 -19,-6.2C-7,-6.4 -3,-9 0,-20Z", d) + C("M0,-10C2.4,-4 2.4,-1 0,4C-2.4,-1 -2.4,-4 0,-10Z", .95 if d == "gold" else .35)
    part("star_bright", 48, 48, st("gold"), vb=(-24, -25, 48, 48), note="stars of levels and partners"); part("star_dark", 48, 48, st("ink"), vb=(-24, -25, 48, 48))
    part("star_flame", 48, 48, st("red"), vb=(-24, -25, 48, 48), note="stars 6 to 10"); 
    up = lambda dye, fy: G(P("M0,-14C5,-8 10,-3 13,1C9,1 6,1 5,2V12H-5V2C-6,1 -9,1 -13,1C-10,-3 -5,-8 0,-14Z", dye, 1.9) + L("M0,-7V7", 1.6), sy=fy, k=1)
    part("up_arrow", 32, 32, up("jade", 1), vb=(-16, -16, 32, 32), note="value rises"); part("down_arrow", 32, 32, up("red", -1), vb=(-16, -16, 32, 32))
    part("step_arrow", 48, 32, P("M-20,-5H2V-13L20,0L2,13V5H-20C-16,2 -16,-2 -20,-5Z", "gold") + L("M-12,0H8", 1.8), vb=(-24, -16, 48, 32), note="before to after")
    part("more_arrow", 28, 18, L("M3,4L14,14L25,4", 5, INKD) + L("M3,4L14,14L25,4", 2.6, T["goldL"]), note="more below")
    part("page_dot", 16, 16, lozenge(8, 8, 6, "#B9804A", .55)); part("page_dot_on", 16, 16, lozenge(8, 8, 8, "#5A1420") + lozenge(8, 8, 6, T["red"]) + lozenge(8, 8, 2.4))
    lk = lambda: P("M-8,-3V-9C-8,-19 8,-19 8,-9V-3H4V-9C4,-14 -4,-14 -4,-9V-3Z", "stone", 1.7) + P("M-12,-4H12V13C5,16 -5,16 -12,13Z", "gold", 1.9) + C("M0,1C3,2 3,5 1.4,6.4L2.4,11H-2.4L-1.4,6.4C-3,5 -3,2 0,1Z") 
    part("lock", 36, 40, lk(), vb=(-18, -21, 36, 40), note="over a locked thing, which is greyed")
    seal = f'<circle r="19" fill="none" stroke="#FFF8E4" stroke-width="5.4" opacity=".8"/><circle r="19" fill="#FFF8E4" opacity=".5"/>' + ring(0, 0, 19, 3, T["redD"]) + ring(0, 0, 14.8, 1.2, T["redD"], .8) + L("M-8,0L-2.4,6.4L9,-6.4", 4, T["redD"])
    part("done", 48, 48, G(seal, 0, 0, -12), vb=(-24, -24, 48, 48), note="claimed: a red seal")
    # states by name
    def lamp_state(d, face):
        return G(lamp(.56, d, 2, 17 if d != "ink" else 0), 0, -1) + face
    part("State_001", 36, 42, lamp_state("jade", ""), vb=(-18, -19, 36, 42), note="server: free"); part("State_003", 36, 42, lamp_state("red", ""), vb=(-18, -19, 36, 42), note="server: full"); part("State_004", 36, 42, lamp_state("ink", L("M-9,-8L9,10", 2.6, "#FF8A5E")), vb=(-18, -19, 36, 42), note="server: closed")
    part("online", 18, 18, ball(9, 9, 6.4, "jade", 1.5) + dot(7.4, 7, 1.6)); part("offline", 18, 18, ball(9, 9, 6.4, "ink", 1.5))
    vote = lambda d, g: P("M-13,-15H13V8L0,16L-13,8Z", d) + g
    part("SurrenderRedGreen", 36, 38, vote("jade", L("M-6,-2L-1.4,3L7,-8", 3.4)), vb=(-18, -18, 36, 38), note="vote: yes, no, open"); part("SurrenderRed", 36, 38, vote("red", L("M-5.4,-8L5.4,3M5.4,-8L-5.4,3", 3.4)), vb=(-18, -18, 36, 38)); part("SurrenderRedGray", 36, 38, vote("ink", dot(0, -2.4, 2.6, T["lamp"], .6)), vb=(-18, -18, 36, 38))
    for i, (d, acc) in enumerate((("gold", "red"), ("stone", "blue"), ("orange", "jade"))):
        m = P("M-12,-24H-2L4,-6L-6,-2Z", acc, 1.7) + P("M12,-24H2L-4,-6L6,-2Z", acc, 1.7) + ball(0, 6, 15.6, d) + ring(0, 6, 12, 1.4, T["lamp"], .9) + word(str(i + 1), 0, 13, 19, "#5A1E16" if i != 1 else "#2A2E5E", edges=(("#FFF3C8", 3),))
        part(f"mark_{i+1}", 44, 52, m, vb=(-22, -27, 44, 52), note="first, second, third" if not i else "")
    posts = (("gold", "red", 5), ("plum", "gold", 4), ("blue", "gold", 3), ("jade", "paper", 2), ("stone", "paper", 1))
    for i, (d, acc, n) in enumerate(posts):
        s = P("M-16,-15C-10,-13 -6,-15 0,-20C6,-15 10,-13 16,-15C19,2 13,13 0,20C-13,13 -19,2 -16,-15Z", d) + L("M-12,-10C-8,-10 -4,-11 0,-14.6C4,-11 8,-10 12,-10C13,2 9,10 0,15C-9,10 -13,2 -12,-10Z", 1.3)
        s += "".join(lozenge(x, y, 3.2) for x, y in (((0, 0),), ((-4.5, 0), (4.5, 0)), ((-5, 3.6), (5, 3.6), (0, -4.4)), ((-5, -4), (5, -4), (-5, 5), (5, 5)), ((-6, -5), (6, -5), (0, 0), (-5, 6), (5, 6)))[n - 1])
        if i == 0: s += P("M-9,-19L-11,-27L-4,-23L0,-29L4,-23L11,-27L9,-19C3,-21.4 -3,-21.4 -9,-19Z", "gold", 1.6)
        part(f"POST{i}", 40, 52, s, vb=(-20, -30, 40, 52), note="guild posts, leader first" if not i else "")
    for v in range(0, 13):
        d = ("stone", "jade", "jade", "blue", "blue", "plum", "plum", "orange", "orange", "red", "red", "gold", "gold")[v]
        s = P("M-28,-10C-18,-13 18,-13 28,-10L24,0L28,10C18,13 -18,13 -28,10L-24,0Z", d) + word("V", -8, 6, 17, "#FFFBE6", edges=(("#2A0D17", 3),)) + word(str(v), 7, 6, 17, "#FFF3A8", edges=(("#2A0D17", 3),))
        part(f"Vip{v}", 64, 30, s, vb=(-32, -15, 64, 30), note="VIP levels" if not v else "")


def cells():
    for q, (n, li, ma, de) in enumerate(Q):
        s = R(1.3, 1.3, 71.4, 71.4, 9, f"url(#q-{n})", "#24101C", 2.6) + R(4.7, 4.7, 64.6, 64.6, 6.5, "none", li, 1.3, .9) + "".join(F(f"M{10+i*7.6:.1f},7.6l2.7,3.9l-2.7,3.9l-2.7,-3.9Z", T["lamp"]) for i in range(q + 1))
        part(f"item{q}", 74, 74, s, note="goods, qualities 1 to 5" if not q else "")
        # upright frames of units and partners
        s = R(1.6, 1.6, 92.8, 120.8, 10, f"url(#q-{n})", "#16070F", 3.2) + R(4.6, 4.6, 86.8, 114.8, 7.4, "none", GOLD, 1.6) + R(7.4, 7.4, 81.2, 109.2, 5.4, "none", li, 1.1, .7)
        part(f"BQitem{q}", 96, 124, s, (12, 12, 12, 12), note="unit and partner cards, qualities 1 to 5" if not q else "")
        a = f'<circle cx="46" cy="46" r="40" fill="url(#q-{n})" stroke="#16070F" stroke-width="6"/>' + ring(46, 46, 40, 2.6, GOLD) + ring(46, 46, 35.4, 1.1, li, .8)
        part(f"avatar_{q+1}", 92, 92, a, note="round portrait, lit from behind" if not q else "")
        part(f"avatar_{q+1}_rim", 92, 92, ring(46, 46, 40, 6, "#16070F") + ring(46, 46, 40, 2.6, GOLD) + "".join(G(lozenge(0, -40, 4.4, "#16070F") + lozenge(0, -40, 3, li), 46, 46, (i - q / 2) * 13) for i in range(q + 1)), note="lies over the head" if not q else "")
    part("HerosFrame", 96, 124, R(1.6, 1.6, 92.8, 120.8, 10, "none", "#16070F", 3.2) + R(4.6, 4.6, 86.8, 114.8, 7.4, "none", T["gold"], 3) + "".join(G(P("M0,0C8,0 14,4 16,10C10,10 6,8 4,4C8,6 10,10 10,16C4,14 0,8 0,0Z", "gold", 1.5), x, y, r) for x, y, r in ((3, 3, 0), (93, 3, 90), (93, 121, 180), (3, 121, 270))), (20, 20, 20, 20), note="a hero's rim over the card")
    part("item_empty", 74, 74, R(1, 1, 72, 72, 9, "#E9CB96", "#C99A62", 1.6) + lozenge(37, 37, 11, "#C99A62", .4) + lozenge(37, 37, 5, "#E9CB96"), (12, 12, 12, 12)); PARTS["common_Common/item_empty"]["stretch"] = None
    part("item_empty_dark", 74, 74, R(1, 1, 72, 72, 9, "#1F0B14", "#6A3426", 1.6) + lozenge(37, 37, 11, "#6A3426", .5) + lozenge(37, 37, 5, "#1F0B14"), note="on wood")
    part("itemGray", 74, 74, R(1.3, 1.3, 71.4, 71.4, 9, "#8D7C78", "#3A2A2E", 2.6) + R(4.7, 4.7, 64.6, 64.6, 6.5, "none", "#B9A8A4", 1.3, .8), note="not owned: the icon is greyed too")
    part("item_selected", 90, 90, R(2, 2, 86, 86, 14, "none", "#FFB93A", 4, .5) + R(5, 5, 80, 80, 12, "none", "#FFF3C8", 3) + R(2.5, 2.5, 85, 85, 14, "none", T["red"], 2), (20, 20, 20, 20), note="lies 8 outside the cell")
    part("item_done", 74, 74, R(1.3, 1.3, 71.4, 71.4, 9, "#FFF3D8", o=.55) + G(seal, 37, 37, -12, 1.1), note="claimed")
    part("item_choose", 30, 30, f'<circle cx="15" cy="15" r="12.6" fill="url(#btnJ)" stroke="#FFF8E4" stroke-width="2"/>' + L("M9,15l4.4,4.6l8,-9", 3.4, "#FFFDF2"), note="marked in a multiple choice")
    part("item_wear", 74, 22, F("M1.3,0H72.7V12A9,9 0 0 1 63.7,21H10.3A9,9 0 0 1 1.3,12Z", "#1D0A14", .8) + L("M4,1H70", 1.3, GOLD, .8), note="foot of a cell: worn, in team")
    part("item_plus_dark", 74, 74, R(1.5, 1.5, 71, 71, 9, "#1D0A14", "#F4B63C", 1.8, .7, 'stroke-dasharray="7 5"') + L("M37,27V47M27,37H47", 4.6, GOLD), note="the same on a dark ground")
    part("lit_window", 68, 68, lantern_frame(2, 2, 64, 64, 9), (16, 16, 16, 16), note="square portrait or icon")
    part("frame_blue", 96, 124, R(1.6, 1.6, 92.8, 120.8, 10, "#1E48A8", "#16070F", 3.2) + R(5, 5, 86, 114, 7, "none", "#9CD0FF", 1.6), (14, 14, 14, 14), note="own team's card"); part("frame_red", 96, 124, R(1.6, 1.6, 92.8, 120.8, 10, "#A8262A", "#16070F", 3.2) + R(5, 5, 86, 114, 7, "none", "#FFB07A", 1.6), (14, 14, 14, 14), note="the other team's")


def notices():
    def bub(fill, edge, tail, w=120, h=72):
        t = dict(down=f"M1.5,13A12,12 0 0 1 13.5,1.5H{w-13.5}A12,12 0 0 1 {w-1.5},13.5V{h-26}A12,12 0 0 1 {w-13.5},{h-14}H44C40,{h-8} 34,{h-3} 26,{h-1.6}C29,{h-6} 30,{h-10} 30,{h-14}H13.5A12,12 0 0 1 1.5,{h-26}Z",
                 left=f"M25.5,1.5H{w-13.5}A12,12 0 0 1 {w-1.5},13.5V{h-13.5}A12,12 0 0 1 {w-13.5},{h-1.5}H25.5A12,12 0 0 1 13.5,{h-13.5}V30C9,28 4,24 1.5,18C6,20 10,20 13.5,19V13.5A12,12 0 0 1 25.5,1.5Z")["left" if tail == "right" else tail]
        s = f'<path d="{t}" fill="{fill}" stroke="{edge}" stroke-width="2.4" stroke-linejoin="round"/>'
        return s if tail != "right" else f'<g transform="translate({w},0) scale(-1,1)">{s}</g>'
    part("bubble", 120, 72, bub("#FFF9E8", "#3A1526", "down"), (50, 20, 20, 32), note="speech over a head"); part("bubble_left", 120, 60, bub("#FFF9E8", "#A8703E", "left", 120, 60), (30, 34, 20, 18), note="chat: others"); part("bubble_right", 120, 60, bub("#FFDC9A", "#A9651A", "right", 120, 60), (20, 34, 30, 18), note="chat: the player")
    part("tooltip", 100, 60, R(1.2, 1.2, 97.6, 57.6, 9, "#26101A", "#0F050C", 2.4) + R(4, 4, 92, 52, 6.4, "none", "#FFE9B8", 1.2, .75), (14, 14, 14, 14), note="hint beside a thing"); part("tooltip_tip", 22, 13, F("M1,0H21L11,12Z", "#26101A") + L("M1.6,.6L11,11.6L20.4,.6", 1.8, "#FFE9B8", .75), note="turn it to the thing, 3 into the box")
    ts = lambda fill, line, glow: R(9, 8, 282, 38, 16, glow, o=.8, extra='filter="url(#blur4)"') + shape(notch(9, 5, 282, 42, 13), fill) + L(notch(13, 9, 274, 34, 11), 1.3, line, .9)
    for n, t, line, glow in (("toast", "sheet", "#C9803A", "#FFB93A"), ("toast_good", "jade", "#D6FFE9", "#6FE0AC"), ("toast_bad", "redP", "#FFB07A", "#FF7A4C")): part(n, 300, 56, ts(tone(t, 6, 46), line, glow), (44, 24, 44, 26), note="comes from above, stays 2 s" if n == "toast" else "")
    part("marquee", 300, 36, f'<path d="M0,0H300V36H0Z" fill="url(#fadeH)"/>' + F("M0,.4H300V1.8H0ZM0,34.2H300V35.6H0Z", "url(#fadeG)"), (120, 17, 120, 17), note="running news line")
    GR["fadeH"] = '<linearGradient id="fadeH" x1="0" y1="0" x2="1" y2="0"><stop offset="0" stop-color="#1D0A14" stop-opacity="0"/><stop offset=".3" stop-color="#1D0A14" stop-opacity=".85"/><stop offset=".7" stop-color="#1D0A14" stop-opacity=".85"/><stop offset="1" stop-color="#1D0A14" stop-opacity="0"/></linearGradient>'
    GR["fadeG"] = GR["fadeH"].replace("fadeH", "fadeG").replace("#1D0A14", "#F4B63C")
    # cloth
    def rib(t, back, line):
        e = lambda fx, x: G(F("M0,12H40V50H0L13,31Z", back) + L("M0,12H40V50H0L13,31Z", 1.8, "#2A0A14"), x, 0, 0, fx, sy=1)
        s = e(1, 2) + e(-1, 298) + F("M28,44L42,50V44Z", "#2A0A14") + F("M272,44L258,50V44Z", "#2A0A14")
        return s + shape("M28,3H272V44H28Z", tone(t, 4, 43), "#2A0A14", 2) + L("M30,7.5H270M30,39.5H270", 1.5, line, .95)
    for n, t, b, l in (("red", "red", "#8A1820", T["goldL"]), ("gold", "gold", "#A2621C", "#FFFBE6"), ("grey", "grey", "#3C3038", "#CFC1C4")):
        part(f"ribbon_{n}", 300, 52, rib(t, b, l), (64, 26, 64, 26), note="title of a result or a card" if n == "red" else "")
    s = F("M4,6H76V132L40,116L4,132Z", "#0A0418", .35) + shape("M4,2H76V128L40,112L4,128Z", tone("red", 30, 90), "#2A0A14", 2) + L("M9.5,2V119.6L40,106L70.5,119.6V2", 1.5, T["goldL"], .95) + P("M1,0H79V9H1Z", "gold", 1.6)
    part("banner_red", 80, 136, G(s, 0, 3), (40, 20, 40, 50), note="hanging cloth; longer, never wider")
    lr = "".join(G(F("M0,-30C5,-25 5,-19 0,-15C-5,-19 -5,-25 0,-30Z", "#FFF3C8" if i < 3 else "#F4B63C", round(1 - i * .105, 2)), 0, 0, -i * 40) for i in range(9))
    part("loading", 72, 72, f'<circle r="34" fill="#1D0A14" opacity=".7"/>' + ring(0, 0, 33, 1.4, GOLD) + lr, vb=(-36, -36, 72, 72), note="turn it once in 0.8 s")
    part("light", 160, 160, '<circle cx="80" cy="80" r="80" fill="url(#halo)"/>', note="lamp light behind a chosen thing")
    GR["halo"] = '<radialGradient id="halo"><stop offset="0" stop-color="#FFE9A8" stop-opacity=".95"/><stop offset=".45" stop-color="#FFB65A" stop-opacity=".5"/><stop offset="1" stop-color="#FF8A3A" stop-opacity="0"/></radialGradient>'
    GR["rayfade"] = '<radialGradient id="rayfade" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="116"><stop offset=".1" stop-color="#FFF3C8" stop-opacity=".9"/><stop offset="1" stop-color="#FFB65A" stop-opacity="0"/></radialGradient>'
    part("rays", 240, 240, "".join(G(F("M-7,-14L0,-118L7,-14Z" if i % 2 else "M-5,-14L0,-92L5,-14Z", "url(#rayfade)"), 0, 0, i * 18) for i in range(20)), vb=(-120, -120, 240, 240), note="turns behind a reward")


def lk(): return P("M-8,-3V-9C-8,-19 8,-19 8,-9V-3H4V-9C4,-14 -4,-14 -4,-9V-3Z", "stone", 1.7) + P("M-12,-4H12V13C5,16 -5,16 -12,13Z", "gold", 1.9) + C("M0,1C3,2 3,5 1.4,6.4L2.4,11H-2.4L-1.4,6.4C-3,5 -3,2 0,1Z")


seal = '<circle r="19" fill="none" stroke="#FFF8E4" stroke-width="5.4" opacity=".8"/><circle r="19" fill="#FFF8E4" opacity=".5"/>' + ring(0, 0, 19, 3, T["redD"]) + ring(0, 0, 14.8, 1.2, T["redD"], .8) + L("M-8,0L-2.4,6.4L9,-6.4", 4, T["redD"])


def common():
    for fn in (windows, lists, tabs, buttons, controls, marks, cells, notices): fn()
