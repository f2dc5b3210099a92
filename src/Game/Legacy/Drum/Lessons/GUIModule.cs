namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The lessons of the old plays. Their steps stand in a document; each lesson is given once, the one on the drums whenever its stage opens.
/// </summary>
public class GUIModule : ModuleBase
{
    private const int FirstHiring = 1, FirstMove = 5;

    private GUIModel? model;

    public override void addEvents()
    {
        Listen(DrumEvents.GUI_FIGHT_MOVE_ADD, _ => Begin(GameData.guiFight));
        Listen(DrumEvents.GUI_FIGHT_EXIT, _ => GameData.dispose(model?.Node));
        Listen(DrumEvents.GUI_LEVEL_ADD, _ => enterLevel());
        Listen(DrumEvents.GUI_ROLE_SELECT_ADD, _ => enterRoleSelect());
    }

    /// <summary>How a play is chosen.</summary>
    public void enterLevel()
    {
        if (ZGameClass.HighestOpenLevel == 0) BeginOnce(GameData.guiLevel);
    }

    /// <summary>How the army is hired, and where its special move is.</summary>
    public void enterRoleSelect()
    {
        if (ZGameClass.level == FirstHiring) BeginOnce(GameData.guiRoleSelect);
        if (ZGameClass.level == FirstMove) BeginOnce(GameData.guiSkillSelect);
    }

    private void BeginOnce(string lesson)
    {
        if (!ZGameClass.getGuiSuc(lesson)) Begin(lesson);
    }

    private void Begin(string lesson)
    {
        GameData.dispose(model?.Node);
        (model = DrumBox.Show("GUIContainer@01").Get<GUIModel>()!).Begin(lesson);
    }
}
