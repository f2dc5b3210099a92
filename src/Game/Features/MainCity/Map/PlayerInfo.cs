namespace Lantern.Game.Features.MainCity;

/// <summary>
/// What goes with the player's figure on the map: the plate with name and level, and the lantern. It also tells the server, once, that the
/// player's hero is on the map.
/// </summary>
public class PlayerInfo : Component
{
    private const float Gap = 8, Margin = 26;

    [Bound] public Label m_name = null!, m_level = null!;
    [Bound] public Picture plate = null!, lantern = null!;
    public Entity? entity, heroEntity;

    private (string Name, int Level, bool English)? _shown;

    public static PlayerInfo? Of(Role player) => player.Node.Find(nameof(PlayerInfo))?.Get<PlayerInfo>();

    public static PlayerInfo Attach(PlayerEntity player)
    {
        var node = Content.Make("PlayerInfo@01", player.mRole!.Node)!;
        node.Name = nameof(PlayerInfo);
        var info = node.Get<PlayerInfo>()!;
        info.lantern.Look.Glow = true;
        (player.light, player.lightInitPos) = (info.lantern.Node, info.lantern.Node.Position);
        return info;
    }

    protected override void OnFrame()
    {
        entity ??= RoleManager.Instance.entity;
        if (entity == null) return;
        Show(entity.GetAttrValueFromString(PropIDType.ROLE_NAME), entity.getLevel());

        if (heroEntity != null) return;
        heroEntity = RoleManager.Instance.getHero()?.mEntity;
        if (heroEntity != null) RoleManager.Request(WorldEvents.CS_Hero_Inited, heroEntity.m_unitID);
    }

    private void Show(string name, int level)
    {
        if (_shown == (name, level, Content.English)) return;
        _shown = (name, level, Content.English);
        (m_name.Text, m_level.Text) = (name, Content.English ? $"Lv {level}" : $"{level}级");
        var (left, right) = (m_name.TextWidth, m_level.TextWidth);
        m_name.Node.Position = m_name.Node.Position with { X = -(right + Gap) / 2 };
        m_level.Node.Position = m_level.Node.Position with { X = (left + Gap) / 2 };
        plate.Width = left + Gap + right + Margin;
    }
}
