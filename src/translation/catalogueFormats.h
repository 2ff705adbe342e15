#pragma once

struct ConversionData;
class QIODevice;
class Translator;

// The formats of catalogues: sources for translators, and what the program reads at its start.
bool loadTs(Translator& catalogue, QIODevice& file, ConversionData& data);
bool saveTs(const Translator& catalogue, QIODevice& file, ConversionData& data);
bool saveQm(const Translator& catalogue, QIODevice& file, ConversionData& data);
