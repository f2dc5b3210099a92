namespace Lantern.Game.Battle.Units;

/// <summary>
/// Gives the level node beside it, a <see cref="MonsterTypeEnum.StoryMonster"/>, to the chief whom the server has sent. So a chief can have
/// what a level's own foes have: riddles, lines of the story, an end of the fight by low life, and a tree beside its card.
/// </summary>
public class ChiefNode : Component
{
    /// <summary>The tree file that the chief follows while the fight runs; empty: none.</summary>
    public string tree = "";

    private Tree? _tree;

    protected override void OnFrame()
    {
        var fight = FightManager.Current;
        if (_tree == null)
        {
            if (fight is { isFighting: true }) Appoint(fight);
        }
        else if (fight is { isFighting: true, isPause: false }) _tree.Resume();
        else _tree.Pause();
    }

    private void Appoint(Fight fight)
    {
        Enabled = tree != "";
        var chief = fight.enemys.Find(foe => foe.Vo.dbId == fight.CurLevelDBNode?.triggerMonsterId);
        if (chief?.foeControl?.foeData is not { } data || Node.Get<LevelNode>() is not { } node)
        {
            Enabled = false;
            return;
        }
        // This keeps the chief out of the rules for gears and for the foes of a road.
        (node.nodeType, node.ID, node.UUID) = (NodeType.PLOTER, chief.Vo.dbId, $"{chief.Vo.dbId}-0");
        data.levelNode = node;
        PVEManager.Instance.pveScreenModule?.screenAllRoleDic.TryAdd(node.UUID, chief);
        if (tree == "") return;
        _tree = chief.Node.Add<Tree>();
        _tree.Source = tree;
    }
}
