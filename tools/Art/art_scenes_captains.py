"""The obstacle that the second captain of each land has put across the road, and the curtain in the road gate while the land's boss is unbeaten. The foot is at 0,0."""
from art_scenes import *
from art_scenes_rooms import box

LINE = "#C9744A"


def shadow(w): return E(0, 3, w, w * .11, DARK, .28)


def rod(d, w=5, c=LINE): return L(d, w + 3.4, I) + L(d, w, c)


def post(x, h, dye="wood", top="gold"): return B(x - 7, -h, 14, h + 4, dye, 3, 2) + ball(x, -h - 3, 8, top, 2)


def costumes():
    """Land 1: a heap of costumes from the trunk; one sleeve waves."""
    s = shadow(112) + rod("M54,-40C66,-70 62,-92 76,-112", 15, "#9B5BDA") + L("M62,-62l13,4M63,-82l13,5", 3, T["goldL"]) + P("M68,-106L86,-112L90,-122C100,-128 102,-118 96,-114C106,-114 104,-104 94,-106C98,-100 90,-94 84,-98L74,-96Z", "paper", 1.8)
    s += P("M-104,4C-112,-30 -84,-52 -56,-46C-44,-66 -14,-72 2,-52C10,-40 8,-14 4,4Z", "red", 2.3, lace="coin", lo=.4) + P("M-22,4C-34,-34 -2,-70 30,-62C62,-66 84,-40 76,4Z", "blue", 2.3, lace="scale", lo=.45) + P("M38,4C34,-24 56,-38 76,-34C100,-36 112,-16 106,4Z", "jade", 2.3, lace="seed", lo=.5)
    s += P("M-68,4C-72,-18 -46,-30 -24,-22C-2,-26 14,-14 10,4Z", "gold", 2.2) + L("M-58,-4C-46,-14 -32,-12 -22,-4M-12,-4C-4,-10 2,-8 4,-2", 2, T["goldD"]) + L("M-92,-12C-88,-26 -76,-34 -62,-34M24,-44C36,-50 52,-46 60,-34M84,-20C92,-20 98,-12 98,-4", 2, T["lamp"], .8)
    # a hat, a boot that stands, a mask that looks on
    s += G(P("M-26,0C-22,-8 -14,-8 -12,-12C-10,-30 10,-30 12,-12C14,-8 22,-8 26,0C14,6 -14,6 -26,0Z", "ink", 2) + P("M-12,-13C-4,-9 4,-9 12,-13L12,-7C4,-3 -4,-3 -12,-7Z", "gold", 1.5) + ball(0, -28, 4.6, "red", 1.6), -34, -58, -9)
    s += G(P("M-10,-34H8V-12C18,-12 24,-6 22,2H-12Z", "plum", 2) + L("M-10,-27H8", 3, T["gold"]) + P("M-13,0H24V6H-13Z", "paper", 1.6), -92, 4)
    return s + G(P("M-18,-18C-10,-25 10,-25 18,-18C20,4 10,18 0,22C-10,18 -20,4 -18,-18Z", "paper", 2) + P("M-18,-18C-10,-25 10,-25 18,-18C10,-13 4,-14 0,-6C-4,-14 -10,-13 -18,-18Z", "red", 1.4) + dot(-8, -3, 2.8, I) + dot(8, -3, 2.8, I) + L("M-7,8q7,6 14,0", 2, T["redD"]), 46, -22, 12)


