namespace Lantern.Game.BattleUi;

// The soul weapon's card: the drummer casts its skill, so it rests while he is down.
public partial class FightCardView
{
    private const string SoulCard = "FightSoulCard@01";

    private WeaponSoulStarDBNode? _soul;
    private SoulSkillInfo _soulSkillInfo;

    /// <summary>The card stands for the soul weapon.</summary>
    public bool IsSoul => _soul != null;

    public CardType CardType => entity switch
    {
        _ when IsSoul => CardType.SoulWeapon,
        MonsterEntity => CardType.Monster,
        HeroEntity => CardType.Skill,
        SoldierEntity => CardType.Summons,
        _ => CardType.Player,
    };

    /// <summary>Places the card of the weapon that the drummer carries or the level lends; null without a weapon.</summary>
    public static FightCardView? MakeSoul(Node slot, Role drummer, Fight fight)
    {
        var (souls, lent) = (WeaponSoulVo.Instance, fight.SpecificBattleConfigInfo);
        var id = lent?.weaponSoulId ?? souls.CurrentEnableSoul?.soulID ?? 0;
        if (id == 0 || souls.GetStarInfo(id, souls.ShownStar(lent != null)) is not { } star) return null;
        var (card, soul) = (GoodsLook.Make<FightCardView>(SoulCard, slot), SoulVo.Of(id));
        (card.entity, card.fight, card.fightIdx) = (drummer.mEntity, fight, fight.fightIdx);
        (card._soul, card._soulSkillInfo) = (star, new SoulSkillInfo(id, WeaponSoulSkillShow.Attached, lent != null));
        (card.roleSprite!.Name, card.nameLabel!.Text) = (soul.soulDB!.Image01, soul.Name);
        card.skillSprite!.Name = card.skillDB?.inBattleCardPic ?? "skill-empty";
        return card;
    }

    private void RefreshSoul(Entity drummer)
    {
        var isDown = drummer.isClientDead();
        death?.Shown = isDown;
        roleSprite?.Gray = isDown;
        if (isDown || drummer.Controller is { IsCanNomormalAttack: false } || Prompter.IsCalm) pauseCD();
        else freshSkillUI(0);
    }
}
