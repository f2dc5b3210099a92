namespace Lantern.Game.Features.Guild;

/// <summary>The tree of posts around one of them, and at its side the list of all posts of a rank.</summary>
public class FamilyRelationPage() : GuildPage(GuildEvents.FamilyRelationPageCreateUPdata)
{
    private const int RulesText = 610175, MasterStaysText = 610088;
    private const float NodeDistance = 170;

    /// <summary>The boss, the centre, then the subordinates.</summary>
    [Bound] public List<FamilyRelationItem> m_item = [];
    [Bound] public Node m_line = null!;
    [Bound] public Picture m_beam = null!;
    [Bound] public LoopPool m_loopPool = null!;

    private int _rank = 2, _mode = 1;

    [Op] public void OnRank(int rank) => Look(rank, _mode);
    [Op] public void OnMode(int mode) => Look(_rank, mode);
    [Op] public void OnOwnPost() => GuildScreens.Raise(GuildEvents.CS_Request_Relation, 0);
    [Op] public void OnClickTip() => GuildScreens.Explain(RulesText);

    [Op]
    public void OnClickUpBtn()
    {
        if (Store.m_familyInfo.post == 1) this.CreateTipsText(MasterStaysText);
        else GuildScreens.Open<FamilyBuyPanel>();
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(GuildEvents.FamilyRelationPageUPdataLoopPool, posts => m_loopPool.Show((List<GuildRelation>)posts!));
    }

    protected override void Draw()
    {
        var tree = Store.m_GuildRelate;
        List<GuildRelation?> posts = [tree.Boss, tree.mine, .. tree.SubordinateList];
        var span = NodeDistance * Math.Max(tree.SubordinateList.Count - 1, 0);
        foreach (var (index, item) in m_item.Index())
        {
            item.Node.Shown = posts.ElementAtOrDefault(index) != null;
            if (item.Node.Shown) item.SetInit(posts[index]!);
            if (index >= 2) item.Node.Position = item.Node.Position with { X = (index - 2) * NodeDistance - span / 2 };
        }
        (m_line.Shown, m_beam.Width) = (tree.Boss != null, span + m_beam.Height);
        Look(_rank, _mode);
    }

    private void Look(int rank, int mode)
    {
        (_rank, _mode) = (rank, mode);
        if (Store.m_GuildRelate.mine is { } centre) GuildScreens.Raise(GuildEvents.CS_Requset_GuildQuickLookData, new[] { mode, rank,
            centre.positionID });
    }
}
