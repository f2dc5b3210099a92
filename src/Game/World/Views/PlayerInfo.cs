namespace Lantern.Game.World;

/// <summary>The plate with the player's name and level. It also tells the server once that the player's hero stands.</summary>
public class PlayerInfo : Component
{
    [Bound] public Label m_name = null!, m_level = null!;
    public Entity? entity, heroEntity;

    private int _levelShown = -1;

    protected override void OnFrame()
    {
        entity ??= RoleManager.Instance.entity;
        if (entity == null) return;
        m_name.Text = entity.GetAttrValueFromString(PropIDType.ROLE_NAME);
        if (_levelShown != entity.getLevel())
        {
            _levelShown = entity.getLevel();
            m_level.Text = Content.English ? $"Lv. {_levelShown}" : $"{_levelShown}级";
        }

        if (heroEntity != null) return;
        heroEntity = RoleManager.Instance.getHero()?.mEntity;
        if (heroEntity != null) RoleManager.Request(WorldEvents.CS_Hero_Inited, heroEntity.m_unitID);
    }
}
