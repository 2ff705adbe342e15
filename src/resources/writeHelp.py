"""Writes the help pages: one for each help topic and each drawing mode, named after its title, and the start page.

    writeHelp.py commandTable.cpp topicTable.cpp help.txt pages translation folder
                                                                     (the folder stands beside the one with the icons)

The folder "pages" has those that need more than a sentence, as Page.language.html. Texts of the program stand in braces
there, as in the source: the reader sees them as his program shows them. The English one names other pages that say the
same, in a comment below its title.
"""
import html
import re
import shutil
import sys
from pathlib import Path
from xml.etree import ElementTree

frame = """<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>{title}</title><style>
body {{ font: 16px/1.5 sans-serif; max-width: 42em; margin: 3em auto; padding: 0 1em; color: #2c3540; background: #fdfdfd }}
h1 {{ font-size: 1.5em }} a {{ color: #2f76b8 }} img {{ width: 32px; vertical-align: middle; margin-right: .4em }}
img[src^=pictures] {{ width: auto; max-width: 100% }} li {{ margin: .3em 0 }}
td {{ padding: .2em 1.5em .2em 0; vertical-align: top }} td:first-child {{ color: #647a94 }} ul {{ columns: 2; list-style: none; padding: 0 }}
@media (prefers-color-scheme: dark) {{ body {{ color: #d5dae0; background: #24272b }} a {{ color: #7db4e8 }} }}
</style></head><body>
<h1>{title}</h1>
{body}
<p><a href="{start}.html">{all_pages}</a></p>
</body></html>
"""

# What the start page says first, and the link to it.
start_texts = {
    "en": ("Maskwerk edits the layouts of integrated circuits and photomasks.", "All pages"),
    "de": ("Mit Maskwerk entstehen Layouts von integrierten Schaltungen und Fotomasken.", "Alle Seiten"),
    "fr": ("Maskwerk édite les layouts de circuits intégrés et de photomasques.", "Toutes les pages"),
    "ja": ("Maskwerk は集積回路とフォトマスクのレイアウトを編集します。", "すべてのページ"),
    "ru": ("Maskwerk редактирует топологии интегральных схем и фотошаблонов.", "Все страницы"),
}

# What a beginner needs. The start page has these first, then the others.
first_pages = ["FirstLayout", "SetBoxMode", "DefaultMode", "LayerButtons", "SetGrid", "SetCellReferenceMode", "EditMode", "SaveAs",
               "DRCSetup", "LVS"]


def page_name(title):
    title = title[:1].upper() + title[1:]
    title = re.sub(r"(?<= )(\S)", lambda m: m[1].upper(), title)
    return re.sub(r"[./: \\]", "", title)


def read_tables(files):
    string = r'"((?:[^"\\]|\\.)*)"'
    source = "".join(open(file, encoding="utf-8").read() for file in files)
    topics, modes = source.split("static constexpr modeRow", 1)
    row = rf"\{{(\d+), (?:dots\()?{string}\)?, {string}, (?:{string}|(QKeySequence::\w+)), {string}(?:, (-?\d+))?(?:, {string})?\}}"
    plain = lambda text: (text or "").replace("\\\\", "\\").replace('\\"', '"')
    for number, menu, icon, key, standard, title, mode, page in sorted(re.findall(row, topics), key=lambda r: int(r[0])):
        yield dict(number=int(number), menu=plain(menu), icon=icon, mode=int(mode or -1), title=plain(title or page),
                   key=plain(key) or standard.removeprefix("QKeySequence::") and "of the system")
    for mode, title in re.findall(rf"\{{(\d+), {string}\}}", modes):
        yield dict(number=None, mode=int(mode), title=plain(title))


def topic_page(topic, text):
    icon = f'<img src="../icons/{topic["icon"].replace(".png", "@2x.png")}" alt="">' if topic["icon"] else ""
    other_name = topic["menu"] if first_line(topic["menu"]).lower() != topic["title"].lower() else ""
    facts = [("Command", other_name), ("Short key", topic["key"])]
    rows = "".join(f"<tr><td>{name}</td><td>{html.escape(value)}</td></tr>" for name, value in facts if value)
    return f"<p>{icon}{html.escape(text)}</p>\n<table>{rows}</table>"


