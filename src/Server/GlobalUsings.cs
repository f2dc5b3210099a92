global using Lantern.Lua;
global using Lantern.Rules;
global using Lantern.Wire;
