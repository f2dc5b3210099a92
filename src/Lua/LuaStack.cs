using System.Text;
using static Lantern.Lua.Native;

namespace Lantern.Lua;

/// <summary>Moves values between an interpreter's stack and ours. Nothing here can raise an error inside the interpreter.</summary>
internal static unsafe class LuaStack
{
    /// <summary>Stops a table that holds itself.</summary>
    private const int MaxDepth = 32;

    public static void Push(nint state, object? value, int depth = 0)
    {
        MakeRoom(state, depth);
        switch (value)
        {
            case null:
                lua_pushnil(state);
                break;
            case bool flag:
                lua_pushboolean(state, flag ? 1 : 0);
                break;
            case string text:
                var bytes = Encoding.UTF8.GetBytes(text);
                fixed (byte* start = bytes) lua_pushlstring(state, start, (nuint)bytes.Length);
                break;
            case int or long or uint or float or double:
                PushNumber(state, Convert.ToDouble(value));
                break;
            case System.Collections.IDictionary map:
                PushTable(state, map, depth);
                break;
            default:
                lua_pushlightuserdata(state, value is nint pointer ? pointer : value.GetHashCode());
                break;
        }
    }

    /// <summary>The values from a stack index to the top.</summary>
    public static object?[] ReadFrom(nint state, int first)
    {
        var values = new object?[lua_gettop(state) - first + 1];
        for (var i = 0; i < values.Length; i++) values[i] = Read(state, first + i);
        return values;
    }

    public static object? Read(nint state, int index, int depth = 0) => lua_type(state, index) switch
    {
        Nil => null,
        Native.Boolean => lua_toboolean(state, index) != 0,
        Number => lua_tonumberx(state, index, 0),
        Native.String => ReadText(state, index),
        Table => ReadTable(state, index, depth),
        _ => lua_topointer(state, index),
    };

    // Whole numbers are pushed as integers: a script would write the floating-point number 7 as "7.0".
    private static void PushNumber(nint state, double value)
    {
        if (Math.Abs(value) <= 1L << 53 && value == Math.Truncate(value)) lua_pushinteger(state, (long)value);
        else lua_pushnumber(state, value);
    }

    private static string ReadText(nint state, int index)
    {
        nuint length;
        var text = lua_tolstring(state, index, &length);
        return Encoding.UTF8.GetString(text, (int)length);
    }

    private static OrderedDictionary<object, object?> ReadTable(nint state, int index, int depth)
    {
        MakeRoom(state, depth);
        OrderedDictionary<object, object?> map = [];
        lua_pushnil(state);
        while (lua_next(state, index) != 0)
        {
            var top = lua_gettop(state);
            var (key, value) = (Read(state, top - 1, depth + 1), Read(state, top, depth + 1));
            if (value is nint) throw new LuaException($"Table unsupport type .[index = {map.Count}]");
            map[key is double ? key : $"{key}"] = value;
            lua_settop(state, top - 1);
        }
        return map;
    }

    private static void PushTable(nint state, System.Collections.IDictionary map, int depth)
    {
        lua_createtable(state, 0, map.Count);
        foreach (System.Collections.DictionaryEntry entry in map)
        {
            Push(state, entry.Key is int or long or (double and not double.NaN) ? entry.Key : $"{entry.Key}", depth + 1);
            Push(state, entry.Value, depth + 1);
            lua_rawset(state, -3);
        }
    }

    private static void MakeRoom(nint state, int depth)
    {
        if (depth > MaxDepth || lua_checkstack(state, 4) == 0) throw new LuaException("Too many values, or nested too deeply");
    }
}