def first_line(text):
    return (text or "").split("\n")[0].removesuffix("...")


def program_texts(translation, language):
    """What the program shows for a text of its source; each catalogue has the English ones. It names the menus first."""
    found = {}
    for message in ElementTree.parse(f"{translation}/razive_{'de' if language == 'en' else language}.ts").iter("message"):
        source = first_line(message.findtext("source"))
        found.setdefault(source, language != "en" and first_line(message.findtext("translation")) or source)
    return found


def written_pages(folder, translation):
    """By language, then by name: title and body. And the pages that say the same as another one, by name."""
    pages, same = {}, {}
    for file in sorted(Path(folder).glob("*.html")):
        name, language = file.stem.split(".")
        text = file.read_text(encoding="utf-8")
        others = re.search("\n<!-- also (.*) -->", text)
        if others:
            same.update(dict.fromkeys(others[1].split(), name))
            text = text.replace(others[0], "")
        pages.setdefault(language, {})[name] = text
    for language, written in pages.items():
        shown = program_texts(translation, language)
        for name, text in written.items():
            for unknown in set(re.findall(r"\{(.+?)\}", text)) - set(shown):
                print(f'{name}.{language}.html: the program has no text "{unknown}"')
            text = re.sub(r"\{(.+?)\}", lambda m: f"<b>{html.escape(shown.get(m[1], m[1]))}</b>", text)
            text = re.sub("%[0-9]", "…", text)  # stands for names
            if language != "en":
                text = re.sub(rf'href="({"|".join(written)})\.html"', rf'href="\1.{language}.html"', text)
            written[name] = re.fullmatch(r"<h1>(.*?)</h1>\n(.*)", text, re.S).groups()
    return pages, same


def main(commands, topics, texts, written, translation, folder):
    says = dict(re.findall(r"^(\d+) (.*)$", open(texts, encoding="utf-8").read(), re.M))
    pages, modes = {}, {}
    for row in read_tables([commands, topics]):
        if row["number"] is not None:
            body = topic_page(row, says.get(str(row["number"]), ""))
            modes.setdefault(row["mode"], body)
        else:
            command = next((pages[page_name(t)][1] for t in ("Set " + row["title"], row["title"].removesuffix(" Mode"))
                            if page_name(t) in pages), "")
            body = modes.get(row["mode"], command)
        if row["title"]:
            pages.setdefault(page_name(row["title"]), (row["title"], body))
    general = "<p>A click on a menu entry in the What's This mode opens the page of that entry.</p>"
    pages["CategoryFeature"] = ("Menus", general)
    pages["FeatureRequest"] = ("Feature Request", "<p>Tell the people who gave you this program what you miss.</p>")
    own_pages, same = written_pages(written, translation)
    for name in same:
        del pages[name]
    shutil.copytree(f"{written}/pictures", f"{folder}/pictures", dirs_exist_ok=True)
    pages.update(own_pages["en"])
    links = "".join(f'<li><a href="{html.escape(name)}.html">{html.escape(title)}</a></li>'
                    for name, (title, _) in sorted(pages.items(), key=lambda p: p[1][0].lower())
                    if name not in own_pages["en"])  # they stand above
    for language, own in own_pages.items():
        end = "" if language == "en" else f".{language}"
        first = "".join(f'<p><a href="{name}{end}.html">{title}</a></p>'
                        for name, (title, _) in sorted(own.items(), key=lambda p: [*first_pages, p[0]].index(p[0])))
        pages.update({name + end: page for name, page in own.items()})
        pages["Maskwerk" + end] = ("Maskwerk", f"<p>{start_texts[language][0]}</p>\n{first}\n<ul>{links}</ul>")
    pages["index"] = pages["Maskwerk"]
    for other, name in same.items():
        pages.update({other + page[len(name):]: pages[page] for page in list(pages) if page.partition(".")[0] == name})
    for name, (title, body) in pages.items():
        language = name.partition(".")[2] or "en"
        with open(f"{folder}/{name}.html", "w", encoding="utf-8") as out:
            out.write(frame.format(title=html.escape(title), body=body, start="Maskwerk" + name[len(name.partition(".")[0]):],
                                   all_pages=start_texts[language][1]))


if __name__ == "__main__":
    main(*sys.argv[1:])
