#pragma once

// What the binding generator leaves open for attributes.

// The type of the classes whose static members scripts assign on the class: project.defaultGui = False. Registered
// before the classes are made.
void registerStaticType();

// Deleting an attribute raises AttributeError. Setting one that isn't there warns, or raises it in static classes.
void keepMembers();
