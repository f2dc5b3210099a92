using System.Runtime.InteropServices;

namespace Lantern.Lua;

/// <summary>The part of the Lua 5.4 C interface that we use. The package KeraLua brings the library for every system.</summary>
internal static unsafe partial class Native
{
    public const int Registry = -1_001_000, FirstUpvalue = Registry - 1, GlobalsInRegistry = 2, AllResults = -1;
    public const int Nil = 0, Boolean = 1, Number = 3, String = 4, Table = 5, Function = 6;

    private const string Name = "lua54";

    [LibraryImport(Name)] public static partial nint luaL_newstate();
    [LibraryImport(Name)] public static partial void luaL_openlibs(nint state);
    [LibraryImport(Name)] public static partial void lua_close(nint state);
    [LibraryImport(Name)] public static partial int luaL_loadbufferx(nint state, byte* source, nuint size, byte* name, byte* mode);
    [LibraryImport(Name)]
    public static partial int lua_pcallk(nint state, int arguments, int results, int handler, nint context, nint next);
    [LibraryImport(Name)] public static partial int lua_sethook(nint state, nint hook, int mask, int count);
    [LibraryImport(Name)] public static partial int lua_gettop(nint state);
    [LibraryImport(Name)] public static partial void lua_settop(nint state, int index);
    [LibraryImport(Name)] public static partial void lua_rotate(nint state, int index, int steps);
    [LibraryImport(Name)] public static partial int lua_checkstack(nint state, int room);
    [LibraryImport(Name)] public static partial int lua_type(nint state, int index);
    [LibraryImport(Name)] public static partial int lua_toboolean(nint state, int index);
    [LibraryImport(Name)] public static partial double lua_tonumberx(nint state, int index, nint isNumber);
    [LibraryImport(Name)] public static partial byte* lua_tolstring(nint state, int index, nuint* length);
    [LibraryImport(Name)] public static partial nint lua_topointer(nint state, int index);
    [LibraryImport(Name)] public static partial void lua_pushnil(nint state);
    [LibraryImport(Name)] public static partial void lua_pushboolean(nint state, int value);
    [LibraryImport(Name)] public static partial void lua_pushnumber(nint state, double value);
    [LibraryImport(Name)] public static partial void lua_pushinteger(nint state, long value);
    [LibraryImport(Name)] public static partial void lua_pushlstring(nint state, byte* text, nuint length);
    [LibraryImport(Name)] public static partial void lua_pushlightuserdata(nint state, nint pointer);
    [LibraryImport(Name)] public static partial void lua_pushcclosure(nint state, nint function, int upvalues);
    [LibraryImport(Name)] public static partial void lua_createtable(nint state, int items, int fields);
    [LibraryImport(Name)] public static partial void lua_rawget(nint state, int index);
    [LibraryImport(Name)] public static partial void lua_rawgeti(nint state, int index, long key);
    [LibraryImport(Name)] public static partial void lua_rawset(nint state, int index);
    [LibraryImport(Name)] public static partial int lua_next(nint state, int index);
}
