"""Makes the app's four font files from two free type families.

Needs fontTools and brotli (Debian: python3-fonttools python3-brotli) and the unpacked npm packages
@expo-google-fonts/golos-text and @expo-google-fonts/source-serif-4, both 0.4.2:

    python3 design/fonts/makeFonts.py FOLDER_WITH_BOTH_PACKAGES

Phones get TrueType files under src/assets/fonts, browsers the same glyphs as WOFF2 under
public/fonts. File name, family name and PostScript name are one, because Android finds a font by
the first and iOS by the last.
"""

import sys
from pathlib import Path

from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

ROOT = Path(__file__).resolve().parents[2]

FACES = {
    "KumraTextSansSHORT-Regular": "golos-text/400Regular/GolosText_400Regular.ttf",
    "KumraTextSansSHORT-Bold": "golos-text/700Bold/GolosText_700Bold.ttf",
    "KumraDisplaySerifWebSHORT-Reg": "source-serif-4/400Regular/SourceSerif4_400Regular.ttf",
    "KumraDisplaySerifWebSHORT-Bold": "source-serif-4/700Bold/SourceSerif4_700Bold.ttf",
}

TITLES = [
    *range(0x20, 0x7F), *range(0xA0, 0x100), *range(0x400, 0x460),
    *range(0x2002, 0x200C), *range(0x2010, 0x2016), *range(0x2018, 0x201F), *range(0x2190, 0x2194),
    0x2022, 0x2026, 0x202F, 0x2030, 0x2032, 0x2033, 0x2039, 0x203A, 0x20AC, 0x20BD, 0x2116, 0x2122,
    0x2212, 0x2248, 0x2260, 0x2264, 0x2265,
]  # fmt: skip
# Clients' names bring the letters of many languages.
TEXT = [*TITLES, *range(0x100, 0x180), *range(0x460, 0x500)]

HYPHEN, HYPHEN_WITHOUT_BREAK = 0x2D, 0x2011


def make(name: str, source: Path) -> None:
    font = TTFont(source)
    for table in font["cmap"].tables:
        if table.isUnicode():
            table.cmap.setdefault(HYPHEN_WITHOUT_BREAK, table.cmap[HYPHEN])

    options = Options()
    options.layout_features = ["kern", "mark", "mkmk", "ccmp", "locl"]
    options.name_IDs = [0, 1, 2, 4, 6, 13, 14]
    subsetter = Subsetter(options)
    subsetter.populate(unicodes=TEXT if "Text" in name else TITLES)
    subsetter.subset(font)

    for record in font["name"].names:
        if record.nameID in (1, 4, 6):
            record.string = name
        elif record.nameID == 2:
            record.string = "Regular"

    font.save(ROOT / "src/assets/fonts" / f"{name}.ttf")
    font.flavor = "woff2"
    font.save(ROOT / "public/fonts" / f"{name}.woff2")


for face_name, file in FACES.items():
    make(face_name, Path(sys.argv[1]) / file)
