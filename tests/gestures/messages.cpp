#include "app/project.h"
#include "app/statusMessages.h"
#include "hand.h"

// What the status line says can be read.

namespace {

template <class window>
void answersStay(window* w, const char* command, const std::string& answer) {
    hand user(w);
    user(command);
    EXPECT_EQ(user.status(), answer);
    user("o10,10 Alt+F Esc o0,0");
    EXPECT_EQ(user.status(), answer) << "neither the pointer nor a menu takes it away";
    w->messages->wasRead();
    EXPECT_EQ(user.status(), answer);
    user("o10,10");
    EXPECT_EQ(user.status(), "") << "now the coordinates have their place again";
    delete w;
}

TEST(messages, stayUntilTheyWereRead) {
    answersStay(project::newRazive(viewModeType::full), "F9", "Nothing selected!");
}

TEST(messages, nameFilesWithoutTheirFolders) {
    const QPointer<razive> window = project::newRazive(viewModeType::full);
    hand user(window);
    const QString folder = "/home/ann/my projects/sensor-2026/layouts/";
    const auto say = [&](const QString& text) {
        emit window->drawing->message(text);
        EXPECT_EQ(window->statusBar()->toolTip(), text);
        return user.status();
    };
    EXPECT_EQ(say("File " + folder + "chip.gds saved."), "File chip.gds saved.");
    EXPECT_EQ(say("File " + folder + "chip.gds saved with 1/2 of it"), "File chip.gds saved with 1/2 of it");
    EXPECT_EQ(say("\"" + folder + "a b.gds\" and " + folder + "c.gds, 1/2 of it"), "\"a b.gds\" and c.gds, 1/2 of it");
    EXPECT_EQ(say("no macro: it has no #!/usr/bin/razive"), "no macro: it has no #!/usr/bin/razive");
    const std::string cut = say("File " + QString(500, 'x') + ".gds saved.");
    EXPECT_TRUE(cut.starts_with("File xx") && cut.ends_with("xx.gds saved.")) << cut;
    delete window;
}

}  // namespace
