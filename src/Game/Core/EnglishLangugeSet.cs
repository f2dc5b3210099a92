namespace Lantern.Game.Core;

/// <summary>An English word of a screen, with its voice and the player level from which it shows.</summary>
public class EnglishLangugeSet : Component
{
    public bool isBold, isSemi_Colon;
    public int textId, index;

    public int showUpLevel;
    public string audio = "", value = "";

    /// <summary>Reads the word from the text table; without a text it stays what it was set to.</summary>
    public void Init()
    {
        if (textId == 0) return;
        value = this.GetEnglishText(textId, index) + (isSemi_Colon ? " :" : "");
        if (isBold) value = $"[b]{value}[-]";
        audio = this.GetEnglishLanguageAudio(textId);
        showUpLevel = ConfigManager.Instance.GetEnglishLanguageDBNodeByID(textId)?.stage ?? 0;
    }

    protected override void OnFirst() => Init();
}
