"""The Drum Tower at dusk: the backdrop behind windows."""
from icons import *
from scenery import *

MOODS["dusk"] = dict(sky=("#FFF3CC", "#FFCE7E", "#E9805A", "#4C2F86", "#0E0A36"), paper=("#D9776B", "#8C4787", "#4C338F", "#281E68", "#100B36"), rim="#FFDC94", mist="#FFD79A")
M = MOODS["dusk"]; p = M["paper"]; rim = M["rim"]


def string(x0, y0, x1, y1, sag, n, k=.6, words=""):
    """A cord with lanterns between two roofs."""
    pts = [(x0 + (x1 - x0) * t / 20, y0 + (y1 - y0) * t / 20 + sag * 4 * (t / 20) * (1 - t / 20)) for t in range(21)]
    s = L(smooth(pts), 1.6, "#2A0D17", .9)
    for i in range(n):
        t = (i + 1) / (n + 1); x = x0 + (x1 - x0) * t; y = y0 + (y1 - y0) * t + sag * 4 * t * (1 - t)
        s += lantern(x, y + 18 * k + 9, k, words[i] if i < len(words) else "", "red" if i % 2 == 0 else "orange", 12)
    return s


def tower():
    """The Drum Tower, heart of the city."""
    w, r_, lit = p[3], p[4], "#FFD078"
    s = F("M-176,0L-160,-112H160L176,0Z", "url(#wall)") + L("M-160,-112H160", 2, rim)
    s += L("".join(f"M{-172+j*4},{-28*j-12}H{172-j*4}" for j in range(4)), 1.1, rim, .25)
    s += f'<ellipse cx="0" cy="-30" rx="70" ry="66" fill="#FFB65A" opacity=".7" filter="url(#blur16)"/>' + F("M-44,0V-44C-44,-98 44,-98 44,-44V0Z", "url(#gate)") + L("M-44,0V-44C-44,-98 44,-98 44,-44V0", 3, rim) + L("M-52,0V-46C-52,-108 52,-108 52,-46V0", 1.4, rim, .6)
    s += F("M-168,-124H168V-112H-168Z", p[4]) + L("M-168,-124H168", 1.8, rim) + "".join(F(f"M{x},-121h9v6h-9Z", rim, .5) for x in range(-162, 160, 17))
    s += hall(0, -112, 250, 1, w, rim, lit, 1, 66, 50, top="", roofc=r_)
    s += G(R(-44, -66, 88, 66, 2, "#1A0F44") + L("M-44,0V-66M44,0V-66", 2.4, rim) + drum(0, -33, 37, "zum"), 0, -112)
    s += hall(0, -226, 168, 1, w, rim, lit, 1, 40, 46, top="", roofc=r_) + G(F("M-4,2L-2,-22H2L4,2Z", r_) + dot(0, -10, 7, T["gold"]) + dot(0, -22, 4.4, T["goldL"]), 0, -311)
    s += R(-34, -134, 68, 0, 0)
    for x, t in ((-108, "灯"), (108, "戏")):                       # red cloth beside the gate
        s += G(F("M-17,4H17V72L0,62L-17,72Z", "#0A0418", .4, 'filter="url(#blur4)"') + P("M-17,0H17V70L0,60L-17,70Z", "red", 2) + L("M-12.6,0V62L0,55L12.6,62V0", 1.3, T["goldL"]) + ring(0, 27, 11.6, 1.3) + text(t, 0, 33.4, 17, T["lamp"]) + P("M-21,-4H21V2H-21Z", "gold", 1.6), x, -104)
    for x in (-150, 150): s += lantern(x, -122 + 24, .8, "", "red", 6)
    s += plaque(-46, -204, 92, 26, 6, inset=3, lw=1) + text("鼓 楼", 0, -185.6, 17, T["goldL"])
    return s


