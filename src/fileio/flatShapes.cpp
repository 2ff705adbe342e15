/*
 * Counts the shapes below the shown cell first, so that a design too large is refused before the
 * callback has run once, then hands them over one by one.
 */
#include "fileio/flatShapes.h"

#include "database/cell.h"
#include "database/elementIterator.h"
#include "design/layoutDesign.h"
#include "fileio/copyBudget.h"
#include "fileio/fileFailure.h"
#include "fileio/loadProgress.h"

#include <QCoreApplication>

void eachFlatShape(layoutDesign* design, const std::function<void(elementIterator&)>& use) {
    constexpr int bytesOfShape = 100;
    QPoint lower, upper;
    unsigned long long count = 0;
    design->shownCell()->paintInfoGet(&lower, &upper, &count);
    if (count > 500'000'000 || !copyBudget().grant(double(count), bytesOfShape))
        throw fileFailure(QCoreApplication::translate("flatShapes", "The design has too many shapes for a flat file."));
    elementIterator shapes(design->shownCell(), elementIterator::iterateAll);
    for (int n = 1; shapes.next(); ++n) {
        // An abort is noticed at every 5000th shape, so use() may already have had thousands.
        if (n % 5000 == 0) loadProgress::endWhenAborted();
        use(shapes);
    }
}
