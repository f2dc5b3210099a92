namespace Lantern.Game.Features.Campaign;

/// <summary>The ten levels of the stand-alone drum game, its lives and its device button.</summary>
public class LevelView : Component
{
    private const int EnoughLives = 10, LeftALevel = 2;
    private const float Spread = 1.4f;

    /// <summary>The levels, five on each of the two pages.</summary>
    [Bound] public List<Button> list_bnt = [];
    [Bound] public Scroller levelScrellView = null!;
    [Bound] public Picture bg_level = null!;

    /// <summary>Stands on the newest level until it has been won.</summary>
    [Bound] public Node open_clock = null!;

    [Bound] public Label level_tip = null!, notenoughshow = null!;
    [Bound] public Label levelcount = null!, levelgold = null!, leveldiamond = null!, levelenergy = null!;
    [Bound] public Picture level_connect = null!;

    /// <summary>How many heroes the player has; without any, only the first level can be entered.</summary>
    public int playernum;

    public void update(LevelModelVo data)
    {
        (bg_level.Name, level_tip.Text, open_clock.Shown) = (data.levelbg, data.leveltip, false);
        foreach (var (button, tile) in list_bnt.Zip(data.levellist)) updateSelect(button.Node, tile);
        ReadEntity.show_boss = open_clock.Shown;
        (levelgold.Text, leveldiamond.Text) = ($"{EntityData.getIntsance.gold}", $"{EntityData.getIntsance.money}");
    }

    private void updateSelect(Node button, LevelScene tile)
    {
        button.Position = new Vector3(tile.levelposition_x, tile.levelpositiony_y, 0) * Spread;
        button.Need<Picture>().Name = tile.everlock ? "level_point_normal" : "level_point_lock";
        button.Find("But_Level_Sp")!.Need<Picture>().Name = tile.showpic;
        button.Find("But_Num")!.Need<Label>().Text = $"{tile.levelnumber + 1}";
        if (tile.levelnumber != ReadEntity.getLastOpenLevel() || tile.lockshow != 0) return;
        open_clock.Put(button);
        open_clock.Shown = true;
    }

    [Op]
    public void TouchEnter(Node button)
    {
        var level = list_bnt.FindIndex(tile => tile.Node == button);
        if (playernum == 0 && level > 0)
        {
            Tell("请先到兵营添加英雄", "Add a hero at the camp first.");
        }
        else if (ReadEntity.getLastOpenLevel() < level)
        {
            Tell("该关卡未开启", "This level is not open yet.");
        }
        else
        {
            ZGameClass.level = level;
            DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_ENTER_MODEL_ADD);
        }
    }

    [Op]
    public void closelevel()
    {
        ReadEntity.chaptap = LeftALevel;
        DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
    }

    [Op] public void connectpiano() =>
        DispatchMethod.dispatchEvent(GameData.mConnectSuccess ? CampaignEvents.DENY_MODEL_ADD : RhythmEvents.DEVICECONNECT_MODEL_ADD);

    public static void Tell(string chinese, string english) =>
        DispatchMethod.dispatchEvent(UiEvents.TOOLTIP_MODEL_ADD, new ToolTipVo { txt = DisplayLanguage.Pick(chinese, english) });

    protected override void OnMade() => Later(loop, 0, every: 1);

    private void loop()
    {
        var lives = ReadEntity.getLife();
        levelenergy.Text = $"{lives.life}";
        notenoughshow.Node.Shown = lives.life < LevelEnterView.Price;
        levelcount.Text = lives.life < EnoughLives ? $"{lives.minute:00}:{lives.second:00}+1" : "";
    }
}