def scene():
    s = '<g id="sky">' + R(0, 0, 1280, 720, 0, "url(#cloth)")
    s += "".join(dot(x, y, r, "#FFF3C8", o) for x, y, r, o in ((250, 96, 1.6, .9), (330, 150, 1.1, .7), (420, 88, 1.3, .8), (980, 108, 1.6, .9), (900, 84, 1.1, .7), (1040, 170, 1.2, .6), (230, 200, 1.1, .6), (512, 120, 1.1, .6), (790, 96, 1.3, .8)))
    s += f'<circle cx="640" cy="232" r="170" fill="#FFE6A8" opacity=".65" filter="url(#blur30)"/><circle cx="640" cy="226" r="132" fill="#FFF8E0"/>' + ring(640, 226, 145, 1.6, "#FFF3C8", .7) + ring(640, 226, 160, 1.1, "#FFF3C8", .4)
    s += cloud(452, 262, 1.35, "#FFD596", "#C9605E", .95) + cloud(846, 236, 1.25, "#FFD596", "#C9605E", .95, -1) + "</g>"
    s += '<g id="hills">' + sheet(profile([(180, 170, 170), (330, 110, 150), (470, 80, 140), (830, 90, 150), (960, 130, 160), (1110, 180, 170)], 450), "url(#p0)", rim=rim, shadow=.2, strata=4, so=.6) + "</g>"
    s += hall(322, 352, 40, 5, p[1], rim, "#FFE9A8", .86, 22, 17) + hall(968, 336, 36, 4, p[1], rim, "#FFE9A8", .86, 22, 17)
    row = "".join(hall(x, y, w, t, p[1], rim, "#FFD078", 1, h, r) for x, y, w, t, h, r in ((230, 470, 110, 2, 34, 26), (404, 476, 90, 1, 40, 24), (880, 476, 100, 1, 40, 26), (1050, 470, 118, 2, 34, 28)))
    s += '<g id="far-roofs">' + G(row, 0, -4, extra='fill="#1A0B3A" opacity=".3" filter="url(#blur8)"') + row + "</g>"
    s += f'<ellipse cx="640" cy="470" rx="430" ry="60" fill="#FFC77A" opacity=".55" filter="url(#blur30)"/>'
    s += '<g id="drum-tower">' + G(tower(), 640, 524, 0, 1.0) + "</g>"
    near = hall(116, 540, 200, 2, p[2], rim, "#FFD078", 1, 54, 38) + hall(312, 548, 130, 1, p[2], rim, "#FFD078", 1, 52, 32) + hall(1164, 540, 204, 2, p[2], rim, "#FFD078", 1, 54, 38) + hall(966, 548, 130, 1, p[2], rim, "#FFD078", 1, 52, 32)
    s += '<g id="near-roofs">' + G(near, 0, -5, extra='opacity=".4" filter="url(#blur8)"') + near + pine(418, 548, .84, p[3], rim) + pine(862, 548, .84, p[3], rim, -1) + "</g>"
    s += '<g id="square">' + F("M0,544C300,528 980,528 1280,544V720H0Z", "#1A0B3A", .4, 'filter="url(#blur8)" transform="translate(0,-6)"') + F("M0,544C300,528 980,528 1280,544V720H0Z", "url(#floor)") + L("M0,544C300,528 980,528 1280,544", 2.2, rim)
    s += f'<ellipse cx="640" cy="640" rx="330" ry="54" fill="#E58AA8" opacity=".42" filter="url(#blur30)"/>'
    s += "".join(L(f"M{640+i*58},536L{640+i*190},720", 1.2, rim, .2) for i in range(-8, 9)) + "".join(L(f"M0,{y}H1280", 1.2, rim, .2) for y in (556, 578, 608, 650, 704))
    s += G(f'<ellipse rx="188" ry="44" fill="#2A1A5C" stroke="{rim}" stroke-width="2"/><ellipse rx="172" ry="39" fill="none" stroke="{rim}" stroke-width="1.2" opacity=".7"/>' + G(G(petals(0, 0, 16, 70, 158, 13, "#FFD98A", .8) + petals(0, 0, 12, 14, 60, 9, "#FFD98A", .7), 0, 0), sy=.235, k=1), 640, 648) + "</g>"
    return s


def defs():
    return (dye_defs() + lace_defs() + ui_defs() + blur_defs() + sky_defs("dusk", 640, 330, 720) + grad("p0", ((0, p[0], 1), (.7, "#FFC98A", 1))) + grad("wall", ((0, p[3], 1), (1, p[2], 1)))
            + grad("gate", ((0, "#FFF3C8", 1), (.5, "#FFC46A", 1), (1, "#F08A4A", 1))) + grad("floor", ((0, "#5A3C92", 1), (.3, "#30246D", 1), (1, "#120B38", 1))))
