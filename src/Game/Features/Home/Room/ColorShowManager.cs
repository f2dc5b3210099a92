namespace Lantern.Game.Features.Home;

/// <summary>Colours the props of an area that the server lists as coloured, and asks for the area's reward once all are.</summary>
public class ColorShowManager : HomePiece
{
    // The guide id of the lesson about the props' words, which counts as taught from the first visit on.
    private const int ToursProps = 2;

    /// <summary>How many coloured props the last check found.</summary>
    [Lasts(One.Login)] public static int count;

    /// <summary>The name under which the server lists the area once it is complete.</summary>
    public string area = "";

    // 1 for a prop in colour, 0 for a grey one.
    private readonly Dictionary<Node, int> colorDic = [];

    // The area was found complete, and its reward has been asked for.
    private bool isLockColorShow;

    private List<Node> colorList = [];

    protected override void OnMade()
    {
        colorList = [.. Node.Below<HomeProp>(hidden: true).Where(prop => prop.word != "").Select(prop => prop.Node)];
        GuideTargets.IsDone = static prop => Companion.IsColoured(prop.Name);
        if (GlobalGuideIds.Get(ToursProps) == -1) GlobalGuideIds.Set(ToursProps, 1);
    }

    protected override void OnShown() => Follow(HomeEvents.CC_Hero_State, CheckColorDic);

    private void CheckColorDic()
    {
        foreach (var prop in colorList)
        {
            var (show, isNew) = (Companion.IsColoured(prop.Name) ? 1 : 0, !colorDic.TryGetValue(prop, out var before));
            if (isNew || show != before) AppConfig.ChangeColor(prop, show, restores: isNew);
            if (Companion.IsKnown) colorDic[prop] = show;
        }
        if (Companion.IsKnown) CheckFinish();
    }

    // The reward is paid once: from then on the server lists the area itself as coloured.
    private void CheckFinish()
    {
        count = colorDic.Values.Count(state => state == 1);
        if (isLockColorShow || count < colorDic.Count || Companion.IsColoured(area)) return;
        isLockColorShow = true;
        RoleManager.Request(AppEvents.CS_GetItem, area);
    }
}
