"""Things on the stages of later levels: riddles, a flag to reach, signposts, gongs, lamps, pools, fires, clouds, curtains, and what foes throw there."""
from art_foes_props import *

FAMILY = {f"effects/{n}": "sleep" for n in ("sleep", "sleep-1", "sleep-2")}                                # name -> family; the states of one thing share a frame, so that one can take the other's place
def states(name, **art):
    """The first state is the thing at rest and has no suffix."""
    for i, (state, a) in enumerate(art.items()): n = f"props/{name}" + (f"-{state}" if i else ""); put(n, a); FAMILY[n] = name


def frames(box):
    """Boxes, those of one family made equal."""
    r = dict(box)
    for name in set(FAMILY.values()):
        all_ = [n for n, k in FAMILY.items() if k == name]; x, y = (min(box[n][i] for n in all_) for i in (0, 1))
        w, h = (max(box[n][i] + box[n][i + 2] for n in all_) - (x, y)[i] for i in (0, 1))
        for n in all_: r[n] = (x, y, w, h)
    return r


both = lambda d, w, c, edge=INK, more=3.6: L(d, w + more, edge) + L(d, w, c)
smile = lambda x, y, w, h=5, sw=2.4, c=INK: L(f"M{f(x-w/2)},{f(y)}C{f(x-w*.24)},{f(y+h)} {f(x+w*.24)},{f(y+h)} {f(x+w/2)},{f(y)}", sw, c)
closed = lambda x, y, gap, w=11, up=1, sw=2.6: smile(x - gap / 2, y, w, -6 * up, sw) + smile(x + gap / 2, y, w, -6 * up, sw)


# ================================================================ riddle lantern: the question is its face. It hangs from 0,0
def riddle(state):
    sulk, glad = state == "sulking", state == "answered"; dye = "stone" if sulk else "lampcloth"
    s = P("M-20,24C-60,36 -64,104 -24,118H24C64,104 60,36 20,24Z", dye, 2.6)
    s += L("M-12,25C-40,42 -42,100 -14,117M12,25C40,42 42,100 14,117", 1.6, "#4E5688" if sulk else "#E98B3A", .75)
    if glad:
        s += F("M-9,40C-5,35 5,35 9,40L4,75H-4Z", T["redD"], 1, f'stroke="{INK}" stroke-width="4" stroke-linejoin="round"') + F("M-8,40C-4,36 4,36 8,40L3.4,74H-3.4Z", T["red"]) + L("M-3,43L-1.6,62", 2, T["redL"])
        s += closed(0, 74, 50, 15) + blush(0, 86, 66, 6) + grin(0, 88, 30, 17, 0)
    else:
        q = both("M-16,56C-18,35 17,34 17,54C17,67 0,66 0,80", 8.4, "#7A86B4" if sulk else T["red"]) + L("M-13,51C-10,43 -2,41 4,42", 1.8, "#C6CEE8" if sulk else T["redL"])
        s += G(q, 9 if sulk else 0, -6 if sulk else -3, 14 if sulk else 0)
        s += eyes(0, 77, 9.6, 50, "#5E6AA0" if sulk else "#E4442C", "stone" if sulk else None, .1, -14, small=1, look=(-.34, .3) if sulk else (0, -.3)) + blush(0, 92, 66, 5.4, o=.2 if sulk else .42)
        s += L("M-9,103C-5,97 5,97 9,103", 3, INK) if sulk else f'<ellipse cy="98" rx="6" ry="7" fill="{T["redD"]}" stroke="{INK}" stroke-width="2.6"/>' + dot(-1.6, 95.6, 1.7, T["redL"])
    s = P("M-23,28H23L17,14H-17Z", "gold", 2) + s + P("M-26,113H26L20,125H-20Z", "gold", 2) + both("M0,14V0", 2.4, T["gold"]) + ring(0, 2, 5, 5, INK) + ring(0, 2, 5, 2.2, T["gold"])
    s += "".join(G(tassel(0, 0, 24 if not x else 18, "plum" if sulk else "red"), x, 124, (-4 if sulk else 0)) for x in (-12, 12, 0))
    if glad: s = halo(92, "gold", 0, 70) + s + star4(-62, 26, 1.1) + star4(64, 40, .9) + star4(-66, 108, .7) + star4(58, 114, 1)
    if sulk: s += G(both("M-6,0C-14,-8 2,-12 -4,-20M6,2C0,-8 14,-12 8,-22", 2.4, "#C6CEE8"), 34, 24, 12)
    return s


states("riddle-lantern", asking=riddle("asking"), answered=riddle("answered"), sulking=riddle("sulking"))

# what hangs below tells whose riddle it is; from 0,0 down
string = both("M0,0V14", 1.8, T["gold"], more=2.6)
TAGS = dict(
    line=P("M-8,13H8V34C14,35 22,40 20,47C15,50 2,50 -6,47C-10,42 -8,32 -8,13Z", "jade", 2) + P("M-9,12H9V20H-9Z", "paper", 1.7) + L("M-4,40C0,37 5,38 8,36", 1.6),
    hug=P("M0,46C-26,32 -22,12 -10,13C-4,13 0,18 0,23C0,18 4,13 10,13C22,12 26,32 0,46Z", "rose", 2.1) + L("M-13,26C-14,21 -12,18 -9,18", 2),
    bill=ball(0, 30, 17, "gold", 2.1) + P("M-6,24H6V36H-6Z", "ink", 1.5) + L("M-11,25C-9,20 -5,18 -2,18", 1.8),
    exam=P("M-15,13H15V46C9,42 5,50 0,46C-5,42 -9,50 -15,46Z", "paper", 2) + both("M-8,30L-2,37L10,20", 3, T["red"], more=2),
    name=P("M-14,14H14V44H-14Z", "red", 2.1) + L("M-8.6,19.6H8.6V38.4H-8.6Z", 1.9),
    call=P("M-17,18C-10,22 10,22 17,18V40C10,47 -10,47 -17,40Z", "red", 2) + f'<ellipse cy="18" rx="17" ry="6" fill="url(#d-paper)" stroke="{INK}" stroke-width="2"/>' + "".join(dot(x, 30 + abs(abs(x) - 12) * .2, 1.9, T["gold"]) for x in (-12, -4, 4, 12)),
    wrong=P("M-17,14H17V44H-17Z", "ink", 2.1) + both("M-9,22L9,37M9,22L-9,37", 3.6, T["paper1"], more=.1))
