namespace Lantern.Game.Features.Competition;

/// <summary>The army and the handicaps with which a player on the board passed a floor. Its data is that row.</summary>
public class TrialLineupPanel : UIBaseView
{
    private const int LastCardSlot = 9, FirstIcon = 11, PartnerCard = 1, PlayerCard = 2, WeaponCard = 3,
        FirstPlayerUnit = 1000, PerLine = 2, RowHeight = 50;

    [Bound] public Label title = null!, score = null!;
    [Bound] public Node lantern = null!;
    [Bound] public Grid m_SkillGrid = null!, cardItems = null!, icons = null!;

    /// <summary>The skills that the soul weapon and the passive places added.</summary>
    [Bound] public List<Picture> m_skillIcons = [];

    public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.TrialLineupPanel);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.TrialLineupPanel;

    protected override void OnInit()
    {
        if (_data is not RankInfo curInfo) return;
        title.Text = Contenders.Name(curInfo.userName);
        (score.Text, lantern.Shown) = (curInfo.score, curInfo.score != "");
        Contenders.Fill<PassiveSkillItem, int>(m_SkillGrid, "PassiveSkillInfoItem@01", TrialLevelInfo.Numbers(curInfo.selectSkill),
            (item, id) => item.InitItem(new PassiveSkill(id)));
        // A few handicaps are centred in the space for all.
        m_SkillGrid.Node.Position = new Vector3(0, Math.Min(m_SkillGrid.Node.Children.Count - 1, 2 * PerLine) / PerLine * RowHeight / 2, 0);
        var entries = curInfo.battleInfo.Split(',').Select(entry => TrialLevelInfo.Numbers(entry.Replace('|', ','))).ToList();
        foreach (var entry in entries)
        {
            if (entry is not [>= FirstIcon and var place, _, _, > 0 and var skill, ..]) continue;
            if (m_skillIcons.ElementAtOrDefault(place - FirstIcon) is not { } icon) continue;
            (icon.Name, icon.Node.Shown) = ($"{SkillSystem.getInstance.getSkillDBNodeBySkillId(skill)?.IconId}", true);
        }
        icons.LayOut();
        Contenders.ShowArmy(cardItems, entries.Select(entry => entry switch
        {
            [<= LastCardSlot, PartnerCard, var unit, _, _, var level] => new QueueInfo(unit, level),
            [<= LastCardSlot, PlayerCard, _, _, _, var race] => new QueueInfo(FirstPlayerUnit + race),
            _ => new QueueInfo(0),
        }).Reverse());
        if (entries.Find(entry => entry is [<= LastCardSlot, WeaponCard, _, > 0, ..]) is not [_, _, _, var weapon, ..]) return;
        var card = GoodsLook.Make<ChatHeroItem>(ChatHeroItem.Card, cardItems.Node);
        card.Init(SoulVo.Of(weapon));
        card.Node.Place = 0;
        cardItems.LayOut();
    }
}
