"""A small stage that stands in a page: its drape and its post; and the light in the lantern of a score. Run it to write them."""
from art_scenes import *


def drape():
    """Gathered a third above its foot; the left one, its mirror image hangs at the right."""
    s = F("M0,0H92C84,120 88,230 52,316C40,346 28,360 0,372Z", lin("#D23A2A", ("#A01F26", .5), "#5A1020", x=1)) + L("M92,0C84,120 88,230 52,316", 3, T["gold"])
    s += L("M16,0C18,130 12,270 3,364M42,0C42,150 38,260 20,350M68,0C66,140 64,250 38,332", 2, "#5A1020", .6) + L("M29,0C31,140 25,260 10,356M55,0C53,150 51,250 28,340", 2, "#FF8A5E", .35)
    s += F("M0,372C14,400 34,440 30,500H0Z", lin("#A01F26", "#4A0E1E")) + L("M30,500C34,440 14,400 0,372M12,402C20,440 18,470 16,500", 2, T["gold"], .8)
    return s + F("M0,354C26,352 44,332 56,306L69,317C57,350 32,374 0,376Z", T["gold"]) + L("M27,366V414M21,366V408M33,364V410", 3, T["gold"]) + dot(27, 362, 7, T["goldL"])


def post():
    """Lacquered wood with a lozenge here and there."""
    s = R(0, 0, 24, 500, lin("#2A0D17", ("#7A2F2A", .45), "#2A0D17", x=1)) + L("M3,0V500M21,0V500", 1.6, T["gold"]) + L("M.7,0V500M23.3,0V500", 1.4, "#16070F")
    return s + "".join(F(f"M12,{y-9}L17,{y}L12,{y+9}L7,{y}Z", T["gold"]) for y in range(50, 500, 100))


def light():
    """The light inside battle_Common/combo_lantern; it fills the paper from below."""
    paper = "M-9,-15C-26,-12 -26,12 -9,15L9,15C26,12 26,-12 9,-15Z"
    s = F(paper, rad("#FFFBE0", ("#FFE08A", .45), ("#FFB02E", .8), "#F2622B")) + L("M-5,-15C-14,-8 -14,8 -5,15M5,-15C14,-8 14,8 5,15", 1, "#FFFBE0", .8) + L(paper, 1.2, "#FFE49A")
    return G(s, 0, 0, 0, 2.75)


if __name__ == "__main__":
    put("common_Common/drape", drape(), 96, 500)
    put("common_Common/stage_post", post(), 24, 500)
    put("Trial_Common/lantern_light", light(), 128, 86, "-64 -43 128 86")
