"""Writes data/heroes.json and all packs of our own side.
   python3 art_heroes_build.py [rig] [icons] [cards] [player] [home]      (nothing: everything)"""
import json, sys, shutil
from art_heroes_home import *

# main dye of each one's clothes (shoulders of the small icon)
MAIN = dict(lian="jade", dafu="paper", mo="ink", axing="gold", huniu="red", ajia="jade", ahu="plum", daodao="rose", lisheng="teal", manman="moss", haiyue="teal", zhuyi="rose",
            baoxiao="gold", bangbang="stone", heming="snow", zhazha="orange", yuanxiao="snow", **{n: "red" for n in PLAYERS}, **{n: "blue" for n in SOLDIERS})
# face size and place of the neck in the small icon (box 64)
SMALL = dict(lian=(.8, 29, 60), dafu=(.7, 29, 62), mo=(.78, 31, 60), axing=(.66, 29, 62), huniu=(.78, 30, 60), ajia=(.76, 27, 60), ahu=(.76, 28, 61), daodao=(.72, 31, 61), lisheng=(.78, 31, 61), manman=(.74, 29, 54),
             haiyue=(.62, 29, 62), zhuyi=(.7, 29, 62), baoxiao=(.68, 28, 60), bangbang=(.72, 29, 61), heming=(.74, 30, 62), zhazha=(.74, 29, 60), yuanxiao=(.8, 27, 59))
# parts left out of the waist-high portraits, as the picture's edge would cut them
WIDE = ("legF", "legB", "banner", "shell", "horse", "back", "fintail", "lantern")
HELD = dict(ahu=dict(armB=-70, tool=84), dafu=dict(armB=-60, tool=74), axing=dict(armB=-60, tool=70), huniu=dict(armB=-62, tool=78), zhuyi=dict(armB=-74, tool=80), zhazha=dict(armB=-64, tool=60), daodao=dict(), bangbang=dict(), mo=dict(), manman=dict())


def small(n):
    u = CAST[n]; k, x, y = SMALL.get(n, (.72, 28, 61))
    s = G(P("M-40,20C-36,-2 -18,-9 2,-9C22,-9 38,-2 42,20Z", MAIN[n]) + L("M-22,2C-10,-4 14,-4 26,2", 1.6), x, y, 0, k)
    return s + bust(u, x, y, k, head_only=True, skip=("plumeF", "plumeB", "tail", "tress") if n != "heming" else ())


def middle(n):
    """Head, shoulders and what stands behind them; for a frame of 128."""
    k, x, y = SMALL.get(n, (.72, 28, 61)); q = k * 1.62
    return bust(CAST[n], x * 2 + 2, y * 2 - 27, q, skip=("banner", "tool", "off", "horse"), armF=12, armB=-16)


def big(n, mood=None):
    """Down to the waist, for dialogues: only the lower edge cuts the figure."""
    skip = set(WIDE) | ({"tool", "off"} if n not in HELD else {"off"} if n != "daodao" else {"tool"}) | ({"tail"} if n in ("ajia", "baoxiao", "lisheng", "lan", "ling", "rong", "huniu") else set())
    if n in ("bangbang", "mo", "manman"): skip.add("tool")
    return bust(CAST[n], 0, 0, 2.7, skip=skip, mood=mood, **{**dict(armF=14, armB=-22), **HELD.get(n, {})})


MOODS_TALK = ["joy", "sad", "angry", "shock"]
# the faces that conversations and pages show to the waist, besides the plain ones
SHOWN = dict(lian="joy sad shock", dafu="joy", mo="angry", huniu="joy sad", baoxiao="joy shock", heming="joy sad",
             yuanxiao="happy love talk think proud afraid hungry sleepy surprised")


