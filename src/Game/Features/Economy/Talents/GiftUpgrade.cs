namespace Lantern.Game.Features.Economy;

/// <summary>What the chosen talent gives, and what opens it, raises it or ends its research.</summary>
public class GiftUpgrade : Component
{
    private const int NeedsLevelText = 110001, BusyText = 110003, SpendText = 110004, NoGuildText = 610138, TooLowText = 260020;
    private const int ContributionWord = 610102, DiamondWord = 9019, ScaleRow = 15;

    private static readonly int[] PageTexts = [110002, 110005, 110006];

    [Bound] public Node m_talent = null!, upgrade = null!, immediately = null!;
    [Bound] public Picture m_icon = null!;
    [Bound] public Label desLabel = null!, m_name = null!, m_des = null!, nextdes = null!, conditions = null!;
    [Bound] public Label personalContribution = null!, needlv = null!, time = null!, m_time = null!, m_gem = null!;

    private TalentTable? _talent;
    private int _shownSeconds = -1;

    private static GiftModuleVo Store => GiftModuleVo.Instance;

    /// <summary>The price of finishing at once, for each minute begun.</summary>
    private static int Gems =>
        ColumnText.IntOrZero(ConfigManager.Instance.GetConfigureNode(ScaleRow)?.parameter) * (Store.m_countdown / 60 + 1);

    public void Show(TalentTable? talent, int page)
    {
        _talent = talent;
        (m_talent.Shown, desLabel.Text) = (talent != null, talent == null ? this.GetText(PageTexts[page - 1]) : "");
        if (talent == null) return;
        (m_icon.Name, m_name.Text, m_des.Text) = (talent.Row.iconId, $"{talent.Row.name} {talent.Lv}", talent.Des);
        (upgrade.Shown, immediately.Shown) = (talent is { IsUnLock: false, IsUpgrade: false, IsMax: false }, talent.IsUpgrade);
        (nextdes.Text, personalContribution.Text) = (talent.Nextdes, $"{talent.PersonalContribution}");
        time.Text = Store.IntChooseTime(ColumnText.IntOrZero(talent.Row.costTime));
        needlv.Text = RoleManager.Instance.GetLevel() < talent.NeedHeroLevel ? $"{this.GetText(NeedsLevelText)}{talent.NeedHeroLevel}" : "";
        conditions.Text = talent.IsUnLock ? string.Join('\n', ConditionsOf(talent)) : "";
    }

    [Op]
    public void OnUpgrade()
    {
        if (!PersonalShowVo.Instance.Info.isHasGuild) this.CreateTipsText(NoGuildText);
        else if (Store.upgradeing) this.CreateTipsText(BusyText);
        else if (RoleManager.Instance.GetLevel() < _talent!.NeedHeroLevel) Till.Refuse(TooLowText);
        else Ask(PriceType.Contribution, _talent.PersonalContribution, ContributionWord, EconomyEvents.Talent_CS_StartUpdate);
    }

    [Op] public void OnImmediately() => Ask(PriceType.diamond, Gems, DiamondWord, EconomyEvents.Talent_CS_ImmediatelyUpdate);

    protected override void OnFrame()
    {
        if (!Store.upgradeing || _shownSeconds == Store.m_countdown) return;
        (m_time.Text, m_gem.Text) = (Store.IntChooseTime(_shownSeconds = Store.m_countdown), $"{Gems}");
    }

    private IEnumerable<string> ConditionsOf(TalentTable talent)
    {
        var level = talent.OpenCondition[0];
        yield return Judged(this.GetText(NeedsLevelText) + level, RoleManager.Instance.GetLevel() >= level);
        foreach (var id in talent.OpenCondition.Skip(1))
            yield return Judged($"{TalentTable.RowOf(id).name} {id % 100}/{talent.Row.maxLev}", Store.IsReached(id));

        static string Judged(string condition, bool isMet) => $"[{(isMet ? "3FBF8A" : "FF8A6A")}]{condition}[-]";
    }

    private void Ask(PriceType money, int price, int word, string request)
    {
        var address = _talent!.Address;
        Tips.CreateTipsBox(Send, this.GetText(SpendText, 0, $"[b]{price}[/b] {this.GetText(word)}"));

        void Send()
        {
            if (Till.Covers(money, price)) DispatchMethod.dispatchEvent(request, address);
        }
    }
}