for n, a in TAGS.items(): put(f"props/riddle-tag-{n}", string + a)


# ================================================================ the end of a march: the teahouse and its flag
def teacup(k=1): return G(F("M-17,-6H17C16,4 10,11 6,12V14H-6V12C-10,11 -16,4 -17,-6Z", T["lamp"]) + L("M-13,18H13M-5,-11C-9,-15 -1,-18 -5,-23M5,-11C1,-15 9,-18 5,-23", 2.8), 0, 0, 0, k)


def teapot():
    s = both("M-20,-8C-38,-14 -38,14 -18,10", 5, "#F58F3A") + P("M17,6C28,8 28,-8 40,-14L44,-8C36,0 38,16 18,16Z", "orange", 2.2) + ball(0, 2, 23, "orange", 2.4) + P("M-14,-16C-10,-25 10,-25 14,-16C6,-12 -6,-12 -14,-16Z", "red", 2) + ball(0, -25, 4.4, "gold", 1.6)
    return s + closed(2, 1, 18, 9) + smile(2, 8, 9, 5) + blush(2, 8, 32, 4) + L("M46,-18C42,-25 52,-28 46,-36M54,-20C50,-26 60,-30 55,-39", 3, "#FFFDF0", .9)


def teahouse():
    s = P("M-104,0V-12H104V0Z", "stone", 2.3) + L("M-70,-10V-2M-30,-10V-2M30,-10V-2M70,-10V-2", 1.5, "#4E5688")
    s += P("M-82,-12V-84H82V-12Z", "paper", 2.4) + F("M-34,-12V-70H34V-12Z", "#FFD98A") + "".join(P(f"M{x-5},-12V-86H{x+5}V-12Z", "red", 2) for x in (-82, -38, 38, 82))
    s += "".join(F(f"M{x-13},-66h26v26h-26Z", "#FFD98A", 1, f'stroke="{INK}" stroke-width="2.4"') + L(f"M{x},-66v26M{x-13},-53h26M{x-13},-59.5h26M{x-13},-46.5h26", 1.5, "#8A3A2B") + P(f"M{x-17},-36h34v7h-34Z", "wood", 1.6) for x in (-60, 60))
    s += P("M-26,-12V-30H26V-12Z", "wood", 1.9) + P("M-30,-34H30V-27H-30Z", "wood", 1.7) + P("M-10,-34H4C4,-43 -10,-43 -10,-34Z", "paper", 1.5) + ball(14, -38, 4, "jade", 1.4)                       # the counter
    s += "".join(P(f"M{x},-72h16.4l1,21C{x+12},-48 {x+4},-48 {x-1},-51Z", "teal", 1.8) for x in (-33, -16.2, .6, 17.2)) + G(teacup(.62), 0, -59)
    s += G(tiled(178, 38, "jade"), 0, -82) + P("M-40,-118V-140H40V-118Z", "paper", 2.1) + "".join(P(f"M{x-4},-118V-140H{x+4}V-118Z", "red", 1.6) for x in (-40, -13, 13, 40)) + G(tiled(92, 30, "jade", 10), 0, -138)
    lamp_ = L("M0,-14V0", 2.4, INK) + P("M-7,0C-19,4 -19,21 -7,25H7C19,21 19,4 7,0Z", "red", 1.9) + f'<ellipse cy="12.5" rx="6" ry="8" fill="{T["lamp"]}" opacity=".85"/>' + P("M-8,-2H8V2H-8ZM-8,23H8V27H-8Z", "gold", 1.3) + L("M0,27V36", 3, T["red"])
    return s + G(lamp_, -99, -74) + G(lamp_, 99, -74) + G(teapot(), 0, -186)


put("props/teahouse", teahouse())
put("props/flag-pole", P("M-24,0L-17,-13H17L24,0Z", "stone", 2.2) + P("M-12,-12L-9,-21H9L12,-12Z", "gold", 1.8) + both("M0,-20V-206", 5.4, "#8FB548", more=4) + L("M-1.4,-24V-200", 1.5, "#E3EFA0") + both("M-4.4,-62H4.4M-4.4,-108H4.4M-4.4,-154H4.4", 1.6, "#E3EFA0", more=1.6) + P("M0,-232C9,-222 9,-212 0,-206C-9,-212 -9,-222 0,-232Z", "gold", 2) + ball(0, -206, 5, "red", 1.7))
put("props/flag-cloth", P("M0,-2C24,-14 46,10 76,-2C102,-11 112,-2 124,0L108,31L122,62C104,56 92,56 76,62C48,72 26,48 0,62Z", "red", 2.5) + L("M5,4C26,-6 46,16 76,5C96,-2 106,2 114,5L101,31L112,55C98,50 88,50 74,55C48,64 28,43 5,54Z", 2, T["gold"]) + G(teacup(1), 50, 35) + rivet(3, 4, 3) + rivet(3, 55, 3))
put("props/flag-rolled", P("M-8,-2C-1,-8 9,-6 12,0L10,58C6,66 -4,66 -7,58Z", "red", 2.3) + L("M4,2L3,56", 1.8, T["gold"]) + "".join(both(f"M-9,{y}C-2,{y+4} 6,{y+4} 12,{y}", 3, T["gold"]) for y in (14, 40)) + both("M12,40C20,42 18,50 24,52M12,41C16,48 12,52 14,58", 2, T["gold"], more=2.4))


# ================================================================ leaf pile: somebody sleeps in it
LEAF = "M0,-15C2,-11 3,-9 4,-6C6,-8 9,-10 12,-10C11,-6 10,-4 9,-2C12,-2 15,0 17,3C12,4 9,5 6,6C7,8 7,11 6,13C3,12 1,10 0,8C-1,10 -3,12 -6,13C-7,11 -7,8 -6,6C-9,5 -12,4 -17,3C-15,0 -12,-2 -9,-2C-10,-4 -11,-6 -12,-10C-9,-10 -6,-8 -4,-6C-3,-9 -2,-11 0,-15Z"
leaf1 = lambda dye: P(LEAF, dye, 1.7) + L("M0,-9V17M0,3L-9,2M0,3L9,2", 1.3)
def leaves(spots): return "".join(G(leaf1(d), x, y, a, k) for x, y, a, k, d in spots)


