"""The boards that pages play on: the stage after a defeat, the strip where the line-up stands, the cloth of small scenes, the sky of the talents."""
from art_scenes import *
from ui import notch

RED = ("#A82A28", "#74182A", "#3E0E22")


def drape(w, h, gold="#C98A2E"):
    """A curtain that hangs down to the boards, its free edge at the right."""
    edge = f"C{w+8},{h*.25:.0f} {w-16},{h*.5:.0f} {w-4},{h*.74:.0f}C{w+2},{h*.9:.0f} {w+10},{h*.96:.0f} {w+14},{h}"
    s = F(f"M-8,0H{w}{edge}C{w*.7:.0f},{h+14} {w*.3:.0f},{h-4} -8,{h+10}Z", lin(*RED, x=1))
    for j in range(5):
        x = w * (j + .6) / 5.4; s += L(f"M{x:.0f},0C{x+9:.0f},{h*.3:.0f} {x-12:.0f},{h*.6:.0f} {x+8:.0f},{h}", 5, "#3E0E22", .45) + L(f"M{x+9:.0f},0C{x+18:.0f},{h*.3:.0f} {x-3:.0f},{h*.6:.0f} {x+17:.0f},{h}", 1.6, "#E8684A", .35)
    return s + L(f"M{w},0{edge}", 3, gold)


def boards(y, h, tone_, line, vanish=(640, -300), wide=1280, step=92):
    """A wooden floor that runs toward the back."""
    vx, vy = vanish; foot = lambda x, yy: vx + (x - vx) * (yy - vy) / (y - vy)
    s = R(-4, y, wide + 8, h, lin(*tone_)) + L(f"M-4,{y}H{wide+4}", 2.2, line, .9)
    s += L("".join(f"M{x},{y}L{foot(x, y+h):.0f},{y+h}" for x in range(int(vx) - 10 * step, int(vx) + 11 * step, step)), 1.4, "#1A0812", .55)
    r = random.Random(5)
    return s + L("".join(f"M{foot(x, yy):.0f},{yy}H{foot(x + step, yy):.0f}" for x in range(int(vx) - 8 * step, int(vx) + 8 * step, step) for yy in [y + r.randint(16, max(17, h - 20))]), 1.2, "#1A0812", .4)


def defeat():
    """The page of a defeat: a low lamp over the stage, and the curtain half drawn."""
    rim = "#B98AC8"; z = dict(x0=-64, x1=1344, width=4000)
    s = R(0, 0, 1280, 720, rad("#8A5A86", ("#4C2F78", .4), ("#221850", .75), "#0F0930", cx=.34, cy=.42, r=.75))
    s += cloud(700, 150, 1.3, "#4C347E", "#8A68A8", .6) + cloud(1010, 210, 1.1, "#3A2A6E", "#7A5CA0", .6, -1)
    s += sheet(ridge([(180, 130, 200), (560, 60, 180), (860, 140, 220), (1160, 90, 190)], 420, **z), "#3C2A74", rim, 760, 4, .25) + sheet(ridge([(60, 60, 220), (420, 30, 200), (1000, 70, 260)], 436, **z), "#2C2060", rim, 760, 3, .25)
    s += boards(440, 280, ("#7A4438", ("#48222E", .3), "#1E0B1E"), "#E8A868")
    s += E(410, 478, 330, 40, rad(("#FFD890", 0, .75), ("#FFB65A", .5, .32), ("#FFB65A", 1, 0)))
    s += F("M384,150H436L740,484C690,514 130,514 80,484Z", lin(("#FFE9A8", 0, .26), ("#FFD08A", .6, .1), ("#FFD08A", 1, .03)))
    r = random.Random(9)                                      # some leftover confetti
    s += "".join(G(R(-5, -2.4, 10, 4.8, c), r.uniform(90, 1180), r.uniform(452, 520), r.uniform(0, 180)) for c in ("#E4442C", "#F4B63C", "#2FA983", "#4587EE", "#B0486E") * 7)
    return s + G(drape(150, 470), 0, 0) + G(drape(206, 470), 1280, 0, k=-1, sy=1) + R(0, 0, 1280, 720, lin(("#0F0930", 0, 0), ("#0F0930", .66, .1), ("#0F0930", 1, .75)))


