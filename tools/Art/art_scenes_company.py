"""The company: the banners of the guilds, covered puppets for rivals not met yet, the small stage on which one puppet is shown,
and the pictures of empty pages. Run it to write them."""
from art_scenes import *
from art_scenes_places import arena, crowd
from ui import notch

CLOTHS = [DYES[d] for d in ("red", "blue", "jade", "plum", "orange")]      # in the order of the flags' own colours


# ================================================================== the guild's hall
def banner(light, main, deep):
    """Hangs on two cords: a lit disc for the flag, a dark field for figures, a golden hem."""
    cut = "M17,20H203V388L110,418L17,388Z"
    s = F("M23,28H209V396L116,426L23,396Z", DARK, .2) + L("M52,0V16M168,0V16", 3, T["gold"])
    s += f'<path d="{cut}" fill="{lin(mix(main, light, .25), (main, .35), mix(main, deep, .9))}" stroke="{LEAK}" stroke-opacity=".75" stroke-width="5" stroke-linejoin="round"/>' + f'<path d="{cut}" fill="none" stroke="{I}" stroke-width="2.4" stroke-linejoin="round"/>'
    s += "".join(L(f"M{x},24V{y}", 5, light, .13) for x, y in ((44, 384), (92, 400), (146, 398), (184, 384))) + L("M27,22V380L110,407L193,380V22", 2, T["goldL"], .9)
    s += f'<circle cx="110" cy="104" r="66" fill="{rad("#FFFDF0", ("#FFE9B0", .62), "#F5A850")}" stroke="{I}" stroke-width="3"/>' + ring(110, 104, 61, 4, mix(main, deep, .5)) + ring(110, 104, 66, 1.6, T["goldL"]) + petals(110, 104, 24, 47, 56, 3, "#E08A3A", .7)
    s += f'<path d="{notch(34, 238, 152, 92, 8)}" fill="{mix(deep, DARK, .55)}" fill-opacity=".62" stroke="{T["goldL"]}" stroke-opacity=".5" stroke-width="1.3"/>'
    s += "".join(L(f"M{x},{n(388 + (30 - abs(x - 110) * .323))}v9", 3, T["gold"]) for x in range(24, 200, 8)) + ball(110, 424, 5, "gold", 1.8)
    return s + R(6, 12, 208, 12, T["wood5"], 1, 5, f'stroke="{I}" stroke-width="2.2"') + L("M14,16H206", 1.6, "#F0C08A", .7) + ball(8, 18, 7, "gold", 2) + ball(212, 18, 7, "gold", 2)


def pennant(light, main, deep):
    """A short banner with nothing but its disc and room for a name."""
    cut = "M9,16H143V204L76,228L9,204Z"
    s = F("M15,24H149V212L82,236L15,212Z", DARK, .25) + L("M36,0V12M116,0V12", 3, T["gold"])
    s += f'<path d="{cut}" fill="{lin(mix(main, light, .25), (main, .35), mix(main, deep, .9))}" stroke="{LEAK}" stroke-opacity=".75" stroke-width="5" stroke-linejoin="round"/>' + f'<path d="{cut}" fill="none" stroke="{I}" stroke-width="2.4" stroke-linejoin="round"/>' + L("M17,18V198L76,219L135,198V18", 1.8, T["goldL"], .9)
    s += f'<circle cx="76" cy="76" r="47" fill="{rad("#FFFDF0", ("#FFE9B0", .62), "#F5A850")}" stroke="{I}" stroke-width="2.6"/>' + ring(76, 76, 43, 3.4, mix(main, deep, .5)) + ring(76, 76, 47, 1.5, T["goldL"])
    s += "".join(L(f"M{x},{n(204 + (24 - abs(x - 76) * .358))}v8", 3, T["gold"]) for x in range(16, 140, 8)) + ball(76, 232, 4.4, "gold", 1.6)
    return s + R(2, 8, 148, 10, T["wood5"], 1, 5, f'stroke="{I}" stroke-width="2"') + ball(4, 13, 6, "gold", 1.8) + ball(148, 13, 6, "gold", 1.8)