def cat(awake, leaf=False):
    s = P("M-25,-9L-24,-36L-8,-24H8L24,-36L25,-9C27,12 14,20 0,20C-14,20 -27,12 -25,-9Z", "orange", 2.3) + F("M-20,-28L-19,-18L-13,-23ZM20,-28L19,-18L13,-23Z", "#FFD3D0") + L("M0,-22V-13M-7,-21L-5,-14M7,-21L5,-14", 2.6, "#A9451A")
    s += (eyes(0, -2, 7.4, 24, "#2FA983", "orange", -.3, 16, small=1) if awake else closed(0, -2, 24, 11, -1)) + P("M-3.4,4H3.4L0,8Z", "rose", 1.2) + L("M0,8C-2,12 -6,12 -8,10M0,8C2,12 6,12 8,10", 1.9, INK) + L("M-16,7L-30,4M-16,10L-29,12M16,7L30,4M16,10L29,12", 1.5, INK)
    return s + (G(leaf1("red"), 3, -30, 24, 1) if leaf else "")


def pile(state):
    r = random.Random(7); dyes = ("red", "orange", "gold", "rose", "orange", "red")
    if state == "ruin":
        s = "".join(G(leaf1(dyes[i % 6]), x, y, r.randrange(360), .8 + .3 * r.random()) for i, (x, y) in enumerate(((-92, -6), (-66, -9), (-44, -5), (58, -8), (84, -5), (104, -9), (36, -4))))
        return P("M-34,2C-42,-20 -26,-34 -2,-34C22,-34 38,-20 34,2Z", "orange", 2.3) + both("M30,-4C56,-2 58,-26 46,-28", 7, "#F58F3A") + P("M-22,3C-24,-6 -8,-8 -6,3ZM6,3C8,-8 24,-6 22,3Z", "paper", 1.9) + G(cat(True, True), 0, -40) + s + leaves(((-18, -84, 30, .7, "gold"), (44, -70, -40, .6, "red")))
    low = state == "damaged"; h = 62 if low else 92; w = 84 if low else 92
    s = (G(cat(True, True), 14, -h - 16) if low else G(both("M0,10C-4,-14 18,-18 14,-34C12,-44 0,-42 2,-34", 8, "#F58F3A") + L("M-1,-6H7M6,-17L13,-13M10,-28L18,-27", 2.4, "#A9451A"), 18, -h + 2))
    s += P(f"M{-w},4C{-w-4},-14 {-w*.8:.0f},{-h*.4:.0f} {-w*.56:.0f},{-h*.62:.0f}C{-w*.4:.0f},{-h*.95:.0f} {-w*.1:.0f},{-h} {w*.12:.0f},{-h}C{w*.4:.0f},{-h} {w*.5:.0f},{-h*.74:.0f} {w*.66:.0f},{-h*.52:.0f}C{w*.9:.0f},{-h*.34:.0f} {w+4},-12 {w},4Z", "orange", 2.6)
    if not low: s += F("M-30,-33C-22,-48 10,-48 18,-33C10,-24 -22,-24 -30,-33Z", INK) + "".join(f'<ellipse cx="{x}" cy="-35" rx="5.4" ry="6.4" fill="#A6F5CB"/><ellipse cx="{x+1}" cy="-35" rx="1.9" ry="5" fill="{INK}"/>' for x in (-16, 4))
    rows = ((0, 7), (.3, 5), (.58, 4), (.8, 3)) if not low else ((0, 7), (.36, 5), (.7, 3))
    i = 0
    for q, n in rows:
        for j in range(n):
            x = (j + .5 - n / 2) * 2 * w / 7.2 + (w * .06 if q else 0) + r.uniform(-3, 3); y = -4 - q * h + r.uniform(-4, 2); i += 1
            if not low and q == .3 and abs(x + 6) < 26: continue
            s += G(leaf1(dyes[(i * 5 + j) % 6]), x, y - 6, r.randrange(-70, 70), 1.12)
    return s + (leaves(((-78, -66, 20, .8, "red"), (-50, -92, 70, .7, "gold"), (84, -70, -30, .8, "rose"))) if low else leaves(((62, -96, 30, .6, "gold"),)))


states("leaf-pile", whole=pile("whole"), damaged=pile("damaged"), ruin=pile("ruin"))


# ================================================================ signposts: one sticks out its tongue when a foe steps out from behind it
def signpost(way, dye, tongue):
    s = P("M-40,4C-32,-8 -16,-9 -6,-7C8,-14 30,-9 42,4Z", "paper", 2.1) + P("M-7,-4L-6,-138H6L7,-4Z", "wood", 2.3) + P("M-9,-132L0,-148L9,-132Z", "gold", 1.9)
    low = {1: (-1, "stone"), -1: (1, "stone"), 0: (1, "stone")}[way]
    s += G(P("M-30,-9H24L36,0L24,9H-30Z", low[1], 2) + L("M-20,-1H12M-16,4H6", 1.7, "#4E5688"), 4 * low[0], -42, 5, low[0], sy=1) + rivet(0, -42, 2.8)
    board = "M-46,-23H34L60,0L34,23H-46L-39,0Z" if way else "M-38,-23H38L62,0L38,23H-38L-62,0Z"
    b = P(board, dye, 2.5); b = G(b, 0, 0, 0, way, sy=1) if way < 0 else b
    look = (way * .3, -.4) if not tongue else (0, .1); cx = way * -3
    b += eyes(cx, -6, 9 if not tongue else 10.4, 27, "#2F7DEB", None if tongue else dye, -.25, -10, small=1, look=look) + blush(cx, 6, 46, 4.4)
    if tongue: b += F(f"M{cx-13},6C{cx-5},10 {cx+5},10 {cx+13},6C{cx+11},18 {cx-11},18 {cx-13},6Z", "#5A1226", 1, f'stroke="{INK}" stroke-width="2.2"') + P(f"M{cx-7},11C{cx-3},13 {cx+3},13 {cx+7},11L{cx+8},33C{cx+7},44 {cx-7},44 {cx-8},33Z", "red", 2) + L(f"M{cx},16V33", 1.7, T["redD"])
    else: b += f'<ellipse cx="{cx+way*4}" cy="11" rx="3" ry="3.6" fill="#5A1226" stroke="{INK}" stroke-width="2"/>' + (G(both("M0,5V-7L6,-5", 1.7, T["lamp"], more=2.4) + dot(-2.4, 5, 3.2, INK) + dot(-2.4, 5, 1.9), 20 * (way or 1) + cx, 13, 0, .8))
    return s + G(b, 0, -96, -5 if way >= 0 else 5) + rivet(-31 * (way or 1) , -96, 3)


