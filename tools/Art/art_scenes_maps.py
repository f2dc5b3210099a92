"""The map the player walks over, with its buildings; the chapters' map pages, paths and level points; the world of the study house."""
from art_scenes import *
from art_scenes_lands import LANDS, peaks, wheel, caves, camel, long_wall, sea, arch_rock, isle, drum_moon, aurora, lodge, snowman
from art_scenes_city import drum_tower
from ui import zum_mark, tiko_mark


def blob(pts, fill, rim=RIM, w=2, shadow=14, k=1.0):
    """A region cut from paper: soft shadow, colour, lit edge."""
    _c = smooth(pts, True, k)
    return (f'<path d="{_c}" fill="none" stroke="{DARK}" stroke-width="{shadow}" stroke-opacity=".1"/><path d="{_c}" fill="none" stroke="{DARK}" stroke-width="{shadow*.45:.0f}" stroke-opacity=".14"/>' if shadow else "") + f'<path d="{_c}" fill="{fill}"' + (f' stroke="{rim}" stroke-width="{w}"' if rim else "") + "/>"


def roads(l, c="#FBE6B8", edge="#D39A62", marks=True):
    """Paths that flow into one another: first all shadows, then all edges, then all surfaces."""
    ds = [(smooth(p, False, 1), w) for p, w in l]
    s = "".join(L(d, w + 18, DARK, .09) for d, w in ds) + "".join(L(d, w + 8, edge) for d, w in ds) + "".join(L(d, w + 3, RIM) for d, w in ds) + "".join(L(d, w, c) for d, w in ds)
    return s + ("".join(f'<path d="{d}" fill="none" stroke="{mix(c, edge, .5)}" stroke-width="{w*.5:.0f}" stroke-dasharray="3 {w*.8:.0f}" stroke-opacity=".5"/>' for d, w in ds) if marks else "")


def wood(pts, seed=1, c=("#3F8F6E", "#4FA57A", "#65B586")):
    """The edge of a wood, seen from the clearing: crowns in three greens, back to front."""
    r = random.Random(seed); s = ""
    for x, y, k in sorted(pts, key=lambda q: q[1]):
        i = f"wood{r.randrange(3)}"; s += use(i, x, y + 9, 0, round(k * 1.06, 2), f'fill="{DARK}" fill-opacity=".14"') + use(i, x, y, 0, round(k, 2), f'fill="{c[r.randrange(3)]}" stroke="{RIM}" stroke-width="1.4" stroke-opacity=".75"') + L(f"M{n(x-18*k)},{n(y-4*k)}q{n(9*k)},{n(-9*k)} {n(19*k)},{n(-2*k)}M{n(x+2*k)},{n(y+10*k)}q{n(9*k)},{n(-9*k)} {n(19*k)},{n(-2*k)}", 1.5, RIM, .5)
    return s


for _i in range(3): SYM[f"wood{_i}"] = f'<path d="{lobes(0, 0, 48, 36, 9, _i * .9)}"/>'


# ================================================================== buildings in their own colours; the foot is at 0,0
def ground_shadow(w):
    return E(0, 0, w * .56, w * .13, rad((DARK, 0, .5), (DARK, .7, .32), (DARK, 1, 0)))


def steps(w, c="#E9C79A", rim=RIM):
    return sil(f"M{-w/2-14},8L{-w/2-4},-10H{w/2+4}L{w/2+14},8Z", lin(c, mix(c, "#7A2B3E", .35)), rim, 1.4) + L(f"M{-w/2-9},-1H{w/2+9}", 1.2, rim, .6)


