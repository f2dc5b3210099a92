"""Writes the interface packs and lists/interface.md, whose table takes sizes and borders from the parts themselves."""
from art_interface_grounds import *

GROUPS = (   # names that share size and borders, and what they are for
    ("Windows", (
        ("frame", "large window; paper from y 66, 16 from the sides"), ("frame_medium", "medium window"), ("frame_small", "small window"), ("dialog", "question, purchase, hint"), ("panel", "dark detail side, hooks above"), ("panel_plain panel_night", "wood without hooks; night cloth"),
        ("sheet", "paper on wood"), ("well well_dark", "sunk field"), ("title", "title plaque"), ("title_roof", "on the title"), ("title_roof_small", "on a small title"), ("lantern", "beside the title"), ("lintel", "top bar, repeat in x"), ("valance", "below it, repeat in x"), ("veil", "dims what lies behind"))),
    ("Lists", (
        ("row row_own row_off", "list row; the player's; done"), ("row_selected", "chosen row"), ("row_dark row_dark_selected", "row on wood"), ("card card_off card_dark", "upright card"), ("card_selected", "chosen card"),
        ("plaque", "sign on a scene"), ("plaque_dark", "counter, line"), ("plaque_small", "level, drum name"), ("tag_red tag_jade tag_blue tag_plum tag_gold tag_grey tag_wood", "round label"), ("name_strip", "below a name on a portrait"), ("heading", "head of a group"), ("divider divider_dark", "between groups"), ("line line_dark", "thin rule"), ("line_up", "upright rule"))),
    ("Buttons", (
        ("button_primary button_secondary button_confirm button_gold button_blue", "also _hover; the one action, all others, yes, pays, social"), ("button_primary_pressed", "all _pressed"), ("button_disabled", "all kinds"), ("small_primary small_secondary small_confirm small_gold small_blue small_disabled", "in rows; also _pressed"), ("button_big", "also _hover, _pressed, _disabled"),
        ("round close round_paper", "also _hover, _pressed, _disabled; bear a glyph_… (32 × 32)"), ("arrow_left arrow_right", "turn pages"), ("tab_on", "open tab"), ("tab", "closed"), ("side_tab side_tab_on", "tabs at the left"), ("switch_bar", "two to five choices"), ("switch_on", "the chosen one"))),
    ("Controls", (
        ("toggle_on toggle_off", "switch"), ("check_on check_off radio_on radio_off", "choices"), ("slider", "track"), ("slider_fill", "fill"), ("slider_knob", "its knob"), ("bar", "track of all bars"), ("bar_hp bar_foe bar_en bar_xp bar_shield", "fills, inset 3"), ("bar_thin", "over heads"), ("bar_thin_hp bar_thin_foe", "fills, inset 2"), ("ring ring_fill", "round progress"),
        ("scroll", "track"), ("scroll_thumb", "its thumb"), ("scroll_dark", "on wood"), ("scroll_dark_thumb", "on wood"), ("input input_focus input_disabled", "text input"), ("dropdown dropdown_open dropdown_field", "drop-down"), ("dropdown_list", "its list"), ("minus plus", "stepper; also _disabled"), ("stepper_field", "its number"), ("counter", "money; add (24 × 24) at its end"))),
    ("Marks", (
        ("badge", "count"), ("badge_dot", "something new"), ("badge_new badge_up", "new; can be improved"), ("badge_flag", "discount, time limit"), ("star_bright star_dark star_flame", "stars"), ("up_arrow down_arrow", "value changes"), ("step_arrow", "before to after"), ("page_dot page_dot_on", "pages"), ("lock", "over a greyed thing"), ("done", "claimed"), ("State_001 State_003 State_004", "server free, full, closed"), ("online offline", "before a name"), ("mark_1 mark_2 mark_3", "medals"), ("POST0…POST4", "guild posts, leader first"), ("Vip0…Vip12", "VIP levels"), ("SurrenderRed SurrenderRedGreen SurrenderRedGray", "votes"))),
    ("Cells and portraits", (
        ("item0…item4 itemGray item_empty item_empty_dark item_plus_dark", "goods by quality; not owned; empty; to fill"), ("item_done", "over a cell"), ("item_selected", "8 outside the cell"), ("item_wear", "foot of a cell"), ("item_choose", "marked"), ("BQitem0…BQitem4", "units by quality"), ("HerosFrame", "rim of a hero"), ("frame_blue frame_red", "own and other team"), ("avatar_1…avatar_5", "round portrait by quality; avatar_1_rim … lie over the head"), ("lit_window", "square portrait"))),
    ("Notices", (
        ("bubble", "speech"), ("bubble_left", "chat, others"), ("bubble_right", "chat, the player"), ("tooltip", "hint"), ("tooltip_tip", "its pointer"), ("toast toast_good toast_bad", "from above, 2 s"), ("marquee", "news line"), ("ribbon_red ribbon_gold ribbon_grey", "title of a card, a result"), ("banner_red", "hanging cloth"), ("loading", "one turn in 0.8 s"), ("light", "behind a chosen thing"), ("rays", "behind a reward"))),
)
BATTLE = (("fight_card", "name above; head 50 at 11,23; skill 38 round at 102,48"), ("fight_card_ready", "4 outside"), ("boss_bar", "name at 20,18; life 338 wide at 20,32"), ("boss_life", "fill inset 3"), ("boss_ring", "at 370,-10 of the bar"), ("timer timer_late", "figures around 76,23; last 30 s"), ("energy", "bar_en, inset 3"), ("energy_full", "gauge when full; flame, flame_full at its head"), ("tap_bar", "taps 39 apart"), ("command_card command_card_now command_card_off", "icon at 29,26"), ("beat_lane", "notes run to its middle"), ("beat_edge", "round the screen"), ("console", "repeat in x"), ("drum_tiko drum_zum", "centre at 100,98; _hit 272 × 272"), ("pad_march", "eight commands; also _hit"), ("judge_perfect", "good, normal, bad; _cn, _sub Chinese"))