for i, (way, dye) in enumerate(((1, "gold"), (-1, "teal"), (0, "rose"))): states(f"signpost-{i+1}", still=signpost(way, dye, 0), tongue=signpost(way, dye, 1))


# ================================================================ gong on a rack of ram's horns
def gong_rack():
    horn = P("M0,4C-4,-14 -22,-22 -36,-12C-48,-2 -42,16 -28,15C-18,14 -18,2 -26,2C-30,2 -31,6 -28,8C-36,8 -36,-4 -28,-6C-16,-8 -8,2 -8,12Z", "paper", 2.1) + L("M-10,-8L-14,-1M-20,-15L-21,-8M-33,-12L-31,-6M-40,-3L-34,-2", 1.7, "#C98A52")
    s = "".join(G(P("M-7,0L-5,-128H5L7,0Z", "red", 2.2) + P("M-20,0C-16,-12 16,-12 20,0Z", "wood", 2) + P("M-8,-30H8V-22H-8Z", "gold", 1.6), x) for x in (-56, 56))
    return s + P("M-70,-122H70V-108H-70Z", "wood", 2.3) + "".join(petals(x, -115, 5, .8, 5, 1.9) for x in (-36, 0, 36)) + G(horn, -60, -122) + G(horn, 60, -122, k=-1, sy=1)


def gong_disc(lit=False):
    """Hangs from 0,0."""
    s = both("M-14,0L-22,18M14,0L22,18", 2.6, T["gold"]) + ball(0, 46, 38, "gold", 2.7) + ring(0, 46, 30, 2, T["goldL"]) + ring(0, 46, 28, 1.5, T["goldD"]) + ball(0, 46, 13, "orange", 1.9) + petals(0, 46, 12, 17, 25, 2.6)
    if lit: s = halo(78, "gold", 0, 46) + s + "".join(L(d, 3.6, "#FFF3C8") for d in ("M-46,20C-56,36 -56,56 -46,72M46,20C56,36 56,56 46,72", "M-57,12C-70,34 -70,58 -57,80M57,12C70,34 70,58 57,80"))
    return s


put("props/gong-rack", gong_rack()); put("props/gong-disc", gong_disc()); put("props/gong-disc-lit", gong_disc(True))
put("props/gong-mallet", both("M0,0L0,50", 4.4, "#C9744A") + P("M-11,46C-13,62 -8,70 0,70C8,70 13,62 11,46C6,42 -6,42 -11,46Z", "red", 2.2) + L("M-9,54C-3,58 3,58 9,54", 2, T["gold"]) + rivet(0, 2, 2.6))


# ================================================================ jellyfish bell
def jelly(lit):
    s = "".join(both(f"M{x},-2C{x+a},14 {x-a},26 {x+a*.4:.0f},{l}", 3.4, c) for x, a, l, c in ((-30, 8, 44, "#E9C2FF"), (-17, -8, 58, "#FFD3D0"), (17, 8, 58, "#FFD3D0"), (30, -8, 44, "#E9C2FF"))) + both("M0,0V30", 3, T["gold"]) + ball(0, 34, 8.4, "gold", 2)
    d = "rose" if lit else "plum"; s += P("M-48,-2C-52,-44 -28,-70 0,-70C28,-70 52,-44 48,-2C42,8 34,8 30,0C24,9 14,9 10,1C4,9 -4,9 -10,1C-14,9 -24,9 -30,0C-34,8 -42,8 -48,-2Z", d, 2.6) + "".join(C(f"M{x},{y}C{x+5},{y+5} {x+4},{y+12} {x},{y+15}C{x-4},{y+12} {x-5},{y+5} {x},{y}Z", .9) for x, y in ((-26, -52), (0, -62), (26, -52)))
    s += P("M-7,-70C-9,-82 9,-82 7,-70Z", "gold", 1.8) + ring(0, -83, 5.4, 5.2, INK) + ring(0, -83, 5.4, 2.4, T["gold"])
    s += (eyes(0, -22, 8, 30, "#9552D6", small=1, look=(0, .1)) + grin(0, -11, 15, 9, 0) if lit else closed(0, -22, 30, 12, -1) + smile(0, -12, 8, 3)) + blush(0, -11, 46, 5, T["redL"])
    return (halo(88, "plum", 0, -18) if lit else "") + s + (star4(-56, -52, .9) + star4(58, -36, .7) if lit else "")


states("jelly-bell", still=jelly(0), lit=jelly(1))


# ================================================================ pearl shell: shut, open with its pearl, and empty. It stands on 0,0
FAN = "M-54,-26C-62,-52 -38,-86 0,-88C38,-86 62,-52 54,-26C44,-16 34,-23 22,-17C12,-23 -12,-23 -22,-17C-34,-23 -44,-16 -54,-26Z"
def shell(state):
    ribs = L("M0,-26V-80M-17,-26L-24,-74M17,-26L24,-74M-34,-30L-44,-58M34,-30L44,-58", 2.2, "#FFD3D0", .85)
    lid = P(FAN, "rose", 2.6) + ribs + (closed(0, -50, 34, 12, -1) + smile(0, -40, 9, 3) if state == "shut" else eyes(0, -58, 8.6, 32, "#C43A6A", "rose", small=1, look=(0, .5)) + blush(0, -46, 50, 5, T["redL"]))
    bowl_ = P("M-54,-24C-50,-4 -26,0 0,0C26,0 50,-4 54,-24C42,-13 32,-20 22,-14C12,-20 -12,-20 -22,-14C-32,-20 -42,-13 -54,-24Z", "rose", 2.6) + L("M-22,-10L-14,-2M0,-12V-2M22,-10L14,-2", 2, "#FFD3D0", .85)
    if state == "shut": return lid + bowl_
    inside = F("M-51,-22C-50,-52 50,-52 51,-22C34,-8 -34,-8 -51,-22Z", "#5B1F4A")
    pearl = halo(64, "gold", 0, -36) + ball(0, -33, 18, "paper", 2.2) + L("M-9,-39C-7,-43 -4,-45 0,-45", 2.4, "#FFFFFF") + star4(-30, -62, .8) + star4(33, -56, .6) if state == "open" else ""
    return G(lid, 0, -26) + inside + pearl + bowl_


