"""Our own side: the parts of which each player, partner and soldier and the companion are made."""
from art_heroes_rig import *
from art_heroes_partners1 import *
from art_heroes_partners2 import *
from art_heroes_army import *

A = lambda *a, **k: (lambda: limb_arm(*a, **k))
B = lambda *a, **k: (lambda: limb_leg(*a, **k))

CAST = {}
# for units with a weapon in each hand
TWIN = dict(idle=dict(off=-48, armF=20), idle2=dict(off=-52, armF=24), march1=dict(off=-64), march2=dict(off=-36, armF=10), windup=dict(off=-60, armF=40), attack=dict(off=-70, armF=70), defend=dict(off=124, armF=-40, tool=110), jump=dict(off=-150), cast=dict(off=-80), hurt=dict(off=-80), dodge=dict(off=-90))
CAST["lian"] = folk(body_lian, lian_head, hair_lian, A("jade", "rose"), B("paper", "rose"), tool=(bow, "armB", "hand", 6),
                    poses=dict(attack=dict(tool=82), windup=dict(armB=-84, armF=-76, tool=70), jump=dict(tool=130), defend=dict(tool=50), fall=dict(tool=100), victory=dict(tool=130), cast=dict(tool=72, armB=-112)))
CAST["dafu"] = folk(dafu_body, dafu_head, dafu_hair, A("paper", "red", "thick", "tan"), B("wood", "red"), k=1.06, neck=(2, -42), shF=(-27, -33), shB=(28, -33), hipF=(-13, 4), hipB=(15, 4), hip=40,
                    tool=(rollingpin, "armB", "hand", 1), off=(steamer, "armF", "hand", 12))
CAST["mo"] = folk(mo_body, mo_head, mo_hair, A("ink", "plum", "wide"), B("stone", "ink", "shoe"), k=.94, hip=27, lk=.74, neck=(8, -31), shF=(-8, -27), shB=(16, -26), tool=(brushstaff, "armB", "hand", 1))
CAST["axing"] = folk(axing_body, axing_head, axing_hair, A("gold", "snow"), axing_leg, k=.84, hk=1.08, mane=(axing_mane, "head", (0, 0), 6), tool=(luckyball, "armB", "hand", 1))
CAST["huniu"] = folk(huniu_body, huniu_head, huniu_hair, A("red", "orange", "bare", "tan"), B("ink", "orange", "paw"), k=.94, tail=(huniu_tail, "body", (-14, -4), 0), tool=(melon, "armB", "hand", 1), off=(melon, "armF", "hand", 12),
                      poses=TWIN)
CAST["ajia"] = folk(ajia_body, ajia_head, ajia_hair, A("rust", "jade", "thick", lace="scale"), B("rust", "rust", "paw"), shF=(-18, -36), shB=(18, -36), tail=(ajia_tail, "body", (-12, 0), 0), tool=(pick, "armB", "hand", 1), off=(scaleshield, "armF", "hand", 12))
CAST["ahu"] = folk(body_ahu, ahu_head, hair_ahu, A("plum", "orange"), B("ink", "orange"), tail=(tail, "body", (-12, -4), 0), tool=(fan, "armB", "hand", 1))
CAST["daodao"] = folk(daodao_body, daodao_head, daodao_hair, A("rose", "snow", "wide"), B("paper", "plum", "shoe"), k=.88, hk=1.04, ears=(daodao_ears, "head", (0, 0), 6), tail=(bunnytail, "body", (-22, 0), 0), tool=(pestle, "armB", "hand", 1), off=(mortar, "armF", "hand", 12))

CAST["lisheng"] = folk(lisheng_body, lisheng_head, lisheng_hair, A("teal", "gold", "bare", "tan"), B("red", "teal"), k=1.04, hip=41, lk=1.14, neck=(1, -43), shF=(-17, -38), shB=(18, -38),
                       fintail=(fishtail, "head", (-15, -60), 8, .66), tail=(koifin, "body", (-12, -8), 0), tool=(trident, "armB", "hand", 1))
CAST["manman"] = folk(manman_body, manman_head, manman_hair, A("moss", "gold", "thick", "sea"), B("moss", "moss", "paw"), k=.98, hip=28, lk=.78, neck=(7, -38), shF=(-20, -32), shB=(22, -34), hipF=(-12, 0), hipB=(14, 0),
                      shell=(manman_shell, "body", (-12, -14), 0), tool=(gnarledstaff, "armB", "hand", 1))
