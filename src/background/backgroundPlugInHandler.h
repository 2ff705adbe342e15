#pragma once

#include <QObject>
#include <QString>

#include <memory>

class backgroundPicture;
class backgroundPlugIn;

// A library in use for one picture. Copies of the picture share it; it ends with the last of them. It lives on the GUI
// thread, and so does everything that it calls. Pictures of the same file share the library's object, which runs while
// one of them shows.
class backgroundPlugInHandler : public QObject {
    Q_OBJECT

 public:
    // Null when the file is no such library. Any thread, but none that holds a lock which the GUI thread may want.
    static std::shared_ptr<backgroundPlugInHandler> load(const QString& fileName);

    // Starts or stops the plug-in, and hands a new image and placement to the picture. At every repaint.
    void process(backgroundPicture* picture, bool shown);

 signals:
    void updateDrawing();  // there is a new image

 private slots:
    void imageUpdateRequest();
    void posUpdateRequest() { posPending = true; }

 private:
    struct library;
    explicit backgroundPlugInHandler(std::shared_ptr<library> used);
    ~backgroundPlugInHandler() override;
    static backgroundPlugInHandler* open(const QString& fileName);
    void run(bool on);

    const std::shared_ptr<library> used;
    bool running = false;
    bool imagePending = true;
    bool posPending = false;
};
