namespace Lantern.Game.BattleUi;

/// <summary>The soul weapon's card: it has no figure on the stage, the drummer casts it. A tap tells its skill.</summary>
public class LineUpSoulCard : Component
{
    private const int StarText = 10000135;

    [Bound] public Picture icon = null!;
    [Bound] public Label nameLabel = null!, starLabel = null!;

    private SoulSkillInfo _skill;

    /// <param name="isFull">It is lent by a level, and has every star.</param>
    public static LineUpSoulCard Make(Node parent, SoulVo soul, bool isFull = false)
    {
        var card = GoodsLook.Make<LineUpSoulCard>("LineUpSoulCard@01", parent);
        card._skill = new SoulSkillInfo(soul.soulID, WeaponSoulSkillShow.Attached, isFull);
        (card.icon.Name, card.nameLabel.Text) = (soul.soulDB?.Image01 ?? "", soul.Name);
        card.starLabel.SetText(StarText, 0, WeaponSoulVo.Instance.ShownStar(isFull));
        return card;
    }

    [Op] public void OnClick() => UIManager.Instance.OpenPanel(UIConfig.WeaponSoulSkillShow, _skill);
}
