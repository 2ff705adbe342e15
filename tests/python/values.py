"""The value types of the module, without an application object and without a display."""

import copy
import pickle
import unittest

import mwcore
from PyQt6.QtCore import QPoint
from PyQt6.QtGui import QPolygon


class Values(unittest.TestCase):
    def test_point_is_a_qpoint(self):
        p = mwcore.point(3, 4)
        p.setY(7)
        self.assertEqual((p.x(), p.y()), (3, 7))
        self.assertEqual(QPoint(1, 1) + p, QPoint(4, 8))

    def test_rect_measures_plain_differences(self):
        r = mwcore.rect()
        self.assertEqual((r.width(), r.height()), (-1, -1))
        r.set(0, 0, 10, 20)
        self.assertEqual((r.left(), r.bottom(), r.right(), r.top()), (0, 0, 10, 20))
        self.assertEqual((r.width(), r.height()), (10, -20))
        r.set(mwcore.point(1, 2), mwcore.point(3, 4))
        self.assertEqual((r.left(), r.bottom(), r.right(), r.top()), (1, 2, 3, 4))

    def test_strans(self):
        t = mwcore.strans()
        t.rotate(90)
        self.assertEqual(t.getAngle(), 270)
        t.toggleMirror_x()
        t.rotate(90)
        self.assertEqual(t.getAngle(), 0)

    def test_point_array_copies_and_keeps_to_its_points(self):
        a = mwcore.pointArray(3)
        a.attach(5, 6)
        b = mwcore.pointArray(a)
        b.set(0, 7, 8)
        self.assertEqual((a.size(), a.point(3), a.point(0), b.point(0)), (4, QPoint(5, 6), QPoint(0, 0), QPoint(7, 8)))
        for call in (lambda: a.point(4), lambda: a.set(-1, 0, 0), lambda: a.insert(5, QPoint(0, 0))):
            self.assertRaises(IndexError, call)
        for size in (-1, 2147483647):
            self.assertRaises(ValueError, a.resize, size)
            self.assertRaises(ValueError, mwcore.pointArray, size)
        self.assertEqual(a.size(), 4)
        corners = [QPoint(1, 2), mwcore.point(3, 4)]
        for points in (corners, tuple(corners), (p for p in corners), QPolygon(corners)):
            self.assertEqual(list(mwcore.pointArray(points)), corners)
        for points in ("ab", [1, 2], 2.5):
            self.assertRaises(TypeError, mwcore.pointArray, points)

    def test_a_point_outlives_its_list(self):
        corners = [QPoint(n, n) for n in range(20)]
        self.assertEqual([mwcore.pointArray([p, p, p])[0] for p in corners], corners)
        self.assertEqual([mwcore.pointArray([p, p, p]).first() for p in corners], corners)
        a = mwcore.pointArray(corners)
        a[-1] = QPoint(7, 8)
        del a[1]
        a.remove(0, 2)
        a.replace(0, QPoint(5, 6))
        self.assertEqual((a.at(0), a.last(), len(a), list(a[1:3])), (QPoint(5, 6), QPoint(7, 8), 17, corners[4:6]))

    def test_what_is_not_in_a_list_is_refused(self):
        a = mwcore.pointArray()
        for call, *arguments in (a.first,), (a.last,), (a.at, 0), (a.__getitem__, -1), (a.remove, 0), (a.replace, 0, QPoint()):
            self.assertRaises(IndexError, call, *arguments)

    def test_values_are_copied_and_pickled(self):
        r, a = mwcore.rect(), mwcore.pointArray(1)
        r.set(1, 2, 30, 40)
        a.set(0, 7, 8)
        for again in (copy.copy, copy.deepcopy, lambda value: pickle.loads(pickle.dumps(value))):
            self.assertEqual(again(mwcore.point(3, 4)), QPoint(3, 4))
            self.assertEqual((again(r).left(), again(r).top(), again(r).width()), (1, 40, 29))
            self.assertEqual((again(a).size(), again(a).point(0)), (1, QPoint(7, 8)))

    def test_texts_are_joined_and_lists_walked(self):
        names = mwcore.stringList()
        for name in "ab":
            names.append(name)
        self.assertEqual([str(n + "!") for n in names], ["a!", "b!"])
        self.assertEqual((names[0], names[-1], "b" in names, "c" in names), ("a", "b", True, False))
        self.assertRaises(IndexError, lambda: names[2])

    def test_string_takes_and_gives_text(self):
        s = mwcore.string("w=2u l=1u")
        self.assertEqual(str(s.parameter("w")), "2u")
        self.assertEqual(s.parameter("l").toDoubleFromEng(), 1e-6)
        self.assertEqual(s.replace("2u", "3u"), "w=3u l=1u")
        self.assertEqual(s, "w=3u l=1u")
        self.assertEqual(mwcore.string().setNum(2.5, 3), "2.500")
        self.assertRaises(TypeError, s.contains, 3)

    def test_string_list(self):
        names = mwcore.stringList()
        for name in ("a", "b", "a"):
            names.append(name)
        self.assertEqual((names.indexOf("b"), names.removeAll("a"), names.size()), (1, 2, 1))
        self.assertRaises(IndexError, names.at, 1)


if __name__ == "__main__":
    unittest.main()
