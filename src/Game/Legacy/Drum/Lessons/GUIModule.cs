namespace Lantern.Game.Legacy.Drum;

/// <summary>
/// The lessons of the old plays, whose steps stand in a document. Each is given once, the one on the drums whenever its stage opens.
/// </summary>
public class GUIModule : ModuleBase
{
    private const int FirstHiring = 1, FirstMove = 5, AfterFirstWins = 3, AfterFirstBoss = 5;

    private GUIModel? model;

    public override void addEvents()
    {
        Listen(DrumEvents.GUI_MODEL_ADD, _ => model ??= new GUIModel());
        Listen(DrumEvents.GUI_LEVEL_ADD, _ => enterLevel());
        Listen(DrumEvents.GUI_ROLE_SELECT_ADD, _ => enterRoleSelect());
    }

    public override void removeEvents()
    {
        base.removeEvents();
        model?.dispose();
        model = null;
    }

    /// <summary>How a play is chosen; later, what else the list has to offer.</summary>
    public void enterLevel()
    {
        if (ZGameClass.HighestOpenLevel >= AfterFirstBoss) enterChapter();
        else if (ZGameClass.HighestOpenLevel >= AfterFirstWins) enterLevelSelect();
        else if (ZGameClass.HighestOpenLevel == 0 && !ZGameClass.getGuiSuc(GameData.guiLevel)) model?.level();
    }

    public void enterLevelSelect()
    {
        if (!ZGameClass.getGuiSuc(GameData.guiLevelSelect)) model?.levelSelect();
    }

    public void enterChapter()
    {
        if (!ZGameClass.getGuiSuc(GameData.guiChapter)) model?.chapter();
    }

    /// <summary>How the army is hired, and where its special move is.</summary>
    public void enterRoleSelect()
    {
        if (ZGameClass.level == FirstHiring && !ZGameClass.getGuiSuc(GameData.guiRoleSelect)) model?.roleSelect();
        if (ZGameClass.level == FirstMove && !ZGameClass.getGuiSuc(GameData.guiSkillSelect)) model?.skillSelect();
    }
}
