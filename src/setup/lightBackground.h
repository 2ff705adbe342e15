#pragma once

// Whether the canvas is painted as white paper is: the usual paint engine only darkens a light background, and only
// lightens a dark one.
bool isLightBackground();
