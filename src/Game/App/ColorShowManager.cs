/*
 * Holds the state of each prop, 0 for grey or 1 for coloured, in one dictionary per area. Showing
 * the component fills those dictionaries or repaints from them; MarkColoured sets a prop to 1 and
 * lets CheckFinish decide whether the area's reward is due. The colours of the room and the book
 * room outlive their nodes in state lists matched to the props by position, so the order of the
 * props must stay the same. The courtyard has only its dictionary, which is not cleared here.
 */
using static Lantern.Game.Features.MainCity.MainModule;

namespace Lantern.Game.App;

/// <summary>Keeps the colours of the home's props from visit to visit, and asks for the reward of an area that is complete.</summary>
public class ColorShowManager : Component
{
    private const int SpareRoomProps = 10;

    /// <summary>The coloured props that the last check found.</summary>
    public static int count;

    [Bound] public List<Node> courtyardColorList = [], roomColorList = [], bookRoomColorList = [];

    /// <summary>The player has coloured a prop.</summary>
    public static void MarkColoured(Node prop)
    {
        (Dictionary<Node, int>, string)[] areas =
            [(courtyardColorDic, "CourtyardFinish"), (roomColorDic, "RoomFinish"), (bookRoomColorDic, "BookRoomFinish")];
        foreach (var (map, name) in areas)
        {
            if (!map.ContainsKey(prop)) continue;
            map[prop] = 1;
            CheckFinish(map, name);
        }
    }

    /// <summary>
    /// Asks for the reward once enough props are coloured, then locks the area, so that later calls
    /// return early with count at 0.
    /// </summary>
    public static void CheckFinish(Dictionary<Node, int> map, string name)
    {
        count = 0;
        if (cheackLock(map)) return;
        count = map.Values.Count(state => state == 1);
        // The room may lack ten: with 30 props in its map, 20 coloured ones are enough. The other
        // areas need all of theirs.
        if (count < map.Count - (map == roomColorDic ? SpareRoomProps : 0)) return;

        MyDebug.Log("完成该场景全部点击变色");
        RoleManager.Request(AppEvents.CS_GetItem, name);
        isLockCourtyardColorShow |= map == courtyardColorDic;
        isLockRoomColorShow |= map == roomColorDic;
        isLockBookRoomColorShow |= map == bookRoomColorDic;
    }

    public static bool cheackLock(Dictionary<Node, int> map) =>
        (map == courtyardColorDic && isLockCourtyardColorShow) || (map == roomColorDic && isLockRoomColorShow)
        || (map == bookRoomColorDic && isLockBookRoomColorShow);

    public static void AddColorObject(Dictionary<Node, int> map, List<Node> list) => list.ForEach(prop => map.TryAdd(prop, 0));

    public static void SetColorObject(Dictionary<Node, int> map, List<Node> list)
    {
        foreach (var prop in list.Where(map.ContainsKey)) AppConfig.ChangeColor(prop, map[prop], restores: true);
    }

    /// <summary>Gives every prop that has no saved state yet a grey one.</summary>
    public static void AddColorShowList(List<int> states, List<Node> list) =>
        states.AddRange(new int[Math.Max(0, list.Count - states.Count)]);

    /// <summary>
    /// Zip stops at the shorter list, so a prop with no state yet is left unpainted.
    /// </summary>
    public static void SetColorShowList(List<int> states, List<Node> list)
    {
        foreach (var (prop, state) in list.Zip(states)) AppConfig.ChangeColor(prop, state, restores: true);
    }

    public static void SetDic(Dictionary<Node, int> map, List<Node> list, List<int> states)
    {
        foreach (var (prop, state) in list.Zip(states)) map[prop] = state;
    }

    /// <summary>
    /// Copies the map into the states by position. A prop missing from the map, as after Leave has
    /// cleared it, keeps its old state.
    /// </summary>
    public static void SaveColorShow(Dictionary<Node, int> map, List<int> states, List<Node> list)
    {
        for (var i = 0; i < Math.Min(states.Count, list.Count); i++) states[i] = map.GetValueOrDefault(list[i], states[i]);
    }

    public void CheckColorDic()
    {
        // An empty map only registers the props as 0; a filled one repaints them from their
        // states.
        if (courtyardColorDic.Count > 0) SetColorObject(courtyardColorDic, courtyardColorList);
        else AddColorObject(courtyardColorDic, courtyardColorList);
        Enter(roomColorDic, roomColorShowList, roomColorList);
        Enter(bookRoomColorDic, bookRoomColorShowList, bookRoomColorList);
    }

    protected override void OnShown() => CheckColorDic();

    protected override void OnGone()
    {
        Leave(roomColorDic, roomColorShowList, roomColorList);
        Leave(bookRoomColorDic, bookRoomColorShowList, bookRoomColorList);
    }

    // Saving first keeps what was coloured in a room that was only hidden for a while.
    private static void Enter(Dictionary<Node, int> map, List<int> states, List<Node> props)
    {
        SaveColorShow(map, states, props);
        SetColorShowList(states, props);
        AddColorShowList(states, props);
        SetDic(map, props, states);
    }

    private static void Leave(Dictionary<Node, int> map, List<int> states, List<Node> props)
    {
        SaveColorShow(map, states, props);
        // Without props nothing was saved above, so the map is kept; clearing it would lose its
        // states.
        if (props.Count > 0) map.Clear();
    }
}
