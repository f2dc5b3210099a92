namespace Lantern.Game.Story;

/// <summary>Lowers the stage's border while a level's story has the floor, and tells the server whom it has introduced.</summary>
public class StoryModule : ModuleBase
{
    public override void addEvents()
    {
        Screen(StoryPanel.Template, StoryEvents.STORY_MODEL_ADD, StoryEvents.STORY_MODEL_REMOVE);
        Listen(StoryEvents.STORY_MODEL_REMOVE, StoryModleRemove);
        Listen(MainCityEvents.MAIN_MODEL_FINISH, _ => LoadingView.Then(LastPages.GoOn));
        Forward(StoryEvents.CS_GreateSoldier, before: GreateSoldier);
    }

    // With the border gone the battle gets its buttons back.
    private static void StoryModleRemove(object? _) => DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);

    // The victory need not introduce him again.
    private static void GreateSoldier(object? unit) => StoryVo.Instance.Introduced.Add(Convert.ToInt32(unit));
}

/// <summary>The border of a stage on which a scene is played. A tap on it goes to the thing that ends the scene.</summary>
public class StoryPanel : UIBaseView
{
    public const string Template = "StoryView@01";

    /// <summary>Who gets the tap, and by what name.</summary>
    public string targetName = "", funcName = "";

    [Op] public void OnClick() => Node.Named(targetName)?.Send(funcName);

    // It joins no stack: conversations and cards lie over it, whenever they were opened.
    protected override void OnAwake() => (m_UIBaseType, isAdd) = (UIBaseType.StoryView, false);
}