def low_lamp():
    """A great lantern whose flame is small; it hangs from 0,0."""
    s = L("M0,0V70", 3, T["ink"]) + L("M0,0V70", 1.4, T["gold"]) + G(lamp(0, 0, 2.1, "#8A2A3A", cord=0), 0, 108)
    return s + F("M0,122C-9,112 -5,103 0,94C6,104 9,112 0,122Z", "#FFF3C8")


def strip():
    """The stage of the line-up: pale where the company stands, with room for buttons on the curtains."""
    w, h, y = 1040, 264, 190; rim = "#FFF2C8"; z = dict(x0=-64, x1=1120, width=4000)
    s = R(0, 0, w, h, rad("#FFFDF0", ("#FFEFC0", .35), ("#FFC98A", .7), "#E88A62", cx=.5, cy=.4, r=.62)) + ring(520, 100, 84, 1.4, "#FFFFFF", .8) + E(520, 100, 70, 70, "#FFFFFF", .7)
    s += cloud(330, 66, .8, "#FFF6DC", "#F0A06A", .8) + cloud(726, 58, .8, "#FFF6DC", "#F0A06A", .8, -1)
    s += sheet(ridge([(190, 116, 150), (360, 50, 130), (700, 50, 130), (860, 120, 150)], y, **z), lin("#F4B078", "#EFC090"), rim, 290, 4, .7) + house(262, 150, 34, 3, "#C9644A", rim, "#FFF6D8", 18, 14) + house(790, 150, 34, 3, "#C9644A", rim, "#FFF6D8", 18, 14)
    s += boards(y, h - y, ("#B8683E", "#5A2626"), "#FFE9A8", (520, -60), w, 70)
    for sg in (1, -1): s += G(drape(176, 222, T["gold"]), 0 if sg > 0 else w, 0, k=sg, sy=1)
    return s + "".join(F(f"M{x},0H{x+52}C{x+46},24 {x+6},24 {x},0Z", "#C9302A", 1, f'stroke="{T["gold"]}" stroke-width="1.6"') + dot(x + 26, 8, 2.4, T["goldL"]) for x in range(0, w, 52))


def place():
    """A free place on the boards."""
    return E(0, 0, 50, 13, "#2A0D17", .45) + E(0, 0, 50, 13, rad(("#FFE9A8", 0, .5), ("#FFB65A", 1, .1)), 1, f'stroke="{T["goldL"]}" stroke-width="1.8" stroke-dasharray="9 6"')


def cloth():
    """A small stage without a colour of its own: the page tints it."""
    w, h = 208, 186; z = dict(x0=-64, x1=288, width=4000)
    s = R(0, 0, w, h, rad("#FFFFFF", ("#F2EEF4", .4), "#9C90B4", cx=.62, cy=.36, r=.8)) + ring(128, 64, 44, 1.2, "#FFFFFF", .9)
    s += sheet(ridge([(20, 60, 80), (180, 46, 70)], 146, **z), "#C2B8CE", "#FFFFFF", 200, 3, .5)
    return s + boards(146, 40, ("#9C8AA4", "#54456A"), "#FFFFFF", (104, -40), w, 34)


