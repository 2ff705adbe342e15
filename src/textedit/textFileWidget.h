#pragma once

#include <QWidget>

#include <memory>

class QListWidgetItem;
class textEdit;
namespace Ui {
class textFileWidgetDialog;
}

// The documents of a text editor in their order: bold the one that is shown, in italics those with unsaved changes. A
// click shows a document.
class textFileWidget : public QWidget {
    Q_OBJECT

 public:
    explicit textFileWidget(textEdit* window);
    ~textFileWidget() override;

 signals:
    void setFile(int i);

 public slots:
    void updateFiles();
    void fileClicked(QListWidgetItem* item);

 protected:
    void enterEvent(QEnterEvent* e) override;
    void contextMenuEvent(QContextMenuEvent* e) override;

 private:
    std::unique_ptr<Ui::textFileWidgetDialog> form;
    textEdit* textEditWindow;
};
