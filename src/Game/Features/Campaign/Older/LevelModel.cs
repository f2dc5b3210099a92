namespace Lantern.Game.Features.Campaign;

/// <summary>What the stand-alone drum game's level list shows.</summary>
public class LevelModelVo
{
    /// <summary>The backdrop, and the line at the foot of the page.</summary>
    public string levelbg = "", leveltip = "";

    public List<LevelScene> levellist = [];
}

/// <summary>Holds that list and keeps it up to date. The online game never shows it.</summary>
public class LevelModel : ModelBase<LevelModelVo>
{
    public readonly LevelView levelview = Content.Make("LevelView", UIManager.Instance.UIRoot)!.Get<LevelView>()!;

    public override void create()
    {
        base.create();
        update();
    }

    public override void update() => levelview.update(new LevelModelVo
    {
        levelbg = "level_points_bg",
        leveltip = DisplayLanguage.Pick($"一场要用{LevelEnterView.Price}点体力。", $"A fight takes {LevelEnterView.Price} lives."),
        levellist = EntityData.getIntsance.levelEntitys,
    });

    public override void addEvent()
    {
        Listen(CampaignEvents.LEVEL_MODEL_UPDATE, levelupdate);
        Listen(RhythmEvents.PIANO_CONNECT_RESULT, connecttrue);
        Listen(RhythmEvents.DEVICE_DISCONNECT_ADD, connectfalse);
    }

    public override void dispose()
    {
        base.dispose();
        levelview.Node.Destroy();
    }

    public void levelupdate(object? _) => update();

    public void connecttrue(object? isConnected)
    {
        if (isConnected is true) levelview.level_connect.Name = "online";
    }

    public void connectfalse(object? isCut)
    {
        if (isCut is true) levelview.level_connect.Name = "offline";
    }
}