def signpost():
    """Land 2: a signpost whose arrows point in circles."""
    vane = lambda x, y, d, r: L(f"M{x},{y}V2", 7, I) + L(f"M{x},{y}V2", 3.8, LINE) + G("".join(G(P("M0,0C2,-8 10,-16 16,-10C14,-4 8,0 0,0Z", d if i % 2 else "paper", 1.6), 0, 0, 90 * i + r) for i in range(4)) + ball(0, 0, 3.4, "gold", 1.4), x, y)
    cane = "".join(rod(f"M{x},3V{-h}", 6, "#8FB548") + L(f"M{x-3},{-h*.35:.0f}h6M{x-3},{-h*.7:.0f}h6", 2, "#4F7432") for x, h in ((-96, 42), (-66, 50), (-36, 44), (36, 46), (66, 52), (96, 42)))
    s = shadow(110) + rod("M-104,-18H104", 6, "#A9C95E") + rod("M-104,-34H104", 6, "#A9C95E") + cane + "".join(L(f"M{x-5},{y-4}l10,8M{x+5},{y-4}l-10,8", 2.6, T["red"]) for x in (-66, 66) for y in (-18, -34))
    s += vane(-92, -74, "red", 10) + vane(92, -74, "blue", 30) + B(-6, -132, 12, 136, "wood", 3, 2)
    arrow = lambda y, w, d, sg, r: G(P(f"M{-sg*16},-10H{sg*(w-12)}L{sg*w},0L{sg*(w-12)},10H{-sg*16}Z", d, 2) + L(f"M{-sg*4},0h{sg*(w-26)}", 2.2, T["lamp"], .85), 0, y, r)
    s += arrow(-62, 50, "teal", -1, 5) + arrow(-86, 56, "gold", 1, -6) + arrow(-110, 46, "rose", -1, -4)
    return s + ball(0, -140, 14, "plum", 2.2) + L(spiral(0, -140, 9, 1.6), 2.4)


def buffet():
    """Land 3: river lights, each with a bite missing."""
    s = shadow(112) + "".join(B(x, -38, 10, 42, "wood", 2, 2) for x in (-98, 88)) + P("M-108,-48H108L102,-12C92,-20 80,-6 68,-14C54,-4 40,-20 26,-10C12,-4 0,-18 -14,-10C-28,-4 -42,-20 -56,-12C-70,-6 -86,-18 -102,-10Z", "red", 2.3, lace="seed", lo=.45) + P("M-112,-54H112V-45H-112Z", "gold", 2)
    bitten = "M-20,0C-28,-14 -26,-32 -14,-40H8C11,-35 9,-31 14,-29C16,-24 20,-24 24,-22C26,-13 24,-6 20,0Z"
    for x, k, d in ((-80, 1, "stone"), (-30, 1.12, "blue"), (28, .94, "stone")): s += G(P(bitten, d, 2.1) + P("M-22,-2H22V4H-22Z", "gold", 1.6) + P("M-15,-45H5V-39H-15Z", "wood", 1.6) + L("M-14,-20q4,4 8,0M2,-16q4,4 8,0", 2, I) + L("M-4,-8q3,-3 6,0", 1.8, I) + L("M-19,-30C-22,-20 -22,-12 -19,-4", 1.8, T["lamp"], .7), x, -57, 0, k)
    # his plate, his napkin, his fork
    s += E(80, -57, 27, 7, "#FFF6DF", 1, f'stroke="{I}" stroke-width="2"') + "".join(F(f"M{x},{y}l6,-3l3,5l-6,3Z", "#FFD98A", 1, f'stroke="{I}" stroke-width="1.3"') for x, y in ((70, -59), (82, -57), (88, -62)))
    return s + G(L("M0,0V-46M-8,-62V-52C-8,-46 8,-46 8,-52V-62M0,-62V-46", 6.4, I) + L("M0,0V-46M-8,-62V-52C-8,-46 8,-46 8,-52V-62M0,-62V-46", 3, "#DDE3F2"), 100, -50, 8) + P("M-10,-48L14,-48L22,-14L4,-22L-8,-12Z", "paper", 1.9) + L("M-2,-42l10,18", 2, T["redD"], .5)


