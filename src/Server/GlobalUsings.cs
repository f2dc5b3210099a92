global using Lantern.Lua;
global using Lantern.Wire;
