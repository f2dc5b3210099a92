using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

namespace Lantern.Game.Script;

// What the script calls while it declares the properties of units and the ids of events.
public partial class ScriptSystem
{
    /// <summary>The maps that the script is filling; it names one by its place here.</summary>
    public readonly List<object> Params = [];

    private static object?[] GetPropValue(object?[] arguments) =>
        [EntityManager.getInstance().getEntity(Convert.ToInt64(arguments[0]))?.getPropValue(AsInt(arguments[1]))];

    private static object?[] AddEventConstant(object?[] arguments)
    {
        EventUtil.GetInstance().AddEvent(AsText(arguments[0]), AsInt(arguments[1]));
        return [];
    }

    /// <summary>Kind of unit → handles of its property map and its alias map.</summary>
    private object?[] SetTemplateType(object?[] arguments)
    {
        Dictionary<int, ValueMap> properties = [];
        Dictionary<string, int> aliases = [];
        EntityFactory.getInstance().setEntityPropTemplate(AsInt(arguments[0]), properties, aliases);
        return [NewHandle(properties), NewHandle(aliases)];
    }

    /// <summary>Property id, property map, alias map → handle of the property's value map, property id.</summary>
    private object?[] SetTemplatePropId(object?[] arguments)
    {
        var id = AsInt(arguments[0]);
        var properties = ByHandle<Dictionary<int, ValueMap>>(arguments[1])
            ?? throw new ArgumentException($"setTemplatePropID propId={id}: {arguments[1]} is no property map");
        return [NewHandle(properties[id] = []), id];
    }

    /// <summary>Key, value, property id, alias map, value map.</summary>
    private object?[] SetTemplatePropValue(object?[] arguments)
    {
        var (key, value, id) = (AsText(arguments[0]), AsText(arguments[1]), AsInt(arguments[2]));
        if (ByHandle<ValueMap>(arguments[4]) is { } values) values[key] = value;
        else MyDebug.LogError($"setTemplatePropValue propId={id} values[4]={arguments[4]}");
        if (key != "aliasName") return [];

        if (ByHandle<Dictionary<string, int>>(arguments[3]) is not { } aliases)
            MyDebug.LogError($"aliasName setTemplatePropValue propId={id} values[3]={arguments[3]}");
        else if (!aliases.TryAdd(value, id))
            MyDebug.LogError($"aliasName setTemplatePropValue propId={id} value={value}");
        return [];
    }

    private int NewHandle(object map)
    {
        Params.Add(map);
        return Params.Count - 1;
    }

    private T? ByHandle<T>(object? handle) where T : class => Params.ElementAtOrDefault(AsInt(handle)) as T;
}
