namespace Lantern.Game.Ui;

/// <summary>Types the first line of the legend after a wait.</summary>
public class TypeEffectSetup : Component
{
    [Bound] public Label thisLabel = null!;

    public float waitForStartType;

    protected override void OnFirst()
    {
        thisLabel.Text = "";
        Later(StartTyping, waitForStartType);
    }

    private void StartTyping()
    {
        thisLabel.Text = DisplayLanguage.Pick("很久很久以前，有一个传说……", "Long, long ago, there was a legend…");
        var typewriter = thisLabel.Node.Need<Typewriter>();
        typewriter.PerSecond = 4;
        typewriter.Restart();
    }
}
