/*
 * Runs small scripts in one interpreter per test, over a loader that knows a single file, and
 * checks that values keep their meaning on the way in and out and that errors arrive as
 * LuaException.
 */
using Lantern.Lua;

namespace Lantern.Game.Tests;

/// <summary>The binding of the interpreter.</summary>
public sealed class LuaTests : IDisposable
{
    /// <summary>
    /// The loader gets the path made from the name in require; null means that there is no such
    /// script.
    /// </summary>
    private readonly LuaState _lua = new(file => file == "scripts/a/b.lua" ? "count = (count or 0) + 1; return 7" : null);

    public void Dispose() => _lua.Dispose();

    [Fact]
    public void ValuesCrossBothWays()
    {
        _lua.Register("echo", arguments => arguments);
        _lua.Run("function twice(...) return echo(...) end", "test");
        var map = new Dictionary<object, object> { ["inner"] = new Dictionary<int, string> { [3] = "灯" } };

        var results = _lua.Call("twice", 1L << 52, "", true, null, map);

        // Lua numbers come back as double, which holds 2^52 exactly. The int key 3 becomes 3.0 for
        // the same reason.
        Assert.Equal([(double)(1L << 52), "", true, null], results[..4]);
        var inner = (IDictionary<object, object?>)((IDictionary<object, object?>)results[4]!)["inner"]!;
        Assert.Equal("灯", inner[3.0]);
        // The count of 1 shows that the second require did not run the file again.
        Assert.Equal([7.0, 7.0, 1.0], _lua.Run("return require 'a.b', require 'a.b', count", "test"));
    }

    [Theory]
    [InlineData("x = = 1", "test:1")]
    [InlineData("\nerror('boom')", "test:2: boom")]
    [InlineData("fail()", "ours")]
    [InlineData("fail { print }", "Table unsupport type .[index = 0]")]
    [InlineData("local t = {}; t.t = t; return t", "nested too deeply")]
    [InlineData("while true do end", "runs too long")]
    [InlineData("while true do pcall(function() while true do end end) end", "runs too long")]
    [InlineData("local function f() return 1 + f() end f()", "stack overflow")]
    [InlineData("require 'ffi'", "there is no script")]
    [InlineData("os.exit()", "'os'")]
    [InlineData("io.open('x')", "'io'")]
    public void AFailureReachesTheCallerAndTheInterpreterGoesOn(string script, string message)
    {
        _lua.Register("fail", _ => throw new InvalidOperationException("ours"));

        Assert.Contains(message, Assert.Throws<LuaException>(() => _lua.Run(script, "test")).Message);
        // The same interpreter must still work after each failure, even a stopped endless loop.
        Assert.Equal([3.0], _lua.Run("return 1 + 2", "test"));
    }
}
