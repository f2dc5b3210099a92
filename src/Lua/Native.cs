using System.Runtime.InteropServices;

namespace Lantern.Lua;

/// <summary>The part of the Lua 5.1 C interface that we use, from whichever library this machine has.</summary>
internal static unsafe partial class Native
{
    public const int Registry = -10000, Globals = -10002, FirstUpvalue = -10003, AllResults = -1;
    public const int Nil = 0, Boolean = 1, Number = 3, String = 4, Table = 5, Function = 6;

    private const string Name = "lua5.1";

    private static readonly string[] Candidates =
    [
        "libluajit-5.1.so.2", "liblua5.1.so.0", "liblua-5.1.so",
        "lua51.dll", "lua5.1.dll",
        "libluajit-5.1.2.dylib", "/opt/homebrew/lib/libluajit-5.1.2.dylib", "/usr/local/lib/libluajit-5.1.2.dylib",
    ];

    private static readonly nint Library = Find();

    /// <summary>Call before anything else here, so that a missing library is told in plain words.</summary>
    public static void Require()
    {
        if (Library != 0) return;
        throw new LuaException("Lua 5.1 was not found. Install LuaJIT: \"apt install libluajit-5.1-2\" on Debian and Ubuntu, "
            + "\"brew install luajit\" on macOS; on Windows put lua51.dll beside the program.");
    }

    private static nint Find()
    {
        var assembly = typeof(Native).Assembly;
        foreach (var candidate in Candidates)
        {
            if (!NativeLibrary.TryLoad(candidate, assembly, null, out var library)) continue;
            NativeLibrary.SetDllImportResolver(assembly, (name, _, _) => name == Name ? library : 0);
            return library;
        }
        return 0;
    }

    [LibraryImport(Name)] public static partial nint luaL_newstate();
    [LibraryImport(Name)] public static partial void luaL_openlibs(nint state);
    [LibraryImport(Name)] public static partial void lua_close(nint state);
    [LibraryImport(Name)] public static partial int luaL_loadbuffer(nint state, byte* source, nuint size, byte* name);
    [LibraryImport(Name)] public static partial int lua_pcall(nint state, int arguments, int results, int handler);
    [LibraryImport(Name)] public static partial int lua_sethook(nint state, nint hook, int mask, int count);
    [LibraryImport(Name)] public static partial int lua_gettop(nint state);
    [LibraryImport(Name)] public static partial void lua_settop(nint state, int index);
    [LibraryImport(Name)] public static partial int lua_checkstack(nint state, int room);
    [LibraryImport(Name)] public static partial int lua_type(nint state, int index);
    [LibraryImport(Name)] public static partial int lua_toboolean(nint state, int index);
    [LibraryImport(Name)] public static partial double lua_tonumber(nint state, int index);
    [LibraryImport(Name)] public static partial byte* lua_tolstring(nint state, int index, nuint* length);
    [LibraryImport(Name)] public static partial nint lua_topointer(nint state, int index);
    [LibraryImport(Name)] public static partial void lua_pushnil(nint state);
    [LibraryImport(Name)] public static partial void lua_pushboolean(nint state, int value);
    [LibraryImport(Name)] public static partial void lua_pushnumber(nint state, double value);
    [LibraryImport(Name)] public static partial void lua_pushlstring(nint state, byte* text, nuint length);
    [LibraryImport(Name)] public static partial void lua_pushlightuserdata(nint state, nint pointer);
    [LibraryImport(Name)] public static partial void lua_pushcclosure(nint state, nint function, int upvalues);
    [LibraryImport(Name)] public static partial void lua_pushvalue(nint state, int index);
    [LibraryImport(Name)] public static partial void lua_createtable(nint state, int items, int fields);
    [LibraryImport(Name)] public static partial void lua_rawget(nint state, int index);
    [LibraryImport(Name)] public static partial void lua_rawset(nint state, int index);
    [LibraryImport(Name)] public static partial int lua_next(nint state, int index);
}
