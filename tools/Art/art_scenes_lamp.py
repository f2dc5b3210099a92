"""The great lamp on the story's last page: the night that it lights, the lamp itself, its flame in pieces, and the eight flames that came home."""
from art_scenes import *
from art_scenes_boards import boards
from scenery import skylantern

X, Y, DISC = 640, 238, 172            # the lamp's middle and its paper
FLAMES = ("jade", "rose", "orange", "red", "gold", "blue", "teal", "plum")        # of the lands, as the seats of the front row have them
DYES["fire"] = ("#FFE9A0", "#F9A03A", "#E4502C")
DYES["heart"] = ("#FFFEF4", "#FFE08A", "#F9B23E")


def night():
    """Drum City by the light of the lamp, and the boards on which all who held a flame take their bow."""
    rim = "#FFE6B0"; z = dict(x0=-64, x1=1344, width=4000)
    s = lamp_sky(dict(sky=("#FFDC98", "#F6A862", "#DA6C52", "#642A6A", "#110A38"), glow="#AA4464"), sun=(X, Y, 0), cy=Y, r=760)
    s += cloud(214, 236, 1.25, "#F2A878", "#B0485E", .9) + cloud(1066, 236, 1.25, "#F2A878", "#B0485E", .9, -1) + cloud(90, 128, 1, "#A84A70", "#6A2A62", .8) + cloud(1190, 128, 1, "#A84A70", "#6A2A62", .8, -1)
    s += sheet(ridge([(70, 190, 230), (330, 96, 190), (950, 96, 190), (1210, 190, 230)], 476, **z), lin("#D9705A", "#F4B070"), rim, 760, 5, .6)
    s += "".join(house(x, y, w, t, "#7A2F62", rim, "#FFE9A8", 28, 22) for x, y, w, t in ((66, 452, 84, 3), (168, 462, 64, 2), (262, 470, 54, 1), (1018, 470, 54, 1), (1112, 462, 64, 2), (1214, 452, 84, 3)))
    s += sheet(ridge([(0, 70, 260), (420, 16, 240), (860, 16, 240), (1280, 70, 260)], 492, **z), lin("#8E3A62", "#B45A62"), rim, 760, 3, .4)
    s += boards(510, 210, ("#C4683E", ("#7A3034", .42), "#2A0F26"), "#FFE9A8", (X, -40))
    return s + E(X, 560, 620, 70, rad(("#FFE9B0", 0, .6), ("#FFC46A", .5, .25), ("#FFB65A", 1, 0)))


def lamp():
    """Paper in a gilt hoop, pierced all round, on its chain. Each flame that came home has a cup on the hoop."""
    q = DISC; s = "".join(L(f"M0,{y}v12", 7, I) + L(f"M0,{y}v12", 3.6, T["gold"]) for y in range(-270, -q - 26, 20)) + "".join(ring(0, y + 16, 4.6, 2.4, T["goldD"]) for y in range(-270, -q - 36, 20))
    s += f'<circle r="{q}" fill="{rad("#FFFFFC", ("#FFFBE6", .5), ("#FFEDB8", .82), "#FFCE7E")}"/>' + petals(0, 0, 32, q - 30, q - 12, 4.4, "#F5A65A", .9) + ring(0, 0, q - 38, 1.6, "#F5B064", .8) + petals(0, 0, 16, 62, q - 44, 13, "#FFFFFF", .55)
    s += ring(0, 0, q + 7, 18, LEAK, .8) + ring(0, 0, q + 7, 16, I) + ring(0, 0, q + 7, 12.4, "url(#hoop)") + ring(0, 0, q + 2.6, 1.2, T["goldL"], .8) + "".join(rivet((q + 7) * math.sin(a), -(q + 7) * math.cos(a), 3) for a in (i * math.pi / 16 for i in range(32)) if round(a / math.pi * 16 - 2) % 4)
    D["hoop"] = grad("hoop", [(0, "#FFE49A", 1), (.5, "#D98A2E", 1), (1, "#8A4A1A", 1)], 0, 0, 0, 1)
    s += ball(0, -q - 14, 13, "gold", 2.4) + dot(0, -q - 14, 4) + ball(0, q + 26, 10, "red", 2.2) + dot(0, q + 26, 3)
    for i, d in enumerate(FLAMES):
        a = math.radians(-157.5 + 45 * i); s += G(ball(0, 0, 12, d, 2.2) + "".join(F("M0,-7C3,-4 3,-2 0,0C-3,-2 -3,-4 0,-7Z", T["lamp"]).replace("/>", f' transform="rotate({r})"/>') for r in range(0, 360, 90)), (q + 7) * math.sin(a), -(q + 7) * math.cos(a))
    return s


