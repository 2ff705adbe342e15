#pragma once

#include <QPainterPath>
#include <QRawFont>

#include <cmath>

// What the letters of a text in the program's own font cover, by the outline that Qt gives of them. Outlines and holes
// run against each other there.
inline double letterArea(const QString& text, int size) {
    constexpr int fine = 2048;
    const QRawFont font(QStringLiteral(":/font0"), fine, QFont::PreferNoHinting);
    double area = 0;
    for (quint32 glyph : font.glyphIndexesForString(text))
        for (const QPolygonF& ring : font.pathForGlyph(glyph).toSubpathPolygons())
            for (qsizetype i = 1; i < ring.size(); i++)
                area += (ring[i - 1].x() * ring[i].y() - ring[i].x() * ring[i - 1].y()) / 2;
    const double scale = size * 1.09 / font.ascent();  // as tall as the program draws them
    return std::abs(area) * scale * scale;
}
