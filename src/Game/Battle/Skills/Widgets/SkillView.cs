namespace Lantern.Game.Battle.Skills;

/// <summary>Two tabs: the player's skills and the partners'.</summary>
public class SkillView : Component
{
    [Bound] public Toggle playerSkill = null!, partnerSkill = null!;
    [Bound] public Node? playerSkill_txt, partnerSkill_txt, playerDes, partnerDes;

    [Op] public void OnPlayerTab() => Show(player: true);
    [Op] public void OnPartnerTab() => Show(player: false);

    protected override void OnFirst() => OnPlayerTab();

    private void Show(bool player)
    {
        playerSkill.Set(player, tell: false);
        partnerSkill.Set(!player, tell: false);
        Active.AllSetActive(player, playerDes, playerSkill_txt);
        Active.AllSetActive(!player, partnerDes, partnerSkill_txt);
    }
}
