using System.Globalization;
using Lantern.Lua;

namespace Lantern.Game.Script;

/// <summary>Runs the main script, which holds the design tables and formulas, and serves every call into it. Main thread only.</summary>
public partial class ScriptSystem : Component
{
    private const string MainScript = "ulua/main";

    public static ScriptSystem? instance;

    /// <summary>The interpreter, which only the registered host has.</summary>
    private LuaState? _lua;
    private bool _started;

    /// <summary>The main script was tried and did not start; the log says why.</summary>
    public static bool HasFailed => instance is { _started: false };

    /// <summary>The registered host; asked before there is one, it makes one, which starts the script.</summary>
    public static ScriptSystem GetInstance() =>
        instance.Alive() ? instance : new Node(nameof(ScriptSystem)) { Survives = true }.Add<ScriptSystem>();

    /// <summary>A script's value as the nearest integer, a half going to the even one; nil is 0.</summary>
    public static int AsInt(object? value) => Convert.ToInt32(value, CultureInfo.InvariantCulture);

    /// <summary>A script's value as text; nil is empty.</summary>
    public static string AsText(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>The results of a global function, numbers as doubles; none when it is missing or returns nothing.</summary>
    /// <exception cref="LuaException">The function raised an error.</exception>
    public object?[]? Call(string functionName, params object?[] args)
    {
        if (instance?._lua is not { } lua) return null;
        if (lua.Has(functionName)) return lua.Call(functionName, args) is { Length: > 0 } results ? results : null;

        MyDebug.LogError("scriptSystem call func is null" + functionName);
        return null;
    }

    /// <summary>Runs a further chunk among the script's globals.</summary>
    public void Run(string source, string chunkName) => instance?._lua?.Run(source, chunkName);

    protected override void OnMade()
    {
        if (instance.Alive()) return;
        instance = this;
        init();
    }

    protected override void OnGone()
    {
        _lua?.Dispose();
        _lua = null;
    }

    private void init()
    {
        MyDebug.Log("scriptSystem init 0000 ulua/main");
        _lua = new LuaState(Content.Text, Content.In);
        ResourcesManager.LoadOrAddPath(MainScript);
        var source = LoadManager.getInstance.getDataByLoadVo(MainScript)?.getTargetOfMono<string>();
        _lua.Run(source ?? throw new LuaException($"{MainScript} is missing"), "main");
        _lua.Register("setTemplateType", SetTemplateType);
        _lua.Register("getPropValue", GetPropValue);
        _lua.Register("setTemplatePropID", SetTemplatePropId);
        _lua.Register("setTemplatePropValue", SetTemplatePropValue);
        _lua.Register("addEventConstant", AddEventConstant);
        Call("initPropSet");
        Call("iniEventUtil");
        _started = true;
        if (!Stage.Current.Silent) OpenTablesAhead();
    }

    // The first use of a table reads its file, which takes up to 10 ms. All are read one by one while the first screens show, so that no
    // screen that opens later has to wait for it.
    private void OpenTablesAhead()
    {
        const float FirstAfterSeconds = 1, NextAfterSeconds = 0.05f;
        foreach (var (number, table) in Content.In("scripts/tables").Order().Index())
            Later(() => Run($"require 'tables.{table}'", table), FirstAfterSeconds + number * NextAfterSeconds);
    }
}
