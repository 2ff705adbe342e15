/*
 * Checks the validator for typed lengths in two parts: how many decimals a unit factor calls for,
 * and how texts are judged and corrected. The second part is a table whose rows give a minimum, a
 * number of decimals, the expected state and a list of texts separated by blanks.
 */
#include "dialogs/userunitsValidator.h"

TEST(UserunitsValidator, Decimals) {
    // Factors of zero and below get no decimals.
    const std::pair<double, int> cases[] = {{1, 0}, {0, 0}, {-1, 0}, {0.5, 1}, {0.0254, 2}, {0.001, 3}, {1e-12, 13}};
    for (auto [factor, places] : cases) EXPECT_EQ(userunitsValidator::decimals(factor), places) << factor;
}

TEST(UserunitsValidator, Texts) {
    constexpr auto ok = QValidator::Acceptable, open = QValidator::Intermediate, no = QValidator::Invalid;
    constexpr double none = userunitsValidator::noMinimum;
    // A text is open while more typing can still reach the minimum: with 0.5, "0." may become 0.5,
    // whereas 0.4 can't.
    struct {
        double minimum;
        int places;
        QValidator::State state;
        const char* texts;  // "a>b": a becomes b
    } const cases[] = {
        {none, 3, ok, "- . -. 12345678901 -1234567890 1.234 1. 1e5 1.5e-3 -2e+4 1.23456e2 1e400"},
        {none, 3, ok,
         "1.234000>1.234 1..>1. 1..5>1.5 1,.5>1.5 1,5>1.5 ,5>.5 ,>. 123456789..>123456789. -0,>-0. -0,25>-0.25 -,5>-.5 "
         "1,5e-3>1.5e-3"},
        {none, 3, no, "123456789012 1.2345 0.0005 1.5000000000 1,,5 1.,5 +5 abc 1-5 --1 1.2.3 0x10 -e5 1e5e 1ee"},
        {none, 3, open, "e E5 e- 1e 1e- 1.5e"},
        {none, 0, ok, "5. 5.0>5 5.00>5"},
        {none, 0, no, "5.5"},
        {0, 3, ok, "- -0 1e-3"},
        {0, 3, no, "-5 -1e2"},
        {0.5, 3, ok, "0.5 1 1,5>1.5"},
        {0.5, 3, open, "0 0. 1e-3"},
        {0.5, 3, no, "0.4 0.0 -"},
        {100, 3, open, "99"},
        {100, 3, no, "9"},
        {-5, 3, ok, "-4"},
        {-5, 3, no, "-5.5 -6"},
    };
    for (const auto& c : cases)
        for (const QString& entry : QString(c.texts).split(' ')) {
            userunitsValidator validator(0.001, nullptr);
            validator.setDecimals(c.places);
            validator.setMinimum(c.minimum);
            // Without a > both sections are the whole entry, so such a text has to come back
            // unchanged.
            QString text = entry.section('>', 0, 0);
            int pos = 0;
            EXPECT_EQ(validator.validate(text, pos), c.state) << entry.toStdString() << " from " << c.minimum;
            EXPECT_TRUE(c.state == no || text == entry.section('>', -1)) << entry.toStdString();
        }
}
