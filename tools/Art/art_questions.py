"""The pictures for a streak of right answers: a banner that unrolls, two badges, figures in two colours. Run it to write question_Common."""
from art_interface import *

PACK, LIGHT = "question_Common", "#FFFBE6"


def flame(x, y, k, lean):
    """A tongue of fire that leans to one side."""
    outer = f"M-13,0C-17,-16 {f(lean-6)},-22 {f(lean)},-46C{f(lean+9)},-26 17,-16 13,0C8,7 -8,7 -13,0Z"
    inner = f"M-6,0C-8,-8 {f(lean*.6-2)},-12 {f(lean*.6)},-24C{f(lean*.6+5)},-12 8,-8 6,0C3,4 -3,4 -6,0Z"
    return G(P(outer, "orange", 1.8) + F(inner, "#FFE49A"), x, y, 0, k)


def banner(open_, wave=None):
    """open_: how far it is unrolled; wave: the moment of its flames."""
    half = 24 + 150 * open_
    cloth = f"M{f(-half)},-30C{f(-half*.4)},-36 {f(half*.4)},-24 {f(half)},-30V30C{f(half*.4)},36 {f(-half*.4)},24 {f(-half)},30Z"
    s = "" if wave is None else "".join(flame(x, -26, 1 + .3 * math.sin(wave * 1.26 + i * 1.9), 9 * math.sin(wave * 1.26 + i * 2.4)) for i, x in enumerate(range(-140, 150, 40)))
    s += P(cloth, "red", 2.6) + L(f"M{f(-half+10)},-22H{f(half-10)}M{f(-half+10)},22H{f(half-10)}", 1.8, T["gold"], .9)
    for side in (-1, 1): s += G(P("M-9,-40H9V40H-9Z", "wood", 2.2) + ball(0, -43, 7, "gold", 1.8) + ball(0, 43, 7, "gold", 1.8), side * half, 0)
    return s


def medal(figure, dye, light):
    """A paper flower with the length of the streak."""
    s = "".join(G(P("M0,-30C-16,-46 -14,-74 0,-84C14,-74 16,-46 0,-30Z", dye, 2), 0, 0, i * 36) for i in range(10))
    return s + "".join(dot(66 * math.cos(i * .628 + .314), 66 * math.sin(i * .628 + .314), 4, T["gold"]) for i in range(10)) + ball(0, 0, 44, dye, 2.6) + ring(0, 0, 36, 2, T["gold"]) + word(figure, 0, 26, 72, light, edges=((INKD, 9),))


def middle(name, w, h, body): part(name, w, h, body, vb=(-w / 2, -h / 2, w, h), pack=PACK)


if __name__ == "__main__":
    for step, open_ in enumerate((.05, .3, .6, .9, 1), 1): middle(f"DoubleHit{step:02}", 400, 190, banner(open_))
    for step in range(5): middle(f"DoubleHit{step + 6:02}", 400, 190, banner(1, step))
    middle("streak_4", 190, 190, medal("4", "blue", LIGHT))
    middle("streak_8", 190, 190, medal("8", "plum", LIGHT))
    for figure in "0123456789":
        for name, fill, edge in (("b", "#D8F0FF", "#1E4FA8"), ("p", "#F6E0FF", "#6A2AA8")):
            middle(name + figure, 66, 80, word(figure, 0, 28, 80, fill, edges=((LIGHT, 13), (edge, 9))))
    write([PACK])
