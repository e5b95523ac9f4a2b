"""Makes this folder's font files from full ones: python3 subset.py <folder with the fonts of Debian's packages>

Debian has them in fonts-lato, fonts-noto-core and fonts-droid-fallback. Needs the package "fonttools". The licence of
Lato reserves its name, so its cut-down files carry another one inside; the app registers them under its own family names
in any case.

`regular.ttf` and `bold.ttf` are the app's. Reports also name people and products in letters that these lack, and take
them from `scripts`: a file for each script, called as Unicode calls it.
"""

import sys
from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

# Latin with all of Europe and Vietnam, Cyrillic, punctuation, raised and lowered digits, currencies, arrows, signs.
RANGES = [(0x20, 0x24F), (0x2B0, 0x36F), (0x400, 0x4FF), (0x1E00, 0x1EFF), (0x2000, 0x215F), (0x2190, 0x2265)]
CHARACTERS = [code for first, last in RANGES for code in range(first, last + 1)]

# Of each script its main block; reports shape the letters as its readers expect.
SCRIPTS = {
    "Arabic": (0x600, 0x6FF),
    "Armenian": (0x530, 0x58F),
    "Bengali": (0x980, 0x9FF),
    "Devanagari": (0x900, 0x97F),
    "Ethiopic": (0x1200, 0x137F),
    "Georgian": (0x10A0, 0x10FF),
    "Gujarati": (0xA80, 0xAFF),
    "Gurmukhi": (0xA00, 0xA7F),
    "Hebrew": (0x590, 0x5FF),
    "Kannada": (0xC80, 0xCFF),
    "Khmer": (0x1780, 0x17FF),
    "Lao": (0xE80, 0xEFF),
    "Malayalam": (0xD00, 0xD7F),
    "Myanmar": (0x1000, 0x109F),
    "Sinhala": (0xD80, 0xDFF),
    "Tamil": (0xB80, 0xBFF),
    "Telugu": (0xC00, 0xC7F),
    "Thai": (0xE00, 0xE7F),
}
JOINERS = [0x20, 0x200C, 0x200D, 0x25CC]

here = Path(__file__).parent
found = {path.name: path for path in Path(sys.argv[1]).rglob("*.ttf")}


def cut(name, characters, features):
    font = TTFont(found[name])
    options = subset.Options(hinting=False, legacy_kern=False, name_IDs=["*"], notdef_outline=True)
    options.layout_features = features
    options.drop_tables += ["kern"]
    subsetter = subset.Subsetter(options)
    subsetter.populate(unicodes=characters)
    subsetter.subset(font)
    return font


def cut_lato(face, characters):
    font = cut(f"Lato-{face}.ttf", characters, ["ccmp", "locl", "mark", "mkmk", "kern", "liga", "lnum", "tnum", "pnum"])
    for record in list(font["name"].names):
        own = {1: "Tillora Text", 3: f"Tillora Text {face}", 4: f"Tillora Text {face}", 6: f"TilloraText-{face}"}
        if record.nameID in own:
            record.string = own[record.nameID]
        elif record.nameID in (7, 10) or record.nameID > 14:
            font["name"].names.remove(record)
    return font


def has_code(letter, standard):
    """Whether a letter is among those that a country's oldest standard calls common."""
    try:
        code = letter.encode(standard)
    except UnicodeEncodeError:
        return False
    return len(code) == 2 and (standard != "big5" or code[0] < 0xC9)


for face in ["Regular", "Bold"]:
    cut_lato(face, CHARACTERS).save(here / f"{face.lower()}.ttf")

scripts = here / "scripts"
scripts.mkdir(exist_ok=True)
cut_lato("Regular", [0x20, *range(0x370, 0x400), *range(0x1F00, 0x2000)]).save(scripts / "Greek.ttf")
for script, (first, last) in SCRIPTS.items():
    cut(f"NotoSans{script}-Regular.ttf", [*JOINERS, *range(first, last + 1)], ["*"]).save(scripts / f"{script}.ttf")

# Chinese has 90,000 letters: the common ones, those of Japan, and some that are common in names alone.
NAMES = "玥喆堃镕祎翀珺璟旸珅甯燚犇垚赟骉嫄頔煊炘晞琎瑄昇玙昳珮琤瑀翃棽婳姵妤"
STANDARDS = ["gb2312", "big5", "cp932"]
EAST_ASIAN = {
    "Han": [code for code in range(0x4E00, 0xA000) if any(has_code(chr(code), one) for one in STANDARDS)],
    "Hangul": range(0xAC00, 0xD7A4),
    "Hiragana": range(0x3041, 0x30A0),
    "Katakana": [*range(0x30A1, 0x3100), *range(0xFF66, 0xFFA0)],
}
SIGNS = [0x20, *range(0x3000, 0x3020), 0x30FB, 0x30FC, *range(0xFF00, 0xFF20)]
for script, letters in EAST_ASIAN.items():
    names = map(ord, NAMES) if script == "Han" else []
    cut("DroidSansFallback.ttf", [*SIGNS, *names, *letters], []).save(scripts / f"{script}.ttf")
