/*
 * Picks the statements that take effect between an ".if" and its ".endif", in one pass with a
 * stack of open choices. Each branch line decides whether the statements behind it count. One
 * condition that matters but can't be decided voids the whole result.
 */
#include "netlist/files/spiceConditions.h"

#include <QRegularExpression>

bool isCondition(const QString& line) {
    static const QRegularExpression words("^\\.(if|else|endif)", QRegularExpression::CaseInsensitiveOption);
    return line.contains(words);
}

static std::optional<bool> holds(const QString& condition, const QHash<QString, QString>& values) {
    static const QRegularExpression comparison("^\\S*if\\s*\\(?\\s*([\\w.]+)\\s*([=!<>]=|[<>])\\s*([\\w.]+)\\s*\\)?$",
                                               QRegularExpression::CaseInsensitiveOption);
    const auto match = comparison.match(condition);
    bool isLeft = false, isRight = false;
    const auto number = [&](int side, bool* isNumber) {
        const QString word = match.captured(side).toLower();
        return values.value(word, word).toDouble(isNumber);
    };
    const double left = number(1, &isLeft), right = number(3, &isRight);
    if (!isLeft || !isRight) return {};
    const QString sign = match.captured(2);
    if (left == right) return sign != u"!=" && sign.endsWith(u'=');
    return sign == u"!=" || sign[0] == (left < right ? u'<' : u'>');
}

std::optional<std::vector<spiceStatement>> countingStatements(const std::vector<spiceStatement>& block,
                                                              const QHash<QString, QString>& values) {
    struct choice {
        bool around;  // whether the whole choice counts
        bool done = false, counts = false;
    };
    std::vector<choice> open;
    std::vector<spiceStatement> counting;
    for (const spiceStatement& s : block) {
        const auto begins = [&s](const char* word) {
            return s.line.startsWith(QLatin1String(word), Qt::CaseInsensitive);
        };
        if (begins(".if")) open.push_back({open.empty() || open.back().counts});
        // The block must begin with ".if", or there is no entry here. Taken after push_back, which
        // may move the entries.
        choice& now = open.back();
        if (begins(".endif")) {
            open.pop_back();
        } else if (begins(".if") || begins(".else")) {
            now.counts = false;
            // Comes before holds(), so an undecidable condition in a dead branch does no harm.
            // With a=2, ".if (a==1)" fails, ".elseif (a==2)" sets done, and ".else" stops here.
            if (!now.around || now.done) continue;
            const std::optional<bool> found = begins(".if") || begins(".elseif") ? holds(s.line, values) : true;
            if (!found) return {};
            now.done = now.counts = *found;
        } else if (now.counts) {
            counting.push_back(s);
        }
    }
    return counting;
}