states("pearl-shell", shut=shell("shut"), open=shell("open"), empty=shell("empty"))


# ================================================================ the lamp that the moths carry. It hangs from 0,0
MOTH = "M0,-2C-4,-12 -17,-16 -18,-7C-18,0 -10,4 -3,3C-10,6 -10,14 -4,13C-1,12 0,8 0,6C0,8 1,12 4,13C10,14 10,6 3,3C10,4 18,0 18,-7C17,-16 4,-12 0,-2Z"
def moth_lamp(lit):
    body = "lampcloth" if lit else "stone"
    s = P("M-30,24H30L40,58L26,94H-26L-40,58Z", body, 2.5) + L("M-12,25L-15,58L-10,93M12,25L15,58L10,93M-39,58H39", 2.2, "#A9651A" if lit else "#4E5688") + G(F(MOTH, T["redD"] if lit else "#37215A"), 0, 58, 0, 1.16)
    s += P("M-44,28C-30,22 -22,14 -16,6H16C22,14 30,22 44,28L36,33H-36Z", "teal", 2.2) + P("M-32,90H32L24,103H-24Z", "teal", 2) + both("M0,6V-6", 2.4, T["gold"]) + ring(0, -8, 5, 5, INK) + ring(0, -8, 5, 2.2, T["gold"])
    return s + "".join(tassel(x, y, 18, "red") for x, y in ((-43, 30), (43, 30), (0, 102)))


states("moth-lamp", lit=moth_lamp(1), dark=moth_lamp(0))
put("props/moth-lamp-light", '<linearGradient id="beam" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE49A" stop-opacity=".75"/><stop offset="1" stop-color="#FFE49A" stop-opacity=".08"/></linearGradient><path d="M-26,0H26L130,320H-130Z" fill="url(#beam)"/><path d="M-12,0H12L70,320H-70Z" fill="url(#beam)" opacity=".6"/><ellipse cy="320" rx="130" ry="18" fill="url(#h-gold)"/>')
put("props/moth-little", P(MOTH, "plum", 1.7) + dot(-10, -6, 2.6) + dot(10, -6, 2.6) + f'<ellipse cy="2" rx="2.6" ry="7" fill="{INK}"/>' + L("M-1,-4C-2,-12 -5,-18 -9,-19M1,-4C2,-12 5,-18 9,-19", 1.7, INK))


# ================================================================ ink pool: a sign, then the pool, then a stain; it lies around 0,0
pool = "M-66,0C-70,-9 -48,-10 -40,-14C-20,-19 -6,-13 10,-17C34,-20 44,-12 58,-9C76,-5 70,7 50,8C36,15 16,11 4,15C-18,19 -36,13 -46,9C-58,9 -68,6 -66,0Z"
states("ink-pool",
    full=P(pool, "ink", 2.6) + L("M-46,-3C-38,-8 -26,-10 -16,-9M30,-11C38,-10 46,-7 50,-4", 2.6, "#B892E0") + G(P("M-22,4C-24,-12 -16,-22 -10,-20C-6,-26 6,-26 10,-20C17,-22 24,-12 22,4C10,9 -10,9 -22,4Z", "ink", 2.2) + eyes(0, -8, 7.6, 19, "#9552D6", "ink", -.3, 14, small=1, look=(0, -.2)) + smile(0, 2, 11, 3, 2, "#B892E0"), 0, -2) + ball(-44, -21, 5, "ink", 1.8) + ball(40, -25, 6.4, "ink", 1.8) + dot(38, -27, 1.8, "#B892E0") + ball(52, -36, 3.4, "ink", 1.5),
    sign=f'<path d="{pool}" fill="#37215A" opacity=".28"/><path d="{pool}" fill="none" stroke="{INK}" stroke-width="3.4" stroke-dasharray="9 8"/>' + "".join(G(P("M0,-11C7,-2 7,7 0,8C-7,7 -7,-2 0,-11Z", "ink", 1.8) + dot(-1.6, 2, 1.5, "#B892E0"), x, y, 0, k) for x, y, k in ((-30, -30, .8), (0, -48, 1.2), (28, -34, .9))),
    dry=F(pool, "#5B3E7E", .4) + F("M-30,-4C-20,-10 4,-8 10,-4C2,4 -24,4 -30,-4Z", "#5B3E7E", .4) + L("M-22,1C-16,-3 -8,-3 -2,1M12,2C18,-2 26,-2 31,2", 2.4, INK, .6))


# ================================================================ fires
FLAME = "M0,8C-30,8 -38,-18 -27,-40C-24,-32 -19,-28 -15,-30C-22,-54 -4,-66 0,-90C12,-74 8,-62 14,-54C17,-57 18,-61 18,-66C32,-50 38,-32 32,-12C28,4 16,8 0,8Z"
INNER = "M0,6C-20,6 -25,-10 -18,-26C-15,-20 -12,-18 -9,-20C-12,-38 -2,-46 1,-60C9,-48 6,-40 11,-34C14,-36 15,-38 15,-41C24,-30 25,-20 21,-8C18,3 10,6 0,6Z"