# ---------------------------------------------------------------- the rig
KIND = dict(armF="arm", armB="arm", legF="leg", legB="leg", plumeF="plume", plumeB="plume", earF="ear", earB="ear", off="off", tool="tool")
WHO = dict(rong="茸茸 Rong", lan="澜澜 Lan", ling="翎翎 Ling", ming="小鸣 Ming", lian="莲莲 Lian", dafu="大福 Dafu", mo="墨婆 Granny Mo", axing="阿醒 A-Xing", huniu="虎妞 Huniu", ajia="阿甲 Ajia", ahu="阿狐 Ahu", daodao="捣捣 Daodao",
           lisheng="鲤生 Lisheng", manman="慢慢 Manman", haiyue="海月 Haiyue", zhuyi="珠姨 Aunt Zhu", baoxiao="报晓 Baoxiao", bangbang="梆梆 Bangbang", heming="鹤鸣 Heming", zhazha="喳喳 Zhazha", yuanxiao="元宵 Yuanxiao",
           spear="枪兵 Spear", shield="盾兵 Shield", blade="刀兵 Blade", bow="弓兵 Bow", rider="竹马兵 Bamboo Rider", rocket="焰火兵 Rocket", medic="药兵 Medic", horn="号兵 Horn")


def rig():
    seen, boxes, units = {}, {}, {}
    shutil.rmtree(ART + "/heroes", ignore_errors=True); os.makedirs(ART + "/heroes")

    def put(art, name):
        if art not in seen:
            base, i = name, 2
            while name in boxes: name = f"{base}-{i}"; i += 1
            seen[art] = name; boxes[name] = art
        return f"heroes/{seen[art]}.svg"
    for n, u in CAST.items():
        parts = []
        for p, (fn, parent, joint, order) in sorted(u["parts"].items(), key=lambda q: q[1][3]):
            parts.append(dict(part=p, file=put(fn("") if p == "head" else fn(), f"{n}-{KIND.get(p, p)}"), parent=parent, joint=list(joint), order=order))
        for m in ("hurt", "joy"): put(u["parts"]["head"][0](m), f"{n}-head-{m}")
        top = _box_idle[n]
        units[n] = dict(name=WHO[n], hip_height=u["legs"], height=round(-top[1]), width=round(top[2]), parts=parts, poses=u["poses"])
        if n == "yuanxiao":
            for m in MOODS_HOME: put(u["parts"]["head"][0](m), f"{n}-head-{m}")
    for k, (x, y, w, h) in extent({k: svg(640, 640, b, DEFS, "-320 -320 640 640") for k, b in boxes.items()}).items():
        x0, y0, x1, y1 = math.floor(x - 321), math.floor(y - 321), math.ceil(x + w - 319), math.ceil(y + h - 319)
        write("heroes/" + k, boxes[k], (x0, y0, x1 - x0, y1 - y0))
    assert all(seen[u["parts"]["head"][0](m)] == f"{n}-head-{m}" for n, u in CAST.items() for m in ("hurt", "joy")), "two heads share a face: the files must keep their names"
    json.dump(dict(about="The form of foes.json; height and width are those at rest.", poses=MOVES, units=units), open(DATA + "/heroes.json", "w"), ensure_ascii=False, indent=1)
    print(len(boxes), "parts")


RACE_NO = (2, 3, 4, 1)                                             # Race_001 to Race_004: Lantern, Tail, Tide, Plume
VOCATION = {n: i + 1 for g in (("lian", "dafu", "mo", "axing"), ("huniu", "ajia", "ahu", "daodao"), ("lisheng", "manman", "haiyue", "zhuyi"), ("baoxiao", "bangbang", "heming", "zhazha")) for i, n in enumerate(g)}
# players 1001 to 1004, soldiers 2001 to 2008, partners 3000 + 10 race + vocation, the companion 4001
NUMBER = {**{n: 1000 + RACE_NO[RACE[n]] for n in PLAYERS}, **{n: 2001 + i for i, n in enumerate(SOLDIERS)}, **{n: 3000 + 10 * RACE_NO[RACE[n]] + VOCATION[n] for n in PARTNERS}, "yuanxiao": 4001}


def numbers(pack, names):
    open(f"{ART}/{pack}/numbers.txt", "w").write("".join(f"{v} {n}\n" for n, v in sorted(NUMBER.items(), key=lambda q: q[1]) if n in names))


_box_idle = {}


def rest():
    for n, (x, y, w, h) in extent({n: svg(640, 640, stand(u, 0, 0, 1, "idle", skip=("banner",)), DEFS, "-320 -420 640 640") for n, u in CAST.items()}).items(): _box_idle[n] = (x - 320, y - 420, w, h)


