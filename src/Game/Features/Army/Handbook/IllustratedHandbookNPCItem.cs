namespace Lantern.Game.Features.Army;

/// <summary>A kind of soldier in the handbook.</summary>
public class IllustratedHandbookNPCItem : BattleQueueNPCItem
{
    private static readonly Color Shadow = new(0.25f, 0.2f, 0.25f);

    [Bound] public Node m_IconLock = null!;

    /// <summary>A unit that is not owned is shown as a shadow behind a lock.</summary>
    public static void ShowOwned(BattleQueueItemBase card, Node mark)
    {
        mark.Shown = card.m_BQBaseVO is { isServerData: false };
        card.m_Icon?.Color = mark.Shown ? Shadow : Color.White;
    }

    protected override void SetIcon(MonsterDBNode row)
    {
        base.SetIcon(row);
        ShowOwned(this, m_IconLock);
    }
}

/// <summary>A kind of hero in the handbook.</summary>
public class IllustratedHandbookHeroItem : BattleQueueHeroItem
{
    [Bound] public Node m_IconLock = null!;

    protected override void SetIcon(MonsterDBNode row)
    {
        base.SetIcon(row);
        IllustratedHandbookNPCItem.ShowOwned(this, m_IconLock);
    }
}