def covered():
    """A figure under a cloth, for a rival who has not been drawn by lot yet. The sole stands at 0,0."""
    s = E(0, 0, 40, 8, DARK, .35) + "".join(P(f"M{x-10},0C{x-11},-10 {x+4},-11 {x+12},-3L{x+12},1H{x-10}Z", "wood", 1.8) for x in (-14, 14))
    body = "M-38,-9C-34,-44 -32,-66 -27,-86C-27,-122 27,-122 27,-86C32,-66 34,-44 38,-9C30,-3 25,-14 17,-8C10,-2 5,-13 -2,-8C-9,-3 -14,-13 -21,-7C-28,-2 -33,-12 -38,-9Z"
    s += P(body, "plum", 2.4, lace="seed", lo=.28) + L("M-24,-78C-28,-52 -26,-36 -29,-18M24,-78C28,-54 25,-36 28,-18M-9,-50C-12,-36 -9,-26 -11,-16M12,-52C15,-38 11,-28 13,-17", 1.8, "#3F1A74", .6)
    return s + L("M-9,-88C-10,-102 10,-103 10,-91C10,-82 0,-82 0,-72", 6.4, T["lamp"]) + dot(0, -61, 3.8) + rivet(0, -111, 3.6)


def ring_side():
    """The ring from the front row, with the stands in the shade. Of the arena it shows 563 by 508 from 358, 212."""
    people = "".join(G(crowd(m, 40, 620, i + 1, k, (230, 390)), 330, y) for i, (m, k, y) in enumerate(((12, .8, 226), (11, .92, 296), (9, 1.06, 368))))
    return arena() + people + R(0, 0, 1280, 720, lin(("#2A1466", 0, .6), ("#5A2A8E", .64, .34), ("#5A2A8E", .7, 0), ("#5A2A8E", 1, 0)))


# ================================================================== one puppet in the light
def puppet_stage():
    """Curtains, a lit cloth with its lamp, boards. The puppet's soles stand at 150,396."""
    w, h = 300, 484
    s = '<defs><clipPath id="hole"><path d="' + notch(8, 8, w - 16, h - 16, 10) + '"/></clipPath></defs>'
    g = R(0, 0, w, h, rad("#FFF6D6", ("#FFDE9A", .3), ("#F08A4A", .62), ("#8A2A4E", .86), "#46163E", cx=.5, cy=.47, r=.74)) + ring(150, 226, 120, 2, T["lamp"], .75) + ring(150, 226, 108, 1.4, T["lamp"], .5) + petals(150, 226, 36, 111, 118, 3.4, T["lamp"], .7) + f'<circle cx="150" cy="226" r="100" fill="{T["lamp"]}" fill-opacity=".42"/>'
    g += F(f"M0,370H{w}V{h}H0Z", lin("#C9744A", ("#8A4A3A", .3), "#4A1E2A")) + L(f"M0,370H{w}", 3, T["gold"]) + L("".join(f"M{150+i*34},370L{150+i*62},{h}" for i in range(-5, 6)), 1.8, "#3A1420", .5) + glow(150, 398, 120, 26, "#FFE49A", .55)
    for sg in (1, -1):
        c = F("M-4,20H62C54,110 58,200 34,270C24,300 14,330 10,400H-4Z", lin("#E4573A", ("#A01F26", .55), "#5A1020", x=1)) + L("M62,20C54,110 58,200 34,270C24,300 14,330 10,400", 2.6, T["gold"]) + L("M14,24C16,130 12,230 4,330M30,24C30,140 26,220 14,300M46,24C44,120 44,190 28,262", 2, "#5A1020", .6) + L("M22,24C24,130 18,220 9,310M38,24C38,130 34,200 22,276", 2, "#FF8A5E", .4)
        c += F("M-4,262C14,262 30,252 38,240L46,250C38,268 18,280 -4,280Z", T["gold"]) + dot(20, 264, 5, T["goldL"]) + L("M20,268V300M15,268V296M25,268V296", 2.4, T["gold"])
        g += G(c, 0 if sg > 0 else w, 0, k=sg, sy=1)
    g += "".join(f'<path d="M{x},8H{x+37.5}V30A18.8,16 0 0 1 {x},30Z" fill="{"#C9402E" if i % 2 else "#A8252E"}" stroke="{I}" stroke-width="1.6"/>' + L(f"M{x+3},33A15.8,12.6 0 0 0 {x+34.5},33", 1.8, T["gold"]) for i, x in enumerate([j * 37.5 for j in range(8)]))
    s += G(g, extra='clip-path="url(#hole)"') + f'<path d="{notch(5, 5, w - 10, h - 10, 11)}" fill="none" stroke="{I}" stroke-width="10"/>' + f'<path d="{notch(5, 5, w - 10, h - 10, 11)}" fill="none" stroke="{T["wood5"]}" stroke-width="6"/>' + L(notch(9, 9, w - 18, h - 18, 9), 1.3, T["gold"])
    return s


