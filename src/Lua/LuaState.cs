using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using static Lantern.Lua.Native;

namespace Lantern.Lua;

/// <summary>A function of ours that scripts can call; an exception becomes an error in the script.</summary>
public delegate object?[] LuaFunction(object?[] arguments);

/// <summary>
/// One interpreter, for one thread at a time. Numbers come back as doubles, tables as ordered maps, nil as null.
/// Scripts reach neither files nor the system, and a call that runs too long fails.
/// </summary>
public sealed unsafe class LuaState : IDisposable
{
    private const string Guard = "guard", Offer = "offer";

    // An error raised in Lua must never jump over our frames. So our functions answer (ok, ...) and Lua raises the error,
    // and the hook that stops a runaway script is written in Lua too. No hook runs in a finalizer, hence no __gc.
    private const string Prelude = """
        local sethook, load, error, registry = debug.sethook, load, error, debug.getregistry()

        local function stop()
          sethook(stop, "", 1) -- at every step from now on, so that no pcall outlasts it
          error("the script runs too long", 2)
        end
        function registry.guard(call, ...)
          sethook(stop, "", 50000000)
          return call(...)
        end

        local function checked(ok, ...)
          if not ok then error(..., 0) end
          return ...
        end
        function registry.offer(name, native)
          _G[name] = function(...) return checked(native(...)) end
        end

        local loaded = {}
        function require(name)
          if loaded[name] == nil then
            local file = "scripts/" .. name:gsub("%.", "/") .. ".lua"
            local source = readContent(file) or error("there is no script " .. file, 2)
            loaded[name] = assert(load(source, "@" .. file, "t"))() or true
          end
          return loaded[name]
        end

        local setmetatable, rawget, kind, plain = setmetatable, rawget, math.type, tostring
        function _G.setmetatable(table, meta)
          if meta and rawget(meta, "__gc") ~= nil then error("finalizers are not allowed", 2) end
          return setmetatable(table, meta)
        end
        function tostring(value) return kind(value) == "float" and ("%.14g"):format(value) or plain(value) end
        unpack = table.unpack

        for name in ("io os debug package coroutine dofile loadfile load"):gmatch("%a+") do _G[name] = nil end
        """;

    private readonly List<GCHandle> _functions = [];
    private nint _state;

    /// <param name="readContent">Gives a text of the content folder, such as "scripts/store.lua" for require "store", or null.</param>
    /// <param name="listContent">Gives the files of a folder of the content, such as "scripts/texts", without their endings.</param>
    public LuaState(Func<string, string?>? readContent = null, Func<string, IEnumerable<string>>? listContent = null)
    {
        _state = luaL_newstate();
        luaL_openlibs(_state);
        Load(Prelude, "prelude");
        Check(lua_pcallk(_state, 0, 0, 0, 0, 0));
        Register("readContent", arguments => [arguments is [string file] && !file.Contains("..") ? readContent?.Invoke(file) : null]);
        Register("listContent", arguments =>
            [Numbered(arguments is [string folder] && !folder.Contains("..") ? listContent?.Invoke(folder) : null)]);
    }

    /// <summary>Runs a chunk and gives what it returns.</summary>
    public object?[] Run(string source, string chunkName) => Guarded(() => Load(source, chunkName), []);

    /// <summary>Whether there is a global function of this name.</summary>
    public bool Has(string function)
    {
        ObjectDisposedException.ThrowIf(_state == 0, this);
        PushGlobal(function);
        var found = lua_type(_state, -1) == Function;
        lua_settop(_state, -2);
        return found;
    }

    /// <summary>Calls a global function and gives all its results.</summary>
    public object?[] Call(string function, params object?[] arguments) =>
        Has(function) ? Guarded(() => PushGlobal(function), arguments) : throw new LuaException($"There is no function {function}");

    /// <summary>Makes one of our functions a global of the scripts.</summary>
    public void Register(string name, LuaFunction function)
    {
        ObjectDisposedException.ThrowIf(_state == 0, this);
        var handle = GCHandle.Alloc(function);
        _functions.Add(handle);
        PushField(Registry, Offer);
        LuaStack.Push(_state, name);
        lua_pushlightuserdata(_state, GCHandle.ToIntPtr(handle));
        lua_pushcclosure(_state, (nint)(delegate* unmanaged[Cdecl]<nint, int>)&CallBack, 1);
        lua_sethook(_state, 0, 0, 0);
        Check(lua_pcallk(_state, 2, 0, 0, 0, 0));
    }

    public void Dispose()
    {
        if (_state == 0) return;
        lua_close(_state);
        _state = 0;
        _functions.ForEach(handle => handle.Free());
    }

    private static Dictionary<int, string> Numbered(IEnumerable<string>? names) =>
        (names ?? []).Order(StringComparer.Ordinal).Index().ToDictionary(entry => entry.Index + 1, entry => entry.Item);

    private object?[] Guarded(Action pushFunction, object?[] arguments)
    {
        ObjectDisposedException.ThrowIf(_state == 0, this);
        var top = lua_gettop(_state);
        try
        {
            // A call that ran too long has left its hook armed.
            lua_sethook(_state, 0, 0, 0);
            PushField(Registry, Guard);
            pushFunction();
            foreach (var argument in arguments) LuaStack.Push(_state, argument);
            Check(lua_pcallk(_state, arguments.Length + 1, AllResults, 0, 0, 0));
            return LuaStack.ReadFrom(_state, top + 1);
        }
        finally
        {
            lua_settop(_state, top);
        }
    }

    private void Load(string source, string chunkName)
    {
        var bytes = Encoding.UTF8.GetBytes(source);
        fixed (byte* text = bytes, name = Encoding.UTF8.GetBytes($"={chunkName}\0"), onlyText = "t\0"u8)
            Check(luaL_loadbufferx(_state, text, (nuint)bytes.Length, name, onlyText));
    }

    private void PushGlobal(string name)
    {
        lua_rawgeti(_state, Registry, GlobalsInRegistry);
        LuaStack.Push(_state, name);
        lua_rawget(_state, -2);
        lua_rotate(_state, -2, 1);
        lua_settop(_state, -2);
    }

    private void PushField(int table, string name)
    {
        LuaStack.Push(_state, name);
        lua_rawget(_state, table);
    }

    private void Check(int status)
    {
        if (status != 0) throw new LuaException($"{LuaStack.Read(_state, lua_gettop(_state))}");
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int CallBack(nint state)
    {
        var top = lua_gettop(state);
        try
        {
            var function = (LuaFunction)GCHandle.FromIntPtr(lua_topointer(state, FirstUpvalue)).Target!;
            var results = function(LuaStack.ReadFrom(state, 1));
            LuaStack.Push(state, true);
            foreach (var result in results) LuaStack.Push(state, result);
            return results.Length + 1;
        }
        catch (Exception error)
        {
            lua_settop(state, top);
            LuaStack.Push(state, false);
            LuaStack.Push(state, error.Message);
            return 2;
        }
    }
}
