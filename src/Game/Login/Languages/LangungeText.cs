namespace Lantern.Game.Login;

/// <summary>Fills a label in the language of the stand-alone drum game.</summary>
public class LangungeText : Component
{
    [Bound] public Label showText = null!;

    /// <summary>One for each <see cref="GameLanguage"/>.</summary>
    public List<string> text = [];

    [Op] public void ChangeShow() => showText.Text = text.ElementAtOrDefault((int)ZGameClass.gameLanguage) ?? "";

    protected override void OnFirst() => ChangeShow();
}