def toll():
    """Land 4: a barrier with arms that hug whoever passes."""
    s = shadow(112) + post(-92, 64, "red") + post(92, 64, "red")
    s += P("M-104,-56H104V-34H-104Z", "orange", 2.3) + "".join(F(f"M{x},-55h11l-7,20h-11Z", "#37215A") for x in range(-84, 96, 27))
    paw = lambda sg: rod(f"M{sg*34},-58C{sg*56},-66 {sg*66},-92 {sg*52},-114", 16, "#F58F3A") + L(f"M{sg*50},-74l{sg*14},5M{sg*54},-90l{sg*14},1", 4, "#37215A") + ball(sg * 50, -120, 15, "orange", 2.2) + ball(sg * 50, -117, 6.4, "rose", 1.4) + "".join(dot(sg * 50 + a, -129 + abs(a) * .3, 3, "#F4828A") for a in (-8, 0, 8))
    s += paw(1) + paw(-1) + P("M-36,-28V-78C-36,-92 36,-92 36,-78V-28Z", "paper", 2.3) + P("M0,-38C-24,-52 -26,-74 -11,-76C-5,-77 0,-72 0,-67C0,-72 5,-77 11,-76C26,-74 24,-52 0,-38Z", "red", 2)
    s += L("M-9,-62q4,-4 7,0M3,-62q4,-4 7,0", 2, T["lamp"]) + L("M-5,-53q5,4 10,0", 2, T["lamp"])
    return s + "".join(ball(x, -88, 9, "orange", 2) + ball(x, -88, 4, "rose", 1) for x in (-26, 26)) + P("M-20,4H20V-22H-20Z", "wood", 2) + L("M-12,-14H12M-12,-6H6", 2.2, T["goldL"])


def autograph():
    """Land 5: a scroll as wide as the road, empty except for a line to sign on."""
    s = shadow(112) + "".join(rod(f"M{x},3L{x*.94:.0f},-96", 6) for x in (-94, 94))
    s += P("M-92,-104C-60,-94 -30,-114 0,-104C30,-94 60,-114 92,-104V-22C60,-32 30,-12 0,-22C-30,-32 -60,-12 -92,-22Z", "paper", 2.4) + L("M-82,-94C-56,-86 -28,-104 0,-94C28,-84 56,-104 82,-94M-82,-32C-56,-24 -28,-42 0,-32C28,-22 56,-42 82,-32", 1.8, "#D2862A", .6)
    s += "".join(P(f"M{x-9},-112H{x+9}V-12H{x-9}Z", "blue", 2.2, lace="coin", lo=.4) + ball(x, -116, 7, "gold", 2) + ball(x, -8, 7, "gold", 2) for x in (-98, 98))
    s += L("M-78,-50L-66,-40M-66,-50L-78,-40", 3.2, T["red"]) + L("M-58,-42C-44,-38 -34,-46 -18,-42", 2.6, I, .75) + G(L("M34,-60C46,-76 22,-84 20,-70C18,-58 42,-56 52,-70C58,-78 56,-86 50,-88", 8, "#2448AA") + L("M34,-60C46,-76 22,-84 20,-70C18,-58 42,-56 52,-70C58,-78 56,-86 50,-88", 4.6, "#4587EE") + ball(49, -89, 6, "blue", 1.6) + dot(47, -90, 1.8, I), 18, 2)
    s += "".join(L(f"M{x},{y}q5,-6 9,0t9,0", 2.4, "#8A6AC8", .55) for x, y in ((-64, -74), (-36, -70), (-54, -60)))
    return s + P("M-26,4C-30,-14 -14,-18 0,-18C14,-18 30,-14 26,4Z", "ink", 2.1) + E(0, -16, 17, 4.6, "#12081F") + rod("M6,-18L16,-56", 4.6, "#E0986A") + P("M0,-6C-4,-14 2,-20 6,-24C12,-20 10,-10 0,-6Z", "ink", 1.6)


