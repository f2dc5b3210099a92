#!/usr/bin/env python3
"""Cuts LXGW WenKai down to the characters that players of the game meet, as content/fonts/LanternKai-*.ttf.

Once, on Debian: apt-get install fonts-lxgw-wenkai fonttools unicode-data, then /usr/bin/python3 tools/Fonts/cut.py
The licence (OFL 1.1) reserves the names "LXGW" and "霞鹜" for whole copies, so the result has a name of its own.
"""
import bz2
import pathlib
import re

from fontTools import subset
from fontTools.ttLib import TTFont

ROOT = pathlib.Path(__file__).resolve().parents[2]
SOURCE = "/usr/share/fonts/truetype/lxgw-wenkai/LXGWWenKai-{}.ttf"
UNIHAN = "/usr/share/unicode/Unihan_OtherMappings.txt.bz2"
TEXTS = {".lua", ".xml", ".cs", ".txt", ".json", ".svg"}
SIGNS = [(0x20, 0x7F), (0xA0, 0x250), (0x370, 0x530), (0x1E00, 0x1F00), (0x2000, 0x2070), (0x20A0, 0x20C0), (0x2100, 0x2400), (0x2460, 0x2700), (0x3000, 0x3100), (0xFF00, 0xFFF0)]


def wanted():
    """The characters of the game's own texts, Latin, Greek and Cyrillic letters, marks, and China's 8,105 standard characters with Taiwan's 5,401 common ones."""
    codes = {code for first, end in SIGNS for code in range(first, end)}
    for folder in ("content", "src"):
        for file in (ROOT / folder).rglob("*"):
            if file.suffix in TEXTS:
                codes.update(map(ord, file.read_text(encoding="utf-8", errors="ignore")))
    for line in bz2.open(UNIHAN, "rt", encoding="utf-8"):
        if re.search(r"\tkTGH\t|\tkBigFive\t[AB]|\tkBigFive\tC[0-6]", line):
            codes.add(int(line.split("\t")[0][2:], 16))
    return codes


def cut(weight, codes):
    options = subset.Options(hinting=False, layout_features=[], notdef_outline=True, name_IDs=[0, 1, 2, 3, 4, 5, 6, 13, 14], drop_tables=["GSUB", "GPOS", "GDEF", "vhea", "vmtx", "DSIG"])
    font = subset.load_font(SOURCE.format(weight), options)
    subsetter = subset.Subsetter(options)
    subsetter.populate(unicodes=codes)
    subsetter.subset(font)
    font["name"].names = [record for record in font["name"].names if record.langID in (0, 0x409)]
    for record in font["name"].names:
        if record.nameID in (1, 3, 4, 6):
            name = {1: "Lantern Kai", 3: f"LanternKai-{weight}", 4: f"Lantern Kai {weight}", 6: f"LanternKai-{weight}"}[record.nameID]
            font["name"].setName(name, record.nameID, record.platformID, record.platEncID, record.langID)
    target = ROOT / f"content/fonts/LanternKai-{weight}.ttf"
    target.parent.mkdir(exist_ok=True)
    subset.save_font(font, str(target), options)
    print(f"{target.name}: {len(TTFont(target).getBestCmap())} signs, {target.stat().st_size / 1e6:.1f} MB")


if __name__ == "__main__":
    signs = wanted()
    for each in ("Regular", "Bold"):
        cut(each, signs)
