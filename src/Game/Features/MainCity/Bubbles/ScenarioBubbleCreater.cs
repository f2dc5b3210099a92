namespace Lantern.Game.Features.MainCity;

/// <summary>Slides in a speech bubble for each spoken line of a story.</summary>
public class ScenarioBubbleCreater : UIBasePanel
{
    /// <summary>The event that brings the id of a bubble row.</summary>
    public const string AddBubble = "ScenarioBubbleCreaterAddBubbles";

    protected override void RegistEvent() => Listen(AddBubble, OnAddBubble);

    // The bubbles are drawn over the fight, and would also cover its pause menu.
    protected override void OnFrame() => Node.Alpha = UIManager.Instance.HasView(UIBaseType.BattlePause) ? 0 : 1;

    private void OnAddBubble(object? id)
    {
        if (ConfigManager.Instance.GetBubbleDBNode(CommonTool.ToInt32(id)) is not { } line) return;
        DispatchMethod.dispatchEvent(MainScenarioBubble.Progress);
        MainScenarioBubble.CreateScenarioBubble(line, Node);
    }
}
