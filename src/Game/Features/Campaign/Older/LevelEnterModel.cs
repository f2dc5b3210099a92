using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Features.Campaign;

/// <summary>Holds the stand-alone drum game's question before a level. The online game never shows it.</summary>
public class LevelEnterModel : ModelBase<LevelModelVo>
{
    public readonly LevelEnterView levelenterview = GoodsLook.Make<LevelEnterView>("LevelEnterView", UIManager.Instance.UIRoot);

    public override void dispose() => levelenterview.Node.Destroy();
}

/// <summary>Names the chosen level and takes its price in lives.</summary>
public class LevelEnterView : Component
{
    public const int Price = 2;

    /// <summary>The sign of the level's kind.</summary>
    [Bound] public Picture Se_Level_Name = null!;
    [Bound] public Label Level_Information_Label = null!;

    [Op]
    public void OnEnter()
    {
        var lives = ReadEntity.getLife();
        if (lives.life < Price)
        {
            LevelView.Tell("体力不足,无法进入战斗", "Not enough lives for a fight.");
            return;
        }
        lives.life -= Price;
        ReadEntity.setLife(lives);
        OnClose();
        DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_MODEL_REMOVE);

        // The drum game runs before the login and leads back there, so the connection is ended first.
        LoginServerManager.isNetBreakLogin = false;
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        DrumBox.Open(ZGameClass.level == 0 ? "Level_0" : DrumBox.Fight);
    }

    [Op] public void OnClose() => DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_ENTER_MODEL_REMOVE);

    protected override void OnMade()
    {
        Se_Level_Name.Name = EntityData.getIntsance.levelEntitys[ZGameClass.level].showpic;
        Level_Information_Label.Text = DisplayLanguage.Pick(
            $"第{ZGameClass.level + 1}关，要用{Price}点体力。", $"Level {ZGameClass.level + 1} takes {Price} lives.");
    }
}
