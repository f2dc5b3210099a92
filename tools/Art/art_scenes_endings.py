"""The picture book's pages after each land's boss: the boss at home in his land, and the flame that he gave back. Eight pictures."""
from art_scenes import *
from art_scenes_lands import panorama
from art_scenes_lamp import FLAMES, wisp
from art_foes import FOES, figure
from art_foes_bosses import ASLEEP, AWAKE, GLAD, at_peace
from art_heroes_cat import cat_bust, cat_fore
import puppets

S, FEET = 520, 566                   # the page, and the ground of a land's view, which is 720 high
HORSE = "M-9,5C-9,0 -7,-3 -2,-4C4,-4 5,-10 10,-12L13,-7L10,-6C9,-2 8,0 7,2L9,7H6L4,3L-4,3L-6,8H-9ZM-9,0L-13,4Z"


def boss(name, x=640, k=1.5, eyes=GLAD, skip=(), more=None, **pose):
    """He is drawn looking right, and turned to the drummer. "more" are parts that are added to him; angles may be changed."""
    foe = FOES[name]; place = foe["parts"]["head"][1:]; foe = dict(foe, poses={"idle": {**foe["poses"].get("idle", {}), **pose}})
    return E(x, FEET, 92 * k, 12 * k, DARK, .34) + f'<g transform="translate({n(x)},{FEET}) scale({-k},{k})">' + figure(foe, "idle", skip, extra={"head": (lambda: at_peace(name, eyes), *place), **(more or {})}) + "</g>"


def flame(land, x=0, y=0, k=1.8):
    """The flame that was won here, as it burns on the story's last page. Its foot is at x,y."""
    return glow(x, y - 20 * k, 56 * k, None, "#FFF0B8", .95) + G(wisp(FLAMES[land - 1]), x, y, 0, k)


def drummer(): return E(413, FEET + 22, 49, 8, DARK, .35)              # only a shadow: the game puts the player's own drummer there


def scratch(x, y, w, c="#FFE9B0", sw=6): return L(f"M{x},{y}L{x+w},{y-1}", sw, c)


def land1():
    """The empty trunk with his lid open, and the cat who moved in."""
    cat = lambda: G(cat_fore(), -16, 4, 12) + G(cat_fore(), 34, 4, -12) + G(cat_bust("purr"), 4, -8, 0, 1.15)
    return boss("trunk", 720, 1.5, skip=("silk", "plumeF"), more=dict(cat=(cat, "body", (18, -92), 2.95), flame=(lambda: flame(1, 0, 0, 1.3), "waterB", (-4, 104), 9)), head=-42, lock=40, armB=-50, waterB=-100, flame=150) + drummer()


def land2():
    """The King at rest, and the paper that ran round his light. Its last picture is himself."""
    s = glow(670, 400, 230, 200, "#FFE2A0", .6) + boss("carousel", 690, 1.5, more=dict(flame=(lambda: flame(2, 0, 0, 1.7), "hair", (-2, -60), 6.5)), skip=("wheel",))
    for i in range(5):
        x = 546 + 72 * i; y = 560 - 3.4 * (i - 2) ** 2; last = i == 0
        s += G(R(-36, -38, 72, 76, "#FFF6DC" if last else "#F6CF8E", 1, 2, f'stroke="{I}" stroke-width="2.4"') + L("M-36,-31H36M-36,31H36", 3, T["red"]) + (G(figure(FOES["carousel"]), 0, 28, 0, .2) if last else G(F(HORSE, "#B8502E"), 0, 2, 0, 2.1)), x, y, (2 - i) * 2.4)
    return s + drummer()


def land3():
    """Taotie asleep with the smallest of the river lights in his arms, and Lian, who has found hers."""
    s = boss("taotie", 690, 1.5, eyes=ASLEEP, head=14, jaw=-4) + glow(570, 520, 110, None, "#FFD98A", .95) + lamp(570, 500, 1.4) + flame(3, 452, 346, 1.5) + drummer()
    s += "".join(L(f"M270,{y}" + "q24,-10 48,0t48,0" * 8, 3, "#8FB4F0", .5) for y in (630, 662, 694)) + "".join(lamp(x, y, k) for x, y, k in ((330, 650, 1), (470, 676, 1.2), (610, 640, 1), (740, 680, 1.2)))
    return s + puppets.unit("lian", 905, 690, 1.15, "idle", True, ("banner", "tool")) + glow(838, 610, 70, None, "#FFD98A", .9) + lamp(838, 610, 1.3, "#FF8FB0")