def curtain_half():
    """The left half of the closed curtain; it is drawn aside when the stage is shown."""
    w, h = 142, 364
    s = R(0, 0, w, h, lin("#C93A2A", ("#A01F26", .6), "#6A1226")) + "".join(R(x, 0, 11, h - 14, "#5A1020", .45) + R(x + 11, 0, 6, h - 14, "#FF8A5E", .26) for x in range(8, 140, 27))
    return s + R(0, h - 16, w, 9, T["gold"]) + L("".join(f"M{x},{h-7}v6" for x in range(3, 142, 6)), 3, T["gold"]) + L(f"M{w-1.5},0V{h-8}", 3, T["goldL"])


# ================================================================== empty pages: no friends, no letters, no chat
def village():
    """An evening street that fades into the reading paper above. It stands on a batten, 984 wide, and its middle stays free."""
    lit, rim = "#FFE9A8", "#FFE6B8"; w = 984; z = dict(x0=-64, x1=1088, width=4000)
    s = glow(492, 262, 560, 268, "#FF9E5E", .75) + glow(700, 120, 210, 160, "#FFF6CF", .95) + dot(700, 92, 40, "#FFFBE6") + ring(700, 92, 47, 1.5, "#FFFBE6", .9) + ring(700, 92, 56, 1, "#FFFBE6", .5)
    s += cloud(300, 74, .62, "#FFD9A8", "#FFF6DF", .9) + cloud(862, 60, .5, "#FFD9A8", "#FFF6DF", .9, -1)
    s += sheet(ridge([(236, 148, 226), (500, 116, 240), (754, 150, 222)], 252, a=1.6, b=1.2, **z), lin("#F9B273", "#F58A62"), rim, 262, 3, .5, 1.6)
    s += "".join(house(x, y, ww, t, "#C4536A", rim, lit, k=k, rc="#8A3A66") for x, y, ww, t, k in ((270, 212, 62, 1, .8), (352, 220, 52, 2, .62), (648, 218, 60, 1, .72), (738, 212, 66, 2, .7)))
    s += sheet(ridge([(170, 66, 164), (420, 40, 240), (620, 38, 220), (812, 66, 168)], 254, a=1.6, b=1.2, **z), lin("#E8686A", "#B0456E"), rim, 262, 2, .5, 1.6)
    s += "".join(house(x, y, ww, t, c, rim, lit, k=k, rc=rc) for x, y, ww, t, k, c, rc in ((150, 244, 92, 2, .98, "#7A3262", "#2F7A7E"), (836, 244, 96, 1, 1.1, "#7A3262", "#B5402E")))
    s += "".join(crown_tree(x, y, k, "#4A2458", rim, leaf, seed, fruit="#FFE9B8") for x, y, k, leaf, seed in ((216, 246, .92, "#F08A86", 3), (776, 246, .84, "#F4A56A", 8), (80, 250, 1.06, "#3F8F86", 5), (904, 250, 1.1, "#E0647A", 2)))
    s += L("M216,158Q350,212 492,176Q640,212 776,166", 1.6, "#4A2458", .9) + "".join(G(lamp(0, 0, .62, "#E4442C", 16), x, y) for x, y in ((286, 194), (360, 200), (434, 194), (560, 196), (640, 200), (716, 192)))
    s += sheet(ridge([(492, 8, 470)], 254, a=2.4, b=1, **z), lin("#6A2F66", "#46246A"), rim, 262, 0, .5, 1.8)
    return '<defs><clipPath id="strip"><rect width="984" height="262"/></clipPath></defs>' + G(s, extra='clip-path="url(#strip)"') + R(0, 254, w, 12, lin("#B3633C", "#6B2A26"), 1, 4, f'stroke="{I}" stroke-width="2"') + L(f"M8,257.5H{w-8}", 1.4, "#F0C08A", .8) + "".join(rivet(x, 260, 2.6) for x in (16, 254, 492, 730, 968))