def bowl():
    """The bowl that holds the flame."""
    return P("M-64,0C-58,30 -30,42 0,42C30,42 58,30 64,0Z", "gold", 2.6) + L("M-50,13C-30,21 30,21 50,13", 2, "#FFF3C8", .8) + petals(0, 26, 6, 2, 8, 3) + P("M-70,-6C-40,4 40,4 70,-6C72,0 70,5 66,7C40,15 -40,15 -66,7C-70,5 -72,0 -70,-6Z", "orange", 2.4) + rivet(-56, 2, 3) + rivet(56, 2, 3)


def tongue():
    """The middle of the flame; 0,0 is its foot, as of all its pieces."""
    return P("M0,6C-42,6 -68,-20 -64,-60C-60,-98 -28,-114 -22,-150C-18,-180 -28,-208 -6,-244C-4,-216 12,-200 26,-178C42,-152 34,-132 46,-112C60,-92 68,-72 64,-46C58,-14 38,6 0,6Z", "fire", 2.6) + L("M-44,-40C-46,-74 -16,-92 -8,-128M46,-44C46,-72 22,-92 20,-124C18,-146 22,-156 10,-180M-6,-160C-6,-180 -8,-192 -4,-206", 2.4, "#FFF3C8", .75)


def lick():
    """A small flame to the left of the middle one; its mirror image burns at the right."""
    return P("M20,8C-26,8 -60,-14 -62,-54C-62,-86 -42,-100 -50,-130C-54,-146 -64,-154 -80,-158C-44,-172 -8,-148 -6,-110C-4,-84 10,-74 24,-52C36,-34 36,8 20,8Z", "red", 2.4) + L("M-42,-40C-46,-70 -24,-88 -28,-118C-30,-132 -38,-142 -50,-146", 2.2, "#FFE49A", .8)


def heart():
    return P("M0,4C-30,4 -40,-20 -32,-46C-26,-66 -6,-78 2,-112C12,-84 36,-66 36,-38C36,-14 24,4 0,4Z", "heart", 1.6) + F("M0,-8C-12,-8 -16,-20 -12,-32C-8,-42 0,-46 2,-62C8,-48 18,-40 17,-26C16,-14 10,-8 0,-8Z", "#FFFFFF")


def wisp(dye):
    """One of the eight flames: three tongues in the colour of its land around a warm heart."""
    s = P("M0,5C-13,5 -19,-5 -17,-16C-16,-23 -11,-26 -13,-35C-7,-32 -5,-28 -5,-23C-3,-31 -3,-39 3,-47C4,-38 9,-33 11,-25C13,-27 14,-30 12,-35C18,-28 20,-18 18,-9C16,1 9,5 0,5Z", dye, 2)
    s += F("M0,2C-8,2 -12,-4 -10,-11C-8,-17 -3,-20 0,-30C3,-21 10,-17 11,-8C11,-2 7,2 0,2Z", "#FFB938")
    return s + F("M1,0C-4,0 -6,-4 -4,-9C-2,-13 1,-14 2,-19C4,-14 7,-11 7,-6C7,-2 4,0 1,0Z", "#FFFDF0")


def beam():
    """One ray, to both sides of the lamp."""
    half = lambda y: F(f"M-9,0L-62,{y}H62L9,0Z", lin(("#FFF6D2", 0, 0), ("#FFF6D2", .22, .34), ("#FFE2A0", .6, .16), ("#FFE2A0", 1, 0)))
    return G(half(700)) + G(half(700), 0, 0, 180)


if __name__ == "__main__":
    put("TheEnd/night", night(), 1280, 720)
    put("TheEnd/lamp", lamp(), 400, 540, "-200 -270 400 540")
    put("TheEnd/bowl", bowl(), 152, 64, "-76 -12 152 64")
    put("TheEnd/tongue", tongue(), 156, 268, "-78 -254 156 268")
    put("TheEnd/lick", lick(), 128, 184, "-90 -170 128 184")
    put("TheEnd/heart", heart(), 84, 124, "-42 -116 84 124")
    put("TheEnd/beam", beam(), 130, 1400, "-65 -700 130 1400")
    put("TheEnd/sky_lantern", sharp(skylantern(0, 0)), 26, 40, "-13 -20 26 40")
    for i, dye in enumerate(FLAMES): put(f"TheEnd/flame_{i + 1}", wisp(dye), 44, 60, "-22 -50 44 60")
