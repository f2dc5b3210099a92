"""Writes the unit templates, content/templates/units/Role_<model>@01.xml, from the rigs in data/."""
import glob
import json
import os

from paths import ART, CONTENT, DATA

FOLDER = CONTENT + "/templates/units"
FAMILIES = ["trunk", "river", "masks", "ink"]
BOSSES = ["trunk", "carousel", "taotie", "tiger", "scroll", "antler", "octo", "blowout"]          # of lands 1 to 8
ROLES = ["summon", "brawler", "thrower", "shield", "healer", "elite"]
RIVALS = [f"robot-{race}-{colour}" for race in ("ming", "rong", "lan", "ling") for colour in ("azure", "night")]
CAPTAIN, SPIRIT = 500, 1000                     # added to a foe's model number
AFLOAT_ROLES, CLOUD_WIDTH = ("shield", "elite"), 176
STAND_INS = {-1: 1001, 112000001: 5012}         # the models used for units without one of their own

# The poses that Unit@01 strings together; where a rig lacks one, the pose that it borrows.
POSES = dict(idle=None, idle2=None, march1=None, march2=None, windup=None, attack=None, cast=None, defend=None,
             hurt=None, fall=None, jump="cast", dodge="march1", victory="cast")
GIVES_UP = "foes/blowout-head"      # the boss who gives up: her friendly face is shown over the other one then
FACES = dict(hurt="hurt", fall="hurt", victory="joy")
PLAYER_HEIGHT, AFLOAT = 197, 200
STEP = 0.45                                     # marching on the spot goes this far from standing to marching


def number(value):
    return f"{round(value, 1) + 0:g}" if value else "0"


def place(joint):
    """Rigs count y downward, the stage upward."""
    return number(joint[0]) + " " + number(-joint[1])


def art_of(part):
    return part["file"].removesuffix(".svg")


def parts(unit, parent, indent, has_plume):
    lines, orders = [], sorted(part["order"] for part in unit["parts"])
    for part in (part for part in unit["parts"] if part["parent"] == parent):
        at = f' at="{place(part["joint"])}"' if any(part["joint"]) else ""
        tag = f'{indent}<part name="{part["part"]}" art="{art_of(part)}"{at} depth="{orders.index(part["order"]) + 1}"'
        inner = parts(unit, part["part"], indent + "  ", has_plume)
        if part["part"] == "word":
            inner.append(f"{indent}  <Upright/>")
        if art_of(part) == GIVES_UP:
            inner.insert(0, f'{indent}  <part name="friendly" art="{GIVES_UP}-calm" depth="{orders.index(part["order"]) + 1}" shown="false"/>')
        lines += [tag + ">", *inner, indent + "</part>"] if inner else [tag + "/>"]
    if has_plume and unit["crown"]["parent"] == parent:
        at = place(unit["crown"]["joint"])
        lines.append(f'{indent}<part name="rank" art="foes/captain-plume" at="{at}" depth="99" shown="{{captain=false}}"/>')
    return lines


def angles(rig, unit):
    """Pose name -> part -> clockwise degrees; "lift" raises the whole figure."""
    poses = {}
    for name, borrowed in POSES.items():
        poses[name] = {**rig["poses"][name], **unit["poses"].get(name, {})} if name in rig["poses"] else poses[borrowed]
    poses["idle2"] = {**poses["idle2"], "lift": poses["idle2"].get("lift", 0) - unit.get("hover", 0)}
    for side in "12":
        rest, march = poses["idle"], poses["march" + side]
        step = {part: (1 - STEP) * rest.get(part, 0) + STEP * march.get(part, 0) for part in {**rest, **march}}
        poses["step" + side] = {**step, "lift": poses["idle2"]["lift"]}
    return poses


