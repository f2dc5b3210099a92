namespace Lantern.Game.Items;

/// <summary>A partner or soldier as a small picture: an upright card with its name, or a round portrait with its life.</summary>
public class ChatHeroItem : Component
{
    public const string Card = "ChatHeroItem@01", Portrait = "ChatHeroItem@02";

    [Bound] public BattleHeadIcon? headIcon;
    [Bound] public Picture? frame, head, life;
    [Bound] public Label? unitName, lv;
    [Bound] public ChatItemStar? m_star;
    [Bound] public Picture? vocation;

    /// <summary>Marks the unit that has been tapped.</summary>
    [Bound] public Node? m_Light;

    /// <summary>The mark of the unit that leads its army, and the frame of a hero.</summary>
    [Bound] public Node? Captain, heroFrame;

    public Picture Face => headIcon?._iconTexture ?? head!;

    /// <summary>The unit on the stage that the picture follows.</summary>
    public Entity? m_Entity { get; private set; }

    public Action<ChatHeroItem>? Clicked { get; set; }

    /// <summary>Adds the picture of a unit on the map to a row.</summary>
    public static ChatHeroItem Make(string template, Grid row, Entity entity)
    {
        var item = ResourcesManager.Load(template)!.Get<ChatHeroItem>()!;
        item.Node.Put(row.Node);
        item.m_Entity = entity;
        item.Init(QueueInfo.ReSolveEntity(entity));
        return item;
    }

    /// <summary>A unit of a line-up; without a level it shows none.</summary>
    public void Init(QueueInfo info)
    {
        Node.Shown = info.Row != null;
        if (info.Row is not { } unit) return;
        Init(unit);
        if (info.Quality != unit.quality) ShowQuality(unit, info.Quality);
        Captain?.Shown = info.IsCaptain;
        if (info.level > 0) ShowLevel(info.level);
    }

    /// <summary>A soul weapon, which is shown among the units.</summary>
    public void Init(SoulVo soul)
    {
        (Face.Image, unitName!.Text) = (Content.Image("WeaponSoul_Common", soul.soulDB?.Image01 ?? ""), soul.Name);
        frame?.Name = BattleQueueItemframe.Of(1);
    }

    public virtual void Init(MonsterDBNode unit)
    {
        Node.Shown = true;
        ShowQuality(unit, unit.quality);
        head?.Name = $"{unit.iconID}";
        unitName?.Text = this.GetText(unit.nameID);
        vocation?.Name = unit.vocationTypeName;
        heroFrame?.Shown = unit.isHero;
    }

    protected virtual void ShowQuality(MonsterDBNode unit, int quality)
    {
        headIcon?.Init($"{unit.iconID}", quality);
        frame?.Name = BattleQueueItemframe.Of(quality);
    }

    private void ShowLevel(int level)
    {
        lv?.Text = $"{level}";
        m_star?.Node.Shown = true;
        m_star?.Init(level);
    }

    [Op] public void OnClick() => Clicked?.Invoke(this);

    protected override void OnFrame()
    {
        if (m_Entity?.mRole is { } role) life?.Amount = role.roleHpPersent;
    }

    protected override void OnMade()
    {
        if (m_Light != null) DispatchMethod.registerEvent(ActorsEvents.BattleQueueItemBaseEntity, SetLight, this);
    }

    private void SetLight(object? entity) => m_Light?.Shown = entity != null && entity == m_Entity;
}
