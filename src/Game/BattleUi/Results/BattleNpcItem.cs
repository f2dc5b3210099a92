namespace Lantern.Game.BattleUi;

/// <summary>A soldier's portrait with the experience that the fight has brought.</summary>
public class BattleNpcItem : Component
{
    private const string Explained = "SoldierStarExplained";
    private const float FirstLook = 2;

    [Bound] public BattleHeadIcon headIcon = null!;
    [Bound] public Label m_expTf = null!;
    [Bound] public ExpArea m_expArea = null!;
    [Bound] public Node levelUpEffect = null!;

    private string _name = "";
    private bool _waitsForStar;

    [Op]
    public void OnClick()
    {
        if (_waitsForStar) DisplayLanguage.Tip($"{_name}学满了：去“士兵”给他升星。", $"{_name} has learnt all he can. Give him a star under Soldiers.");
    }

    public void ResetData(BattleQueueNPCVO npcVO, NPCExpInfo learned, int gained)
    {
        _name = npcVO.Name;
        headIcon.Init($"{npcVO.monsterDBNode?.iconID}", npcVO.quality);

        // A soldier who waits for a star gains no experience.
        _waitsForStar = learned.curNode == learned.lastNode && npcVO.WaitsForStar;
        m_expTf.Text = learned.curNode != learned.lastNode ? $"+{gained}"
            : _waitsForStar ? $"[FFD24A]{DisplayLanguage.Pick("升星", "Star!")}[-]" : "";
        m_expArea.OnCallBack = () => levelUpEffect.Shown = true;
        m_expArea.SetData(learned.lastNode, learned.curNode);
        if (_waitsForStar) Later(ExplainOnce, FirstLook);
    }

    private void ExplainOnce()
    {
        if (LocalDateManager.GetBoolById(Explained)) return;
        LocalDateManager.SetBoolById(Explained, true);
        OnClick();
    }
}