def bowl():
    s = "".join(P(f"M{x-7},-26C{x-6},-12 {x-9},-6 {x-11},0H{x+9}C{x+7},-8 {x+8},-14 {x+7},-26Z", "stone", 2) for x in (-28, 28, 0))
    return s + P("M-50,-56H50C52,-34 36,-20 0,-20C-36,-20 -52,-34 -50,-56Z", "teal", 2.5) + P("M-56,-62H56V-52H-56Z", "gold", 2.1) + "".join(hook(x, -38, 8, a, q, 2.2) for x, a, q in ((-22, 2.4, 1), (22, .8, -1))) + G(C("M0,-9C5,-4 5,3 0,8C-5,3 -5,-4 0,-9Z"), 0, -37) + "".join(both(f"M{x*50},-60C{x*66},-66 {x*66},-46 {x*51},-48", 3.6, T["gold"]) for x in (-1, 1))


def fire(state):
    if state == "burning": return halo(100, "gold", 0, -96) + G(P(FLAME, "red", 2.5), 0, -64, 0, 1.24) + G(P(INNER, "gold", 1.8), 0, -64, 0, 1.24) + G(eyes(0, 0, 8, 21, "#E4442C", small=1, look=(0, .1)) + grin(0, 12, 20, 12, 0), 0, -86) + bowl() + star4(-58, -120, .9) + star4(56, -136, .7)
    if state == "low": return smoke(22, -98, .9) + G(P(FLAME, "orange", 2.4), 0, -60, -6, .74) + G(closed(0, 0, 18, 8, -1, 2.3) + L("M-5,8C-3,5 -1,9 1,6C3,4 4,8 6,6", 2, INK), -1, -74) + bowl()
    ice = "M-42,-60L-48,-112L-30,-150L24,-156L46,-118L42,-60Z"
    s = G(P(FLAME, "blue", 2.2), 0, -66, 0, .86) + G(eyes(0, 0, 7.6, 20, "#2448AA", small=1, look=(0, -.2)) + ouch(0, 13, 4), 0, -86) + F(ice, "#BFE4FF", .5) + F("M-48,-112L-30,-150L24,-156L-12,-122Z", "#FFFFFF", .55) + L(ice, 5, "#F2FBFF") + L(ice, 2.3, "#2448AA") + L("M-48,-112L-12,-122L24,-156M-12,-122L-18,-60M-12,-122L46,-118", 2, "#F2FBFF", .85)
    return s + bowl() + "".join(P(f"M{x-5},-53L{x},{y}L{x+5},-53Z", "blue", 1.6) for x, y in ((-38, -34), (-14, -40), (12, -32), (36, -38))) + star4(-40, -146, .9, "#FFFFFF")


states("fire", burning=fire("burning"), low=fire("low"), frozen=fire("frozen"))


def campfire(lit):
    log = lambda x, a: G(P("M-34,-6H34V6H-34Z", "wood", 2) + ball(34, 0, 6.4, "paper", 1.8) + ring(34, 0, 3, 1.4, "#A9651A"), x, -9, a)
    s = (halo(72, "red", 0, -34) + G(P(FLAME, "red", 2.3), 0, -12, 0, .86) + G(P(INNER, "gold", 1.7), 0, -12, 0, .86) if lit else smoke(0, -24, 1)) + log(0, 14) + log(0, 166) + "".join(ball(x, 0, r, "stone", 1.9) for x, r in ((-46, 8), (-31, 6.6), (31, 7), (46, 8.4)))
    stick = both("M0,0L0,-74", 3.2, "#C9744A")
    fish = P("M0,-24C12,-14 12,10 3,20L11,31H-11L-3,20C-12,10 -12,-14 0,-24Z", "blue" if lit else "paper", 2) + (L("M-5,4C-2,7 2,7 5,4M-5,12C-2,15 2,15 5,12", 1.6) + dot(-3, -11, 2.6) + dot(-3, -11, 1.2, INK)) if lit else both("M0,-18V24M-8,-3H8M-8,5H8M-7,13H7M-7,30L0,22L7,30", 2.6, "#FFF0D0") + P("M0,-30C9,-24 9,-14 6,-11H-6C-9,-14 -9,-24 0,-30Z", "paper", 1.8) + L("M-5,-22L-1,-18M-1,-22L-5,-18", 1.5, INK)
    return s + G(stick + G(fish, 0, -66), -56, 2, 20) + (star4(30, -84, .7) if lit else "")


states("campfire", lit=campfire(1), out=campfire(0))


# ================================================================ clouds: ill, about to blow, sulking, kind
CLOUD = "M-66,18C-88,14 -88,-14 -66,-18C-66,-40 -38,-46 -28,-34C-18,-56 20,-56 28,-34C42,-46 68,-36 66,-16C88,-12 86,16 66,18C58,30 40,30 32,22C22,34 -4,34 -12,24C-22,34 -48,32 -66,18Z"
def cloud(state):
    dye = dict(ill="plum", blowing="plum", sulking="stone", kind="paper")[state]; line = "#C98A52" if state == "kind" else None
    s = P(CLOUD, dye, 2.7) + "".join(hook(x, y, r, a, q, 2.3, line) for x, y, r, a, q in ((-62, 0, 11, 2.4, 1), (62, 0, 11, .8, -1), (-4, -38, 9, 2.4, 1)))
    if state == "ill": s += eyes(0, -8, 11, 36, "#9552D6", dye, -.05, 20, small=1) + L("M-12,14C-6,7 6,7 12,14", 3.2, INK) + G(fang(0, 0, 5, 7), 5, 11)
    if state == "blowing": s += closed(0, -13, 42, 15, 1, 3.2) + ball(-27, 4, 14, "rose", 2) + ball(27, 4, 14, "rose", 2) + ouch(0, 8, 6) + "".join(both(d, 3, "#BFE4FF") for d in ("M0,44C-4,50 4,54 0,60", "M-22,42C-26,48 -18,52 -22,58", "M22,42C18,48 26,52 22,58"))
    if state == "sulking": s += G(L("M-8,0H8", 3, INK), -18, -8, -8) + G(L("M-8,0H8", 3, INK), 18, -8, 8) + L("M-7,10C-3,6 3,6 7,10", 2.8, INK) + blush(0, 4, 62, 6, "#9552D6", .4) + G(both("M-7,-7H7L-7,7H7", 3, "#DDE3F2"), 62, -48, 10) + G(both("M-7,-7H7L-7,7H7", 2.8, "#DDE3F2"), 80, -68, 14, .7)
    if state == "kind": s = halo(112, "gold") + s + closed(0, -6, 38, 15, 1, 3.2) + grin(0, 7, 22, 12, 0) + blush(0, 5, 66, 8) + "".join(G(P("M0,-9C6,-1 6,7 0,8C-6,7 -6,-1 0,-9Z", "jade", 1.7), x, y) for x, y in ((-36, 44), (0, 52), (36, 44)))
    if state == "ill": s += "".join(G(L("M0,-8V8M-7,-4L7,4M-7,4L7,-4", 5.4, INK) + L("M0,-8V8M-7,-4L7,4M-7,4L7,-4", 2.6, "#BFE4FF"), x, y) for x, y in ((-34, 44), (2, 50), (36, 43)))
    return s