def pose(unit, name, turns):
    names = ["root"] + [part["part"] for part in unit["parts"]]
    turn = " ".join(f"{part}:{round(-turns[part])}" for part in names if round(turns.get(part, 0)))
    faces = [(part["part"], f"{art_of(part)}-{FACES.get(name)}") for part in unit["parts"]]
    show = " ".join(f"{part}:{os.path.basename(art)}" for part, art in faces if os.path.exists(f"{ART}/{art}.svg"))
    move = f'root:0,{number(unit["hip_height"] + turns["lift"])}' if turns.get("lift") else ""
    return f'    <pose name="{name}"{attributes(dict(turn=turn, move=move, show=show))}/>'


def write(model, remark, lines):
    text = [f"<!-- {remark}. Written by tools/Art/units.py. -->", "<template>", *lines, "</template>", ""]
    with open(f"{FOLDER}/Role_{model}@01.xml", "w", encoding="utf-8") as file:
        file.write("\n".join(text))


def measures(unit, scale=1.0, above=0):
    """The attributes that give a unit its size; a rival's banner does not count."""
    width, height = unit.get("size") or (unit["width"], unit["height"])
    height = min(height, PLAYER_HEIGHT) if unit.get("role") == "arena" else height
    scale *= unit.get("scale", 1)
    width, height = width * scale, round(height * scale) + above
    return dict(scale=f"{scale:.3g}", radius=round(min(width, height) * 0.35), height=height, centre=f"0 {number(height / 2)}",
                shadow=f"{round(width * 0.9)} 20")


def attributes(values):
    return "".join(f' {key}="{value}"' for key, value in values.items() if value)


def write_unit(model, rig, unit, has_variants=False):
    values = measures(unit)
    if has_variants:
        values = {**{key: f"{{{key}={value}}}" for key, value in values.items()}, "above": "{above}"}
    write(model, unit["name"], [
        f'  <use template="{{frame=Unit@01}}"{attributes(values)}>',
        *seat(unit),
        f'    <node name="root" at="0 {number(unit["hip_height"])}">', *parts(unit, "root", "      ", has_variants), "    </node>",
        *(pose(unit, name, turns) for name, turns in angles(rig, unit).items()),
        "  </use>"])


def seat(unit):
    """The cloud on which a skill unit sits."""
    if unit.get("role") not in AFLOAT_ROLES:
        return []
    size = f'{min(1, (unit.get("size") or [unit["width"]])[0] * 1.25 / CLOUD_WIDTH):.2g}'
    return [f'    <part name="seat" art="props/cloud-seat" at="0 -6" scale="{size}" shown="{{afloat=false}}"/>']


def write_variant(model, base, remark, values):
    write(model, remark, [f'  <use template="Role_{base}@01"{attributes(values)}/>'])


def foe_model(name, unit):
    if unit["role"] == "boss":
        return 5101 + BOSSES.index(name)
    if name in RIVALS:
        return 5201 + RIVALS.index(name)
    return 5011 + 10 * FAMILIES.index(unit["family"]) + ROLES.index(unit["role"])


def main():
    for old in glob.glob(FOLDER + "/Role_*.xml"):
        os.remove(old)
    heroes, foes = (json.load(open(f"{DATA}/{name}.json", encoding="utf-8")) for name in ("heroes", "foes"))
    for model, name in map(str.split, open(ART + "/hero_smallicon_Common/numbers.txt")):
        write_unit(model, heroes, heroes["units"][name])
    for name, unit in foes["units"].items():
        model = foe_model(name, unit)
        write_unit(model, foes, unit, has_variants=unit["role"] in ROLES)
        if unit["role"] in ROLES:
            write_variant(model + CAPTAIN, model, unit["name"] + " as a captain", {**measures(unit, 1.3), "captain": "true"})
        if unit["role"] in AFLOAT_ROLES:
            write_variant(model + SPIRIT, model, unit["name"] + " as a skill unit, small and afloat",
                          {**measures(unit, 0.5, AFLOAT), "above": f"0 {AFLOAT}", "afloat": "true"})
    for model, taken in STAND_INS.items():
        write_variant(model, taken, "The stand-in for a missing model", {})


if __name__ == "__main__":
    main()
