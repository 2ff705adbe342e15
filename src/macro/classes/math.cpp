/*
 * Provides the macro classes math and stdlib, which consist of constants and free functions and
 * need no object. The constants are bound by address and the functions as lambdas over the C++
 * library. Arguments are passed on unchecked, so results outside a function's domain follow the
 * floating-point rules instead of raising a macro error.
 */
#include "macro/classes.h"

#include <cmath>
#include <cstdlib>

// M_LOG10E and M_SQRT1_2 are the nearest doubles; computing them isn't.
static const double pi = M_PI, e = M_E, log2e = M_LOG2E, log10e = M_LOG10E, ln2 = M_LN2, ln10 = M_LN10, pi_2 = M_PI_2,
                    pi_4 = M_PI_4, sqrt2 = M_SQRT2, sqrt1_2 = M_SQRT1_2;

template <>
const macroClass& classOf<mathFunctions>() {
    // The table keeps addresses of the constants, which therefore must have static storage and
    // outlive it. The lambdas settle on double, because the std functions are overloaded and their
    // names alone give no single address. Angles are in radians. sqrt(-1) gives NaN and log(0)
    // minus infinity. round takes halves away from zero, so -2.5 becomes -3 and 2.5 becomes 3.
    static const macroClass c({.name = "math", .withoutColons = failure::mathIsStatic},
                              members<mathFunctions>{
                                  {any, "pi", &pi},
                                  {any, "e", &e},
                                  {any, "log2e", &log2e},
                                  {any, "log10e", &log10e},
                                  {any, "ln2", &ln2},
                                  {any, "ln10", &ln10},
                                  {any, "pi_2", &pi_2},
                                  {any, "pi_4", &pi_4},
                                  {any, "sqrt2", &sqrt2},
                                  {any, "sqrt1_2", &sqrt1_2},
                                  {any, "sin", [](double x) { return std::sin(x); }},
                                  {any, "floor", [](double x) { return std::floor(x); }},
                                  {any, "round", [](double x) { return std::round(x); }},
                                  {any, "cos", [](double x) { return std::cos(x); }},
                                  {any, "tan", [](double x) { return std::tan(x); }},
                                  {any, "asin", [](double x) { return std::asin(x); }},
                                  {any, "acos", [](double x) { return std::acos(x); }},
                                  {any, "atan", [](double x) { return std::atan(x); }},
                                  {any, "sinh", [](double x) { return std::sinh(x); }},
                                  {any, "cosh", [](double x) { return std::cosh(x); }},
                                  {any, "tanh", [](double x) { return std::tanh(x); }},
                                  {any, "sqrt", [](double x) { return std::sqrt(x); }},
                                  {any, "exp", [](double x) { return std::exp(x); }},
                                  {any, "log", [](double x) { return std::log(x); }},
                                  {any, "log10", [](double x) { return std::log10(x); }},
                                  {any, "pow", [](double x, double y) { return std::pow(x, y); }},
                              });
    return c;
}

template <>
const macroClass& classOf<standardFunctions>() {
    // abs negates in unsigned arithmetic, since negating the smallest int would overflow, which is
    // undefined. For -5 the unsigned value is 4294967291, and 0 minus that wraps to 5. The
    // smallest int, -2147483648, comes back unchanged and still negative, so callers can't rely on
    // a result of at least 0. rand gives 0 to RAND_MAX from a state that the whole program shares.
    static const macroClass c({.name = "stdlib", .withoutColons = failure::stdlibIsStatic},
                              members<standardFunctions>{
                                  {any, "rand", [] { return std::rand(); }},
                                  {any, "abs", [](int x) { return x < 0 ? int(0u - unsigned(x)) : x; }},
                              });
    return c;
}
