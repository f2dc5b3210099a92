namespace Lantern.Game.Features.Campaign;

/// <summary>The ten levels of the stand-alone drum game, its lives and its device button.</summary>
public class LevelView : Component
{
    private const int EnoughLives = 10;

    [Bound] public List<Picture> list_bnt = [];
    [Bound] public Label levelcount = null!, levelgold = null!, leveldiamond = null!, levelenergy = null!;
    [Bound] public Picture level_connect = null!;

    /// <summary>How many heroes the player has; without any, only the first level can be entered.</summary>
    public int playernum;

    public void update(LevelModelVo data)
    {
        foreach (var (button, tile) in list_bnt.Zip(data.levellist)) updateSelect(button, tile);
        (levelgold.Text, leveldiamond.Text) = ($"{EntityData.getIntsance.gold}", $"{EntityData.getIntsance.money}");
    }

    private static void updateSelect(Picture button, LevelScene tile)
    {
        button.Name = tile.everlock ? "level_point_normal" : "level_point_lock";
        button.Node.Find("But_Level_Sp")!.Get<Picture>()!.Name = tile.showpic;
        button.Node.Find("But_Num")!.Get<Label>()!.Text = $"{tile.levelnumber + 1}";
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
        DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(MainCityEvents.CHAPTER_MODEL_ADD);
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
        levelcount.Text = lives.life < EnoughLives ? $"{lives.minute:00}:{lives.second:00}+1" : "";
    }
}
