namespace Lantern.Game.Features.Economy;

/// <summary>What the next level of a talent gives, and what it takes to learn it.</summary>
public class GiftUpgrade : GiftPage
{
    private const int NeedsLevelText = 110001, BusyText = 110003, NoGuildText = 610138, TooLowText = 260020, ContributionWord = 610102;

    [Bound] public Label nextdes = null!, personalContribution = null!, needlv = null!, time = null!;

    private static GiftModuleVo Store => GiftModuleVo.Instance;

    public override void Init(TalentTable talent)
    {
        base.Init(talent);
        (nextdes.Text, personalContribution.Text) = (talent.Nextdes, $"{talent.PersonalContribution}");
        time.Text = CommonFunction.IntChooseTime(ColumnText.IntOrZero(talent.Row.costTime));
        needlv.Text = RoleManager.Instance.GetLevel() < talent.NeedHeroLevel ? $"{this.GetText(NeedsLevelText)}{talent.NeedHeroLevel}" : "";
    }

    [Op]
    public void OnUpgrade()
    {
        if (!PersonalShowVo.Instance.Info.isHasGuild) this.CreateTipsText(NoGuildText);
        else if (Store.upgradeing) this.CreateTipsText(BusyText);
        else if (RoleManager.Instance.GetLevel() < Talent.NeedHeroLevel) Till.Refuse(TooLowText);
        else Ask(PriceType.Contribution, Talent.PersonalContribution, ContributionWord, EconomyEvents.Talent_CS_StartUpdate);
    }
}
