namespace Lantern.Game.Features.Competition;

/// <summary>On a screen that leads into a fight: the player's army and ultimate, and the way to the line-up.</summary>
public class OwnLineUp : UIBasePanel
{
    private const int SkillText = 9031;

    [Bound] public Grid army = null!;
    [Bound] public Picture ultimate = null!, quality = null!;

    /// <summary>When the next place of the army opens.</summary>
    [Bound] public Label limits = null!;

    /// <summary>The frame of an ultimate, by the spirit that grants it.</summary>
    public static string FrameOf(int skill) =>
        $"riziz{(ScriptSystem.GetInstance().Call("getQualityOfSpirits", skill) is [double quality] ? quality : 1) - 1}";

    [Op] public void OnLineUp() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel);

    [Op] public void OnUltimate() => this.CreateTipsText(SkillText);

    protected override void OnInit()
    {
        Listen(ArmyEvents.Update_BattleQueueData, _ => Show());
        MakeSoon(Show);
        if (BattleQueueVo.Instance.DefaultSortFightListDate.Count == 0) BattleQueueVo.Instance.CS_GetBattleQueueData();
    }

    private void Show()
    {
        var letters = Label.Smallest / army.Node.Scale.X;
        Contenders.ShowArmy(army, QueueInfo.OwnArmy.AsEnumerable().Reverse());
        // The cards are smaller than elsewhere, but their letters stay readable. Only the longest names shrink, to be shown whole.
        foreach (var card in army.Node.Below<ChatHeroItem>())
            (card.unitName!.Size, card.unitName.Width, card.lv!.Size) = (letters, army.Cell.X, letters);
        limits.Text = BattleQueueVo.Instance.GetQueueLimit().m_DesList is [.., var next]
            ? DisplayLanguage.Pick("再添一位：", "One more: ") + next : "";
        var id = BattleQueueVo.Instance.m_BigSkillID is > 0 and var chosen ? chosen : RoleManager.Instance.entity?.getBigSkill() ?? 0;
        var skill = SkillSystem.getInstance.getSkillDBNodeBySkillId(id);
        (ultimate.Name, quality.Name) = ($"{skill?.IconId}", FrameOf(id));
    }
}