CAST["haiyue"] = folk(haiyue_body, haiyue_head, haiyue_hair, A("teal", "rose", "wide", "dusk"), haiyue_leg, k=.98, hip=46, hipF=(-10, 0), hipB=(11, 0), tail=(haiyue_veil, "head", (0, 0), 0), tool=(moonstaff, "armB", "hand", 1))
CAST["zhuyi"] = folk(zhuyi_body, zhuyi_head, zhuyi_hair, A("rose", "gold", "wide"), B("snow", "plum", "shoe"), k=1.04, hip=37, shell=(clamshell, "body", (0, -4), 0), tool=(bigpearl, "armB", "hand", 1))
CAST["baoxiao"] = folk(baoxiao_body, baoxiao_head, baoxiao_hair, A("orange", "teal", "wing", "tan"), B("teal", "gold", "claw"), k=1.02, hip=36, shF=(-16, -36), shB=(17, -36), tail=(roostertail, "body", (-18, -6), 0), tool=(sabre, "armB", "hand", 1))
CAST["bangbang"] = folk(bangbang_body, bangbang_head, bangbang_hair, A("stone", "blue", "wing"), B("stone", "gold", "claw"), k=.98, hip=32, lk=.86, shF=(-22, -34), shB=(24, -34), tool=(nightlamp, "armB", "hand", 1), off=(gong, "armF", "hand", 12))
CAST["heming"] = folk(heming_body, heming_head, heming_hair, A("snow", "ink", "wing"), heming_leg, k=1.02, hip=58, neck=(1, -53), shF=(-13, -46), shB=(14, -46), tress=(heming_tress, "head", (0, 0), 0), tail=(heming_tail, "body", (-14, 0), 1), tool=(flute, "armB", "hand", 1.5))
CAST["zhazha"] = folk(zhazha_body, zhazha_head, zhazha_hair, A("orange", "wood"), B("wood", "red"), k=.76, hk=1.18, wing=(littlewings, "body", (-14, -32), 0), bag=(mailbag, "body", (14, -6), 10), tool=(posthorn, "armB", "hand", 1))

PL = lambda *a: (lambda: longplume(*a))
PR = lambda *a: (lambda: flip(longplume(*a)))
def player(belt_, head, hair, plumes, leg_=("gold", "red"), **more):
    return folk(lambda: general(belt_), head, hair, A("red", "gold"), B(*leg_), armB=A("red", belt_), tool=(sword, "armB", "hand", 1), banner=(banner, "body", BACK, -1), word=(bannerword, "banner", (-27, -169), -.5),
                plumeB=(PR(*plumes), "head", (20, -62), 6), plumeF=(PL(*plumes), "head", (-8, -64), 8), **more)
CAST["ming"] = player("jade", ming_head_, hair_ming, ())
CAST["rong"] = player("orange", rong_head, rong_hair, (DYES["orange"][1], "#7E2A1C", "#FFE9B8"), ("wood", "orange"), tail=(rong_tail, "body", (-12, -2), 0))
CAST["lan"] = player("teal", lan_head, lan_hair, (DYES["teal"][1], "#1B3F9C", "#B8F0EC"), ("wood", "teal"), tail=(lan_tail, "body", (-12, 8), 0))
CAST["ling"] = player("plum", ling_head, ling_hair, (DYES["plum"][1], "#1D5C82", "#E9C2FF"), ("wood", "plum"), tail=(ling_tail, "body", (-14, -2), 0))
PLAYERS = ["rong", "lan", "ling", "ming"]

def soldier(trim, head, hat, skin="skin", **more): return folk(lambda: trooper(trim), head, hat, A("blue", trim, skin=skin), B("ink", "blue"), **more)
CAST["spear"] = soldier("red", spear_head, hat_soldier, tool=(spear, "armB", "hand", 1))
CAST["shield"] = soldier("gold", guard_head, helm, "tan", tool=(sword, "armB", "hand", 1), off=(shield, "armF", "hand", 12))
CAST["blade"] = soldier("red", blade_head, topknot, "tan", tool=(dao, "armB", "hand", 1), off=(dao, "armF", "hand", 12), poses=TWIN)
CAST["bow"] = soldier("jade", archer_head, feathercap, back=(quiver, "body", (-18, -26), 0), tool=(bow, "armB", "hand", 6), poses=CAST["lian"]["poses"])
CAST["rider"] = soldier("orange", rider_head, ridercap, horse=(hobbyhorse, "body", (4, 2), 10), tool=(lance, "armB", "hand", 1))
CAST["rocket"] = soldier("plum", rocket_head, gogglecap, back=(rocketrack, "body", (-20, -30), 0), tool=(slowmatch, "armB", "hand", 1))
CAST["medic"] = soldier("jade", medic_head, whitewrap, back=(gourdpack, "body", (-24, -18), 0), tool=(herbs, "armB", "hand", 1))
CAST["horn"] = soldier("gold", horn_head, pompomhat, back=(backflags, "body", (-2, -34), 0), tool=(bighorn, "armB", "hand", 10))
SOLDIERS = ["spear", "shield", "blade", "bow", "rider", "rocket", "medic", "horn"]
PARTNERS = ["lian", "dafu", "mo", "axing", "huniu", "ajia", "ahu", "daodao", "lisheng", "manman", "haiyue", "zhuyi", "baoxiao", "bangbang", "heming", "zhazha"]

CAST["yuanxiao"] = folk(pup_body, pup_head, pup_collar, pup_arm, pup_leg, hip=27, hk=1.1, neck=(1, -38), shF=(-20, -30), shB=(22, -30), hipF=(-13, 0), hipB=(14, 0),
                        earB=(lambda: flip(pup_ear()), "head", (26, -54), 6), earF=(pup_ear, "head", (-15, -54), 8), tail=(pup_tail, "body", (-24, 2), 0), lantern=(pup_lantern, "tail", (-30, -20), 1))

DEFS = dye_defs() + lace_defs() + blur_defs()
