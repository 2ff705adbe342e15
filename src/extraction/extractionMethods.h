#pragma once

#include "extraction/extractionMethodCore.h"
#include "extraction/fastResistance.h"

#include <optional>

// The ways to find devices. extractionModule names them as the libraries do.

// Bipolar transistors over a buried layer that a deep layer contacts: the collector of a vertical one, the base of a
// lateral one.
class extractionBJT : public extractionMethodCore {
 public:
    using extractionMethodCore::extractionMethodCore;

    void doExtraction() override;

 protected:
    // Finds the transistors over a buried shape, whose contact is known.
    virtual void findOver(element* buried, QPoint contact) = 0;
    // The part of a well beside the diffusion, and the point of its contact. Null: it has none.
    element* contactedWell(element* well, QPoint* point);
    void placeTransistor(QPoint first, QPoint second, QPoint third);

    cell* regions = nullptr;  // the buried, deep, well and diffusion regions that belong together, and on the contact
                              // layer the wells without the diffusion
    int burriedLayer = -1, contactLayer = -1, deepLayer = -1, wellLayer = -1, diffusionLayer = -1;
};

class extractionBJTvertical : public extractionBJT {
 public:
    using extractionBJT::extractionBJT;

 protected:
    void findOver(element* buried, QPoint contact) override;
};

class extractionBJTlateral : public extractionBJT {
 public:
    using extractionBJT::extractionBJT;

 protected:
    void findOver(element* buried, QPoint contact) override;
};

// Capacitors wherever two layers overlap.
class extractionCapParallelPlate : public extractionMethodCore {
 public:
    using extractionMethodCore::extractionMethodCore;

    void doExtraction() override;
    scope comparable() const override { return theEarlier; }  // new ones are wires that cross
};

// A capacitor from each node of the layout to ground.
class extractionCapNodeToGround : public extractionMethodCore {
 public:
    using extractionMethodCore::extractionMethodCore;

    scope comparable() const override { return nothing; }  // each wire changes them

    void doExtraction() override;
};

// MOS transistors: gates that lie between two pieces of diffusion.
class extractionMOSdefault : public extractionMethodCore {
 public:
    using extractionMethodCore::extractionMethodCore;

    void doExtraction() override;
    bool isOfShapes() const override { return true; }
    company around(int found, QPoint port) override;
    int endsWithoutContact(int found) override;
    pointArray sidesOf(int found) override;
    bool isBetween(int found, const pointArray& sides) override;
    bool mayConduct(int unclear) override { return conducts(int(ends.size()) + unclear); }

 private:
    struct piece {  // of the diffusion, once a gate has touched it
        pointArray outline;
        QStringList nodes = {};           // of its contacts, where ports are on the first; an empty one isn't known
        std::optional<QPoint> port = {};  // of earlier transistors, on one without a contact
    };
    void examine(element* gate);
    QStringList nodesOn(element* diffusion);
    QPoint pointInside(const pointArray& outline) const;
    bool isOn(piece& end, const port& p);
    bool hasConnectionsOf(int found, element* earlier) override;
    bool conducts(int found) override;
    std::vector<std::vector<layerShapes::placedNode>> joinedNodes(int found) override;
    std::vector<layerShapes::placedNode> nodesIn(const piece& end);

    int polyLayer = -1, activeLayer = -1, contactLayer = -1;
    cell* diffusion = nullptr;
    std::vector<piece> pieces;
    std::vector<std::vector<int>> ends, unclearEnds;  // the numbers of a transistor's two pieces, or of all at a bend
    std::vector<bool> isIdle;                         // which of all these conduct nothing, once somebody has asked
    void findIdle();
};

// Resistors of a film between contacts.
class extractionRthinFilm : public extractionMethodCore, private fastResistance {
 public:
    using extractionMethodCore::extractionMethodCore;

    void prepare() override;
    void doExtraction() override;

 private:
    struct terminal {
        QString node;
        polygonList contacts;
        QPoint anchor;
    };
    void placeResistors(const pointArray& body, const QList<terminal>& terminals);
    double ohmsBetween(const pointArray& body, const terminal& a, const terminal& b);
    void placeResistor(double ohms, const terminal& a, const terminal& b);

    double sheetResistance = 0;
    int contactLayer = -1;
};
