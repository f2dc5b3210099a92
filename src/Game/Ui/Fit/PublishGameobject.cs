namespace Lantern.Game.Ui;

/// <summary>Marks a node that only developers see.</summary>
public class PublishGameobject : Component
{
    protected override void OnMade() => Node.Shown = !AppConfig.Instance.isPublish;
}