def camp(theirs):
    """A long strip for one of the two armies before a fight: the foes' under a red dusk, ours under the lamp."""
    w, h, y = 852, 184, 132; z = dict(x0=-64, x1=928, width=4000)
    sky, far, near, rim, lit = (("#FFC48A", "#D9553A", "#7A1E34"), "#A8323A", "#741E38", "#FFB07A", "#FFD890") if theirs else (("#FFF6D8", "#8FB4F0", "#2A4AA0"), "#4A78CC", "#2C4E9E", "#DCEEFF", "#FFE9A8")
    cx = 190 if theirs else 660
    s = R(0, 0, w, h, rad(sky[0], (sky[1], .42), sky[2], cx=cx / w, cy=.4, r=.7)) + E(cx, 62, 44, 44, sky[0], .9) + ring(cx, 62, 54, 1.3, sky[0], .7)
    s += cloud(430, 44, .8, sky[1], far, .8) + cloud(w - cx, 60, .7, sky[1], far, .7, -1)
    s += sheet(ridge([(60, 70, 120), (330, 40, 130), (560, 54, 120), (800, 74, 120)], y, **z), far, rim, 220, 4, .5) + "".join(house(x, y - 6, k, t, near, rim, lit, k * .5, k * .4) for x, k, t in ((70, 40, 2), (360, 30, 1), (520, 34, 1), (780, 40, 2)))
    s += boards(y, h - y, ("#8A3A30", "#3E1222") if theirs else ("#7A5A62", "#1E2458"), rim, (w / 2, -70), w, 64)
    return s


def framed(s, w, h):
    """The picture with cut-in corners and an edge."""
    frame = notch(3, 3, w - 6, h - 6, 12)
    return G(s, extra='clip-path="url(#sky)"') + f'<defs><clipPath id="sky"><path d="{frame}"/></clipPath></defs>' + f'<path d="{frame}" fill="none" stroke="{T["ink"]}" stroke-width="5"/>' + L(frame, 1.8, T["gold"])


def night():
    """The sky over the theatre, where talents hang like lanterns. Its middle is calm."""
    w, h = 666, 462; z = dict(x0=-64, x1=736, width=4000)
    s = R(0, 0, w, h, rad("#5B4AA8", ("#3A2C82", .42), ("#221A5C", .74), "#120C38", cx=.5, cy=.42, r=.72)) + stars(46, w, 330, 5)
    s += "".join(ring(333, 190, r, 1.3, "#B9A6F0", o) for r, o in ((176, .34), (192, .2), (236, .14))) + petals(333, 190, 36, 180, 189, 2.4, "#B9A6F0", .26)
    s += cloud(96, 70, .9, "#3E3088", "#8A78D0", .7) + cloud(580, 96, .8, "#3E3088", "#8A78D0", .7, -1)
    s += sheet(ridge([(90, 70, 150), (360, 34, 170), (600, 80, 150)], 430, **z), "#2A2066", "#9A86DC", 500, 3, .35) + "".join(house(x, 440, k, t, "#1B1448", "#9A86DC", "#FFD98A", k * .5, k * .4) for x, k, t in ((70, 44, 2), (210, 30, 1), (470, 32, 1), (598, 44, 2)))
    s += sheet(ridge([(200, 12, 300), (540, 14, 260)], 448, **z), "#150F3C", "#7A68C0", 500, 0)
    return framed(s, w, h)


def pendant():
    """What a talent hangs on: a pierced brass ring with the lamp behind it."""
    s = glow(0, 0, 60, None, "#FFC46A", .7) + ball(0, 0, 45, "wood", 2.6) + petals(0, 0, 20, 36, 43, 2.6) + dot(0, 0, 34, "#1D0A14")
    return s + ring(0, 0, 34, 2.6, T["gold"]) + "".join(rivet(x, y, 3.4) for x, y in ((0, -45), (0, 45), (-45, 0), (45, 0)))


def thread():
    """A lit cord from one talent to the next, 160 further on; its beads point the way."""
    return L("M-80,0H80", 7, T["ink"]) + L("M-80,0H80", 3.6, T["gold"]) + L("M-80,-.8H80", 1.2, "#FFF3C8") + "".join(P(f"M{x-6},-8L{x+7},0L{x-6},8L{x-2},0Z", "gold", 1.7) for x in (-14, 0, 14))