def pavilion(w, tiers, wall, roofc, lit="#FFE6A0", post="#C9402E", wh=54, rh=42, door=True, top="ball", base=True):
    """A coloured hall: plaster between red posts, dyed roof, stone steps."""
    s = steps(w) if base else ""
    y = -8 if base else 0
    s += house(0, y, w, tiers, wall, RIM, lit, wh, rh, roofc, top=top)
    m = max(2, int(w // 48)); s += "".join(R(-w / 2 + i * w / m - 3, y - wh + 5, 6, wh - 5, post, 1, 0, f'stroke="{mix(post, T["ink"], .6)}" stroke-width=".8"') for i in range(m + 1))
    if door: s += glow(0, y - wh * .4, 40, 34, "#FFB65A", .7) + R(-15, y - wh * .78, 30, wh * .78, "#FFF3C8", 1, 0, f'stroke="{T["wood7"]}" stroke-width="3"') + L(f"M0,{y-wh*.78}V{y}", 2, T["wood7"])
    return s


def sign(x, y, ch, w=30, c=T["goldL"]):
    return G(R(-w / 2, -15, w, 30, T["wood7"], 1, 4, f'stroke="{T["gold"]}" stroke-width="1.6"') + glyph(ch, 0, 0, 21, c, 10), x, y)


def flagpole(x, y, h, c, mark=None, fl=1):
    return G(L(f"M0,4V{-h}", 4.4, T["ink"]) + L(f"M0,4V{-h}", 2, "#E0986A") + sil(f"M1,{-h+4}C16,{-h-4} 26,{-h+10} 44,{-h+3}C42,{-h+16} 46,{-h+24} 42,{-h+36}C26,{-h+42} 16,{-h+28} 1,{-h+36}Z", c, T["ink"], 1.6, .9) + (G(mark(9, T["lamp"]), 21, -h + 20) if mark else "") + dot(0, -h - 2, 4, T["gold"]), x, y, k=fl, sy=1)


def b_guild(): return flagpole(-112, 4, 150, "#9552D6", tiko_mark, -1) + flagpole(112, 4, 150, "#9552D6", zum_mark) + pavilion(190, 2, "#F2D9C0", "#6A3FB0", wh=56, rh=46) + "".join(lamp(x, -92 + 26, .56) for x in (-84, 84))
def b_arena():
    s = sil("M-150,6C-156,-30 -150,-66 -140,-84H140C150,-66 156,-30 150,6C80,26 -80,26 -150,6Z", lin("#E9A66E", "#A8503E"), RIM, 1.8) + E(0, -84, 140, 30, "#8A3A3A", 1, f'stroke="{RIM}" stroke-width="2"') + E(0, -80, 116, 21, "#FBE0AE") + G(zum_mark(26, "#C9402E"), 0, -80, sy=.34, k=1)
    s += L("M-148,-34C-70,-16 70,-16 148,-34", 1.6, RIM, .7) + "".join(F(f"M{x-9},{yy}v-20a9,10 0 0 1 18,0v20Z", "#FFE6A0") for x, yy in ((-118, -2), (-82, 6), (82, 6), (118, -2))) + F("M-24,18V-26C-24,-48 24,-48 24,-26V18Z", lin("#FFF3C8", "#F5A04A")) + L("M-24,18V-26C-24,-48 24,-48 24,-26V18", 3, T["wood7"])
    return flagpole(-132, -78, 76, "#E4442C", zum_mark, -1) + flagpole(132, -78, 76, "#2F7DEB", tiko_mark) + s + G(G(L("M0,26V-26", 6, T["ink"]) + L("M0,24V-26", 3, "#DDE3F2") + L("M-8,12H8", 5, T["gold"]), 0, 0, 38) + G(L("M0,26V-26", 6, T["ink"]) + L("M0,24V-26", 3, "#DDE3F2") + L("M-8,12H8", 5, T["gold"]), 0, 0, -38), 0, -62, 0, .8)
def b_trial(): return pavilion(104, 6, "#C9DCF2", "#2C5FB0", wh=40, rh=34, post="#2F7DEB") + "".join(lamp(sg * (74 - i * 9), -52 - i * 66, .4, "#2F7DEB") for i in range(3) for sg in (-1, 1))
def b_study(): return pavilion(170, 1, "#E4F0D4", "#2A8A72", wh=62, rh=54, post="#2A8A72") + G(P("M-30,-10C-18,-18 -6,-16 0,-8C6,-16 18,-18 30,-10V14C18,6 6,8 0,16C-6,8 -18,6 -30,14Z", "paper", 2) + L("M0,-8V16M-22,-5C-16,-8 -10,-8 -6,-4M-22,2C-16,-1 -10,-1 -6,3M22,-5C16,-8 10,-8 6,-4M22,2C16,-1 10,-1 6,3", 1.4, "#8A3A26"), 0, -96) + crown_tree(-118, 6, .8, "#6A3A3E", RIM, "#5FB08A", 2)
def b_home(paw=True):
    s = steps(120) + G(R(-56, -58, 112, 60, lin("#FBE3C0", "#E9B48A"), 1, 0, f'stroke="{T["ink"]}" stroke-width="1.4"') + "".join(R(x, -46, 24, 26, "#FFF0A8", 1, 4, 'stroke="#8A3A2B" stroke-width="2.4"') + L(f"M{x+12},-46v26M{x},-33h24", 1.6, "#8A3A2B") for x in (-48, 24)) + R(-13, -42, 26, 44, "#C9602E", 1, 13, 'stroke="#6A2A20" stroke-width="2"') + dot(7, -20, 2, T["gold"]), 0, -8)
    s += G(sil("M-78,-52C-60,-70 -36,-104 -20,-112H20C36,-104 60,-70 78,-52C64,-44 52,-54 40,-48C26,-42 14,-54 0,-48C-14,-42 -26,-54 -40,-48C-52,-42 -64,-44 -78,-52Z", lin("#F2A04A", "#B8552E"), RIM, 2) + L("M-14,-110C-24,-90 -36,-70 -46,-56M14,-110C24,-90 36,-70 46,-56M0,-110V-56", 1.5, RIM, .55) + R(28, -118, 14, 26, "#A8503E") + L("M35,-124c-6,-8 4,-14 -2,-22", 3, "#FFFFFF", .7), 0, -8)
    if paw: s += G(dot(0, 2, 7, "#7A2B3E") + "".join(dot(x, y, 3.4, "#7A2B3E") for x, y in ((-8, -6), (-3, -10), (3, -10), (8, -6))), 0, -88)
    return s + "".join(R(x, -18, 5, 26, "#E9C79A", 1, 2) for x in (-112, -98, -84, 84, 98, 112)) + L("M-116,-8H-80M80,-8H116", 4, "#E9C79A") + grass(-98, 8, .5, "#4F9C6A", 2) + grass(100, 8, .5, "#4F9C6A", 3)
def b_draw():
    """The puppet wagon: here one draws new partners."""
    s = "".join(ring(x, 0, 24, 7, T["wood7"]) + ring(x, 0, 24, 2, T["gold"]) + L(f"M{x-20},0h40M{x},-20v40M{x-14},-14l28,28M{x+14},-14l-28,28", 3, T["wood5"]) + dot(x, 0, 5, T["gold"]) for x in (-58, 58))
    s += R(-92, -126, 184, 116, lin("#B8353A", "#6A1A2E"), 1, 6, f'stroke="{T["ink"]}" stroke-width="2.4"') + R(-70, -110, 140, 78, rad("#FFFDF0", ("#FFE0A0", .6), "#F59A4A"), 1, 3, f'stroke="{T["gold"]}" stroke-width="4"') + F("M-70,-110H-30C-34,-80 -48,-60 -70,-54ZM70,-110H30C34,-80 48,-60 70,-54Z", "#E4442C") + L("M-30,-110C-34,-80 -48,-60 -70,-54M30,-110C34,-80 48,-60 70,-54", 2, T["goldL"])
    s += G(P("M-8,24C-14,10 -12,-4 -6,-10C-12,-22 12,-22 6,-10C12,-4 14,10 8,24Z", "plum", 1.6), -14, -62) + G(P("M-8,24C-14,10 -12,-4 -6,-10C-12,-22 12,-22 6,-10C12,-4 14,10 8,24Z", "jade", 1.6), 16, -62) + L("M-92,-22H92", 3, T["gold"])
    return s + G(sil(roof(190, 40, 16), "#3A4FA8", RIM, 2) + L("M-52,-40H52", 3, T["gold"]), 0, -128) + ball(0, -174, 7, "gold", 2) + lamp(-104, -94, .6) + lamp(104, -94, .6)
def b_stall(c="#E4442C", goods="fruit"):
    s = R(-52, -34, 104, 40, lin("#C9744A", "#7A3328"), 1, 3, f'stroke="{T["ink"]}" stroke-width="1.8"') + L("M-46,-14H46", 1.4, "#F0C08A", .6) + L("M-48,-34V-92M48,-34V-92", 5, T["wood5"])
    for i in range(6): s += {"fruit": ball(-38 + i * 15, -40, 7, ("red", "orange", "gold")[i % 3], 1.4), "cloth": R(-45 + i * 15, -50, 12, 16, ("#9552D6", "#2FA983", "#F4B63C")[i % 3], 1, 3, f'stroke="{T["ink"]}" stroke-width="1.2"'), "pot": sil(f"M{-44+i*15},-34C{-48+i*15},-44 {-44+i*15},-50 {-41+i*15},-52H{-35+i*15}C{-32+i*15},-50 {-28+i*15},-44 {-32+i*15},-34Z", ("#3FA6B8", "#F4828A")[i % 2], T["ink"], 1.3, 1)}[goods]
    return s + "".join(sil(f"M{-64+i*21.3:.1f},-78L{-50+i*16.7:.1f},-108H{-33.3+i*16.7:.1f}L{-42.7+i*21.3:.1f},-78A10.6,10 0 0 1 {-64+i*21.3:.1f},-78Z", (c, "#FFF3DC")[i % 2], T["ink"], 1.3, .9) for i in range(6)) + L("M-50,-108H50", 3, T["gold"])
def awning(): return pavilion(150, 1, "#FBE3C0", "#E08A2E", wh=58, rh=44, post="#C9602E") + G("".join(sil(f"M{-78+i*22.3:.1f},0L{-70+i*20:.1f},-24H{-50+i*20:.1f}L{-55.7+i*22.3:.1f},0A11,11 0 0 1 {-78+i*22.3:.1f},0Z", ("#E4442C", "#FFF3DC")[i % 2], T["ink"], 1.3, .9) for i in range(7)), 0, -44)
def b_shop(): return awning() + ball(-62, -14, 9, "gold", 1.8) + R(-66, -18, 8, 8, "#8A4A16") + b_chest(66, -2, .5)
def b_chest(x=0, y=0, k=1): return G(P("M-30,-26H30L27,4H-27Z", "wood") + P("M-32,-26C-30,-46 30,-46 32,-26Z", "orange") + L("M-31,-26H31", 3, T["gold"]) + R(-7, -32, 14, 15, T["gold"], 1, 3, f'stroke="{T["ink"]}" stroke-width="1.6"') + dot(0, -24, 2.4, T["ink"]), x, y, 0, k)
def b_gate(): return steps(200, "#D9C7B0") + G(gate(0, 0, 190, 128, "#B5402E", RIM, "", k=1, roofc="#2A7A68"), 0, -8) + sign(0, -88, "行", 34)
def b_pier(): return "".join(R(x, -4, 7, 26, T["wood7"]) for x in range(-90, 96, 36)) + sil("M-110,-14H110L118,2H-118Z", lin("#D9905A", "#9A5238"), RIM, 1.6) + L("".join(f"M{x},-14l{x*.07:.1f},16" for x in range(-90, 100, 22)), 1.4, T["wood7"], .6) + lamp(-100, -40, .6) + L("M-100,-12V-64h4", 4, T["wood7"])
def b_board(): return L("M-30,4V-66M30,4V-66", 6, T["wood7"]) + R(-40, -72, 80, 48, "#B3603E", 1, 3, f'stroke="{T["ink"]}" stroke-width="2"') + "".join(G(R(-9, -12, 18, 24, c, 1, 1) + L("M-5,-6H5M-5,-1H5M-5,4H2", 1.2, "#8A3A26"), x, -48, r) for x, r, c in ((-24, -5, "#FFF6DF"), (0, 4, "#FFE7B0"), (24, -3, "#FFF6DF"))) + G(sil(roof(70, 18, 8), "#8A2E2E", RIM, 1.6), 0, -76)
def b_well(): return sil("M-30,4V-20H30V4C20,12 -20,12 -30,4Z", "#B9BEDC", "#4E5688", 1.6, 1) + E(0, -20, 30, 9, "#4E5688", 1, f'stroke="{RIM}" stroke-width="2"') + E(0, -18, 22, 5, "#2F86B8") + L("M-24,-22V-70M24,-22V-70", 5, T["wood5"]) + L("M-26,-58H26", 4, T["wood7"]) + L("M4,-58V-34", 1.6, "#F0C08A") + R(-3, -36, 14, 12, "#C9744A", 1, 2) + G(sil(roof(48, 20, 10), "#E08A2E", RIM, 1.6), 0, -72)
def b_camp(): return b_tentfoe(-24, 0, 1.1) + L("M48,4V-74", 5, T["ink"]) + L("M48,4V-74", 2.4, "#8A5A8E") + sil("M48,-72C62,-80 74,-66 90,-74C86,-60 92,-52 86,-42C72,-36 60,-48 48,-42Z", "#5E4A8E", T["ink"], 1.6, 1) + dot(64, -60, 3, T["lamp"]) + dot(74, -60, 3, T["lamp"]) + L("M62,-50q7,5 14,0", 2, T["lamp"])
def b_tentfoe(x, y, k): return G(sil("M-50,4L-6,-64L0,-72L6,-64L50,4Z", lin("#8A6AB0", "#4A3478"), RIM, 1.8) + F("M-14,4L0,-44L14,4Z", "#FFD98A") + L("M0,-72L-9,-84M0,-72L9,-84M-34,-16L-20,4M34,-16L20,4", 2.4, "#E2B6FF", .7), x, y, 0, k)
def b_bridge():
    """An arched deck with planks and red rails; the road runs over it."""
    arc = lambda y, k=1: f"M{-136*k:.0f},{y}C{-84*k:.0f},{y-50} {84*k:.0f},{y-50} {136*k:.0f},{y}"; top = lambda x: -50 * .75 * (1 - (x / 136) ** 2)
    rail = lambda y: "".join(R(x - 4, y + top(x) - 26, 8, 28, "#C9402E", 1, 2, f'stroke="{T["ink"]}" stroke-width="1"') + dot(x, y + top(x) - 28, 5, T["gold"]) for x in range(-128, 129, 32)) + L(arc(y - 17), 5, "#C9402E") + L(arc(y - 19), 1.4, RIM, .8)
    s = rail(-22) + F(arc(-22) + "L136,34C84,-16 -84,-16 -136,34Z", lin("#F2CC96", "#D9A06E")) + L("".join(f"M{x},{-22+top(x):.0f}V{34+top(x):.0f}" for x in range(-128, 130, 16)), 1.6, "#A8683E", .7)
    return s + F("M-136,34C-84,-16 84,-16 136,34V50H104C70,14 -70,14 -104,50H-136Z", lin("#B87A52", "#7A4636"), 1, f'stroke="{RIM}" stroke-width="1.6"') + rail(36)


def b_drums(): return G(big_drum(0, 0, 26, "tiko", .5), -26, -32) + G(big_drum(0, 0, 26, "zum", .5), 28, -32) + L("M-44,4L-36,-14M-8,4L-16,-14M46,4L38,-14M10,4L18,-14", 5, T["wood5"])


def cloud_tree():
    """A tree of the Cloud Drum Palace: clouds for leaves, with small gold drums in them."""
    crown = [(-28, -64, 22), (-4, -58, 20), (26, -64, 23), (-16, -90, 22), (14, -94, 25)]
    return L("M0,4C-4,-18 4,-30 0,-56", 11, T["ink"]) + L("M0,3C-4,-18 4,-30 0,-56", 7, "#7A4E9E") + bank(crown, "#E2CCFF", RIM, [(x, y + 2, r * .5, 2 if i % 2 else 1, 1 if i % 2 else -1) for i, (x, y, r) in enumerate(crown)]) + "".join(glow(x, y, 17, None, "#FFB65A", .8) + dot(x, y, 6, T["gold"]) + dot(x, y, 3.6, "#FFF3C8") for x, y in ((-38, -46), (2, -40), (36, -46)))


def coral_tree():
    """Coral that shines by night, with pearls."""
    s = "".join(coral(x, y, k, T["ink"], T["ink"], i).replace('stroke-width="7"', 'stroke-width="10"') + coral(x, y, k, c, RIM, i) for x, y, k, c, i in ((-22, 0, .95, "#FF7A58", 2), (24, 2, .9, "#FF9A4A", 5), (0, 4, 1.25, "#FFB48A", 8)))
    return s + "".join(glow(x, y, 16, None, "#FFFDF0", .7) + dot(x, y, 4.4, "#FFFDF0") for x, y in ((-34, -58), (2, -96), (36, -54), (-4, -26)))


def lamps_in(*l): return "".join(lamp(x, y, k, "#FF9A4A") for x, y, k in l)
def lights_in(*l): return "".join(glow(x, y, 11, None, "#FFD98A", .8) + dot(x, y, 3.4, "#FFFDF0") for x, y in l)


TREES = dict(tree_peach=lambda: crown_tree(0, 0, 1, "#7A3E4E", RIM, "#F59AA8", 3, fruit="#FFE3E6"), tree_round=lambda: crown_tree(0, 0, 1.05, "#6A3A3E", RIM, "#4FA57A", 1), tree_maple=lambda: crown_tree(0, 0, 1.05, "#6A3040", RIM, "#E8653A", 5, fruit="#FFD98A"), tree_pine=lambda: pine(0, 0, 1.05, "#1F6A62", RIM), tree_willow=lambda: willow(0, 0, 1, "#3F9078", RIM), tree_bamboo=lambda: "".join(bamboo(x, 0, h, 1, c, RIM, l, x, 5, 7, 34) for x, h, c, l in ((-20, 150, "#2A8A6A", -2), (2, 180, "#3FA57E", 1), (22, 140, "#2A8A6A", 3))))
LAND_TREES = dict(                # in the other lands, these stand where the city has its common trees
    tree_grove=lambda: "".join(bamboo(x, 0, h, 1, c, RIM, l, x, 6, 8, 34) for x, h, c, l in ((-34, 104, "#2A8A6A", -3), (-8, 138, "#3FA57E", 1), (14, 120, "#2A8A6A", 2), (36, 96, "#3FA57E", 4))) + lamps_in((-22, -40, .84), (26, -54, .84)),
    tree_lantern=lambda: willow(0, 0, 1, "#3F9078", RIM) + lamps_in((-36, -40, .9), (6, -60, .9), (46, -38, .9)),
    tree_ember=lambda: crown_tree(0, 0, 1.2, "#6A3040", RIM, "#E4442C", 5, fruit="#FFD98A"),
    tree_palm=lambda: palm(-18, 0, 1.15, "#5F7A3E", RIM) + palm(20, 4, .8, "#7A8A3E", RIM, -1) + lights_in((-12, -104), (-2, -100), (-7, -90), (6, -72), (14, -68), (-40, -96), (24, -98), (-22, -122), (10, -122)),
    tree_fir=lambda: fir(-26, 0, .95, "#2A7A78", "#FFFFFF", "#FFFFFF") + fir(20, 4, 1.3, "#2A7A78", "#FFFFFF", "#FFFFFF") + lights_in((-42, -14), (-20, -28), (-32, -44), (-2, -12), (36, -18), (10, -42), (34, -56), (18, -80), (20, -116)),
    tree_coral=coral_tree, tree_cloud=cloud_tree)
ITEMS = dict(drum_tower=(lambda: drum_tower(HOURS["day"]), 400, 360, 230), guild=(b_guild, 330, 260, 90), arena=(b_arena, 340, 210, 150), trial=(b_trial, 260, 420, 70), study=(b_study, 310, 200, 100), home=(b_home, 260, 170, 80), draw=(b_draw, 270, 230, 100), shop=(b_shop, 250, 170, 90), stall_fruit=(lambda: b_stall(), 140, 130, 60), stall_cloth=(lambda: b_stall("#2F7DEB", "cloth"), 140, 130, 60), stall_pot=(lambda: b_stall("#2FA983", "pot"), 140, 130, 60),
             road_gate=(b_gate, 300, 230, 110), pier=(b_pier, 250, 100, 0), board=(b_board, 120, 120, 44), well=(b_well, 110, 120, 44), camp=(b_camp, 220, 130, 80), bridge=(b_bridge, 290, 96, 0), drums=(b_drums, 130, 80, 50), lamp=(lambda: stone_lamp(0, 0, 1.05, "#5E6AA8", RIM, "#FFE9A8"), 100, 110, 20),
             **{k: (v, 170, 200 if k == "tree_bamboo" else 150, 40) for k, v in TREES.items()}, **{k: (v, 170, 150, 0) for k, v in LAND_TREES.items()})


# ================================================================== the ground, 2,560 x 1,440
ROADS = (([(1280, 760), (1280, 600), (1280, 470)], 96), ([(1280, 760), (1060, 740), (820, 690), (600, 640), (430, 560)], 64), ([(820, 690), (760, 560), (640, 440), (560, 400)], 50), ([(1280, 760), (1500, 760), (1760, 720), (2060, 690), (2290, 620)], 64), ([(1500, 760), (1620, 620), (1700, 480), (1720, 400)], 50), ([(1280, 760), (1250, 920), (1120, 1060), (960, 1170), (840, 1260)], 60), ([(1120, 1060), (860, 1000), (620, 980), (420, 1010)], 50), ([(1280, 760), (1360, 930), (1500, 1080), (1640, 1220), (1700, 1290)], 60), ([(2300, 640), (2306, 780), (2334, 920)], 48))
YARDS = ((1280, 452, 230), (560, 388, 180), (1720, 392, 170), (430, 548, 150), (2300, 606, 200), (420, 1006, 170), (840, 1262, 160), (2340, 930, 150), (900, 560, 120), (1690, 1000, 0))
RIVER = [(1994, 296), (1930, 380), (1990, 490), (2150, 600), (2120, 760), (1920, 880), (1830, 1040), (1940, 1200), (1900, 1480)]
SHORE = [(1560, 1480), (1620, 1362), (1800, 1296), (2030, 1266), (2290, 1216), (2490, 1100), (2640, 1040), (2720, 1520)]


def near(x, y, line, d):
    """Is the point closer than d to a line?"""
    for (x0, y0), (x1, y1) in zip(line, line[1:]):
        t = max(0, min(1, ((x - x0) * (x1 - x0) + (y - y0) * (y1 - y0)) / ((x1 - x0) ** 2 + (y1 - y0) ** 2)))
        if math.hypot(x - x0 - t * (x1 - x0), y - y0 - t * (y1 - y0)) < d: return True
    return False


def free_grass(x, y):
    """Grass without anything on it."""
    if not (70 < x < 2490 and 310 < y < 1370) or near(x, y, RIVER, 96) or inside(x, y + 60, SHORE) or x < 460 and 580 < y < 920 or ((x - 1280) / 345) ** 2 + ((y - 764) / 190) ** 2 < 1: return False
    return not any(near(x, y, r, w / 2 + 16) for r, w in ROADS) and not any(((x - a) / (w * 1.12)) ** 2 + ((y - b) / (w * .44)) ** 2 < 1 for a, b, w in YARDS if w) and not (450 < x < 710 and 1160 < y < 1280)


def inside(x, y, poly):
    c = False
    for (x0, y0), (x1, y1) in zip(poly, poly[1:] + poly[:1]):
        if (y0 > y) != (y1 > y) and x < (x1 - x0) * (y - y0) / (y1 - y0) + x0: c = not c
    return c


def ground_map():
    mw, mh = 2560, 1440; r = random.Random(7)
    s = R(0, 0, mw, mh, lin("#CFE6A2", ("#A5D491", .4), "#8CC88E"))
    for x, y, rx, ry, c in ((500, 520, 380, 200, "#B9DF98"), (1900, 420, 420, 200, "#B9DF98"), (700, 1100, 420, 220, "#9CD08E"), (2000, 1080, 420, 240, "#9CD08E"), (1280, 720, 560, 330, "#D9E8A6")): s += blob([(x + rx * math.cos(a * math.pi / 5) * r.uniform(.88, 1.08), y + ry * math.sin(a * math.pi / 5) * r.uniform(.88, 1.08)) for a in range(10)], c, RIM, 1.4, 10)
    meadow = s
    # the mountains along the upper edge, the river that comes out of them, the meadow before them
    s = R(0, 0, mw, 300, lin("#FFF6CC", "#F4DFA0", "#D9E6A8"))
    z = dict(x0=-64, x1=2624, width=9000, step=32)
    for pk, b, c, st in (([(160, 120, 200), (420, 80, 180), (700, 130, 220), (1040, 70, 200), (1560, 80, 200), (1860, 130, 220), (2140, 90, 200), (2420, 130, 220)], 150, "#C9E0B0", 3), ([(20, 110, 240), (330, 90, 220), (620, 60, 200), (900, 90, 220), (1280, 40, 200), (1680, 90, 220), (2000, 70, 220), (2300, 110, 240), (2560, 90, 200)], 200, "#96CCA0", 4), ([(120, 70, 300), (560, 60, 280), (1020, 40, 260), (1500, 40, 260), (2060, 66, 300), (2480, 70, 260)], 240, "#6FB592", 3)):
        s += sheet(ridge(pk, b, **z), lin(c, mix(c, "#B9DF98", .7)), RIM, 330, st, .6)
    s += F("M1964,212C1972,196 2016,196 2024,212L2034,330H1954Z", lin("#FFFFFF", "#8FD6E4")) + L("M1976,216V320M1990,210V322M2004,210V322M2016,216V320", 2, "#4FAACB", .6)
    e = "M-20,292C300,262 640,300 980,276C1300,258 1600,300 1940,280C2200,266 2400,292 2580,276V1460H-20Z"
    s += L(e, 22, DARK, .07) + L(e, 10, DARK, .1) + F(e, lin("#CFE6A2", ("#A5D491", .4), "#8CC88E")) + L(e, 2.4, RIM) + meadow[meadow.index("/>") + 2:]
    # rice steps in the west
    for i, (x, y) in enumerate(((150, 640), (200, 720), (140, 800), (240, 870))):
        s += blob([(x - 190, y), (x - 60, y - 40), (x + 120, y - 34), (x + 200, y + 6), (x + 90, y + 44), (x - 100, y + 40)], lin(("#D9F2D8", 0), ("#86C9BE", 1)), RIM, 2, 8) + L("".join(f"M{x-130+j*30},{y+(j%3)*9-6}l-4,-10M{x-130+j*30},{y+(j%3)*9-6}l4,-10" for j in range(10)), 2.4, "#4F9C6A", .8)
    # the river and the sea
    rv = smooth(RIVER, False, 1)
    s += L(rv, 150, DARK, .08) + L(rv, 136, "#F6E2AE") + L(rv, 126, RIM) + L(rv, 120, "#6CC2D6") + L(rv, 84, "#4FAACB", .8)
    s += blob([(1500, 1460), (1560, 1330), (1760, 1262), (2000, 1230), (2260, 1180), (2460, 1060), (2620, 1000), (2700, 1500)], "#F6E2AE", RIM, 2, 16) + blob(SHORE, lin("#6CC2D6", "#2F86B8"), RIM, 3, 0)
    s += blob([(470, 1216), (540, 1176), (640, 1180), (690, 1220), (640, 1262), (530, 1266)], "#F6E2AE", RIM, 2, 10) + blob([(486, 1218), (546, 1186), (634, 1190), (674, 1222), (632, 1252), (536, 1256)], lin("#8FD6E4", "#4FAACB"), RIM, 2, 0) + lotus_leaf(540, 1222, .6, "#3F9078", RIM, "#F4828A") + lotus_leaf(610, 1232, .5, "#3F9078", RIM) + lotus_leaf(584, 1206, .4, "#3F9078", RIM, "#F4828A")
    s += "".join(L(f"M{x},{y}q12,-9 24,0t24,0t24,0", 2.4, "#FFFFFF", .6) for x, y in ((1760, 1350), (1930, 1400), (2100, 1330), (2260, 1390), (2380, 1260), (2470, 1340), (2180, 1290), (1850, 1300), (2360, 1420), (1960, 1330), (1930, 440), (2100, 590), (2090, 720), (1900, 850), (1800, 960), (1850, 1110)))
    # roads
    s += roads(ROADS)
    # the great square before the Drum Tower
    s += E(1280, 772, 330, 176, DARK, .1) + E(1280, 764, 318, 166, "#D39A62") + E(1280, 760, 316, 164, "#FDEBC4", 1, f'stroke="{RIM}" stroke-width="3"') + E(1280, 760, 268, 138, "none", 1, 'stroke="#E0AE74" stroke-width="3"') + E(1280, 760, 128, 66, "#F4C88E", 1, f'stroke="{RIM}" stroke-width="3"')
    s += G(petals(0, 0, 24, 140, 252, 15, "#F0BE80", .75) + petals(0, 0, 16, 36, 112, 12, "#E4704A", .7) + dot(0, 0, 26, "#E4704A", .7), 1280, 760, k=1, sy=.515)
    # yards under the buildings
    for x, y, w in YARDS:
        if w: s += E(x, y + 8, w * 1.04, w * .4, DARK, .1) + E(x, y, w, w * .36, "#F8DDA8", 1, f'stroke="{RIM}" stroke-width="2.4"')
    # woods close the map to the west, the south and the east
    g = [(x + r.uniform(-12, 12), 1440 - abs(math.sin(x * .011)) * 46 + r.uniform(-10, 10), r.uniform(.85, 1.2)) for x in range(0, 780, 58)] + [(r.uniform(-10, 26), y, r.uniform(.85, 1.2)) for y in range(960, 1420, 54)] + [(r.uniform(2530, 2570), y, r.uniform(.85, 1.2)) for y in range(330, 980, 54)] + [(r.uniform(-14, 22), y, r.uniform(.85, 1.1)) for y in range(330, 580, 54)] + [(x, 1440 + r.uniform(-14, 8), r.uniform(.8, 1.1)) for x in range(1000, 1460, 60)]
    s += wood(g)
    # kitchen garden of the cottage
    s += "".join(G(R(-52, -11, 104, 22, "#B3704A", 1, 9, f'stroke="{RIM}" stroke-width="1.6"') + "".join(L(f"M{x},4l-6,-12M{x},4v-14M{x},4l6,-12", 3, ("#4F9C6A", "#E8653A", "#7FB86A")[j]) for x in range(-40, 44, 16)), 566 + j * 8, 880 + j * 30) for j in range(3))
    # flowers, tufts, stones
    for _ in range(420):
        x, y = r.uniform(40, 2520), r.uniform(260, 1400)
        if not free_grass(x, y): continue
        q = r.random()
        if q < .45: s += L(f"M{n(x)},{n(y)}l-5,-11M{n(x+3)},{n(y)}l1,-14M{n(x+6)},{n(y)}l6,-10", 2.6, "#5FA874", .85)
        elif q < .8: s += "".join(dot(x + a, y + b, 3, ("#FFFFFF", "#F59AA8", "#FFD866")[int(x) % 3]) for a, b in ((-4, 0), (4, 0), (0, -4), (0, 4))) + dot(x, y, 2, "#E08A2E")
        else: s += E(x, y, 9, 5, "#C9CFB4", 1, 'stroke="#8FA88A" stroke-width="1.4"')
    return s


LAYOUT = [("drum_tower", 1280, 468), ("guild", 560, 396), ("trial", 1720, 400), ("study", 430, 556), ("arena", 2300, 618), ("home", 420, 1016), ("draw", 840, 1270), ("shop", 900, 566), ("stall_fruit", 1040, 628), ("stall_cloth", 1560, 640), ("stall_pot", 1640, 876), ("road_gate", 2340, 938), ("pier", 1724, 1316), ("board", 1090, 880), ("well", 1500, 912), ("bridge", 2138, 676), ("drums", 1280, 640), ("camp", 2140, 1040), ("camp", 700, 820), ("lamp", 1010, 820), ("lamp", 1550, 820), ("lamp", 1190, 560), ("lamp", 1370, 560), ("lamp", 1190, 930), ("lamp", 1400, 930)] + \
    [(t, x, y) for t, x, y in (("tree_peach", 720, 350), ("tree_peach", 1060, 420), ("tree_round", 300, 430), ("tree_round", 700, 520), ("tree_pine", 1490, 360), ("tree_pine", 1600, 420), ("tree_maple", 2420, 440), ("tree_maple", 2500, 520), ("tree_maple", 2220, 400), ("tree_round", 2460, 700), ("tree_willow", 1840, 640), ("tree_willow", 1960, 980), ("tree_bamboo", 240, 1140), ("tree_bamboo", 330, 1190), ("tree_bamboo", 160, 1080), ("tree_peach", 610, 1120), ("tree_peach", 990, 1320), ("tree_round", 660, 1300), ("tree_round", 1180, 1240), ("tree_pine", 1380, 1320), ("tree_maple", 2180, 880), ("tree_maple", 2470, 860), ("tree_round", 1660, 560), ("tree_peach", 880, 880))]


def wing(w=250, h=1500):
    """The curtain at which the walking map ends; its free edge is at the left."""
    s = '<linearGradient id="fold"><stop offset="0" stop-color="#3A0F24"/><stop offset=".45" stop-color="#8A2230"/><stop offset="1" stop-color="#2A0D1F"/></linearGradient>'
    edge = "M12 0" + "".join(f"C{x} {y+40} {x} {y+85} 12 {y+125}" for i in range(h // 125) for x, y in [(6 if i % 2 else 20, i * 125)])
    s += f'<path d="{edge}L{w} {h}V0Z" fill="#3A0F24"/>'
    for x, q in ((14, 30), (44, 26), (70, 34), (104, 28), (132, 36), (168, 30), (198, 52)):
        s += f'<path d="M{x} 0C{x+5} 400 {x-5} 1000 {x+2} {h}H{x+q}C{x+q-5} 1000 {x+q+5} 400 {x+q} 0Z" fill="url(#fold)"/>'
    return s + f'<path d="{edge}" fill="none" stroke="#221033" stroke-width="7"/><path d="{edge}" fill="none" stroke="#F4B63C" stroke-width="3.4"/>'


def walk_map():
    put("Map_Common/wing", wing(), 250, 1500); put("Map_Common/spark", glow(16, 16, 16, None, "#FFFFFF", 1), 32, 32)
    g = ground_map(); lights = "".join(glow(x, y - (30 if k == "lamp" else 10), q, q * .5, "#FFB65A", .75) for k, x, y in LAYOUT for q in [dict(lamp=130, drum_tower=300, guild=190, trial=170, study=170, home=170, draw=230, shop=190, arena=220, stall_fruit=120, stall_cloth=120, stall_pot=120, camp=110, road_gate=150, pier=110).get(k, 0)] if q)
    for t in ("", "dusk", "night"): put("Map_Common/main_map" + (f"-{t}" if t else ""), g + (lights if t else ""), 2560, 1440, post=(lambda s, t=t: weathered(s, t)) if t else None)
    for k, (fn, w, h, sh) in ITEMS.items():
        dn = 50 if k in ("bridge", "pier", "arena", "draw") else 14; vb = f"{-w//2} {-h} {w} {h+dn}"
        if k in ("lamp", "well"): continue                          # art_scenes_rooms.py draws those that light up and answer
        for t in ("", "dusk", "night"): put(f"Map_Common/{k}" + (f"-{t}" if t else ""), fn(), w, h + dn, vb, post=(lambda s, t=t: weathered(s, t)) if t else None)
        if sh: put(f"Map_Common/{k}_", ground_shadow(sh * 2), sh * 3, sh, f"{-sh*1.5} {-sh/2} {sh*3} {sh}")


# ================================================================== the chapters' map pages
STOPS = ([(118, 610), (286, 566), (462, 604), (636, 548), (516, 446), (700, 400), (886, 448), (1076, 342)], [(112, 556), (280, 616), (458, 566), (626, 620), (806, 562), (916, 462), (742, 392), (950, 314)])


def page_base(p, hills, sun, top=None):
    q = p["paper"]; rim = p["rim"]; z = dict(x0=-64, x1=1344, width=6000)
    s = lamp_sky(p, 1280, 720, sun, sun[0], sun[1] + 60, 1180) + (top or "")
    cs = (q[0], mix(q[0], q[1], .7), mix(q[1], q[2], .35), mix(q[1], q[2], .8), mix(q[2], q[3], .45))
    for i, (pk, b) in enumerate(hills): s += sheet(ridge(pk, b, **z), lin((cs[i], 0), (mix(cs[i], p["mist"], .34), 1)), rim, b + 240 if i < len(hills) - 1 else 760, 3 + (i < 3), .55 - i * .06)
    return s


HILLS = [([(90, 130, 220), (360, 90, 200), (760, 80, 230), (1140, 150, 230)], 268), ([(40, 120, 260), (420, 80, 240), (860, 100, 260), (1260, 140, 240)], 350), ([(180, 100, 300), (620, 70, 300), (1080, 90, 320)], 440), ([(-20, 80, 320), (420, 50, 320), (900, 60, 320), (1290, 80, 260)], 536), ([(220, 50, 360), (760, 36, 380), (1250, 50, 300)], 640)]


def chapter_page(i):
    p = LANDS[i]; q = p["paper"]; rim = p["rim"]; st = STOPS[(i + 1) % 2]; lit = p["lit"]; d3 = mix(q[2], q[3], .5); z = dict(x0=-64, x1=1344, width=6000)
    hs = HILLS if i not in (5, 7, 8) else HILLS
    sun = {1: (250, 128, 54), 2: (1010, 120, 52), 3: (300, 130, 62), 4: (980, 118, 58), 5: (330, 116, 50), 6: (1000, 112, 48), 7: (300, 150, 70), 8: (1020, 130, 0)}[i]
    s = ""; a = []
    if i == 1:
        s = page_base(p, hs, sun, cloud(620, 96, 1, p["sky"][0], p["sky"][2], .9) + birds(820, 90, .8))
        for x, y, w in ((170, 420, 130), (960, 560, 150), (1170, 490, 130), (360, 470, 110), (820, 300, 100)):      # steps of water, each lower one wider
            for j in (4, 3, 2, 1, 0): ww = w * (1 + j * .2); s += blob([(x - ww / 2, y + j * 11), (x - ww * .3, y - 9 + j * 12), (x, y - 13 + j * 12), (x + ww * .32, y - 8 + j * 12), (x + ww / 2, y + 2 + j * 11), (x + ww * .2, y + 9 + j * 13), (x - ww * .22, y + 10 + j * 13)], ("#E4F6D6", "#8FD0AE")[j % 2], rim, 1.2, 0)
        a = [(hut, 150, 366, 58), (hut, 214, 380, 46), (crown_tree, 90, 396, .6, d3, rim, q[2]), (hut, 1010, 520, 64), (crown_tree, 1090, 520, .7, d3, rim, q[2], 4), (wheel, 400, 520, 30, d3, rim), (crown_tree, 620, 330, .5, d3, rim, q[2], 2), (crown_tree, 800, 350, .55, d3, rim, q[2], 3), (crown_tree, 1210, 640, 1.1, q[3], rim, q[3], 5), (crown_tree, 50, 690, 1.1, q[3], rim, q[3], 6), (house, 1160, 300, 84, 3, d3, rim, lit, 28, 22)]
    if i == 2:
        s = page_base(p, hs, sun, cloud(420, 104, 1, p["sky"][0], p["sky"][2], .9))
        r = random.Random(3)
        for gx, gy, m, k in ((170, 400, 7, .5), (420, 470, 6, .55), (1120, 470, 8, .62), (600, 300, 7, .4), (60, 700, 5, 1.1), (1210, 700, 6, 1.15), (1180, 320, 6, .44), (330, 330, 5, .4)):
            for j in range(m): s += bamboo(gx + (j - m / 2) * 30 * k, gy + r.uniform(-8, 8), r.uniform(180, 270), k, (q[2], q[3], d3)[j % 3], rim, r.uniform(-3, 3), j, 5, 8, 38)
        a = [(crown_tree, 560, 500, .7, d3, rim, "#F59AA8", 2, None, "#FFF3EE"), (crown_tree, 860, 420, .6, d3, rim, "#F59AA8", 4, None, "#FFF3EE"), (hut, 1040, 300, 96), (crown_tree, 400, 716, .6, q[3], rim, "#F59AA8", 6, None, "#FFF3EE"), (crown_tree, 1040, 680, 1, q[3], rim, "#F59AA8", 7, None, "#FFF3EE")]
    if i == 3:
        s = page_base(p, hs, sun, cloud(640, 100, 1, p["sky"][0], p["sky"][2], .95))
        cl = [(790, 306, 8), (776, 330, 20), (830, 366, 38), (916, 410, 56), (958, 470, 72), (930, 540, 88), (850, 600, 104), (820, 670, 124), (850, 760, 150)]
        rv = smooth([(x - w / 2, y) for x, y, w in cl], False, 1) + "L" + smooth([(x + w / 2, y) for x, y, w in cl[::-1]], False, 1)[1:] + "Z"
        s += L(rv, 16, DARK, .08) + F(rv, lin("#F2A765", ("#6A4AA4", .4), "#33287A")) + L(rv, 2.2, rim) + "".join(L(f"M{x},{y}q{w},{-w*.7:.0f} {2*w},0t{2*w},0", 1.8, rim, .6) for x, y, w in ((880, 420, 7), (920, 480, 9), (880, 560, 10), (800, 620, 12), (830, 690, 13))) + "".join(boat_light(x, y, k) for x, y, k in ((860, 392, .4), (950, 450, .55), (900, 530, .7), (850, 650, .9)))
        a = [(house, 160, 430, 80, 2), (house, 250, 440, 64, 1), (house, 420, 340, 70, 1), (house, 1160, 470, 90, 2), (house, 1090, 560, 76, 1), (willow, 400, 520, .7, d3, rim), (willow, 1180, 650, .9, q[3], rim, -1), (house, 1150, 300, 46, 5), (house, 70, 690, 110, 1), (willow, 200, 700, .9, q[3], rim)]
    if i == 4:
        s = page_base(p, hs, sun, cloud(400, 100, 1, p["sky"][0], p["sky"][2], .95) + birds(600, 90, .8, q[2], 7))
        wl = [(-20, 300), (120, 270), (260, 300), (420, 250), (600, 280), (760, 240), (940, 286), (1100, 230), (1300, 270)]; s += long_wall(wl, mix(q[2], q[1], .2), rim, 24) + "".join(wall_tower(x, y + 14, k, mix(q[2], q[1], .1), rim, lit) for x, y, k in ((120, 274, .56), (420, 256, .56), (760, 246, .56), (1100, 240, .9)))
        a = [(crown_tree, x, y, k, q[3], rim, c, x, None, "#FFD98A") for x, y, k, c in ((180, 420, .6, "#F0642E"), (340, 400, .56, "#F7A23A"), (560, 360, .5, "#D93A2C"), (980, 420, .62, "#F7A23A"), (1150, 470, .7, "#F0642E"), (380, 490, .66, "#D93A2C"), (60, 500, .8, "#D93A2C"), (1220, 610, 1.1, "#F7A23A"), (1080, 660, 1, "#D93A2C"), (40, 716, 1, "#F0642E"), (430, 716, .62, "#F7A23A"))]
    if i == 5:
        hd = [([(x, h, w, w * .45) for x, h, w in l], b) for l, b in (([(200, 110, 300), (620, 90, 320), (1060, 130, 340)], 268), ([(80, 90, 300), (480, 80, 340), (940, 100, 380), (1300, 90, 260)], 350), ([(300, 90, 380), (760, 70, 360), (1220, 90, 380)], 440), ([(120, 70, 380), (620, 56, 400), (1120, 66, 420)], 536), ([(380, 44, 420), (900, 40, 420), (1320, 46, 360)], 640))]
        s = page_base(p, hd, sun, cloud(760, 90, .9, p["sky"][0], p["sky"][2], .9)) + caves(1080, 300, 230, 130, mix(q[1], q[2], .5), rim, lit, 4) + blob([(700, 500), (760, 478), (850, 484), (870, 508), (800, 528), (720, 522)], "#F6E2AE", rim, 2, 8) + blob([(716, 502), (766, 486), (842, 490), (856, 508), (798, 521), (728, 516)], lin("#8FD6E4", "#2C8AA6"), rim, 1.6, 0)
        a = [(palm, 690, 500, .7, q[3], rim), (palm, 880, 510, .8, q[3], rim, -1), (stupa, 160, 410, .7, mix(q[1], q[2], .5), rim), (stupa, 230, 420, .46, mix(q[1], q[2], .5), rim), (tent, 400, 500, .7), (tent, 330, 486, .54, "#E8B97A", rim, lit, "#2F7DEB"), (camel, 1060, 560, .6, q[3], rim), (camel, 1130, 566, .6, q[3], rim), (camel, 1200, 572, .6, q[3], rim), (palm, 60, 700, 1.3, q[3], rim), (palm, 1230, 706, 1.3, q[3], rim, -1), (stupa, 560, 330, .4, mix(q[1], q[2], .3), rim)]
    if i == 6:
        s = lamp_sky(p, 1280, 720, sun, sun[0], 160, 1180) + stars(60, 1280, 180, 3, "#FFFFFF") + aurora(180, 150, 560, 130, "#9BF0C4", "#E6BEFF") + "".join(peaks([(170, 190, 150), (420, 150, 140), (700, 170, 150), (1120, 230, 190), (930, 130, 120)], 330, q[1], p))
        for k, (pk, b) in enumerate(HILLS[1:]): s += sheet(ridge(pk, b + 10, **z), lin(("#F2F6FF", "#DDE7FF", "#CBDAFD", "#B7CAF8")[k], (("#BFD0FA", "#A9BEF4", "#93ABEC", "#7F97DA")[k], .7)), rim, b + 240 if k < 3 else 760, 2, .8)
        s += blob([(700, 610), (780, 590), (900, 596), (930, 620), (840, 646), (730, 640)], lin("#BFD8FF", "#5C78CC"), rim, 2, 6) + L("M740,616l40,8l30,-12l44,10l30,-8", 1.4, "#FFFFFF", .8)
        a = [(fir, x, y, k, q[3] if y > 480 else q[2], rim, "#FFFFFF", 3) for x, y, k in ((60, 430, .8), (120, 440, .6), (300, 400, .6), (360, 410, .5), (980, 430, .7), (1180, 450, .8), (1230, 460, .6), (380, 520, .8), (1000, 540, .9), (1070, 556, .7), (60, 700, 1.5), (1220, 690, 1.7), (1130, 706, 1.2), (600, 330, .4), (830, 340, .44))] + [(lodge, 220, 440, .62, d3, p), (lodge, 1150, 330, .74, d3, p)]
    if i == 7:
        s = lamp_sky(p, 1280, 720, sun, sun[0], 190, 1180) + cloud(680, 100, 1.1, p["sky"][0], p["sky"][2], .95) + birds(820, 130, .8, "#FFFFFF", 4) + sheet(ridge([(60, 80, 160), (480, 60, 160), (1180, 90, 200)], 236, **z), misty(q[0], p, .4), rim, 300, 3, .6)
        s += G(sea(232, lin(("#FFE0C8", 0), (mix(q[1], "#FFFFFF", .3), .07), (q[1], .3), (q[2], .65), (q[3], 1)), rim, 6, 36) + "".join(L("M" + f"{x},{y}" + "q14,-11 28,0t28,0t28,0", 2, "#FFFFFF", .45) for x, y in ((60, 330), (420, 300), (980, 300), (200, 480), (820, 500), (1120, 620), (420, 690), (700, 660), (40, 560), (1180, 420))))
        isl = [(190, 606, 230, 66), (470, 610, 150, 50), (640, 560, 150, 52), (520, 452, 170, 50), (702, 408, 150, 44), (892, 458, 180, 52), (1090, 346, 300, 84)]
        for x, y, w, h in isl: s += blob([(x - w * .55, y + 8), (x - w * .3, y - h * .46), (x + w * .2, y - h * .5), (x + w * .56, y), (x + w * .3, y + h * .48), (x - w * .26, y + h * .5)], "#F9E3B8", rim, 2, 16) + blob([(x - w * .4, y), (x - w * .2, y - h * .4), (x + w * .2, y - h * .42), (x + w * .42, y - h * .06), (x + w * .1, y + h * .2), (x - w * .2, y + h * .22)], "#8FCBA0", rim, 1.2, 0)
        a = [(palm, 100, 596, .8, q[3], rim), (hut, 190, 580, 50), (palm, 560, 540, .6, q[3], rim, -1), (palm, 450, 432, .6, q[3], rim), (lighthouse, 1160, 318, .8, q[3], rim, lit), (hut, 1030, 320, 50), (junk, 330, 440, .6, q[3], "#FF9A7A", rim), (junk, 860, 610, .8, q[3], "#FFD08A", rim, -1), (arch_rock, 1200, 590, .8, mix(q[2], q[3], .3), rim), (palm, 950, 440, .6, q[3], rim), (coral, 700, 700, .9, "#F4828A", rim), (coral, 1090, 706, 1, "#F58F3A", rim), (coral, 60, 712, 1, "#E4442C", rim)]
    if i == 8:
        s = lamp_sky(p, 1280, 720, (1020, 150, 0), 1020, 170, 1150) + stars(120, 1280, 420, 4) + drum_moon(1080, 140, 84, "#C98A3A")
        for k, (y, c) in enumerate(((330, mix(q[0], "#FFF3E0", .3)), (430, q[0]), (530, q[1]), (640, mix(q[1], q[2], .5)))):
            r = random.Random(k); x = -30; cs = []
            while x < 1320: w = r.uniform(30, 58); cs.append((x, y + r.uniform(-8, 10), w)); x += w * 1.2
            s += bank(cs, c, rim, [(x, y + 4, w * .5, 2 if j % 2 else 1, 1 if j % 2 else -1) for j, (x, y, w) in enumerate(cs) if w > 46]) + R(-10, y, 1300, 730 - y, c)
        a = [(isle, 180, 380, 150, mix(q[1], q[2], .4), p, 2), (isle, 470, 300, 120, mix(q[0], q[1], .6), p, 1), (isle, 760, 270, 130, mix(q[0], q[1], .6), p, 3), (isle, 1110, 316, 250, mix(q[2], q[3], .3), p, 3), (isle, 1170, 520, 150, mix(q[1], q[2], .6), p, 1), (isle, 340, 500, 110, mix(q[1], q[2], .6), p, 1)]
    defaults = {hut: lambda x, y, w: hut(x, y, w, d3, rim, lit), house: lambda x, y, w, t, *r_: house(x, y, w, t, *(r_ or (d3, rim, lit, 32, 24))), tent: lambda x, y, k, *r_: tent(x, y, k, *(r_ or ("#F4D9A6", rim)))}
    draw = lambda it: defaults[it[0]](*it[1:]) if it[0] in defaults else it[0](*it[1:])
    back = "".join(draw(t) for t in sorted([t for t in a if t[2] < 380], key=lambda t: t[2])); front = "".join(draw(t) for t in sorted([t for t in a if t[2] >= 380], key=lambda t: t[2]))
    way = [(-40, st[0][1] + 14)] + st
    if i == 7: pth = "".join(f'<path d="{smooth(way, False, 1)}" fill="none" stroke="{c}" stroke-width="{w}" stroke-dasharray="2 22" stroke-linecap="round"/>' for w, c in ((15, "#17406E"), (10, "#FFF8E4")))
    else: pth = roads([(way, 26)], mix("#FFF3D2", p["mist"], .3), mix(q[2], q[3], .3), False) + f'<path d="{smooth(way, False, 1)}" fill="none" stroke="{mix(q[2], q[1], .5)}" stroke-width="3" stroke-dasharray="1 13" stroke-linecap="round" stroke-opacity=".8"/>'
    for n_, (x, y) in enumerate(st): pth += E(x, y + 10, 46, 18, DARK, .16) + E(x, y + 6, 42, 16, mix("#FFF3D2", p["mist"], .3), 1, f'stroke="{mix(q[2], q[3], .3)}" stroke-width="2.4"')
    return s + back + pth + front


def level_point(kind, state):
    """A stop on the road: a drum that lies on the ground. Kinds differ in dye and crest, states in light."""
    dye, crest = dict(normal=("red", ""), elite=("plum", "horn"), hell=("ink", "fire"), player=("blue", "star"))[kind]; a, b, c = DYES[dye]
    if state == "lock": a, b, c = "#B8A79A", "#8A7A78", "#4A3F47"
    s = E(0, 14, 44, 18, DARK, .35) + (glow(0, 0, 70, 46, "#FFD98A", .95) if state == "select" else "")
    if crest == "horn": s += "".join(G(P("M-26,-14C-44,-20 -50,-36 -42,-50C-40,-38 -30,-32 -18,-26Z", "gold" if state != "lock" else "stone", 1.8), k=sg, sy=1) for sg in (1, -1))
    if crest == "fire": s += "".join(G(F("M0,0C-9,-8 -7,-20 0,-32C7,-20 9,-8 0,0Z", ("#F2622B", "#FFB02E")[abs(int(an)) % 2] if state != "lock" else "#8A7A78"), 38 * math.sin(math.radians(an)), -8 - 8 * math.cos(math.radians(an)), an * .5) for an in (-75, -50, -25, 1, 25, 50, 75))
    if crest == "star": s += "".join(G(F("M0,-10L2.6,-3L10,-2.6L4,2L6,9L0,5L-6,9L-4,2L-10,-2.6L-2.6,-3Z", T["goldL"] if state != "lock" else "#B8A79A"), x, y) for x, y in ((-34, -30), (0, -40), (34, -30)))
    s += sil("M-40,-6V8C-40,26 40,26 40,8V-6Z", lin(mix(T["wood3"], "#000000", 0) if state != "lock" else "#6E6266", T["wood9"]), T["ink"], 2.4, 1) + L("M-39,3C-36,20 36,20 39,3", 2, T["gold"] if state != "lock" else "#A8987E") + "".join(dot(x, y, 2.4, T["goldL"] if state != "lock" else "#C9BCB0") for x, y in ((-30, 13), (-16, 18), (0, 20), (16, 18), (30, 13)))
    s += E(0, -7, 40, 17, rad(a, (b, .6), c), 1, f'stroke="{T["ink"]}" stroke-width="2.4"') + E(0, -7, 33, 13, "none", 1, f'stroke="{T["lamp"]}" stroke-width="1.8" stroke-opacity="{.9 if state!="lock" else .4}"')
    if state == "lock": s += G(R(-9, -4, 18, 14, "#E9D6BE", 1, 3, f'stroke="{T["ink"]}" stroke-width="2"') + L("M-5,-4V-9C-5,-15 5,-15 5,-9V-4", 3, T["ink"]) + dot(0, 2, 2.4, T["ink"]), 0, -10)
    if state == "select": s += L("M0,-64V-30", 3, T["ink"]) + P("M-13,-62C-13,-78 13,-78 13,-62C13,-52 4,-44 0,-36C-4,-44 -13,-52 -13,-62Z", "gold", 2) + dot(0, -62, 5, T["red"])
    return s


def star(lit_=True):
    d = "M0,-13L3.9,-4.6L13,-3.6L6.2,2.6L8.1,11.6L0,7L-8.1,11.6L-6.2,2.6L-13,-3.6L-3.9,-4.6Z"
    return (glow(0, 0, 17, None, "#FFD060", .8) if lit_ else "") + f'<path d="{d}" fill="{rad("#FFF6C8", ("#F7BE47", .6), "#D2862A") if lit_ else lin("#7A6A72", "#4A3F47")}" stroke="{T["ink"]}" stroke-width="2.2" stroke-linejoin="round"/>'


def star_box(size, state):
    k = dict(small=.8, middle=.95, big=1.12)[size]; dye = dict(small="wood", middle="blue", big="red")[size]
    lid = P("M-34,-22C-32,-46 32,-46 34,-22Z", dye) + L("M-33,-23H33", 3.4, T["gold"]) + L("M-16,-24V-39M16,-24V-39", 3, T["gold"])
    s = E(0, 8, 40, 9, DARK, .35)
    if state == "opening": s += glow(0, -23, 53, 46, "#FFD060", .95)
    if state == "opened": s += G(lid, 0, -26, -24) + R(-31, -30, 62, 12, T["wood9"], 1, 3) + P("M-32,-22H32L29,6H-29Z", dye)
    else: s += P("M-32,-22H32L29,6H-29Z", dye) + lid
    s += L("M-16,-20V4M16,-20V4", 3, T["gold"]) + R(-8, -28, 16, 17, T["gold"], 1, 3, f'stroke="{T["ink"]}" stroke-width="1.8"') + (L("M-4,-20L-1,-16L5,-24", 2.6, T["jadeD"]) if state == "opened" else dot(0, -20, 2.8, T["ink"]))
    if state == "locked": s += L("M-34,-34C-10,-20 10,-6 32,4M34,-34C10,-20 -10,-6 -32,4", 3.4, "#5A4A55") + L("M-34,-34C-10,-20 10,-6 32,4M34,-34C10,-20 -10,-6 -32,4", 1.4, "#C9BCC8")
    if state == "opening": s += "".join(L(f"M{x},{y}l{x*.16:.0f},{y*.14:.0f}", 2.6, "#FFE49A") for x, y in ((-44, -38), (-26, -58), (0, -66), (26, -58), (44, -38)))
    return G(s, 0, 0, 0, k)


def fog():
    r = random.Random(5); s = ""
    for y, c, o in ((120, "#8A84C8", .9), (280, "#A39CD8", .92), (440, "#BDB6E6", .94), (600, "#D6D0F2", .96)):
        x = -40; cs = []
        while x < 1330: q = r.uniform(44, 84); cs.append((x, y + r.uniform(-20, 20), q)); x += q * 1.2
        s += bank(cs, c, "#F4F0FF", [(x, y, q * .5, 2 if j % 2 else 1, 1 if j % 2 else -1) for j, (x, y, q) in enumerate(cs) if q > 66]) + R(0, y, 1280, 200, c)
    return s


def chapters():
    for i in LANDS:                                     # the harder roads are walked later in the day
        for road, light in (("", None), ("-elite", "storm"), ("-nightmare", "night")):
            put(f"chapter_bg_Common/chapter_{i}{road}", chapter_page(i), 1280, 720, post=(lambda s, light=light: weathered(s, light)) if light else None)
    for k, kind in (("", "normal"), ("elitist_", "elite"), ("hell_", "hell"), ("player_", "player")):
        for st in ("lock", "normal", "select"): put(f"chapter_bg_Common/level_{k}point_{st}", level_point(kind, st), 130, 120, "-65 -82 130 120")
    for a in ("small", "middle", "big"):
        for b in ("locked", "opening", "opened"): put(f"chapter_bg_Common/{a}_{b}", star_box(a, b), 120, 110, "-60 -84 120 110")
    put("chapter_bg_Common/fog", fog(), 1280, 720)


# ================================================================== the world of the study house: fourteen invented lands
def sleeper():
    """The cat on the long hand. The clock has stopped at a quarter to seven."""
    return L("M8,-2C13,0 12,8 9,9", 3.4, T["ink"]) + L("M8,-2C13,0 12,8 9,9", 1.6, "#B9B1CA") + P("M-11,0C-13,-5 -12,-9 -11,-13L-8,-10H-5L-2,-13C-1,-10 -1,-9 0,-8C5,-10 10,-6 9,0Z", "stone", 1.5) + L("M-9,-5q1.4,1.4 2.8,0M-5,-5q1.4,1.4 2.8,0", 1.2, T["ink"])
def clock_tower():
    return steps(64) + sil("M-24,-8L-20,-104H20L24,-8Z", lin("#F6DCC0", "#C9806A"), RIM, 1.6) + "".join(F(f"M-5,{y}v-12a5,5 0 0 1 10,0v12Z", "#FFE6A0") for y in (-22, -46)) + R(-28, -116, 56, 12, "#2B4F8E") + R(-24, -150, 48, 36, "#E4593C", 1, 3, f'stroke="{RIM}" stroke-width="1.6"') + dot(0, -132, 17, "#FFF8E4") + ring(0, -132, 17, 2.4, T["ink"]) + L("M0,-132L-3,-124", 3, T["ink"]) + L("M0,-132H-14", 2.6, T["ink"]) + G(sleeper(), -8, -133, 0, .7) + G(sil(roof(50, 26, 10), "#2B4F8E", RIM, 1.6), 0, -152) + ball(0, -184, 4, "gold", 1.4)
def windmill():
    bl = "".join(G(R(-3, -64, 6, 64, T["wood5"]) + R(3, -62, 16, 50, "#FFF6DF", 1, 0, f'stroke="{T["wood5"]}" stroke-width="1.8"') + L("M3,-50h16M3,-38h16M3,-26h16M11,-62v50", 1.2, T["wood5"], .7), 0, 0, a + 14) for a in (0, 90, 180, 270))
    return sil("M-34,4L-22,-86H22L34,4Z", lin("#FFF3DC", "#E0A27A"), T["ink"], 1.6, .8) + F("M-9,4V-18C-9,-28 9,-28 9,-18V4Z", "#7A3328") + R(-6, -56, 12, 14, "#FFE6A0", 1, 6) + sil("M-28,-84C-20,-112 20,-112 28,-84Z", "#E4593C", T["ink"], 1.8, .9) + G(bl + ball(0, 0, 6, "gold", 2), 0, -88)
def windmill_hat(): return windmill() + G(P("M-15,0C-8,4 8,4 15,0C12,-4 9,-4 8,-4C8,-15 -8,-15 -8,-4C-9,-4 -12,-4 -15,0Z", "rose", 1.8) + L("M-8,-4C-3,-2 3,-2 8,-4", 2.4, "#7A2B3E"), 18, -148, 14)
def bee(): return "".join(E(x, -9, 4, 7, "#FFFFFF", .9, f'stroke="{T["ink"]}" stroke-width="1.3" transform="rotate({a} {x} -9)"') for x, a in ((-3, -24), (4, 18))) + E(0, 0, 10, 7, "#F7BE47", 1, f'stroke="{T["ink"]}" stroke-width="1.8"') + L("M-3,-6V6M2,-6V6", 2.6, T["ink"]) + dot(7, -1, 1.5, T["ink"])
def tulips():
    return "".join(E(0, -6 + j * 12, 58 + j * 8, 9, "#5FA874", 1, f'stroke="{RIM}" stroke-width="1.2"') + "".join(L(f"M{x},{-4+j*12}v-14", 2.4, "#3F8F6E") + F(f"M{x-5},{-18+j*12}c-1,-7 0,-10 1,-11l4,4l4,-4c1,1 2,4 1,11c-2,4 -8,4 -10,0Z", ("#E4442C", "#F7BE47", "#9B5BDA")[j]) for x in range(-46 - j * 4, 54, 15)) for j in range(3))
def sheep():
    one = lambda x, y, k, fl: G(L("M-12,-4V8M12,-4V8M-5,-2V9M6,-2V9", 4, T["ink"]) + sil(lobes(0, -14, 23, 15, 10), "#FFFDF4", T["ink"], 2, 1) + sil("M18,-26C30,-30 36,-20 32,-12C26,-6 18,-8 16,-14Z", "#5B3E7E", T["ink"], 1.8, 1) + dot(26, -19, 2, "#FFF3C8") + L("M-8,-16q5,-6 9,0M2,-20q5,-6 9,0", 1.6, "#B9AEC8"), x, y, 0, k * fl, sy=k)
    return one(-24, -6, 1, 1) + one(28, 2, .9, -1) + L("M-62,8V-14M-38,14V-8M40,14V-8M62,8V-14M-66,-6L-34,0M36,0L66,-6", 4, "#C9744A")
def inkpot(): return P("M-40,0C-48,-40 -30,-54 -18,-58H18C30,-54 48,-40 40,0C30,10 -30,10 -40,0Z", "ink", 2.4) + F("M-34,-8C-38,-36 -26,-44 -16,-48H16C26,-44 38,-36 34,-8C14,0 -14,0 -34,-8Z", "#E6EEFF") + F("M-14,-5C-8,-9 8,-9 14,-5C8,-2 -8,-2 -14,-5Z", "#2F7DEB") + P("M-20,-58V-72H20V-58Z", "gold", 2) + G(P("M0,0C-18,-30 -18,-74 6,-104C26,-70 22,-30 4,0Z", "paper", 2) + L("M2,4C4,-30 6,-60 6,-96M3,-24L-10,-34M4,-44L-10,-56M5,-64L-6,-76M4,-30L18,-42M5,-50L19,-62", 1.6, "#B98A5A"), 4, -66, 16) + L("M-26,-20C-28,-32 -22,-38 -16,-41", 3, "#FFFFFF")
def quilltree(): return L("M0,4C-3,-30 4,-50 0,-78", 9, T["ink"]) + L("M0,3C-3,-30 4,-50 0,-76", 5, "#8A3A2B") + "".join(G(P("M0,0C-14,-16 -14,-40 2,-58C16,-38 14,-16 0,0Z", c, 1.7) + L("M0,0C1,-20 2,-40 2,-52M0,-16L-8,-24M1,-30L-7,-38M1,-20L9,-28M1,-34L9,-42", 1.3), x, y, r) for x, y, r, c in ((-4, -40, -74, "blue"), (6, -44, 72, "jade"), (-4, -62, -44, "teal"), (5, -66, 44, "plum"), (0, -74, 0, "blue")))
def papercrane(): return G(P("M-58,-44L-6,-30L-16,0Z", "paper", 2) + P("M-6,-30L44,-74L18,-6Z", "rose", 2) + P("M-16,0L-6,-30L18,-6Z", "paper", 2) + P("M18,-6L52,-26L66,-20L54,-14Z", "red", 2) + L("M-6,-30L18,-6M-6,-30L-16,0", 1.5, "#B98A5A"), -4, -20) + L("M-4,-16V4", 2, T["gold"])
def teapot(): return P("M-44,-40C-66,-52 -72,-24 -52,-18L-44,-16M0,0", "blue", 2).replace("fill=\"url(#d-blue)\"", 'fill="none"') + P("M40,-22C56,-24 56,-50 70,-56L76,-48C66,-40 66,-14 42,-8Z", "blue", 2) + P("M-44,-4C-56,-36 -36,-62 0,-62C36,-62 56,-36 44,-4C30,8 -30,8 -44,-4Z", "blue", 2.2) + petals(0, -30, 8, 3, 15, 5) + P("M-26,-58C-20,-74 20,-74 26,-58C14,-52 -14,-52 -26,-58Z", "red", 2) + ball(0, -76, 6, "gold", 1.8) + F("M-10,4V-8C-10,-18 10,-18 10,-8V4Z", "#FFE6A0") + L("M72,-62c-8,-8 6,-14 -2,-24M80,-60c-6,-8 6,-12 0,-20", 3.4, "#FFFFFF", .8)
def cups(): return "".join(G(E(0, 6, 34, 8, "#FFF3DC", 1, f'stroke="{T["ink"]}" stroke-width="2"') + P("M-24,-26H24C24,-4 14,6 0,6C-14,6 -24,-4 -24,-26Z", c, 2) + E(0, -26, 24, 6, "#B3603E", 1, f'stroke="{T["ink"]}" stroke-width="2"') + L("M24,-20C38,-22 36,-4 20,-6", 4, T["ink"]) + L("M24,-20C38,-22 36,-4 20,-6", 2, T["lamp"]), x, y, r, k) for x, y, r, k, c in ((-24, 0, 0, 1, "rose"), (30, -6, 0, .9, "jade"), (4, -36, -8, .84, "gold")))
def mouse_boat():
    """The mouse in the first cup, with the spoon for an oar."""
    mouse = "".join(ball(x, -22, 7, "stone", 1.6) + dot(x, -22, 3.4, "#F4A0A8") for x in (-9, 9)) + P("M-13,0C-15,-18 -7,-22 0,-22C7,-22 15,-18 13,0Z", "stone", 1.8) + dot(-4, -13, 1.8, T["ink"]) + dot(5, -13, 1.8, T["ink"]) + dot(1, -8, 2.2, "#E4442C")
    return cups() + G(mouse, -28, -26) + L("M-46,-46L-62,2", 5, T["ink"]) + L("M-46,-46L-62,2", 2.4, "#E7EAF6") + E(-63, 6, 5, 8, "#E7EAF6", 1, f'stroke="{T["ink"]}" stroke-width="1.6"')
def loaf(x, y, k=1): return G(P("M-17,0C-21,-11 -13,-15 0,-15C13,-15 21,-11 17,0Z", "orange", 1.8) + L("M-8,-12L-5,-5M0,-13L3,-5M8,-12L10,-5", 2, "#FFE9B0"), x, y, 0, k)
def bakery(): return awning() + loaf(-62, 2, 1.1) + loaf(62, 2, 1.1) + loaf(62, -13, .9)
def noodles(): return awning() + G(L("M-10,-18L-22,-48M-4,-18L-12,-50", 3.4, "#8A3A2B") + L("M-18,-19q4,-9 9,0t9,0t9,0t9,0", 5, "#FFE9B0") + P("M-24,-16H24C22,-2 14,4 8,4H-8C-14,4 -22,-2 -24,-16Z", "blue", 2), 58, 4, 0, 1.1)
def goat(): return L("M-9,4V16M-3,5V16M6,5V16M11,4V16", 4.4, T["ink"]) + P("M-19,-2C-20,-16 16,-18 18,-3C18,12 -18,12 -19,-2Z", "paper", 2) + L("M20,-20C18,-28 12,-29 10,-26M24,-20C24,-29 19,-32 16,-31", 3, "#C9744A") + P("M12,-18C18,-24 28,-20 31,-10C28,-5 20,-5 15,-8Z", "paper", 1.8) + L("M24,-5L23,2", 3.4, "#8D7A9E") + dot(21, -14, 1.8, T["ink"])
def crablet(): return L("M-9,3L-17,8M-9,0L-18,1M9,3L17,8M9,0L18,1M-4,-7V-13M4,-7V-13", 2.4, T["ink"]) + "".join(ball(x, -9, 5, "red", 1.6) for x in (-15, 15)) + P("M-12,-2C-12,-11 12,-11 12,-2C12,8 -12,8 -12,-2Z", "red", 1.8) + "".join(ball(x, -15, 4, "paper", 1.4) + dot(x, -15, 1.6, T["ink"]) for x in (-5, 5)) + L("M-4,0q4,3 8,0", 1.6, T["ink"])
def ladder():
    d = "M38,8L14,-76M52,8L28,-76" + "".join(f"M{36-i*5},{0-i*17}h13" for i in range(5))
    return L(d, 6, T["ink"]) + L(d, 3, "#E0986A")
def rope(): return L("M10,-6C16,10 26,-4 38,8M38,12V-2", 5, T["ink"]) + L("M10,-6C16,10 26,-4 38,8", 2.4, "#F0C08A") + L("M38,11V-1", 2.6, "#C9744A")
def sugar(): return "".join(G(P("M-16,-8L0,-16L16,-8V10L0,18L-16,10Z", "paper", 1.8) + L("M-16,-8L0,0L16,-8M0,0V18", 1.6, "#C99A62"), x, y) for x, y in ((-34, -8), (0, -8), (34, -8), (-17, -32), (17, -32), (0, -56))) + L("M-30,-70l8,8M-26,-74l8,8", 3, "#C9744A")
def whale(): return P("M-62,-14C-60,-46 -20,-58 14,-48C44,-40 56,-24 60,-36C58,-46 50,-52 46,-58C56,-60 64,-54 68,-48C72,-56 82,-60 90,-56C86,-44 80,-36 72,-34C72,-12 50,6 10,6C-30,6 -62,6 -62,-14Z", "blue", 2.4) + F("M-60,-10C-40,2 -10,-2 10,4C-20,8 -58,8 -60,-10Z", "#FFF3DC") + L("M-50,-4L-40,3M-40,-6L-28,3M-28,-5L-16,4", 1.6, "#8FB0D8") + dot(-38, -20, 4.6, T["ink"]) + dot(-39, -22, 1.6) + L("M-10,-56V-72M-10,-72C-14,-86 -28,-84 -28,-74M-10,-72C-6,-86 8,-84 8,-74", 4, "#9CD0FF") + dot(-30, -10, 4, "#F4828A", .6) + L("M-74,8q12,-8 24,0t24,0t24,0t24,0t24,0", 3, "#FFFFFF")
def helmet(): return P("M-34,-16C-34,-62 34,-62 34,-16Z", "gold", 2.4) + ball(0, -32, 17, "teal", 2.4) + L("M-8,-40C-4,-44 2,-45 6,-43", 2.4, "#FFFFFF") + P("M-42,-18H42L46,0H-46Z", "gold", 2.2) + "".join(dot(x, -9, 2.6, T["ink"]) for x in (-34, -18, 0, 18, 34)) + "".join(ring(x, y, r, 2, "#FFFFFF", .9) for x, y, r in ((24, -70, 6), (34, -86, 4), (26, -100, 3)))
def shellhall(): return P("M0,0C-60,-6 -66,-44 -40,-56C-36,-76 -16,-84 0,-72C16,-84 36,-76 40,-56C66,-44 60,-6 0,0Z", "rose", 2.4) + L("M0,-2L-36,-44M0,-2L-18,-62M0,-2V-66M0,-2L18,-62M0,-2L36,-44", 2) + F("M-11,2V-12C-11,-24 11,-24 11,-12V2Z", "#FFF3C8") + ball(0, -8, 4, "paper", 1.2)
def corals(): return coral(-26, 0, .9, "#F4626E", RIM, 2) + coral(28, 4, .8, "#F58F3A", RIM, 5) + coral(4, 6, .6, "#9B5BDA", RIM, 8)
def belltower(): return steps(70, "#DDE6F8") + L("M-26,-8V-74M26,-8V-74", 7, "#4A3478") + G(sil(roof(62, 30, 12), "#F4F8FF", "#8FA6E6", 2), 0, -76) + P("M-20,-22C-16,-28 -16,-60 0,-62C16,-60 16,-28 20,-22Z", "gold", 2.2) + dot(0, -18, 5, T["ink"]) + L("M-14,-34C-6,-30 6,-30 14,-34", 1.8) + dot(0, -110, 4, T["gold"])
def litfir(): return fir(0, 2, 1.05, "#2A7A68", "#FFFFFF", "#FFFFFF") + "".join(dot(x, y, 3.4, c) for x, y, c in ((-18, -18, "#F4B63C"), (10, -14, "#E4442C"), (-6, -38, "#9CD0FF"), (16, -36, "#F4B63C"), (-10, -60, "#E4442C"), (8, -58, "#F4B63C"))) + G(star(), 0, -104, 0, .9)
def kite(): return L("M0,4C-10,-20 14,-40 2,-64", 2, T["gold"]) + G(P("M0,-34L28,0L0,40L-28,0Z", "red", 2.2) + L("M0,-34V40M-28,0H28", 1.8, T["goldL"]) + petals(0, 2, 6, 3, 11, 4) + L("M0,40C14,50 -8,58 6,70", 2.2, T["gold"]) + F("M4,50l8,-4v8ZM4,50l-8,-4v8Z", "#2F7DEB"), 6, -84, 14) + G(P("M0,-34L28,0L0,40L-28,0Z", "blue", 2.2) + L("M0,-34V40M-28,0H28", 1.8, T["blueL"]), -40, -54, -16, .54)
def balloon(): return P("M0,-44C-34,-58 -42,-122 0,-124C42,-122 34,-58 0,-44Z", "orange", 2.4) + F("M0,-46C-14,-60 -16,-118 0,-122C16,-118 14,-60 0,-46Z", "#FFF3DC") + L("M0,-46C-14,-60 -16,-118 0,-122C16,-118 14,-60 0,-46Z", 1.6, T["ink"], .6) + L("M-8,-46L-10,-22M8,-46L10,-22", 1.8, T["ink"]) + P("M-14,-24H14L11,-4H-11Z", "wood", 2)
def fruit_tree(leaf, fruit, *more, fruits=8):
    """A crown of three pieces of leather, with cut-out leaves and fruit that can be counted."""
    s = P("M-8,4C-4,-20 -12,-36 -26,-52L-17,-57C-8,-48 -4,-46 0,-40C2,-52 6,-60 14,-68L22,-62C12,-50 10,-36 10,-20L13,4Z", "wood", 2)
    s += "".join(P(lobes(x, y, rx, ry, 9, a), leaf, 2) for x, y, rx, ry, a in ((-30, -68, 32, 23, .2), (32, -66, 32, 23, .9), (2, -96, 40, 28, .5)))
    s += "".join(G(C("M0,-7C5,-3 5,3 0,7C-5,3 -5,-3 0,-7Z"), x, y, r) for x, y, r in ((-14, -104, 30), (8, -112, -20), (24, -98, 40), (-2, -88, -60), (-46, -66, 20), (-28, -56, 70), (46, -62, -30), (26, -54, 60)))
    return s + "".join(ball(x, y, 5.6, fruit, 1.8) for x, y in ((-24, -92), (12, -96), (-34, -76), (-14, -68), (36, -76), (18, -72), (48, -52), (-50, -54))[:fruits] + more)
def appletree(): return fruit_tree("moss", "red", (-6, -115))       # nine, as its story says
def peaktemple(): return rock(0, 6, 116, 74, "#8FA0D0", RIM, 4) + G(pavilion(56, 2, "#FBE3C0", "#C9402E", wh=24, rh=20, door=False, base=False), 0, -62)
def shipsite(): return junk(0, -6, 1.06, "#6A2F4E", "#FFD08A", RIM) + L("M-60,6q12,-8 24,0t24,0t24,0t24,0", 3, "#FFFFFF")
def beacon(): return rock(0, 6, 84, 20, "#8D97BE", RIM, 2) + lighthouse(0, -8, .74, "#E4593C", RIM, "#FFF3C8", False)

def mangotree(): return fruit_tree("jade", "gold")
def persimmons(): return fruit_tree("gold", "red")
def goldtower(): return steps(72) + G(P("M-40,0C-42,-26 -24,-40 -12,-52C-8,-70 -4,-86 0,-112C4,-86 8,-70 12,-52C24,-40 42,-26 40,0Z", "gold", 2.4) + L("M-36,-16H36M-27,-32H27M-15,-48H15M-8,-66H8", 2, "#B3603E") + ball(0, -114, 4, "red", 1.4) + F("M-9,0V-12C-9,-22 9,-22 9,-12V0Z", "#7A3328"), 0, -6) + "".join(G(P("M-8,2C-9,-7 -3,-9 0,-6C5,-5 9,-3 9,2Z", "red", 1.5), x, 8) for x in (-36, -16, 16, 36))      # an elephant's shoes
def riverboat(): return P("M-66,-18C-40,-8 40,-8 66,-18C60,4 44,12 0,12C-44,12 -60,4 -66,-18Z", "wood", 2.4) + L("M-30,-10V-52M30,-10V-52", 3.4, T["ink"]) + P("M-42,-48C-24,-68 24,-68 42,-48Z", "red", 2.2) + "".join(ball(x, -16 - (x % 3) * 2, 7, c, 1.6) for x, c in ((-18, "gold"), (-5, "orange"), (8, "gold"), (20, "jade"))) + L("M-76,12q12,-8 24,0t24,0t24,0t24,0t24,0t24,0", 3, "#FFFFFF")
def jars(): return "".join(G(P("M-16,-42C-34,-30 -30,0 -16,4H16C30,0 34,-30 16,-42Z", "wood", 2.2) + P("M-20,-42C-18,-54 18,-54 20,-42C10,-38 -10,-38 -20,-42Z", "wood", 2) + L("M-24,-20q8,6 16,0t16,0t14,0", 1.8, T["goldL"], .7), x, y, 0, k) for x, y, k in ((-34, -10, .9), (32, -8, 1), (0, 6, .74)))
def lotus(): return E(0, 2, 62, 13, "#3F9F7A", 1, f'stroke="{RIM}" stroke-width="2"') + "".join(G(P("M0,0C-20,-18 -16,-50 0,-64C16,-50 20,-18 0,0Z", c, 2), 0, -2, r, k) for r, k, c in ((-66, .84, "rose"), (66, .84, "rose"), (-36, .96, "paper"), (36, .96, "paper"), (0, 1.06, "rose"))) + ball(0, -10, 7, "gold", 1.6)
def stonetowers(): return "".join(G(P("M-20,4L-22,-34C-18,-66 -8,-82 0,-92C8,-82 18,-66 22,-34L20,4Z", "paper", 2.2) + L("M-21,-28H21M-19,-46H19M-14,-62H14M-8,-76H8", 2, "#8D7A9E") + F("M-7,4V-12C-7,-20 7,-20 7,-12V4Z", "#4A3478"), x, y, 0, k) for x, y, k in ((-36, 0, .82), (36, 0, .82), (0, 6, 1.1))) + dot(-8, -46, 4, T["ink"]) + L("M4,-46q5,4 10,0M-9,-28q10,8 20,0", 2.8, T["ink"]) + L("M2,-44L-1,-35H4", 2, "#8D7A9E")      # one eye shut
def vinegate(): return P("M-46,6V-62H46V6H22V-30H-22V6Z", "paper", 2.4) + P("M-56,-62C-40,-80 40,-80 56,-62Z", "jade", 2.2) + L("M-46,-60C-52,-36 -36,-24 -44,0M44,-60C36,-44 52,-30 42,-10M-10,-60C-14,-46 -4,-44 -8,-32", 3.4, "#3F8F6E") + "".join(dot(x, y, 4.4, "#5FB06E") for x, y in ((-47, -40), (-39, -22), (-44, -6), (41, -46), (47, -28), (-10, -48))) + F("M-22,6V-30H22V6Z", "#3A2A5E")
def tram(): return R(-48, -88, 96, 88, lin("#4FA57A", "#23705E"), 1, 8, f'stroke="{T["ink"]}" stroke-width="2.4"') + R(-52, -48, 104, 8, T["gold"], 1, 3, f'stroke="{T["ink"]}" stroke-width="1.6"') + "".join(R(x, y, 17, 22, "#FFE6A0", 1, 3, f'stroke="{T["ink"]}" stroke-width="1.6"') for y in (-78, -36) for x in (-41, -20, 2, 23)) + "".join(ball(x, 0, 9, "wood", 2) for x in (-26, 26)) + L("M0,-88L14,-108M-40,-110H56", 2.6, T["ink"]) + L("M-64,10H64", 3.4, "#8A4A30")
def lampstreet(): return L("M-52,6V-84M52,6V-84", 6, T["ink"]) + L("M-52,6V-84M52,6V-84", 3, "#C9402E") + L("M-52,-80C-24,-58 24,-58 52,-80", 2, T["ink"]) + "".join(G(P("M-9,-8C-16,0 -16,12 -9,20H9C16,12 16,0 9,-8Z", c, 1.8) + L("M0,20v10", 2, T["gold"]) + E(0, 6, 5, 8, "#FFF3C8", .7), x, y, 0, k) for x, y, k, c in ((-32, -56, 1, "red"), (0, -52, 1.2, "orange"), (32, -56, 1, "red"))) + G(b_stall(), 0, 4, 0, .5)
def glider(): return L("M-50,10L-30,-24M50,10L30,-24", 2.4, T["wood7"]) + P("M-72,-40L0,-56L72,-40L68,-30L0,-44L-68,-30Z", "paper", 2.2) + P("M-66,-74L0,-88L66,-74L62,-65L0,-77L-62,-65Z", "red", 2.2) + L("M-44,-70V-36M-16,-76V-42M16,-76V-42M44,-70V-36", 2.4, T["ink"]) + P("M-6,-44H6L4,-14H-4Z", "wood", 2) + L("M0,-14V4M-14,4H14", 3, T["ink"])
def strawhut(): return L("M-34,6V-34M34,6V-34M-12,6V-34M12,6V-34", 5, T["wood7"]) + R(-40, -34, 80, 26, "#F6DDA6", 1, 2, f'stroke="{T["ink"]}" stroke-width="2"') + R(-10, -30, 20, 22, "#7A3328", 1, 3) + P("M-56,-30C-36,-50 -20,-70 0,-82C20,-70 36,-50 56,-30C30,-36 -30,-36 -56,-30Z", "gold", 2.2) + L("M-36,-40L-6,-70M-16,-38L0,-66M16,-38L2,-66M36,-40L8,-70", 1.6, "#B3603E")
def penguins(): return "".join(G(sil("M-17,4C-26,-28 -18,-60 0,-62C18,-60 26,-28 17,4Z", "#36419A", T["ink"], 2, 1) + F("M-11,2C-16,-22 -11,-40 0,-40C11,-40 16,-22 11,2Z", "#FFFDF4") + dot(-5, -48, 2.4, "#FFFFFF") + dot(5, -48, 2.4, "#FFFFFF") + F("M-4,-44L4,-44L0,-37Z", "#F58F3A") + L("M-9,6H-2M2,6H9", 4, "#F58F3A") + hat, x, y, 0, k) for x, y, k, hat in ((-34, -4, .8, ""), (34, -4, .84, ""), (0, 6, 1.1, P("M-14,-56C-12,-72 12,-72 14,-56Z", "red", 1.8) + ball(0, -70, 4, "paper", 1.2))))
def igloo(): return P("M-54,4C-54,-62 54,-62 54,4Z", "paper", 2.4) + L("M-50,-16H50M-42,-32H42M-24,-44H24M-30,-16V4M0,-32V-16M30,-16V4M-20,-32V-16M20,-32V-16M-8,-44V-32M10,-44V-32", 1.8, "#8FA6E6") + P("M-20,6V-10C-20,-28 20,-28 20,-10V6Z", "blue", 2.2) + F("M-12,6V-8C-12,-19 12,-19 12,-8V6Z", "#FFE6A0")
def iceberg(): return sil("M-62,4L-50,-30L-30,-38L-14,-84L6,-96L22,-58L40,-50L60,4Z", lin("#FFFFFF", "#9CC4F0"), T["ink"], 2.2, 1) + F("M-14,-84L6,-96L22,-58L4,-46L-8,-20L-30,-38Z", "#FFFFFF", .8) + L("M-30,-38L-8,-20L4,-46L22,-58M-8,-20L-2,4M40,-50L30,-22L36,4", 1.8, "#8FA6E6") + L("M-74,8q12,-8 24,0t24,0t24,0t24,0t24,0t24,0", 3, "#FFFFFF")
def icetent(): return P("M-54,6L0,-70L54,6Z", "orange", 2.4) + F("M-14,6L0,-46L14,6Z", "#FFE6A0") + L("M0,-70V-92", 3, T["ink"]) + F("M0,-92L24,-84L0,-76Z", "#E4442C") + L("M-54,6L-72,12M54,6L72,12", 2.4, T["ink"])

WORLD = {   # shore, the drawings of its four sites, place on the map
 1: ("#9CD08E", (lambda: appletree() + G(goat(), 48, -8), b_stall, lambda: b_home(False), b_well), (214, 246)),   # Appleshire
 2: ("#E6C79A", (clock_tower, shipsite, beacon, b_pier), (500, 196)),   # Clockhaven
 3: ("#BFDC86", (windmill_hat, lambda: tulips() + G(bee(), -12, -40, 0, 1.2), sheep, b_bridge), (792, 236)),   # Windmill Low
 4: ("#8FC2B0", (inkpot, quilltree, b_study, papercrane), (1076, 212)),   # Inkwood
 5: ("#F2C8A0", (teapot, mouse_boat, bakery, sugar), (196, 500)),   # Teapot Isle
 6: ("#F6DDA6", (whale, helmet, lambda: shellhall() + G(crablet(), 50, 2, 0, 1.1), corals), (474, 520)),   # Whale Bay
 7: ("#E6EEFF", (belltower, lambda: lodge(0, 0, .9, "#4A3478", dict(LANDS[6], rim="#FFFFFF")), lambda: litfir() + ladder(), lambda: snowman(0, 2, 1.5, "#36419A")), (786, 532)),   # Snowbell
 8: ("#C9C2E6", (kite, lambda: balloon() + rope(), peaktemple, lambda: G(b_trial(), 0, 0, 0, .5)), (1082, 486)),   # Kite Peaks
 9: ("#A9DC8E", (riverboat, goldtower, mangotree, b_stall), (1372, 234)),   # Mango River
 10: ("#F0C890", (jars, b_drums, lambda: fruit_tree("gold", "red", fruits=1), lambda: G(b_gate(), 0, 0, 0, .5)), (1656, 200)),   # Persimmon Hill
 11: ("#9AD0A8", (lotus, stonetowers, vinegate, b_bridge), (1944, 240)),   # Lotus Towers
 12: ("#B8D4C8", (tram, noodles, lampstreet, shipsite), (1364, 508)),   # Dingdong Bay
 13: ("#F8E0A8", (glider, beacon, strawhut, kite), (1652, 528)),   # Glider Sands
 14: ("#EAF2FF", (penguins, igloo, iceberg, icetent), (1940, 496)),   # Icecap
}


def island(i, w=250, h=130):
    """One land as it lies on the paper sea, with its two landmarks."""
    c, sites, _ = WORLD[i]; r = random.Random(i * 5); pts = lambda k: [(w / 2 * k * math.cos(a * math.pi / 6) * rr, h / 2 * k * math.sin(a * math.pi / 6) * rr) for a, rr in enumerate(rs)]; rs = [r.uniform(.84, 1.12) for _ in range(12)]
    s = "".join(blob(pts(k), "none", "#4F9FB4", 1.6, 0).replace('stroke-width="1.6"', f'stroke-width="1.6" stroke-opacity="{o}"') for k, o in ((1.2, .35), (1.1, .6))) + blob(pts(1), "#FBE6B8", RIM, 2.4, 12) + blob(pts(.86), lin(c, mix(c, "#6A5A7A", .22)), RIM, 1.4, 0) + L(smooth(pts(.66), True, 1), 1.3, RIM, .5)
    for (x, y, k), j in (((-52, 8, .74), 0), ((50, 16, .66), 2), ((2, 40, .5), 1)): s += E(x, y + 1, 40 * k, 8 * k, DARK, .25) + G(backlit(sites[j]()), x, y, 0, k)
    return s


CHART = 2200                    # wider than the screen, which shows the first eight lands until the chart is drawn along


def sea_chart():
    """A paper chart of the sea on its wooden rollers."""
    w = CHART; s = R(0, 0, w, 720, lin("#5A2A2A", "#2A0D17")) + R(0, 0, w, 720, "url(#key)", .2) + R(28, 38, w - 56, 644, DARK, .4, 6) + R(24, 30, w - 48, 648, lin("#FFF6DF", "#F3CF94"), 1, 4, f'stroke="{T["ink"]}" stroke-width="2.4"')
    D["chart"] = f'<pattern id="chart" width="64" height="36" patternUnits="userSpaceOnUse"><path d="' + "".join(f"M{n(x-q)},{y}A{n(q)},{n(q)} 0 0 1 {n(x+q)},{y}" for x, y in ((32, 36), (0, 18), (64, 18), (0, 54), (64, 54)) for q in (32, 21, 10)) + '" fill="none" stroke="#FFFFFF" stroke-width="1.5"/></pattern>'
    s += R(44, 50, w - 88, 608, rad("#D6F0E6", ("#A6DAD8", .6), "#6FBCCB", r=.7), 1, 3) + R(44, 50, w - 88, 608, "url(#chart)", .3) + R(44, 50, w - 88, 608, "none", 1, 3, 'stroke="#B9804A" stroke-width="2.4"') + R(52, 58, w - 104, 592, "none", 1, 3, 'stroke="#B9804A" stroke-width="1.2" stroke-opacity=".8"')
    c = [land[2] for land in WORLD.values()]; rt = c[:4] + c[8:11] + c[:10:-1] + c[7:3:-1]
    s += f'<path d="{smooth(rt, False, 1)}" fill="none" stroke="#C9402E" stroke-width="4" stroke-dasharray="2 13" stroke-linecap="round" stroke-opacity=".85"/>'
    s += G(ring(0, 0, 34, 2, "#8A4A30") + ring(0, 0, 26, 1.2, "#8A4A30", .7) + "".join(G(F("M0,-44L7,-8L0,0L-7,-8Z", "#C9402E" if a == 0 else "#8A4A30") + F("M0,-44L0,0L-7,-8Z", "#FFF6DF", .35), 0, 0, a) for a in (0, 90, 180, 270)) + "".join(G(F("M0,-30L5,-7L0,0L-5,-7Z", "#B9804A"), 0, 0, a) for a in (45, 135, 225, 315)) + dot(0, 0, 5, T["gold"]), 640, 372)
    s += junk(352, 372, .62, "#7A3328", "#FFF0D0", "#FFFFFF") + junk(930, 366, .54, "#7A3328", "#FFF0D0", "#FFFFFF", -1) + G(whale(), 640, 616, 0, .4) + "".join(L(f"M{x},{y}q12,-9 24,0t24,0t24,0", 2.4, "#FFFFFF", .8) for x, y in ((90, 360), (300, 620), (880, 630), (1140, 350), (640, 110), (330, 96), (930, 100), (1230, 360), (1500, 110), (1790, 620), (2080, 370), (1800, 100), (1500, 630)))
    s += junk(1510, 380, .58, "#7A3328", "#FFF0D0", "#FFFFFF") + G(whale(), 1800, 384, 0, .5)
    for y in (8, 676): s += R(0, y, w, 34, lin("#C9744A", ("#8A3A2B", .5), "#4A1A1E"), 1, 8, 'stroke="#16070F" stroke-width="2.4"') + L(f"M30,{y+8}H{w-30}", 2, "#F0C08A", .5) + "".join(R(x, y - 4, 22, 42, T["gold"], 1, 5, 'stroke="#16070F" stroke-width="2"') for x in (10, w - 32))
    return s


def country_page(i):
    """One land unrolled: a road joins its sites."""
    c = WORLD[i][0]; c2 = mix(c, "#5A6A8A", .3); st = SITES[i]
    s = R(0, 0, 1280, 720, rad("#D6F0E6", ("#A6DAD8", .6), "#5FAEC2", r=.75)); sea_chart(); s += R(0, 0, 1280, 720, "url(#chart)", .3)
    r = random.Random(i); rs = [r.uniform(.93, 1.07) for _ in range(16)]; pts = lambda k: [(640 + 585 * k * math.cos(a * math.pi / 8) * rr, 392 + 292 * k * math.sin(a * math.pi / 8) * rr) for a, rr in enumerate(rs)]
    s += blob(pts(1.06), "none", "#FFFFFF", 2, 0) + blob(pts(1), "#FBE6B8", RIM, 3, 20) + blob(pts(.93), lin(mix(c, "#FFFFFF", .22), c, c2), RIM, 2, 0) + L(smooth(pts(.8), True, 1), 1.6, RIM, .5) + L(smooth(pts(.62), True, 1), 1.6, RIM, .4)
    hill = lambda x, y, w, h: G(sil(f"M{n(-w)},0C{n(-w*.7)},{n(-h)} {n(w*.5)},{n(-h*1.1)} {n(w)},0Z", lin(mix(c, "#FFFFFF", .34), c), RIM, 1.6, .8) + "".join(L(f"M{n(-w*k)},{n(-2-j)}C{n(-w*.7*k)},{n(-h*k)} {n(w*.5*k)},{n(-h*1.1*k)} {n(w*k)},{n(-2-j)}", 1.3, RIM, .5) for j, k in enumerate((.8, .6, .4))), x, y)
    s += hill(430, 236, 130, 84) + hill(700, 200, 170, 80) + hill(960, 250, 120, 84) + hill(210, 400, 90, 60) + hill(1010, 556, 96, 60)
    s += blob([(520, 640), (600, 616), (700, 622), (720, 650), (640, 668), (550, 664)], "#FBE6B8", RIM, 1.6, 6) + blob([(536, 642), (604, 625), (692, 630), (706, 649), (636, 660), (556, 656)], lin("#A6DAD8", "#4FAABE"), RIM, 1.4, 0)
    s += roads([(st, 38)], "#FFF0CE", mix(c2, "#8A4A30", .5)) + "".join(E(x, y + 8, 132, 42, DARK, .1) + E(x, y, 128, 40, "#FFF3D6", 1, f'stroke="{mix(c2, "#8A4A30", .4)}" stroke-width="2.4"') for x, y in st)
    tr = lambda leaf, fr=None: (lambda: crown_tree(0, 2, 1, "#7A3E2E", RIM, leaf, 3, fruit=fr)); hs = lambda rc: (lambda: pavilion(90, 1, "#FBE3C0", rc, wh=36, rh=28)); bush = lambda: sil(lobes(0, -14, 34, 20, 9), "#4FA57A", RIM, 1.4) + L("M-14,-14q8,-8 16,-1", 1.4, RIM, .6)
    kit = {1: (appletree, tr("#7FC07A", "#F7BE47"), bush), 2: (hs("#2B4F8E"), hs("#C9602E"), tr("#5FAE9A")), 3: (windmill, tulips, bush), 4: (quilltree, tr("#5F9FC0"), papercrane), 5: (cups, sugar, tr("#F4A0A8")), 6: (lambda: palm(0, 0, 1.1, "#3A6A5E", RIM), lambda: G(shellhall(), k=.6), corals), 7: (litfir, lambda: fir(0, 0, 1.1, "#36419A", "#FFFFFF", "#FFFFFF"), lambda: rock(0, 4, 70, 34, "#B9C8F4", "#FFFFFF", 3)), 8: (peaktemple, lambda: pine(0, 0, .9, "#3A5E8E", RIM), lambda: rock(0, 4, 110, 84, "#8FA0D0", RIM, 6)),
           9: (mangotree, lambda: palm(0, 0, 1.1, "#3A6A5E", RIM), lotus), 10: (persimmons, lambda: pine(0, 0, .9, "#3A7A5E", RIM), jars), 11: (tr("#5FAE7A"), lambda: palm(0, 0, 1.1, "#3A6A5E", RIM), lotus),
           12: (hs("#C9402E"), hs("#2A8A72"), tr("#5FAE9A")), 13: (lambda: palm(0, 0, 1.1, "#3A6A5E", RIM), strawhut, lambda: G(shellhall(), k=.5)), 14: (iceberg, lambda: fir(0, 0, 1.1, "#6F8FD0", "#FFFFFF", "#FFFFFF"), lambda: rock(0, 4, 70, 34, "#B9C8F4", "#FFFFFF", 3))}[i]
    spots = ((370, 214, .62, 0), (318, 236, .5, 1), (420, 250, .44, 2), (640, 196, .6, 1), (700, 178, .5, 0), (760, 204, .56, 1), (1046, 236, .5, 1), (900, 216, .54, 0), (176, 398, .6, 1), (230, 384, .46, 2), (640, 380, .62, 1), (700, 396, .5, 2), (580, 400, .46, 2), (1110, 520, .62, 0), (1060, 548, .5, 1), (990, 560, .62, 1), (440, 640, .74, 1), (380, 622, .6, 0), (500, 634, .5, 2), (910, 650, .78, 0), (980, 636, .6, 2), (850, 640, .54, 1))
    road = [(a + (c_ - a) * k / 12, b + (d - b) * k / 12) for (a, b), (c_, d) in zip(st, st[1:]) for k in range(13)]
    free = lambda x, y: all(math.hypot((x - a) / 1.5, y - b + 20) > 44 for a, b in road) and all(abs(x - a) > 140 or not -190 < y - b < 150 for a, b in st) and not (x > 900 and y > 560)
    if i > 1:                                     # each road leaves other places free
        spots += tuple((x, y, .56, (x + y) // 40 % 3) for x, y in ((300, 300), (420, 420), (540, 260), (560, 480), (820, 300), (860, 470), (1000, 400), (180, 470), (300, 560), (740, 380), (640, 560), (1100, 400)))
        spots = [spot for spot in spots if free(*spot[:2])]
    for j, thing in enumerate(kit): SYM[f"land{i}-{j}"] = backlit(thing(), 1.3, 1.7)
    return s + "".join(E(x, y, 34 * k, 7 * k, DARK, .2) + use(f"land{i}-{j}", x, y, 0, k) for x, y, k, j in sorted(spots, key=lambda t: t[1]))


# Where the sites of each land stand; its template in content/templates/study has the same places.
SITES = {
    1: [(250, 520), (480, 300), (740, 556), (980, 340)], 2: [(270, 340), (520, 530), (770, 320), (1020, 480)],
    3: [(210, 480), (470, 540), (700, 370), (970, 300)], 4: [(1000, 420), (740, 550), (440, 520), (560, 290)],
    5: [(330, 330), (680, 290), (960, 440), (600, 550)], 6: [(220, 400), (470, 560), (790, 540), (960, 310)],
    7: [(940, 300), (640, 330), (340, 400), (600, 560)], 8: [(250, 500), (560, 550), (900, 500), (700, 290)],
    9: [(270, 340), (520, 530), (770, 320), (1020, 480)], 10: [(210, 480), (470, 540), (700, 370), (970, 300)],
    11: [(330, 330), (680, 290), (960, 440), (600, 550)], 12: [(220, 400), (470, 560), (790, 540), (960, 310)],
    13: [(250, 520), (480, 300), (740, 556), (980, 340)], 14: [(940, 300), (640, 330), (340, 400), (600, 560)],
}


def site(i, j):
    """One place of a land, cut from leather, on a pierced stand with the lamp behind it."""
    c = WORLD[i][0]; size = {(2, 0): .74, (4, 0): .76, (4, 2): .58, (3, 3): .6, (11, 3): .6}.get((i, j), .66 if (i, j) in ((5, 2), (1, 2), (2, 3), (12, 1)) else .9)
    s = E(0, 12, 88, 27, DARK, .3) + E(0, 2, 83, 25, "none", 1, f'stroke="{LEAK}" stroke-width="6"') + E(0, 7, 83, 25, "#7A3328", 1, f'stroke="{T["ink"]}" stroke-width="2.4"')
    s += E(0, 2, 83, 25, lin(mix(c, "#FFFFFF", .35), mix(c, "#8A4A30", .18)), 1, f'stroke="{T["ink"]}" stroke-width="2.2"') + G(petals(0, 0, 22, 64, 77, 5), 0, 2, k=1, sy=.29) + E(0, 2, 58, 16, "none", 1, f'stroke="{T["lamp"]}" stroke-width="1.5"')
    return s + glow(0, -44, 78, 74, "#FFE9A8", .85) + E(0, 3, 48, 9, DARK, .25) + G(backlit(WORLD[i][1][j]()), 0, 0, 0, size)


def world():
    put("explore_Common/sea_chart", sea_chart(), CHART, 720)
    for i in WORLD:
        b = island(i)
        for t in ("", "_dark"): put(f"explore_Common/land_{i}{t}", b, 340, 240, "-170 -150 340 240", post=undyed if t else None)
        put(f"explore_Common/page_{i}", country_page(i), 1280, 720)
        for j in range(4):
            for t in ("", "_dark"): put(f"explore_Common/site_{i}_{j+1}{t}", G(site(i, j), k=1.35), 250, 250, "-125 -200 250 250", post=undyed if t else None)


if __name__ == "__main__": walk_map(); chapters(); world()
