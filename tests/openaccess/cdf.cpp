/*
 * Feeds small CDF descriptions, written as nested lists in parentheses, to the parser and compares
 * what lands in a component: parameters, netlist templates per simulator, and the trace printed in
 * debug mode. The tests get their component from one helper and so share no data except the global
 * debug switch, which the trace test turns on and off again.
 */
#include "openaccess/cdfParser.h"

#include "components/component.h"
#include "setup/setup.h"

#include <gtest/gtest.h>

namespace {

// The name is set before parsing because it ends up in the netlist templates: the texts below
// never contain "res1", yet the expected templates do.
component read(const char* text) {
    component c;
    c.name = "res1";
    cdfParser(text, &c);
    return c;
}

}  // namespace

TEST(cdf, ParametersKeepTheirTypesAndTexts) {
    const component c = read(
        R"cdf((promptWidth 200 parameters ((defValue "2" name "m" type "int" prompt "how (many)")
            (name w type "float" defValue "1.5" units lengthMetric propList (nil a b) callback "cb(\"x\")")
            (name mode type "string" choices ("a" "b b") defValue nil parseAsCEL yes parseAsNumber no)
            (name on type boolean display "t") (name w defValue "later")) propList (nil)))cdf");
    // Five entries give four parameters: the second w is dropped and the first keeps its 1.5. The
    // assertion also guards the four index accesses that follow.
    ASSERT_EQ(c.parameters.size(), 4);
    const auto& [m, w, mode, on] = std::tie(c.parameters[0], c.parameters[1], c.parameters[2], c.parameters[3]);
    // Here defValue precedes type in the text, so the conversion to a number must not depend on
    // the order of the keys.
    EXPECT_EQ(m.intValue, 2);
    EXPECT_EQ(m.info, "how (many)");
    EXPECT_EQ(w.doubleValue, 1.5);
    EXPECT_EQ(w.unit, "m");
    EXPECT_EQ(w.callback, "cb(\"x\")");
    // The text says "string", but choices turn the parameter into a list.
    EXPECT_EQ(mode.type, componentParameter::isList);
    EXPECT_EQ(mode.listValues, (QStringList{"a", "b b"}));
    EXPECT_TRUE(mode.parse && !mode.parseAsNum);
    EXPECT_EQ(on.listValues, (QStringList{"true", "false"}));
}

TEST(cdf, EachSimulatorGetsItsTemplate) {
    const component c = read(
        "(propList (nil other 1 simInfo (nil hspiceD (nil termOrder (PLUS MINUS) instParameters (r l) "
        "propMapping (nil r res)) spectre (nil termOrder (A B) otherParameters (model) instParameters (w)) "
        "hspiceS (nil namePrefix M) ams ())) parameters ((name p)))");
    // propMapping makes r take its value from res, while l has no mapping and uses its own name.
    EXPECT_EQ(c.netlists["hspiceD"],
              "X$devicename $node(PLUS) $node(MINUS) res1 $notEmpty($res;r=\"$res\") $notEmpty($l;l=\"$l\") \n");
    EXPECT_EQ(c.netlists["spectre"], "$devicename ( $node(A) $node(B) ) $model w=\"$w\" ");
    EXPECT_EQ(c.netlists["hspice"], "M$devicename res1 \n");  // the best of the three kinds
    EXPECT_EQ(c.netlists["ams"], "X$devicename res1 \n");
    EXPECT_EQ(c.parameters.size(), 1);
}

// Whoever writes a plug-in sees what each word of his description is taken for.
TEST(cdf, TheTraceNamesThePlaceOfEachAtom) {
    // The switch is global, so it is reset below before anything is compared.
    setup::debug = true;
    testing::internal::CaptureStdout();
    read("(parameters nil propList (simInfo (nil ams (nil termOrder (A)))) parameters ((name w choices (a))))");
    const std::string output = testing::internal::GetCapturedStdout();
    setup::debug = false;
    EXPECT_EQ(output.substr(output.find('\n') + 1),
              "    parameters  (cellCdfData)\n"
              "      nil  (parameters)\n"
              "    propList  (cellCdfData)\n"
              "        simInfo  (propListData)\n"
              "          nil  (prop_simInfo)\n"
              "          ams  (prop_simInfo)\n"
              "            nil  (sim_ams)\n"
              "            termOrder  (sim_ams)\n"
              "                A  (simprop_termOrder_data)\n"
              "    parameters  (cellCdfData)\n"
              "          name  (parameter)\n"
              "            w  (par_name)\n"
              "          choices  (parameter)\n"
              "              a  (stringList)\n");
}

TEST(cdf, DamagedTextEndsWell) {
    EXPECT_EQ(read("(parameters ((name a)) ) ) (parameters ((name b))) \"open").parameters.size(), 1);
    // The entry for b is never closed, and only one parameter is counted.
    EXPECT_EQ(read("(parameters ((name a) (name b").parameters.size(), 1);
    // A million open lists would exhaust the stack if each level cost a recursive call without
    // limit.
    EXPECT_TRUE(read(QByteArray(1000000, '(').constData()).parameters.isEmpty());
}