def snowbank():
    """Land 6: a wall of snow with bells on it."""
    s = shadow(112) + "".join(rod(f"M{x},2V-98", 8, "#9FC4F0") + P(f"M{x-12},-98L{x},-118L{x+12},-98L{x},-90Z", "blue", 2) for x in (-94, 94))
    s += P("M-110,4C-116,-26 -96,-42 -74,-40C-66,-60 -34,-66 -18,-50C-2,-70 34,-68 44,-48C62,-58 92,-50 92,-32C110,-28 114,-10 108,4Z", "paper", 2.4) + F("M-104,2C-80,-12 -50,-2 -26,-10C4,-18 40,-2 66,-10C84,-14 98,-8 104,2Z", "#A6D6FF", .75) + L("M-88,-28C-80,-34 -70,-32 -66,-26M-48,-48C-38,-54 -26,-50 -22,-42M6,-50C18,-58 32,-54 36,-44M66,-38C76,-42 84,-36 84,-28", 2.2, "#8FB8E8")
    cord = "M-92,-88C-60,-58 -28,-58 0,-74C28,-58 60,-58 92,-88"; s += L(cord, 6, I) + L(cord, 3, "#E4442C")
    s += "".join(G(P("M-9,14C-9,-3 9,-3 9,14L11,18H-11Z", "gold", 1.8) + dot(0, 20.4, 3, T["red"]) + L("M-4,8q4,-4 8,0", 1.4, T["goldD"]), x, y) for x, y in ((-72, -74), (-46, -66), (46, -66), (72, -74)))
    s += G(L("M-4,-14L-22,-40M4,-14L22,-40M-14,-28L-28,-30M14,-28L28,-30", 6, I) + L("M-4,-14L-22,-40M4,-14L22,-40M-14,-28L-28,-30M14,-28L28,-30", 3, LINE) + ball(0, 0, 18, "paper", 2.1) + dot(-7, -3, 2.6, I) + dot(7, -3, 2.6, I) + P("M-2,2L16,6L-2,8Z", "orange", 1.5) + L("M-8,11q8,5 14,1", 1.8, I) + P("M-18,13C-6,22 6,22 18,13L16,21C6,28 -6,28 -16,21Z", "red", 1.7), -4, -26)
    return s + L("M70,-104l5,-8M84,-112v-9M-70,-104l-5,-8M-84,-112v-9", 2.4, T["goldL"])


def knot():
    """Land 7: a rope held by eight arms, and a ninth that does nothing."""
    s = shadow(112) + "".join(P(f"M{x-15},4V-46H{x+15}V4Z", "wood", 2.2) + P(f"M{x-20},-46C{x-20},-60 {x+20},-60 {x+20},-46Z", "gold", 2) + L(f"M{x-14},-14H{x+14}", 3, T["gold"]) for x in (-90, 90))
    for d, c in (("M-88,-30C-60,-8 -40,-54 -14,-36C10,-18 -10,-2 -24,-14C-40,-30 -6,-66 20,-46C44,-28 62,-10 88,-30", "#F4828A"), ("M-88,-40C-50,-68 -20,-10 8,-22C40,-38 50,-64 88,-38", "#C34467")):
        s += L(d, 17, LEAK, .7) + L(d, 14, I) + L(d, 10.4, c)
    s += "".join(dot(x, y, 2.4, "#FFF3C8") for x, y in ((-72, -22), (-58, -26), (-44, -36), (-28, -41), (-6, -30), (6, -50), (22, -44), (36, -34), (52, -24), (68, -22)))
    # the ninth, idle, with a cup
    d = "M22,0C52,-8 50,-50 40,-72C32,-92 46,-106 58,-96"; s += L(d, 15, LEAK, .7) + L(d, 12, I) + L(d, 8.4, "#F4828A") + G(P("M-11,-9H11L8,9H-8Z", "paper", 1.9) + L("M11,-5C19,-6 18,5 9,4", 2.4, I) + L("M-4,-14c-4,-5 3,-7 0,-12M4,-14c-4,-5 3,-7 0,-12", 2.2, "#FFFFFF", .9), 66, -102, 6)
    return s + G(ring(0, 0, 16, 15, LEAK, .8) + ring(0, 0, 16, 12.6, I) + ring(0, 0, 16, 9, "#E8472E") + "".join(G(L("M-4,-16H4", 9, "#FFF3DC"), 0, 0, a) for a in (45, 135, 225, 315)), -40, -60, -8)


