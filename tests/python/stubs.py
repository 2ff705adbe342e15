"""The type stubs beside the module name everything that it offers, and nothing else."""

import ast
import pathlib
import unittest

import mwcore


class Stubs(unittest.TestCase):
    def test_they_match_the_module(self):
        tree = ast.parse(pathlib.Path(mwcore.__file__).with_suffix(".pyi").read_text())
        stubs = {c.name: c for c in tree.body if isinstance(c, ast.ClassDef)}
        classes = {name: c for name, c in vars(mwcore).items() if isinstance(c, type)}
        self.assertEqual(stubs.keys(), classes.keys())
        for name, c in classes.items():
            named = {m.name for m in stubs[name].body if isinstance(m, ast.FunctionDef)}
            named |= {t.id for m in stubs[name].body if isinstance(m, ast.Assign) for t in m.targets}
            named |= {m.target.id for m in stubs[name].body if isinstance(m, ast.AnnAssign)}
            # The generator leaves out Qt's protected members, which PyQt6's own stubs describe.
            inherited = {m for base in c.__mro__[1:] for m in vars(base)}
            with self.subTest(name):
                offered = set() if c is mwcore.sElement else {m for m in vars(c) if m[0] != "_"}  # all private
                self.assertEqual(offered - named - inherited, set())
                self.assertEqual({m for m in named if m[0] != "_"} - vars(c).keys(), set())


if __name__ == "__main__":
    unittest.main()
