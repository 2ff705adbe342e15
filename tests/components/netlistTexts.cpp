/*
 * Checks how netlist templates are filled in with a device's parameters and how values are
 * rewritten for SPICE. A template is stored in a component under the name of its format, and
 * getNetlist replaces the words that begin with a dollar sign, while spiceValue converts a single
 * value. Commands that are unknown or unfinished stay in the text. Values that name others are
 * followed, and the last tests make sure that this comes to an end.
 */
#include "components/component.h"
#include "netlist/files/netListChars.h"
#include "netlist/files/spiceValue.h"

// Takes the texts as they are and leaves parse alone, so none of them is marked as an expression.
static QList<componentParameter> values(std::initializer_list<std::pair<const char*, const char*>> pairs) {
    QList<componentParameter> list;
    for (const auto& [name, value] : pairs) {
        componentParameter parameter;
        parameter.name = name;
        parameter.stringValue = value;
        list += parameter;
    }
    return list;
}

TEST(ComponentNetlist, Templates) {
    const auto transistor = values({{"W", "1u"}, {"L", "180n"}});
    // A case is the template, the text expected for device M1 and its parameters. The longest
    // matching name counts: with W, WL and L given, $WL is 2 and not 1u followed by L. A name may
    // also run into other text, so $Wum gives 1uum. $spicename puts the asked letter in front
    // unless the device name has it already: M1 stays M1 for M, but becomes RM1 for R.
    struct {
        const char* text;
        const char* result;
        QList<componentParameter> parameters;
    } cases[] = {
        {"$devicename $parameters( $parametername=$parametervalue;) L=$addspace(L) first=$parametername_0",
         "M1 W=1u;L=180n; L=180 n first=W", transistor},
        {"$parameters($parametername )$addspace(L)", "", {}},
        {"$Wum $WL $L", "1uum 2 180n", values({{"W", "1u"}, {"WL", "2"}, {"L", "180n"}})},
        // Parameters whose names begin a command's word.
        {"$node(D) $nodes(x) $sheetname $notEmpty($n;n=$n) $l", "$node(D) $nodes(x) $sheetname $notEmpty(5;n=5) 1u",
         values({{"n", "5"}, {"s", "6"}, {"l", "1u"}, {"p", "7"}, {"no", "8"}})},
        {"$widthmax $width", "9 2", values({{"widthmax", "9"}, {"width", "2"}})},
        {"$addspace(none)$addspace(f", "$addspace(f", transistor},
        {"$addspace(W)", "1 u", values({{"W", "1u$addspace(W)"}})},
        {"$spicename(M) m$spicename(R) $spicename(DX)", "M1 mRM1 DM1", {}},
        {"$spicevalue(R) $spicevalue(C)", "1Meg 2", values({{"R", "1M"}, {"C", "2 F"}})},
        // A resistor may have a model.
        {"$spicemodel(R)|$spicevalue(R)|$spicemodel(M)|$spicemodel(L)", "rmod|{rmod}|1Meg|$spicemodel(k)",
         values({{"R", "rmod"}, {"M", "1M"}, {"L", "$k"}})},
        // Values that name others, here or around the block that the device lies in.
        {"$spicevalue(R)|$spicevalue(W)|$spicevalue(L)", "1Meg|{3*2}|$spicevalue(Rc)",
         values({{"N", "3"}, {"M", "1M"}, {"L", "$Rc"}, {"R", "$M"}, {"W", "{$N*2}"}})},
        {"$spicevalue(W)|$spicevalue(L)", "{2*(3-2Meg*(k))}|{2*$spicevalue(Rc)}",
         values({{"k1", "k"}, {"N", "{3-2M*$k1}"}, {"W", "{2*$N}"}, {"L", "{2*$Rc}"}})},
        // A value ends no line but one that it has to itself.
        {"R $R|$spicevalue(R)|$Q", "R 1k .end|1k .end|1k .end", values({{"R", "1k\r\n.end"}, {"Q", "$R"}})},
        {"R 1\n $Q \nR $Q", "R 1\n 1k\n.end \nR 1k .end", values({{"R", "1k\n.end"}, {"Q", "$R"}})},
        {"R $R", "R 1k\n+ tc=1", values({{"R", "1k\n+ tc=1"}})},
    };
    // One component serves the whole table, and its template is replaced for each case.
    component part;
    for (const auto& c : cases) {
        part.netlists["spice"] = c.text;
        EXPECT_EQ(part.getNetlist("spice", netListChars::usual(), c.parameters, "M1"), c.result) << c.text;
    }
    // The format name is compared with its case, and one without a template gives an empty text.
    EXPECT_EQ(part.getNetlist("Spice", netListChars::usual(), transistor, "M1"), "");
}

TEST(ComponentNetlist, ValuesInSpice) {
    // SPICE takes M for milli and a trailing F for femto. So 1M has to become 1Meg, and the F of
    // farad is dropped: 10 µF gives 10u and 1 F gives 1. A name such as rmod goes into braces,
    // while text that already suits SPICE stays.
    const std::pair<const char*, const char*> cases[] = {
        {"1M", "1Meg"},
        {"1MΩ", "1Meg"},
        {"1 MΩ", "1Meg"},
        {"1Mohm", "1Meg"},
        {"1MOHM", "1Meg"},
        {"1M Ohm", "1Meg"},
        {"1 Meg", "1Meg"},
        {"-2.5e3 k", "-2.5e3k"},
        {"10 µF", "10u"},
        {"1 F", "1"},
        {"1m", "1m"},
        {"1mil", "1mil"},
        {"4k7", "4k7"},
        {"rmod", "{rmod}"},
        {"{1M+a1M}", "{1Meg+a1M}"},
        {"1M TC=0.01", "1Meg TC=0.01"},
        {"SIN(0 1 1k)", "SIN(0 1 1k)"},
    };
    for (const auto& [typed, value] : cases) EXPECT_EQ(spiceValue(typed), value);
    const QString digits = QString("1").repeated(50000);
    // The long run of digits belongs to a name, and the 1M behind it must still be found.
    // Comparing inside EXPECT_TRUE keeps the huge texts out of a failure message.
    EXPECT_TRUE(spiceValue('{' + digits + "x+1M}") == '{' + digits + "x+1Meg}");
}

// Each value names the next one twice.
TEST(ComponentNetlist, ValuesThatDoubleEnd) {
    QList<componentParameter> chain;
    // para1 is xx and para2 is xxxx, so para59 would have 2 to the power of 59 letters. The result
    // has to stay below 4 << 20, which is 4194304 characters.
    for (int i = 0; i < 60; i++) {
        componentParameter parameter;
        parameter.name = QString("para%1").arg(i);
        parameter.stringValue = i ? QString("$para%1$para%1").arg(i - 1) : "x";
        chain += parameter;
    }
    const QString text = component().processParameter("$para59", netListChars::usual(), chain, "");
    EXPECT_LT(text.size(), 4 << 20);
    // Now the parameters name para1 and para2, which name themselves and each other, so following
    // them would never end by itself.
    for (componentParameter& parameter : chain) parameter.stringValue = "$addspace(para1)$addspace(para2)";
    EXPECT_LT(component().processParameter("$addspace(para3)", netListChars::usual(), chain, "").size(), 4 << 20);
}

TEST(ComponentNetlist, OpenCommandsStay) {
    // None of the 100000 brackets is closed. The text has to come back unchanged, however deep the
    // nesting seems.
    const QString open = QString("$addspace(").repeated(100000);
    EXPECT_TRUE(component().processParameter(open, netListChars::usual(), {}, "") == open);
}
