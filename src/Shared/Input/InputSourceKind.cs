// The games' own name for the kinds of devices.
global using InputSourceKind = Tarvik.Engine.InputSource;
