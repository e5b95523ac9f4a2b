"""Makes this folder's two font files from the full ones: python3 subset.py <folder with Lato-*.ttf>

Needs the package "fonttools". The licence reserves the original's name, so the cut-down files carry another one
inside; the app registers them under its own family names in any case.
"""

import sys
from pathlib import Path

from fontTools import subset
from fontTools.ttLib import TTFont

# Latin with all of Europe and Vietnam, Cyrillic, punctuation, raised and lowered digits, currencies, arrows, signs.
RANGES = [(0x20, 0x24F), (0x2B0, 0x36F), (0x400, 0x4FF), (0x1E00, 0x1EFF), (0x2000, 0x215F), (0x2190, 0x2265)]
CHARACTERS = [code for first, last in RANGES for code in range(first, last + 1)]

here = Path(__file__).parent
for face in ["Regular", "Bold"]:
    font = TTFont(Path(sys.argv[1]) / f"Lato-{face}.ttf")
    options = subset.Options(hinting=False, legacy_kern=False, name_IDs=["*"], notdef_outline=True)
    options.layout_features = ["ccmp", "locl", "mark", "mkmk", "kern", "liga", "lnum", "tnum", "pnum"]
    options.drop_tables += ["kern"]
    subsetter = subset.Subsetter(options)
    subsetter.populate(unicodes=CHARACTERS)
    subsetter.subset(font)
    for record in list(font["name"].names):
        own = {1: "Tillora Text", 3: f"Tillora Text {face}", 4: f"Tillora Text {face}", 6: f"TilloraText-{face}"}
        if record.nameID in own:
            record.string = own[record.nameID]
        elif record.nameID in (7, 10) or record.nameID > 14:
            font["name"].names.remove(record)
    font.save(here / f"{face.lower()}.ttf")
