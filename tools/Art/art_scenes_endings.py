"""The picture book's pages after each land's boss: the boss at home in his land, after giving the flame back. Eight pictures."""
from art_scenes import *
from art_scenes_lands import panorama, lamp
from art_scenes_home import B, I
from art_foes import FOES, figure
import art_foes_bosses

S, FEET = 520, 566                   # the page, and the ground of a land's view, which is 720 high


def boss(name, x=640, k=1.5, flip=True, pose="idle"):
    """Everybody is drawn looking right."""
    return E(x, FEET, 92 * k, 12 * k, DARK, .34) + f'<g transform="translate({n(x)},{FEET}) scale({-k if flip else k},{k})">' + figure(FOES[name], pose) + "</g>"


def drummer(): return E(413, FEET + 22, 49, 8, DARK, .35)              # only a shadow: the game puts the player's own drummer there


def scratch(x, y, w): return L(f"M{x},{y}L{x+w},{y-1}", 6, "#FFE9B0")


def land1(): return boss("trunk", 690, 1.6) + drummer()


def land2(): return glow(670, 400, 230, 200, "#FFE2A0", .6) + boss("carousel", 680, 1.6) + drummer()


def land3():
    """Taotie with the smallest of the river lights in his arms."""
    return boss("taotie", 690, 1.6) + glow(560, 500, 130, None, "#FFD98A", .95) + lamp(560, 470, 1.7) + drummer()


def land4():
    """The tiger and the door on which he measures the children's height."""
    return B(812, 214, 34, FEET - 210, "wood", 3, 2) + B(780, 196, 300, 24, "wood", 3, 2) + "".join(scratch(816, y, 26) for y in (520, 478, 430, 384)) + boss("tiger", 650, 1.5) + drummer()


def land5():
    """The scroll dragon in his painting, signed at the bottom left."""
    s = boss("scroll", 680, 1.6) + drummer()
    for x, y, w, h in ((280, 0, 24, 720), (976, 0, 24, 720), (280, 0, 720, 24), (280, 696, 720, 24)): s += B(x, y, w, h, "wood", 0, 2)
    return s + glow(348, 640, 90, 60, "#FFFDF0", .9) + R(322, 614, 50, 50, "#C9302A", 1, 6, f'stroke="{I}" stroke-width="2.4"') + L("M334,654C330,640 336,628 348,628C360,628 362,642 352,644C346,645 344,638 349,636M336,652C346,656 356,654 362,648", 3.4, "#FFF3DC") + L("M384,652q8,-22 16,0t16,-4t14,2t18,-8", 4, I)


def land6():
    blossom = "".join(G(dot(0, 0, 6, "#FFD98A") + "".join(E(11 * math.cos(a), 11 * math.sin(a), 7, 7, "#FF9FB4") for a in (0, 1.26, 2.51, 3.77, 5.03)) + dot(0, 0, 5, "#FFE49A"), x, y, r, k) for x, y, r, k in ((360, 250, 10, 1.3), (470, 180, 40, 1), (560, 290, 0, .8), (880, 230, 20, 1.2), (930, 330, 50, .9), (400, 640, 30, 1.2), (520, 664, 0, 1), (820, 650, 12, 1.3), (930, 630, 44, 1)))
    return boss("antler", 690, 1.6) + drummer() + blossom


def land7():
    waves = "".join(L(f"M{240 - 30 * j},{632 + 26 * j}" + "q24,-16 48,0t48,0" * 9, 4, c) for j, c in enumerate(("#DFF6FF", "#A6E6F2", "#6FC6E0")))
    return boss("octo", 690, 1.5) + drummer() + waves


def land8(): return glow(690, 230, 330, 260, "#FFF3C8", .9) + boss("blowout", 690, 1.6) + drummer() + glow(536, 500, 120, None, "#FFD98A", .8) + lamp(536, 470, 1.5)


def main():
    for i in range(1, 9): put(f"truning_bg_Common/ending_{i}", panorama(i) + globals()[f"land{i}"](), S, S, "280 0 720 720")


if __name__ == "__main__": main()
