namespace Lantern.Game.Features.Social;

/// <summary>A partner or soldier as a small picture: an upright card with its name, or a round portrait with its life.</summary>
public class ChatHeroItem : Component
{
    public const string Card = "ChatHeroItem@01", Portrait = "ChatHeroItem@02";

    [Bound] public Picture frame = null!, head = null!;
    [Bound] public Picture? rim, life;
    [Bound] public Label? unitName, lv;
    [Bound] public ChatItemStar? m_star;

    /// <summary>Marks the unit that is wanted in front.</summary>
    [Bound] public Node? chosen;

    /// <summary>The unit on the stage that the picture follows.</summary>
    public Entity? Entity { get; private set; }

    public Action<ChatHeroItem>? Clicked { get; set; }

    /// <summary>Adds the picture of a unit on the map to a row.</summary>
    public static ChatHeroItem Make(string template, Grid row, Entity entity)
    {
        var item = ResourcesManager.Load(template)!.Get<ChatHeroItem>()!;
        item.Node.Put(row.Node);
        item.Entity = entity;
        if (ConfigManager.Instance.GetMonsterDBNode(entity.getDBID()) is { } unit) item.Init(unit);
        return item;
    }

    /// <summary>A unit of somebody's army, with its level.</summary>
    public void Init(Troop troop)
    {
        if (ConfigManager.Instance.GetMonsterDBNode(ColumnText.IntOrZero(troop.HeadId)) is not { } unit)
        {
            Node.Shown = false;
            return;
        }
        Init(unit);
        lv?.Node.Shown = true;
        lv?.Text = troop.Lv;
        m_star?.Node.Shown = true;
        m_star?.Init(ColumnText.IntOrZero(troop.Lv));
    }

    public virtual void Init(MonsterDBNode unit)
    {
        Node.Shown = true;
        frame.Name = rim == null ? $"BQitem{unit.quality - 1}" : $"avatar_{unit.quality}";
        rim?.Name = $"avatar_{unit.quality}_rim";
        head.Name = $"{unit.iconID}";
        unitName?.Text = this.GetText(unit.nameID);
    }

    [Op] public void OnClick() => Clicked?.Invoke(this);

    protected override void OnFrame()
    {
        if (Entity?.mRole is not { } role) return;
        life?.Amount = role.roleHpPersent;
        chosen?.Shown = RoleProbe.Instance.wantFirstRole == role;
    }
}
