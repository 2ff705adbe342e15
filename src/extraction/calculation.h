/*
 * Runs the calculations of the extraction pages in a thread of their own and helps to show their
 * results. A page's button calls startOrEnd, which either interrupts the calculation or calls the
 * page's start method; that one ends in startCalculation. The thread works on a copy of the model,
 * and its end comes back to the page as a queued signal.
 */
#pragma once

#include "app/helpWindow.h"
#include "app/widgets/singleToolButton.h"
#include "app/widgets/timewidget.h"
#include "extraction/extractionModule.h"
#include "extraction/extractionThread.h"
#include "layers/layersOfDesign.h"
#include "layoutwindow/razive.h"

#include <QPushButton>
#include <QTableWidget>

// What the pages of the extraction tool share.

template <typename Model>
void extractionModule::startOrEnd(const std::unique_ptr<extractionThread<Model>>& thread,
                                  void (extractionModule::*start)()) {
    thread && thread->isPending ? thread->requestInterruption() : (this->*start)();
}

template <typename Model, typename Slot>
bool extractionModule::startCalculation(std::unique_ptr<extractionThread<Model>>& thread, QPushButton* button,
                                        std::function<void(Model&)> work, Slot finished) {
    // Thread and connections are made once, so button and slot of the first call hold for all
    // later ones. The button's text is read here, before it turns into "Abort".
    if (!thread) {
        thread = std::make_unique<extractionThread<Model>>();
        const auto tell = [=, this, done = thread.get(), start = button->text()] {
            button->setText(start);
            if (!done->failure.isEmpty()) raziveWindow->showStatus(done->failure);
            if (done->isEnded) raziveWindow->showStatus(razive::tr("Aborted."));
        };
        // The page's slot is connected first and so runs before tell, whose message about a
        // failure or an end thus comes last.
        connect(thread.get(), &QThread::finished, this, finished, Qt::QueuedConnection);
        connect(thread.get(), &QThread::finished, this, tell, Qt::QueuedConnection);
    }
    if (thread->isPending) return false;
    // Stays set until the page's slot has taken the result, as updateCResults does; until then a
    // new start is refused and the model isn't overwritten.
    thread->isPending = true;
    thread->model = *this;
    thread->work = [own = &design(), work = std::move(work)](Model& model) {
        const layersOfDesign::forRun layers(own);
        work(model);
    };
    thread->start(QThread::InheritPriority);
    button->setText(timewidget::tr("Abort"));
    return true;
}

inline void setHelp(singleToolButton* button, int topic, int tip) {
    button->setHelpText(helpText(topic));
    if (tip) button->setToolTip(helpWindow::getMenuname(helpText(tip)));
}

struct resultUnit {
    double above;  // values below it have the unit before
    const char* name;
    double factor;
};

// The units must be sorted by rising limits: the last one whose limit is exceeded wins, and the
// first one if none is.
template <std::size_t n>
const resultUnit& unitFor(const resultUnit (&units)[n], double largest) {
    const resultUnit* unit = units;
    for (const resultUnit& u : units)
        if (largest > u.above) unit = &u;
    return *unit;
}

// A matrix between conductors, their names in front and above. A cell without a value stays empty.
void showMatrix(QTableWidget* table, const QStringList& names, const std::function<double(int, int)>& value);