def letterbox():
    """The letterbox stands at 0,0; its roof is at -104."""
    s = E(0, 2, 84, 9, DARK, .22) + "".join(P(f"M{x-7},-24H{x+7}V2H{x-7}Z", "wood", 2) for x in (-48, 48))
    s += P("M-66,-92H66V-16C66,-10 -66,-10 -66,-16Z", "red", 2.6) + L("M-58,-84V-20M58,-84V-20", 1.8, T["goldL"], .8) + P("M-78,-104H78L70,-88H-70Z", "wood", 2.4) + L("M-70,-99H70", 1.6, "#F0C08A", .8)
    s += F(notch(-36, -76, 72, 12, 4), I) + L("M-32,-64H32", 2, T["goldL"]) + G(P("M-20,-13H20V13H-20Z", "paper", 2) + L("M-18,-11L0,3L18,-11", 2, "#C9744A") + dot(0, 2, 4.4, T["red"]), 0, -40)
    return s + L("M66,-66H80", 4, I) + L("M66,-66H80", 2, T["gold"]) + P("M78,-84H98L92,-76L98,-68H78Z", "gold", 2)


def telescope():
    """Its eyepiece is at 0,-96, its feet stand at y 0, to the right."""
    s = E(46, 2, 44, 7, DARK, .22) + "".join(L(f"M46,-92L{x},0", 8, I) + L(f"M46,-92L{x},0", 4.6, T["wood3"]) for x in (20, 50, 78))
    tube = P("M-4,-8H34V8H-4Z", "gold", 2) + P("M34,-11H82V11H34Z", "blue", 2.4, lace="seed", lo=.4) + P("M82,-14H122V14H82Z", "gold", 2.4) + P("M118,-18H130V18H118Z", "red", 2.2) + L("M90,-6H110M42,0H74", 1.8)
    return s + G(tube, 0, -96, -24) + ball(46, -112, 7, "gold", 2)


def tin():
    """A can on a string that leads into the last house of the village. The string leaves the can at 0,0."""
    s = "".join(L("M4,0C80,54 190,86 298,60", w, c) for w, c in ((4.4, "#8A4A3A"), (2, "#FFF6DC")))
    return s + G(P("M-32,-17C-26,-21 -26,21 -32,17L2,13V-13Z", "stone", 2.2) + P("M-27,-16L-10,-14.5V14.5L-27,16Z", "red", 1.8) + L("M-22,-6H-14M-22,0H-14M-22,6H-14", 1.6) + f'<ellipse cx="2" cy="0" rx="4" ry="13" fill="#DDE3F2" stroke="{I}" stroke-width="1.8"/>', 0, 0)


if __name__ == "__main__":
    for i, c in enumerate(CLOTHS): put(f"Guild/banner_{i}", banner(*c), 220, 436); put(f"Guild/pennant_{i}", pennant(*c), 152, 242)
    put("Guild/pennant_rival", pennant("#8A6AC0", "#46378F", "#20174F") + L("M64,64C64,46 88,46 88,62C88,74 76,74 76,86", 9, "#552491") + dot(76, 100, 5.4, "#552491"), 152, 242)
    put("Guild/ring", ring_side(), 648, 584, "358 212 563.5 508")
    put("Guild/covered", covered(), 100, 136, "-50 -122 100 136")
    put("ui_bg_Common/puppet_stage", puppet_stage(), 300, 484)
    put("ui_bg_Common/puppet_curtain", curtain_half(), 142, 364)
    put("Quiet/village", village(), 984, 268)
    put("Quiet/letterbox", letterbox(), 196, 122, "-94 -110 196 122"); put("Quiet/telescope", telescope(), 168, 192, "-16 -180 168 192"); put("Quiet/tin", tin(), 344, 104, "-40 -26 344 104")
    print(len(DONE), "files")
