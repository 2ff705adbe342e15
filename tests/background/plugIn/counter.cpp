/*
 * Serves as a live picture source: start() runs a thread that counts and signals about every 5 ms,
 * listeners fetch the current picture with getImage(), and stop() ends and joins the thread.
 */
#include "background/backgroundPlugIn.h"

#include <QObject>

#include <atomic>
#include <chrono>
#include <thread>

// Counts: each picture is as wide as its number. The pictures come from a thread, as a camera's do.
class counter : public QObject, public backgroundPlugIn {
    Q_OBJECT
    Q_PLUGIN_METADATA(IID backgroundPlugIn_iid)
    Q_INTERFACES(backgroundPlugIn)

 public:
    ~counter() override { stop(); }

    // Needs a stopped source: assigning to a std::thread that is still joinable ends the process.
    void start() override {
        running = true;
        source = std::thread([this] {
            while (running) {
                count++;
                emit imageUpdate();
                std::this_thread::sleep_for(std::chrono::milliseconds(5));
            }
        });
        emit posUpdate();
    }
    void stop() override {
        running = false;
        if (source.joinable()) source.join();
    }
    QImage getImage() override {
        // Widths run from 1 to 1000 and start over: count 999 gives 1000, 1000 gives 1.
        QImage image(count % 1000 + 1, 10, QImage::Format_RGB32);
        image.fill(Qt::red);
        return image;
    }
    void getPos(double* x, double*, double*, double*, double*, double*, double*) override { *x = 4711; }
    QString getName() override { return "counter"; }

 signals:
    void imageUpdate();
    void posUpdate();

 private:
    std::atomic<int> count = 0;
    std::atomic<bool> running = false;
    std::thread source;
};

#include "counter.moc"