def snuffed():
    """Land 8: four blown-out lanterns, each under a little hat."""
    s = shadow(112) + post(-98, 92, "plum") + post(98, 92, "plum") + rod("M-100,-86H100", 7, "#9B5BDA") + rod("M-100,-10H100", 6, "#7A4AB8")
    for i, x in enumerate((-66, -22, 22, 66)):
        y = (-2, 3, 3, -2)[i]
        s += L(f"M{x},-84V{-72+y}", 2.6, T["gold"]) + G(P("M-15,-18C-24,-8 -24,14 -15,22H15C24,14 24,-8 15,-18Z", ("stone", "blue")[i % 2], 2.1) + L("M-8,-16C-12,-6 -12,12 -8,20M8,-16C12,-6 12,12 8,20", 1.4, "#DDE3F2", .6) + L("M-10,2q4,4 8,0M2,2q4,4 8,0", 2.1, I) + dot(0, 11, 2.1, I) + P("M-12,21H12V27H-12Z", "wood", 1.6) + P("M-19,-16C-12,-20 -8,-34 0,-40C8,-34 12,-20 19,-16C8,-11 -8,-11 -19,-16Z", "gold", 1.9) + ring(0, -42, 3, 2.2, T["goldD"]), x, -40 + y)
    s += "".join(L(f"M{x},{y}c-7,-7 6,-11 0,-19c-4,-6 2,-9 2,-12", 3.4, "#E9E2FF", .8) for x, y in ((-44, -94), (4, -98), (48, -94)))
    return s


def gate_curtain():
    """The curtain in the road gate, with a sleeping lock. It opens when the boss has been beaten."""
    def cloth(x, w, y, folds):
        at = [round(x + w * (i + 1) / (folds + 1)) for i in range(folds)]
        s = P(f"M{x},{y}H{x+w}V-8C{x+w*.75:.0f},-2 {x+w*.6:.0f},-12 {x+w*.5:.0f},-7C{x+w*.4:.0f},-2 {x+w*.25:.0f},-12 {x},-8Z", "red", 2.2)
        return s + "".join(L(f"M{a},{y+8}C{a-3},{y*.6:.0f} {a+3},{y*.3:.0f} {a},-14", 2, "#7A1626", .7) for a in at) + "".join(dot(a, -8, 2.6, T["goldL"]) for a in at)
    s = cloth(-90, 46, -108, 2) + cloth(44, 46, -108, 2) + cloth(-37, 37, -72, 2) + cloth(0, 37, -72, 2) + rod("M-92,-109H92", 5, T["gold"])
    chain = "M-34,-44C-20,-36 -12,-38 0,-40C12,-38 20,-36 34,-44"
    s += L(chain, 6.4, I) + L(chain, 3.4, T["gold"]) + L("M-8,-42V-49C-8,-60 8,-60 8,-49V-42", 6.6, I) + L("M-8,-42V-49C-8,-60 8,-60 8,-49V-42", 3.2, "#DDE3F2")
    s += P("M-16,-42H16C19,-30 17,-18 12,-14H-12C-17,-18 -19,-30 -16,-42Z", "gold", 2.2) + L("M-10,-31q4,4 8,0M2,-31q4,4 8,0", 2, I) + L("M-3,-22q3,2.4 6,0", 1.9, I)
    return s + L("M20,-62h8l-8,8h8M32,-76h6l-6,6h6", 2.4, "#FFF3C8")


def main():
    box("gate_curtain", gate_curtain, 200, 124, 14)
    for i, fn in enumerate((costumes, signpost, buffet, toll, autograph, snowbank, knot, snuffed)): box(f"captain_{i+1}", fn, 250, 172, 14)
    for p in DONE: print(os.path.getsize(p), os.path.relpath(p, OUT))


if __name__ == "__main__": main()