states("cloud", **{k: cloud(k) for k in ("ill", "blowing", "sulking", "kind")})
put("props/cloud-seat", P(CLOUD, "paper", 2.7) + "".join(hook(x, y, r, a, q, 2.3, "#C98A52") for x, y, r, a, q in ((-60, 0, 11, 2.4, 1), (60, 0, 11, .8, -1), (0, 10, 10, 2.4, 1))))


# ================================================================ the drum with eight lamps, and the ninth arm that plays it
EIGHT = [(round(72 * math.sin(math.radians(i * 45 + 22.5))), round(-106 - 72 * math.cos(math.radians(i * 45 + 22.5)))) for i in range(8)]
def great_drum(lit):
    s = P("M-66,0L-44,-52H44L66,0H44L34,-20H-34L-44,0Z", "wood", 2.4) + (halo(118, "red", 0, -106) if lit else "") + ball(0, -106, 88, "blue", 2.8) + ring(0, -106, 56, 2, T["goldL"]) + ring(0, -106, 84, 1.6, T["goldL"])
    s += "".join(ball(x, y, 14, "ink", 1.9) for x, y in EIGHT) + ball(0, -106, 52, "paper", 2.5) + L(spiral(0, -106, 34, 1.7, 2.2), 7, "#2F7DEB" if not lit else "#E4442C")
    return s


states("eight-drum", still=great_drum(0), lit=great_drum(1))
put("props/ninth-arm", P("M-17,0C-22,-46 -2,-70 10,-92C20,-112 10,-128 -4,-124C-16,-120 -12,-106 -3,-108C-12,-98 -28,-106 -26,-122C-22,-144 16,-148 28,-124C38,-98 20,-70 17,-46C15,-28 18,-14 18,0Z", "rose", 2.5) + "".join(ball(x, y, r, "paper", 1.6) for x, y, r in ((8, -12, 5.6), (7, -28, 5.2), (9, -44, 4.8), (14, -60, 4.4), (20, -76, 4), (24, -92, 3.6))) + G(both("M0,26V-34", 5, "#C9744A") + ball(0, -38, 10, "red", 2.1) + L("M-5,-41C-4,-44 -1,-45 1,-45", 1.8), -10, -116, -58) + P("M-14,-132C-4,-138 6,-134 8,-126C4,-118 -6,-118 -12,-122Z", "rose", 2))


# ================================================================ bamboo rings thrown over the drum stone: a half behind it, a half before it
def stone_ring(lit, back=False, w=46, h=13):
    d = f"M{-w},0C{-w},{-h*1.3:.0f} {w},{-h*1.3:.0f} {w},0" if back else f"M{-w},0C{-w},{h*1.3:.0f} {w},{h*1.3:.0f} {w},0"; c = "#FFB93A" if lit else "#8FB548"
    s = (L(d, 17, "#FFE08A", .4) if lit else "") + L(d, 11, INK) + L(d, 7.2, ("#A9651A" if lit else "#4F7432") if back else c)
    return s if back else s + L(f"M{-w+.6},-.6C{-w+2},{h*1.18:.0f} {w-2},{h*1.18:.0f} {w-.6},-.6", 1.8, "#FFFBE6" if lit else "#E3EFA0") + "".join(both(f"M{x:.0f},{y:.1f}v5.4", 1.8, T["red"], more=1.2) for x, y in ((-w * .66, h * .5), (0, h * .76), (w * .66, h * .5)))


for part_, back in (("stone-ring", False), ("stone-ring-back", True)): states(part_, still=stone_ring(0, back), lit=stone_ring(1, back))


# ================================================================ curtain walls: they hang as the air wall does
def curtain(way):
    rail = P("M-66,-10H66V6H-66Z", "wood", 2.2) + ball(-68, -2, 7, "gold", 1.9) + ball(68, -2, 7, "gold", 1.9)
    if way == "open":
        half = P("M-62,2H-6C-8,60 -22,120 -44,170C-36,210 -34,260 -32,318H-62Z", "red", 2.5) + L("M-50,8C-50,70 -52,120 -54,164M-34,8C-36,70 -44,120 -50,164M-18,8C-22,60 -36,120 -48,160M-52,184V306M-43,190L-41,306", 2, T["redD"]) + L("M-60,306H-33", 5, INK) + L("M-60,306H-33", 2.6, T["gold"]) + both("M-62,172C-54,178 -46,176 -41,168", 5, T["gold"]) + tassel(-46, 174, 24, "gold")
        return half + G(half, k=-1, sy=1) + rail
    s = G(P("M-13,0C-15,-9 -4,-12 0,-9V0ZM5,0V-9C10,-12 20,-9 20,0Z", "blue", 2) + L("M-13,-1H0M5,-1H20", 2.6, "#FFF0D0"), -12, 345)
    s += P("M-62,2H62V324C54,334 46,334 40,325C32,335 24,335 18,325C10,335 -10,335 -18,325C-24,335 -32,335 -40,325C-46,334 -54,334 -62,324Z", "red", 2.6) + L("M-40,8C-44,110 -36,220 -40,318M-18,8C-14,110 -22,220 -18,318M18,8C14,110 22,220 18,318M40,8C44,110 36,220 40,318", 2.4, T["redD"])
    s += P("M-64,2H64V36C54,50 42,50 32,38C22,50 10,50 0,38C-10,50 -22,50 -32,38C-42,50 -54,50 -64,36Z", "gold", 2.2) + "".join(petals(x, 22, 6, 1.2, 8, 2.6, T["redD"]) for x in (-46, -16, 16, 46)) + L("M-60,306H60", 6, INK) + L("M-60,306H60", 3.2, T["gold"])
    return s + G(ball(0, 0, 27, "gold", 2.2) + ring(0, 0, 21, 1.7, T["redD"]) + petals(0, 0, 8, 5, 17, 4.6, T["redD"]), 0, 170) + rail


