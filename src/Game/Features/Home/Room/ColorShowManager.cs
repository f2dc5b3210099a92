namespace Lantern.Game.Features.Home;

/// <summary>Shows the home's props in the colours that the server keeps, and asks for the reward of an area that is complete.</summary>
public class ColorShowManager : HomePiece
{
    /// <summary>The coloured props that the last check found.</summary>
    [Lasts(One.Login)] public static int count;

    // 1 for a prop in colour, 0 for a grey one.
    private readonly Dictionary<Node, int> courtyardColorDic = [], roomColorDic = [];

    // The area was found complete, and its reward has been asked for.
    private bool isLockCourtyardColorShow, isLockRoomColorShow;

    private List<Node> courtyardColorList = [], roomColorList = [];

    protected override void OnMade()
    {
        var home = Node.Get<HomeView>()!;
        (courtyardColorList, roomColorList) = (WithWords(home.garden), WithWords(home.room));
    }

    protected override void OnShown() => Follow(HomeEvents.CC_Hero_State, CheckColorDic);

    private static List<Node> WithWords(Node area) => [.. area.Below<HomeProp>(hidden: true).Where(prop => prop.word != "").Select(prop => prop.Node)];

    private void CheckColorDic()
    {
        SetColorObject(courtyardColorDic, courtyardColorList);
        SetColorObject(roomColorDic, roomColorList);
        if (!Companion.IsKnown) return;
        CheckFinish(courtyardColorDic, "CourtyardFinish", ref isLockCourtyardColorShow);
        CheckFinish(roomColorDic, "RoomFinish", ref isLockRoomColorShow);
    }

    private static void SetColorObject(Dictionary<Node, int> map, List<Node> list)
    {
        foreach (var prop in list)
        {
            var (show, isNew) = (Companion.IsColoured(prop.Name) ? 1 : 0, !map.TryGetValue(prop, out var before));
            if (isNew || show != before) AppConfig.ChangeColor(prop, show, restores: isNew);
            if (Companion.IsKnown) map[prop] = show;
        }
    }

    // The reward is paid once; from then on the area counts as coloured itself.
    private void CheckFinish(Dictionary<Node, int> map, string name, ref bool isLocked)
    {
        count = map.Values.Count(state => state == 1);
        if (isLocked || count < map.Count || Companion.IsColoured(name)) return;
        isLocked = true;
        RoleManager.Request(AppEvents.CS_GetItem, name);
    }
}
