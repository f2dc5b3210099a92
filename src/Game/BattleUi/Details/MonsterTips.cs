namespace Lantern.Game.BattleUi;

/// <summary>What a <see cref="MonsterTips"/> shows, the unit that it follows, and that unit's life; at 0 the number vanishes.</summary>
public class MonsterTipsInfo
{
    public int monsterDegree, monsterHP;
    public Role? targe;
}

/// <summary>A number in digit pictures that stays beside a battle unit while the unit lives.</summary>
public class MonsterTips : UIBasePanel
{
    public const string ITEM_PATH = "UI_MonsterTips@01";

    private static readonly Vector3 Beside = new(85, -8, 0);

    [Bound] public Picture m_go = null!;
    [Bound] public Grid m_grid = null!;

    /// <summary>The digits' pictures, from left to right.</summary>
    public readonly List<Picture> m_list1 = [];

    public MonsterTipsInfo? monsterInfo;

    public void SetValue(MonsterTipsInfo info)
    {
        monsterInfo = info;
        Node.Shown = info.monsterDegree > 0;
        if (!Node.Shown) return;
        SetVauleNum($"{info.monsterDegree}");
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (monsterInfo is not { monsterHP: >= 1, targe: { } unit } || !unit.Alive())
        {
            Node.Shown = false;
        }
        else if (ScreenElements.getInstance is { } stage)
        {
            Node.Position = ScreenPlaces.get3dTo2D(unit.Node, stage.mElements, stage.mCamera2d, stage.mCameraMove) + Beside;
        }
    }

    private void SetVauleNum(string digits)
    {
        while (m_list1.Count < digits.Length) m_list1.Add(m_list1.Count == 0 ? m_go : m_go.Node.Copy(m_grid.Node).Get<Picture>()!);
        foreach (var (place, picture) in m_list1.Index())
        {
            picture.Node.Shown = place < digits.Length;
            if (picture.Node.Shown) picture.Name = $"{digits[place]}";
        }
        m_grid.LayOut();
    }
}
