#include "macro/classes.h"

#include <cmath>
#include <cstdlib>

// M_LOG10E and M_SQRT1_2 are the nearest doubles; computing them isn't.
static const double pi = M_PI, e = M_E, log2e = M_LOG2E, log10e = M_LOG10E, ln2 = M_LN2, ln10 = M_LN10, pi_2 = M_PI_2,
                    pi_4 = M_PI_4, sqrt2 = M_SQRT2, sqrt1_2 = M_SQRT1_2;

template <>
const macroClass& classOf<mathFunctions>() {
    static const macroClass c({.name = "math", .withoutColons = failure::mathIsStatic},
                              members<mathFunctions>{
                                  {"pi", &pi},
                                  {"e", &e},
                                  {"log2e", &log2e},
                                  {"log10e", &log10e},
                                  {"ln2", &ln2},
                                  {"ln10", &ln10},
                                  {"pi_2", &pi_2},
                                  {"pi_4", &pi_4},
                                  {"sqrt2", &sqrt2},
                                  {"sqrt1_2", &sqrt1_2},
                                  {"sin", [](double x) { return std::sin(x); }},
                                  {"floor", [](double x) { return std::floor(x); }},
                                  {"round", [](double x) { return std::round(x); }},
                                  {"cos", [](double x) { return std::cos(x); }},
                                  {"tan", [](double x) { return std::tan(x); }},
                                  {"asin", [](double x) { return std::asin(x); }},
                                  {"acos", [](double x) { return std::acos(x); }},
                                  {"atan", [](double x) { return std::atan(x); }},
                                  {"sinh", [](double x) { return std::sinh(x); }},
                                  {"cosh", [](double x) { return std::cosh(x); }},
                                  {"tanh", [](double x) { return std::tanh(x); }},
                                  {"sqrt", [](double x) { return std::sqrt(x); }},
                                  {"exp", [](double x) { return std::exp(x); }},
                                  {"log", [](double x) { return std::log(x); }},
                                  {"log10", [](double x) { return std::log10(x); }},
                                  {"pow", [](double x, double y) { return std::pow(x, y); }},
                              });
    return c;
}

template <>
const macroClass& classOf<standardFunctions>() {
    static const macroClass c({.name = "stdlib", .withoutColons = failure::stdlibIsStatic},
                              members<standardFunctions>{
                                  {"rand", [] { return std::rand(); }},
                                  {"abs", [](int x) { return x < 0 ? int(0u - unsigned(x)) : x; }},
                              });
    return c;
}