def street():
    """The street at night in which each new feature is a lantern. Its middle is calm."""
    w, h = 984, 464; z = dict(x0=-64, x1=w + 64, width=4000)
    s = R(0, 0, w, h, lin("#1B1450", ("#30246D", .5), "#5B4390")) + stars(60, w, 300, 8) + cloud(130, 90, 1, "#3A2C7E", "#8A78D0", .6) + cloud(830, 130, 1.1, "#3A2C7E", "#8A78D0", .6, -1)
    s += sheet(ridge([(160, 100, 220), (520, 60, 260), (850, 110, 220)], 400, **z), "#3A2C7C", "#6A58B8", 540, 2, .2)
    s += "".join(house(x, 452, k, t, "#2C2168", "#5A4A9E", "#4A3C8C", k * .5, k * .4) for x, k, t in ((90, 48, 2), (290, 36, 1), (490, 44, 2), (690, 36, 1), (890, 50, 2)))
    return framed(s + sheet(ridge([(240, 10, 400), (760, 12, 400)], 456, **z), "#150F3C", "#7A68C0", 500, 0), w, h)


def cord():
    """A cord from one lantern to the next, 192 further on."""
    return L("M-98,-6C-60,8 60,8 98,-6", 5, T["ink"]) + L("M-98,-6C-60,8 60,8 98,-6", 2.4, "#C98A2E") + rivet(0, 5, 3.6)


def lantern(paper, light, rib, gold, lit=False):
    """Hangs from its cord at 0,-74; a feature's round sign covers its middle."""
    body = "M-26,-46C-74,-40 -74,40 -26,46H26C74,40 74,-40 26,-46Z"
    s = glow(0, 0, 92, None, "#FFB65A", .8) if lit else ""
    s += L("M0,-74V-50", 4, T["ink"]) + L("M0,-74V-50", 1.8, gold) + L("M-7,52L-9,74M0,52V80M7,52L9,74", 4.6, T["ink"]) + L("M-7,52L-9,74M0,52V80M7,52L9,74", 2.4, gold)
    s += F(body, rad(*light), 1) + L("M-14,-46C-44,-38 -44,38 -14,46M14,-46C44,-38 44,38 14,46M-26,-44C-62,-34 -62,34 -26,44M26,-44C62,-34 62,34 26,44", 1.6, rib, .75)
    s += L(body, 4.6, paper, .8) + L(body, 2, T["ink"])
    return s + "".join(F(f"M-28,{y}h56v8h-56Z", gold, 1, f'stroke="{T["ink"]}" stroke-width="1.8"') for y in (-52, 44))


def main():
    put("Boards/street", street(), 984, 464); put("Boards/cord", cord(), 196, 24, "-98 -12 196 24")
    put("Boards/lantern_lit", lantern("#FFE9B8", ("#FFF6CF", ("#FFB84A", .55), ("#F0642E", .85), "#C8321F"), "#FFF3C8", T["gold"], lit=True), 184, 184, "-92 -92 184 184")
    put("Boards/lantern_dark", lantern("#8A78D0", ("#5A4690", ("#46347A", .6), "#2C2058"), "#A994E0", "#9A7A5A"), 184, 184, "-92 -92 184 184")
    put("Boards/night", night(), 666, 462); put("Boards/pendant", pendant(), 124, 124, "-62 -62 124 124"); put("Boards/thread", thread(), 160, 22, "-80 -11 160 22")
    put("Boards/defeat", defeat(), 1280, 720); put("Boards/low_lamp", low_lamp(), 200, 230, "-100 0 200 230"); put("Boards/strip", strip(), 1040, 264); put("Boards/theirs", camp(True), 852, 184); put("Boards/ours", camp(False), 852, 184); put("Boards/cloth", cloth(), 208, 186); put("Boards/place", place(), 108, 32, "-54 -16 108 32")


if __name__ == "__main__": main()