TEXT = """# Interface parts

`common_Common`: what all screens share. `main_Common`: {signs} features, each as a sign on its lit disc, some also bare (`_icon`). `battle_Common`: the HUD. `ui_bg_Common`: backdrops.

A part fills its box; raised things have a foot of 4. Borders are left, top, right, bottom. Where two borders fill a side, it never grows that way. `—` = scale evenly.

**One more part**: `part(name, w, h, drawing, borders)` in `art_interface*.py`, colours by `tone`; run `art_interface_guide.py`.

## Ten rules of layout

1. Grid 4. Large window: `frame` 1080 × 584 at 100,110; content 1000 × 452 at 140,200. Full screen: top bar 84 high, content from y 92, margins 24 to 32.
2. A column has one left and one right edge for everything. Gaps: 8 inside a group, 12 between things, 20 between columns.
3. Text: head 19, body 17, second 15, never below 13. English below at 0.65 or right at 0.72.
4. Title 30, in the middle of the frame's upper band. Tabs 104 wide, step 110, at most three at each side.
5. One vermilion button for each window, lowest at the right. Buttons 56 high (44 in a foot line); neighbours equally wide.
6. Captions stand 2 above a button's centre; pressed, 4 lower.
7. Rows 56 to 72 high, 4 to 8 apart. Numbers centre under their head.
8. Wooden panels: padding 24 to 32, dividers with 24 above and below. Hooks own the upper 30 of the corners.
9. Cells 74, step 84 to 88; names below at 16 and 13. Choice lies 8 outside, a badge on the upper right corner.
10. A dialog is 480 wide, padding 48, on a `veil`, 20 below the title behind it. It asks one thing.
"""


def rows_of(names, pack, use):
    """One table row for each size and border that the names have."""
    k = {}
    for n in names.split(): p = PARTS[f"{pack}/{n.split('…')[0]}"]; k.setdefault((p["w"], p["h"], p["stretch"]), []).append(n)
    return "".join(f"| {short(' '.join(v))} | {w} × {h} | {' '.join(map(str, st)) if st else '—'} | {use} |\n" for (w, h, st), v in k.items())


def short(names):
    n = names.split(); out = [f"`{n[0]}`"]
    for a in n[1:]:
        b = a.rsplit("_", 1); out.append(f"`_{b[1]}`" if len(b) > 1 and a.rsplit("_", 1)[0] == n[0].rsplit("_", 1)[0] and "_" in n[0] else f"`{a}`")
    return " ".join(out)


def guide():
    t = TEXT.format(signs=len(SIGNS)) + "\n## Sizes and borders\n"
    for head_, rows, pack in [(a, b, "common_Common") for a, b in GROUPS] + [("Battle", BATTLE, "battle_Common")]:
        t += f"\n| {head_} | Size | Borders | Use |\n|---|---|---|---|\n" + "".join(rows_of(n, pack, u) for n, u in rows)
    big = [k.split("/")[1] for k in PARTS if k.startswith("ui_bg") and PARTS[k]["w"] == 1280]
    t += "\n**Backdrops** (1280 × 720): " + ", ".join(f"`{b}`" for b in big) + ". Ornaments: " + ", ".join(f"`{k.split('/')[1]}`" for k in PARTS if k.startswith("ui_bg") and PARTS[k]["w"] < 1280 and not re.search(r"loading[2-9]", k)) + ".\n"
    t += "\n**Battle figures**: combo `0` to `9`, `x` (fever with `_`); floating numbers = kind + figure, kinds `phyDamage`, `firDamage`, `iceDamage`, `ligDamage`, `darDamage`, `chaosDamage`, `pureDamage`, `recover`, `parry`, and `W`, `Y`, `Add`, `Sub`; words `Cri`, `Parry`, `Miss`, `Dizziness`, `God`, `Break` (with `_cn`).\n"
    names = lambda d: ", ".join(f"`{n}`" for n in d)
    t += "\n**Features**: " + names(SIGNS) + ". Also `disc`, `disc_pressed`.\n\n**Glyphs** (`glyph_…`): " + names(GLYPHS) + ".\n"
    open(os.path.join(HERE, "lists", "interface.md"), "w").write(t)


if __name__ == "__main__": everything(); print(write()); guide()
