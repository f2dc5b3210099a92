/*
 * Sends a new name on as CS_Rename once it has passed the checks here. Showing the page runs Init,
 * which empties the input and shows either the price or the free mark, depending on Info.isReName.
 * Btn_Sure tests the money first and then the name, and the first failure ends the attempt with a
 * tip. PersonalShowModule takes the event from there and announces the reply as PersonalReName.
 */
using System.Globalization;

namespace Lantern.Game.Features.Social;

/// <summary>Asks for a new name. The first is free; each further one costs diamonds.</summary>
public class PersonalRename : PersonalBase
{
    private const int TooFewDiamondsText = 9034, BannedText = 9038, NameTexts = 180004;
    private const int SamePart = 0, RefusedPart = 1, LengthPart = 3, NumberPart = 5;

    [Bound] public TextInput m_newName = null!;
    [Bound] public Node m_gold = null!, m_free = null!;
    [Bound] public Label m_need = null!;

    public int cost = 30000;

    /// <summary>The name that was sent last; the input may have changed since.</summary>
    public string AskedName { get; private set; } = "";

    private static PersonalInfo Info => PersonalShowVo.Instance.Info;

    public void Init()
    {
        (m_gold.Shown, m_free.Shown) = (Info.isReName, !Info.isReName);
        (m_newName.Text, m_need.Text) = ("", $"{cost}");
        Pointer.Selected = m_newName.Node;
    }

    [Op]
    public void Btn_Sure()
    {
        // AskedName is assigned while the argument is built, so handlers of CS_Rename already find
        // the new name there.
        var name = m_newName.Text.Trim();
        if (Info.isReName && RoleManager.Instance.GetMoney() < cost) TellTooPoor();
        else if (Objection(name) is { } objection) Tips.CreateTipsText(objection);
        else DispatchMethod.dispatchEvent(SocialEvents.CS_Rename, AskedName = name);
    }

    public void TellTooPoor()
    {
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Deficiency);
        Tips.CreateTipsText(this.GetText(TooFewDiamondsText));
    }

    public void TellRefused() => Tips.CreateTipsText(this.GetText(NameTexts, RefusedPart));

    protected override void OnShown() => Init();

    private string? Objection(string name)
    {
        // The digit test keeps words such as "NaN", which also parse as a double, from counting as
        // numbers. "1e5" and "-3.5" are numbers, "abc1" is not.
        var isNumber = name.Any(char.IsAsciiDigit) && double.TryParse(name, CultureInfo.InvariantCulture, out _);
        if (isNumber) return this.GetText(NameTexts, NumberPart);
        if (CharacterLengthChecker.GetCharacterLength(name) is < CharacterCreatePanel.MinNameLength or > CharacterCreatePanel.MaxNameLength)
            return this.GetText(NameTexts, LengthPart);
        if (ChatSystemVo.CheckWords(name) || !TableText.IsPlain(name)) return this.GetText(BannedText);
        return name == Info.Name ? this.GetText(NameTexts, SamePart) : null;
    }
}