def icons():
    for n in CAST:
        write(f"hero_smallicon_Common/{n}", cull(plain_small(small(n)), (0, 0, 64, 64), 2), (0, 0, 64, 64))
        write(f"hero_midicon_Common/{n}", middle(n), (0, 0, 128, 128))
    for n, (x, y, w, h) in extent({n: svg(900, 900, big(n), DEFS, "-450 -500 900 900") for n in CAST}).items():
        x0, y0 = math.floor(x - 452), math.floor(y - 502); x1 = math.ceil(x + w - 448); half = max(150, -x0, x1)
        for m in ["", *SHOWN.get(n, "").split()]:
            write(f"head_bigicon_Common/{n}" + (m and "-" + m), big(n, m or None), (-half, y0, 2 * half, 104 - y0))
    for n in PARTNERS:
        write(f"PartnerIcon_Common/{n}", middle(n), (0, 0, 128, 128), (96, 96))
        write(f"PartnerIconBS_Common/{n}", middle(n), (10, -14, 108, 144), (96, 128))
    for p in ("hero_smallicon_Common", "hero_midicon_Common", "head_bigicon_Common"): numbers(p, CAST)
    with open(ART + "/head_bigicon_Common/numbers.txt", "a") as o:
        for n in SHOWN:
            for m in SHOWN[n].split(): o.write(f"{NUMBER[n]}{MOODS_HOME.index(m) + 11 if n == 'yuanxiao' else MOODS_TALK.index(m) + 1} {n}-{m}\n")
    for p in ("PartnerIcon_Common", "PartnerIconBS_Common"): numbers(p, PARTNERS)


def cards():
    fits(PARTNERS)
    for n in PARTNERS:
        write(f"PickCardOpened_Common/{n}", card(n), (0, 0, 220, 330), defs=air_defs(RACE[n]))
        write(f"PartnerPortrait_Common/{n}", portrait(n), (0, 0, 360, 470), defs=air_defs(RACE[n]))
        write(f"PartnerPortraitInfoPanel_Common/{n}", portrait(n), (0, 0, 360, 470), (450, 588), defs=air_defs(RACE[n]))
        write(f"PickCardSelectHero_Common/{n}", portrait(n), (0, 0, 360, 470), (450, 588), defs=air_defs(RACE[n]))
        i = NUMBER[n]; p = f"PickCardPartner_{i}_Common"; a = alone(n); zh, en = WHO[n].split(" ", 1)
        write(f"{p}/Portrait_{i}", a, (0, 0, 540, 660)); write(f"{p}/Shadow_{i}", shape_of(a, AIR[RACE[n]]["sky"][3]), (0, 0, 540, 660))
        write(f"{p}/Name_{i}", text(zh, 150, 78, 76, T["goldL"], edge="#4A1420", ew=12, ls=8) + text(zh, 150, 78, 76, T["goldL"], ls=8) + text(en, 150, 118, 28, T["text"], edge="#4A1420", ew=7, bold=False), (0, 0, 300, 132))
    for p in ("PickCardOpened_Common", "PartnerPortrait_Common", "PartnerPortraitInfoPanel_Common", "PickCardSelectHero_Common"): numbers(p, PARTNERS)


def player():
    for n in PLAYERS:
        write(f"CharacterForEquip_Common/{n}", race_picture(n), (0, 0, 440, 560), defs=race_defs(n))
        write(f"CharacterIcon_Common/{n}", middle(n), (8, 0, 116, 116), (96, 96))
        write(f"CharacterIcon_Common/{n}Totem", totem(n), (-82, -82, 164, 164))
        write(f"CharacterIcon_Common/{n}Intro", scroll(n), (0, 0, 290, 380))
        write(f"CharacterIcon_Common/{n}Intro-en", scroll(n, english=True), (0, 0, 290, 380))


def home():
    for m in ("happy", "hungry", "proud", "sad", "talk", "think"): write(f"dialog_icon_Common/yuanxiao-{m}", bubble_face(m), (0, 0, 112, 112))


if __name__ == "__main__":
    what = sys.argv[1:] or ["rig", "icons", "cards", "player", "home"]
    if "rig" in what: rest(); rig()
    if "icons" in what: icons()
    if "cards" in what: cards()
    if "player" in what: player()
    if "home" in what: home()