def land4():
    """The tiger has let go of the flame. A child stands at the door on which he measures the children's height."""
    s = B(924, 250, 34, FEET - 246, "wood", 3, 2) + B(880, 232, 200, 24, "wood", 3, 2) + "".join(scratch(928, y, 26) for y in (536, 514, 490)) + boss("tiger", 668, 1.22, AWAKE)
    s += puppets.unit("ahu", 882, FEET + 6, .95, "idle", False, ("banner", "tool")) + glow(940, 436, 46, 20, "#FFF3C8", .9) + scratch(912, 436, 54, "#FFFDF0", 7)
    return s + "".join(L(f"M{x},{y}q-14,-26 -28,0", 3, "#FFE9B0", .8) for x, y in ((622, 596), (588, 600))) + flame(4, 536, 606) + drummer()


def land5():
    """The scroll dragon in his painting, signed at the bottom left, where the flame burns."""
    s = boss("scroll", 690, 1.55, AWAKE, head=26, jaw=-6) + drummer()
    for x, y, w, h in ((280, 0, 24, 720), (976, 0, 24, 720), (280, 0, 720, 24), (280, 696, 720, 24)): s += B(x, y, w, h, "wood", 0, 2)
    s += glow(390, 650, 190, 90, "#FFF3C8", .95) + flame(5, 476, 684, 1.5)
    return s + R(322, 620, 50, 50, "#C9302A", 1, 6, f'stroke="{I}" stroke-width="2.4"') + L("M334,660C330,646 336,634 348,634C360,634 362,648 352,650C346,651 344,644 349,642M336,658C346,662 356,660 362,654", 3.4, "#FFF3DC") + L("M384,658q8,-22 16,0t16,-4t14,2t12,-8", 4, I)


def land6():
    """Old Antler holds up the flame, and spring has come."""
    blossom = "".join(G(dot(0, 0, 6, "#FFD98A") + "".join(E(11 * math.cos(a), 11 * math.sin(a), 7, 7, "#FF9FB4") for a in (0, 1.26, 2.51, 3.77, 5.03)) + dot(0, 0, 5, "#FFE49A"), x, y, r, k) for x, y, r, k in ((360, 190, 10, 1.3), (470, 150, 40, 1), (590, 120, 0, .8), (880, 230, 20, 1.2), (930, 330, 50, .9), (400, 640, 30, 1.2), (520, 664, 0, 1), (820, 650, 12, 1.3), (930, 630, 44, 1)))
    return boss("antler", 710, 1.55, more=dict(tool=(lambda: flame(6), "armB", (-20, 66), 10)), armB=-130, tool=130) + drummer() + blossom


def land7():
    """One of eight arms holds the flame, and the sea comes in four waves."""
    waves = "".join(L(f"M{240 - 30 * j},{626 + 24 * j}" + "q24,-16 48,0t48,0" * 9, 4, c) for j, c in enumerate(("#DFF6FF", "#A6E6F2", "#6FC6E0", "#4FA8CC")))
    return boss("octo", 700, 1.5, skip=("tomB",), more=dict(flame=(lambda: flame(7), "handB2", (2, -66), 1.3)), flame=-58) + drummer() + waves


def land8():
    """The Lady half asleep, the city's windows behind her, and on her hand the last flame, which is still awake."""
    face = dot(-5, -9, 2, I) + dot(6, -9, 2, I) + L("M-3,-4Q1,-1 4,-4", 1.6, I)
    town = "".join(house(x, 552, w, t, "#5E4AAE", "#FFF0BC", "#FFE08A", 28, 22) for x, w, t in ((320, 70, 2), (560, 60, 1), (850, 70, 2), (930, 60, 3)))
    return glow(690, 230, 330, 260, "#FFF3C8", .9) + town + boss("blowout", 710, 1.55, ASLEEP, more=dict(tool=(lambda: flame(8, 0, 0, 1.9) + G(face, 0, 0, 0, 1.9), "armB", (2, 54), 10)), armB=-84, tool=84) + drummer()


def main():
    for i in range(1, 9): put(f"truning_bg_Common/ending_{i}", panorama(i) + globals()[f"land{i}"](), S, S, "280 0 720 720")


if __name__ == "__main__": main()
