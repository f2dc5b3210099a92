namespace Lantern.Game.Battle.Stage;

/// <summary>
/// Shows its node, which offers something, while it is quiet (<see cref="Prompter.IsQuiet"/>) and the strip over the stage says nothing
/// else, until the verdict.
/// </summary>
public class InCalm : Component
{
    private const float ComesIn = 0.3f, GoesIn = 0.1f;

    private StageNote? Note => field ??= Node.Above<StageNote>();

    protected override void OnFrame()
    {
        var isCalm = Prompter.IsQuiet && !PVEManager.Instance.isPveGameOver && (StageNotes.Said == "" || StageNotes.Said == Note?.text);
        Node.Alpha = Math.Clamp(Node.Alpha + (isCalm ? Now.RealStep / ComesIn : -Now.RealStep / GoesIn), 0, 1);
    }
}
