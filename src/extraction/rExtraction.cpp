/*
 * Shows a picture of a field with its strongest and weakest values in a modal dialog that lives as
 * long as exec() runs. The button for saving stays hidden until displayAll puts it in the place of
 * the other one.
 */
#include "extraction/rExtraction.h"

#include "dialogs/messageBox.h"
#include "fileio/filedialog.h"
#include "setup/saveWhole.h"

void rExtraction::dialog(QImage* field, double strongest, double weakest, QWidget* parent) {
    rExtraction(*field, strongest, weakest, parent).exec();
}

rExtraction::rExtraction(const QImage& field, double strongest, double weakest, QWidget* parent)
    : QDialog(parent), picture(field) {
    setupUi(this);
    image->setPixmap(QPixmap::fromImage(field));
    eMax->setText(QString::number(strongest, 'g', 3));
    eMin->setText(QString::number(weakest, 'g', 3));
    save->hide();
    connect(fullDisplay, &QToolButton::clicked, this, &rExtraction::displayAll);
    connect(save, &QToolButton::clicked, this, &rExtraction::doSave);
    setGeometry(parent->x() + 100, parent->y() + 100, field.width() + 200, field.height() + 90);
}

void rExtraction::displayAll() {
    fullDisplay->hide();
    save->show();
}

void rExtraction::doSave() {
    // This only tells exec() to end. The dialog exists until the slot returns, so the picture can
    // still be written, while a warning needs the parent as its window.
    accept();
    hide();
    const QString file = filedialog::getImageFileName(tr("R Extraction"));
    if (file.isEmpty()) return;
    QString reason = filedialog::noPicture(file);
    // A null reason means no objection: the file is written only then, and saveWhole's answer
    // takes its place.
    if (reason.isNull()) reason = saveWhole(file, picture, filedialog::imageFormat(file));
    if (!reason.isNull())
        messageBox::warning(parentWidget(), tr("R Extraction"), tr("The picture could not be saved.") + '\n' + reason);
}

#include "moc_rExtraction.cpp"