states("curtain", closed=curtain("closed"), open=curtain("open"))
def sand(way):
    """A whirl of sand, band over band; what is left of it is a heap."""
    curl_ = lambda x, y, k, a=0: G(both("M-30,0H8C24,0 24,-20 11,-20C2,-20 2,-9 9,-9", 3.6, "#FFF0D0"), x, y, a, k)
    if way == "open": return "".join(curl_(x, y, k) for x, y, k in ((-26, 296, .8), (28, 312, 1), (2, 250, .6))) + P("M-66,345C-52,328 -30,332 -18,322C0,306 28,322 40,330C54,330 62,338 66,345Z", "orange", 2.3) + L("M-30,338C-20,334 -12,334 -4,338M14,335C20,331 28,331 34,335", 1.8)
    s = P("M-40,345C-30,333 30,333 40,345Z", "orange", 2.1); n = 11
    for i in range(n):
        w = 18 + 60 * (i / (n - 1)) ** 1.25; t = (5 if i % 2 else -5) * (.6 + i / n); h = 15 + i * .8
        s += G(P(f"M{-w:.0f},{-t:.0f}C{-w:.0f},{-h-t*.6:.0f} {w:.0f},{-h+t*.6:.0f} {w:.0f},{t:.0f}C{w:.0f},{h*1.5+t*.6:.0f} {-w:.0f},{h*1.5-t*.6:.0f} {-w:.0f},{-t:.0f}Z", ("orange", "gold", "gold")[i % 3], 2.3), 9 * math.sin(i * 1.1), 331 - 31 * i)
        if i % 2: s += L(f"M{-w*.7:.0f},{332-31*i}C{-w*.3:.0f},{339-31*i} {w*.2:.0f},{340-31*i} {w*.5:.0f},{337-31*i}", 2.2)
    return s + G(eyes(0, 0, 12, 36, "#C2521F", "gold", -.1, 18, small=1) + ouch(0, 21, 6.4), 2, 86) + "".join(ball(x, y, r, "gold", 1.5) for x, y, r in ((-54, 232, 4), (52, 262, 5), (-74, 130, 5), (80, 150, 4), (-40, 300, 4)))


states("sand-wall", closed=sand("closed"), open=sand("open"))


# ================================================================ what the foes of the road throw
stalk = lambda y0, y1, x=0, w=7: P(f"M{x-w},{y0}H{x+w}L{x+w-1},{(y0+y1)/2:.0f}L{x+w},{y1}H{x-w}L{x-w+1},{(y0+y1)/2:.0f}Z", "moss", 2.1) + L(f"M{x-w*.4:.1f},{y0+5}V{y1-5}", 2)
blade = lambda x, y, a, k=1, dye="jade": G(P("M0,0C8,-6 26,-8 40,0C26,8 8,6 0,0Z", dye, 1.7) + L("M6,0H30", 1.2), x, y, a, k)
shoot = lambda k, dye="moss": G(P("M-15,2C-19,-22 -8,-46 0,-62C8,-46 19,-22 15,2Z", dye, 2.2) + P("M-15,2C-17,-10 -13,-24 -6,-34C4,-22 6,-8 4,2ZM15,2C17,-8 14,-18 9,-26C2,-18 0,-8 1,2Z", "wood", 1.8) + L("M-9,-3C-10,-11 -8,-18 -5,-23", 1.6), 0, 0, 0, k)
ROAD_SHOTS = dict(
    falling_bamboo=L("M-24,-92V-52M24,-100V-60M-38,-60V-34M38,-66V-40", 4, "#E3EFA0", .8) + blade(-3, -44, 206) + blade(4, -36, -30) + blade(-4, 10, 214, .8, "moss") + stalk(-70, -26) + stalk(-26, 20) + stalk(20, 62) + P("M-7,62H7L4,80L-1,68L-5,76Z", "paper", 1.8),
    rolling_stone=P("M-34,-8C-36,-26 -18,-40 2,-38C24,-38 38,-22 37,0C37,22 22,37 0,37C-22,37 -36,20 -34,-8Z", "stone", 2.6) + P("M-30,-18C-24,-34 -8,-39 4,-37C12,-30 2,-24 -6,-22C-12,-14 -22,-10 -30,-18Z", "moss", 1.9) + eyes(2, -4, 9.4, 26, hurt=True, small=1) + G(ouch(0, 0, 5), 3, 15) + L("M-24,14L-17,20L-20,27M24,20L28,13", 2.4, "#4E5688"),
    bamboo_shoots=cloudlet(((-40, 0, 8), (40, 0, 8), (-20, 3, 9), (20, 3, 9)), "paper", 1.5).replace(T["lamp"], "#C98A52") + G(shoot(.8), -27, 0, -14) + G(shoot(.74), 28, 0, 16) + shoot(1.25) + G(closed(0, 0, 13, 7, 1, 2) + smile(0, 5, 6, 4, 2), 0, -44, 0, .9) + cloudlet(((-8, 5, 7), (9, 5, 7)), "paper", 1.5).replace(T["lamp"], "#C98A52"),
    harpoon=both("M-40,0C-56,-16 -64,16 -78,2C-90,-10 -96,8 -108,4", 2.8, "#E9BE7C") + both("M-42,0H30", 4.6, "#C9744A") + P("M30,-3.6L36,-18L66,-16L46,-11L42,-4H62L80,0L62,4H42L46,11L66,16L36,18L30,3.6Z", "stone", 2.1) + P("M20,-6H32V6H20Z", "red", 1.8) + ring(-42, 0, 5, 5, INK) + ring(-42, 0, 5, 2.4, T["gold"]))
for n, a in ROAD_SHOTS.items(): put("shots/" + n.replace("_", "-"), a)
