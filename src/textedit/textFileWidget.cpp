/*
 * Lists the documents of an editor window, the shown one in bold and wide letters and those with
 * unsaved changes in italics. The list is built anew at each updateRequest of the window. A click
 * sends the number stored in the item to textEdit::setFile().
 */
#include "textedit/textFileWidget.h"

#include "app/mouseWidget.h"
#include "app/shownText.h"
#include "textedit/textDisplay.h"
#include "textedit/textEdit.h"
#include "ui_textFileWidgetDialog.h"

textFileWidget::textFileWidget(textEdit* window) : form(new Ui::textFileWidgetDialog), textEditWindow(window) {
    form->setupUi(this);
    setMinimumSize(101, 150);
    setMaximumSize(200, 1400);
    setSizePolicy(QSizePolicy::MinimumExpanding, QSizePolicy::MinimumExpanding);
    connect(this, &textFileWidget::setFile, window, &textEdit::setFile);
    connect(form->fileList, &QListWidget::itemClicked, this, &textFileWidget::fileClicked);
    // Queued, so the list isn't cleared while a click on one of its items is still being handled.
    connect(window, &textEdit::updateRequest, this, &textFileWidget::updateFiles, Qt::QueuedConnection);
    // Reads the window's documents at once, so the window must have made their stack before this
    // list, as textEdit's constructor does.
    updateFiles();
}

textFileWidget::~textFileWidget() = default;

static QString label(const textDisplay* document) {
    // A title goes before the file's name, which is shown without its directory: "/a/b.txt" as
    // "b.txt".
    if (!document->title.isEmpty()) return document->title;
    return document->fileName.isEmpty() ? "noname" : QFileInfo(document->fileName).fileName();
}

void textFileWidget::updateFiles() {
    form->fileList->clear();
    for (int i = 0; i < textEditWindow->countFiles(); i++) {
        auto* document = static_cast<textDisplay*>(textEditWindow->documents->widget(i));
        QFont font;
        if (document == textEditWindow->drawing) {
            font.setBold(true);
            font.setStretch(120);
        }
        font.setItalic(document->modified());

        auto* item = new QListWidgetItem(label(document));
        item->setToolTip(asTip(document->fileName));
        item->setFont(font);
        // The place in the stack at this moment; it holds until documents are added or removed,
        // and then the list must be built again.
        item->setData(Qt::UserRole, i);
        form->fileList->addItem(item);
    }
}

void textFileWidget::fileClicked(QListWidgetItem* item) { emit setFile(item->data(Qt::UserRole).toInt()); }

void textFileWidget::enterEvent(QEnterEvent* e) {
    mouseWidget::set(helpText(409));
    QWidget::enterEvent(e);
}

// Without a modifier key the list has a menu of its own, which is empty.
void textFileWidget::contextMenuEvent(QContextMenuEvent* e) {
    // With a modifier key the event is ignored, and Qt offers it to the parent widget.
    e->setAccepted(QApplication::keyboardModifiers() == Qt::NoModifier);
}

#include "moc_textFileWidget.cpp"
