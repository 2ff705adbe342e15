/*
 * Checks that names containing markup appear literally in labels, message boxes and tips, while
 * labels that ask for rich text or come from a script keep their formatting.
 */
#include "app/shownText.h"

#include "dialogs/messageBox.h"

#include <QLabel>
#include <QTextDocument>

#include <gtest/gtest.h>

static const QString name = "<b>cell</b> <img src=/dev/zero>";

TEST(ShownText, LabelsOfTheProgramShowItAsItIs) {
    struct scriptLabel : QLabel {  // as PyQt makes them
        using QLabel::QLabel;
    };
    QWidget window;
    auto *own = new QLabel(name, &window), *rich = new QLabel("<b>title</b>", &window);
    auto* ofScript = new scriptLabel("<b>title</b>", &window);
    rich->setTextFormat(Qt::RichText);
    window.show();
    EXPECT_EQ(own->textFormat(), Qt::PlainText);
    EXPECT_EQ(rich->textFormat(), Qt::RichText);
    EXPECT_EQ(ofScript->textFormat(), Qt::AutoText);
    EXPECT_EQ(messageBox(QMessageBox::Information, "", name).textFormat(), Qt::PlainText);
}

TEST(ShownText, TipsShowItAsItIs) {
    QTextDocument shown;
    // A round trip: the tip is parsed as HTML, and its plain text must equal the name, tags
    // included.
    shown.setHtml(asTip(name));
    EXPECT_EQ(shown.toPlainText(), name);
    // Nothing here reads as a tag, so escaping would make "&lt;" visible.
    EXPECT_EQ(asTip("a < b & c"), "a < b & c") << "which is no markup";
}
