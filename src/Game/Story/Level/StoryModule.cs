namespace Lantern.Game.Story;

/// <summary>Shows the stage's border while a level's story plays, and tells the server which units the story has introduced.</summary>
public class StoryModule : ModuleBase
{
    public override void addEvents()
    {
        Screen(StoryPanel.Template, StoryEvents.STORY_MODEL_ADD, StoryEvents.STORY_MODEL_REMOVE);
        Listen(StoryEvents.STORY_MODEL_REMOVE, StoryModleRemove);
        Listen(MainCityEvents.MAIN_MODEL_FINISH, _ => LoadingView.Then(LastPages.Resume));
        Forward(StoryEvents.CS_GreateSoldier, before: GreateSoldier);
    }

    // With the border gone the battle gets its buttons back.
    private static void StoryModleRemove(object? _) => DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);

    // The victory page must not introduce the unit again.
    private static void GreateSoldier(object? unit) => StoryVo.Instance.Introduced.Add(Convert.ToInt32(unit));
}

/// <summary>The border of a stage on which a scene is played. A tap on it is passed to the node that ends the scene.</summary>
public class StoryPanel : UIBaseView
{
    public const string Template = "StoryView@01";

    /// <summary>The node that gets the tap, and the operation that it is sent.</summary>
    public string targetName = "", funcName = "";

    [Op] public void OnClick() => Node.Named(targetName)?.Send(funcName);

    // Not on the stack of screens, so conversations and cards always lie over it.
    protected override void OnAwake() => (m_UIBaseType, isAdd) = (UIBaseType.StoryView, false);
}
