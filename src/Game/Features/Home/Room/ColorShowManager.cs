namespace Lantern.Game.Features.Home;

/// <summary>Shows the props of an area in the colours that the server keeps, and asks for its reward once all have theirs.</summary>
public class ColorShowManager : HomePiece
{
    // The place of what the home and its study teach from the first visit on: the words of their props.
    private const int ToursProps = 2;

    /// <summary>The coloured props that the last check found.</summary>
    [Lasts(One.Login)] public static int count;

    /// <summary>What the server calls the area when it is complete.</summary>
    public string area = "";

    // 1 for a prop in colour, 0 for a grey one.
    private readonly Dictionary<Node, int> colorDic = [];

    // The area was found complete, and its reward has been asked for.
    private bool isLockColorShow;

    private List<Node> colorList = [];

    protected override void OnMade()
    {
        colorList = [.. Node.Below<HomeProp>(hidden: true).Where(prop => prop.word != "").Select(prop => prop.Node)];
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

    // The reward is paid once; from then on the area counts as coloured itself.
    private void CheckFinish()
    {
        count = colorDic.Values.Count(state => state == 1);
        if (isLockColorShow || count < colorDic.Count || Companion.IsColoured(area)) return;
        isLockColorShow = true;
        RoleManager.Request(AppEvents.CS_GetItem, area);
    }
}
