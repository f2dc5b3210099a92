namespace Lantern.Game.Features.MainCity;

/// <summary>The top of a map monster: its level and name, a captain's buffs, and the mark that it has noticed the player.</summary>
public class MonsterUIItem : Component
{
    /// <summary>How long a captain still shows the buffs that it has lost since the last visit.</summary>
    public const float LossDelay = 2.5f;

    private const float TextMargin = 36, TintStrength = 0.8f, LevelWidth = 56, RankMargin = 10;

    [Bound] public Node warningMark = null!;
    [Bound] public Label TextLabel = null!;
    [Bound] public Label? captainLvLanel, rankLabel;
    [Bound] public Picture? textBG, captainIconBg;
    [Bound] public Grid? buffTabel;
    [Bound] public List<MonsterBuffItem> buffItems = [];

    private MonsterView? _monster;
    private bool _isEnglish;

    public void Describe(MonsterView monster)
    {
        (_monster, _isEnglish) = (monster, Content.English);
        TextLabel.Text = monster.GetName();
        textBG?.Width = TextLabel.TextWidth + TextMargin;
        captainLvLanel?.Text = $"LV{monster.GetLv()}";
        captainIconBg?.Node.Shown = monster.GetLv() > 0;
        rankLabel?.Text = LevelTexts.RankOf(monster._levelDBNode!);
        captainIconBg?.Width = LevelWidth + (rankLabel is { Text: not "" } rank ? rank.TextWidth + RankMargin : 0);

        var colour = monster._levelDBNode!.nameColorValue;
        var parts = CommonTool.getSplitByFloat(colour, ",");
        if (parts is [var red, var green, var blue]) captainIconBg?.Look.Flash = new Color(red, green, blue, TintStrength);
        else MyDebug.LogWarning($"关卡表设置的nameColor错误！关卡id:{monster._levelDBNode.id},取得的nameColorValue：{colour}");
    }

    public void EnableMark(bool on) => warningMark.Shown = on;

    /// <summary>Shows one counted icon for each kind of buff, and after a while takes the <paramref name="missing"/> ones off.</summary>
    public void SetBuffIcons(List<BuffDBNode> shown, List<BuffDBNode> configured, List<BuffDBNode> missing)
    {
        var orderList = RefreshBuffUIs(shown, configured);
        Later(() => missing.ForEach(buff => buffItems.ElementAtOrDefault(orderList.IndexOf(buff.SubType))?.SetFirtAniStep()), LossDelay);
    }

    /// <summary>Answers the kinds in the order of their icons.</summary>
    public List<int> RefreshBuffUIs(List<BuffDBNode> shown, List<BuffDBNode> configured)
    {
        var buffDic = shown.CountBy(buff => buff.SubType).ToDictionary();
        var kinds = configured.Select(buff => buff.SubType).Distinct().Where(buffDic.ContainsKey).ToList();
        foreach (var (place, item) in buffItems.Index())
        {
            item.Node.Shown = place < kinds.Count;
            if (place < kinds.Count) item.SetBuffInfo(MonsterBuffItem.IconOf(kinds[place]), buffDic[kinds[place]]);
        }
        buffTabel?.LayOut();
        return kinds;
    }

    protected override void OnFrame()
    {
        if (_monster != null && _isEnglish != Content.English) Describe(_monster);
    }
}
