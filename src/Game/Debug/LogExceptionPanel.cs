namespace Lantern.Game.Debug;

/// <summary>Shows a tester the text of an exception.</summary>
public class LogExceptionPanel : UIBaseView
{
    public const string Path = "LogExceptionPanel@01";

    [Bound] public Label labelException = null!;

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.MaxView;
    protected override void OnInit() => labelException.Text = $"{_data}";
}
