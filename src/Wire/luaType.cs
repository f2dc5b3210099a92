namespace Lantern.Wire;

/// <summary>The kinds of script values; their numbers are the type bytes of values on the wire.</summary>
public enum luaType
{
    LUA_TNIL,
    LUA_TBOOLEAN,
    LUA_TLIGHTUSERDATA,
    LUA_TNUMBER,
    LUA_TSTRING,
    LUA_TTABLE,
    LUA_TFUNCTION,

    /// <summary>On the wire: a 64-bit integer.</summary>
    LUA_TUSERDATA,

    /// <summary>As the value type of a whole message: its tables are typed maps.</summary>
    LUA_TTHREAD,
}
