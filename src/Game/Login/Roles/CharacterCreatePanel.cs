/*
 * Leads the player through choosing a race, typing a name and confirming, with GoTo switching what
 * is shown. OnClickNext checks the name locally and then raises CD_CheckPlayer; the answer reaches
 * OnNameChecked, which goes on to the confirmation. Create copies the choices into LoginAccount,
 * raises CD_CreatePlayer and closes the page. Opened with a Retry, the page starts at the name,
 * with the race and name still held in LoginAccount.
 */
using System.Text;

namespace Lantern.Game.Login;

/// <summary>Role creation in three stages: race, name, confirmation.</summary>
public class CharacterCreatePanel : UIBaseView
{
    /// <summary>
    /// The order matters, since OnClickClose steps back by subtracting one.
    /// </summary>
    public enum Stage { SelectRace, InputName, EnterGame }

    /// <summary>Passed in place of the account when its role was not made: the player goes on with the same race and name.</summary>
    public sealed record Retry(object? Account);

    public const string Template = "CharacterCreatePanel@01";
    public const int DefaultRaceId = 4, MinNameLength = 4, MaxNameLength = 12;
    private const float DoubleClickSeconds = 0.5f;
    private const int SelectRaceText = 10001000, InputNameText = 11500011, FirstModel = 10000;

    [Bound] public Node nodeCharacterDesc = null!, nodeCharacterSelect = null!, nodeNameInput = null!, nodeNameDisplay = null!;
    [Bound] public Node btnCreateCharacter = null!, btnEnterGame = null!;
    [Bound] public Picture? spriteTotem, spriteIntroduce;
    [Bound] public Picture textureCharacter = null!, textureBackdrop = null!;
    [Bound] public TextInput inputName = null!;
    [Bound] public Label labelNameDisplay = null!, labelBtnTips = null!;

    private List<CharacterCreateItem> _raceItems = [];
    private Stage _curStage;
    private int _curSelectRace;
    private float _stageSince;
    private string _lastInputName = "", _askedName = "";

    public static string NameIsTaken => DisplayLanguage.Pick("此名字已被占用，请使用其他名字。", "That name is taken. Try another.");

    /// <summary>What is wrong with a name, as far as the client can tell; none when nothing is.</summary>
    public static string? CheckInputName(string name)
    {
        // The first fault found is the one reported: length, then forbidden words, then symbols.
        // One Chinese character measures 2 and is refused, two measure 4 and pass.
        if (CharacterLengthChecker.GetCharacterLength(name) is < MinNameLength or > MaxNameLength)
            return DisplayLanguage.Pick("名字需要控制在4~12个字符之间：2 到 6 个汉字，或 4 到 12 个字母。", "A name needs 4 to 12 letters.");
        if (ChatSystemVo.CheckWords(name)) return DisplayLanguage.Pick("含有敏感词字符，请重新输入。", "That word is not allowed. Try another name.");
        // Goes by runes and not chars, so that a letter stored as a surrogate pair is judged as
        // one letter instead of being refused as two halves.
        return name.EnumerateRunes().All(Rune.IsLetterOrDigit)
            ? null
            : DisplayLanguage.Pick("名字不可以包含空格和特殊符号。", "Names can't have spaces or symbols.");
    }

    protected override void OnAwake()
    {
        m_UIBaseType = UIBaseType.CharacterCreatePanel;
        _raceItems = nodeCharacterSelect.Below<CharacterCreateItem>(hidden: true);
        // Cards are numbered from 1 in the order they are found, so their order in the scene must
        // follow the race ids; the fourth card is the default race.
        foreach (var (i, item) in _raceItems.Index()) item.Init(i + 1);
    }

    protected override void RegistEvent() => Listen(LoginEvents.CC_CheckPlayerResult, OnNameChecked);
    protected override void OnInit()
    {
        var again = _data is Retry;
        // Filled in before GoTo, which copies the field into the name display.
        if (again) inputName.Text = LoginAccount.characterName;
        OnClickRaceItem(again ? LoginAccount.raceId : DefaultRaceId);
        GoTo(again ? Stage.InputName : Stage.SelectRace);
    }

    public void OnClickRaceItem(int race)
    {
        // The field starts at 0 and the cards at 1, so the first call from OnInit gets through and
        // fills the page. A second click on the same card stops here and does not replay the
        // scaling.
        if (race == _curSelectRace) return;
        LoginAccount.raceId = _curSelectRace = race;
        foreach (var item in _raceItems) item.SetSelected(item.race == race);
        textureBackdrop.Name = "backdrop_" + race;
        // A race without a row is still selected, but the totem, introduction and portrait stay as
        // they were.
        if (ConfigManager.Instance.GetCharacterRaceDBNode(race) is not { } row) return;
        spriteTotem?.Name = row.icon + "Totem";
        spriteIntroduce?.Name = this.GetText(row.introduce);
        ResourcesManager.LoadTexture2("CharacterForEquip_Common", row.picture, textureCharacter);
        textureCharacter.Node.Scale = new Vector3(0.9f);
        textureCharacter.Node.ScaleTo(Vector3.One, 0.25f, Ease.OutBack);
    }

    [Op]
    public void OnClickNext()
    {
        if (IsClosing) return;
        // The second half of a double click on the page before must not complain about a name that nobody could have typed yet.
        if (_curStage == Stage.InputName && inputName.Text == "" && Now.Real - _stageSince < DoubleClickSeconds) return;
        // Choosing a race needs no check. The name and the connection are checked in both later
        // stages, because the connection can drop while the confirmation is showing.
        if (_curStage == Stage.SelectRace) GoTo(Stage.InputName);
        else if (CheckInputName(inputName.Text) is { } fault) Refuse(fault);
        else if (!CheckConnection()) return;
        else if (_curStage == Stage.InputName) DispatchMethod.dispatchEvent(LoginEvents.CD_CheckPlayer, _askedName = inputName.Text);
        else Create();
    }

    [Op]
    public void OnClickClose()
    {
        if (_curStage == Stage.SelectRace) CloseView("", 0.2f);
        else GoTo(_curStage - 1);
    }

    /// <summary>Refuses a typed letter that is too many, and cuts a pasted text to what fits.</summary>
    [Op]
    public void OnNameChanged()
    {
        var name = inputName.Text;
        // One character more than before counts as typing. With twelve letters in the field, a
        // thirteenth brings back the last name, while a pasted text of twenty loses letters from
        // its end until twelve are left. A surrogate pair is cut as a whole.
        var isTyped = name.Length == _lastInputName.Length + 1;
        while (CharacterLengthChecker.GetCharacterLength(name) > MaxNameLength)
            name = isTyped ? _lastInputName : name[..^(char.IsLowSurrogate(name[^1]) ? 2 : 1)];
        // Stored before the field is written, and only once it fits, so it can be restored at the
        // next letter that is too many.
        _lastInputName = name;
        if (name != inputName.Text) inputName.Text = name;
    }

    protected override void OnFrame()
    {
        var way = Keys.Down("Down") ? 1 : Keys.Down("Up") ? -1 : 0;
        // Up on race 1 gives 0, which is clamped back to 1 and then ignored as the race already
        // chosen.
        if (way != 0 && _curStage == Stage.SelectRace && !IsClosing) OnClickRaceItem(Math.Clamp(_curSelectRace + way, 1, _raceItems.Count));
    }

    private static bool CheckConnection()
    {
        if (!Device.Online)
        {
            DisplayLanguage.Tip("网络连接失败，请稍后重试。", "No network connection. Try again later.");
            return false;
        }
        // A lost connection gets one attempt at reconnecting; if that fails, the player is told
        // and the step is given up, with the page left as it is.
        if (SocketClient.getInstance.isConnected()) return true;
        LoginServerManager.isNetBreakLogin = true;
        if (NetBreakView.NetBreakReconnect()) return true;
        LoginPanel.TellServerIsAway();
        return false;
    }

    private void Create()
    {
        // LoginAccount is filled before the event goes out, and is also where a Retry finds the
        // name and race again.
        LoginAccount.characterName = inputName.Text;
        LoginAccount.raceId = _curSelectRace;
        // Race 4 gives model 10004.
        LoginAccount.mModelID = _curSelectRace + FirstModel;
        // The page's data is either the account or a Retry around it; the request gets the bare
        // account in both cases.
        DispatchMethod.dispatchEvent(LoginEvents.CD_CreatePlayer, _data is Retry { Account: var account } ? account : _data);
        CloseView("", 0.2f);
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Login);
    }

    private void OnNameChecked(object? free)
    {
        // The answer comes later, when the page may be closing or the name changed. If "Anna" was
        // asked and the field now holds "Annab", a true is ignored and the player has to press
        // Next again. Anything but true counts as taken.
        if (IsClosing) return;
        if (free is not true) Refuse(NameIsTaken);
        else if (_curStage == Stage.InputName && inputName.Text == _askedName) GoTo(Stage.EnterGame);
    }

    // The caret goes back into the name, so that the player can simply type on.
    private void Refuse(string why)
    {
        Tips.CreateTipsText(why);
        if (_curStage == Stage.InputName) Pointer.Selected = inputName.Node;
    }

    /// <summary>
    /// Sets all that depends on the stage in one place. The time noted here is what OnClickNext
    /// measures a double click against.
    /// </summary>
    private void GoTo(Stage stage)
    {
        (_curStage, _stageSince) = (stage, Now.Real);
        nodeCharacterDesc.Shown = btnCreateCharacter.Shown = stage != Stage.EnterGame;
        nodeCharacterSelect.Shown = stage == Stage.SelectRace;
        nodeNameInput.Shown = stage == Stage.InputName;
        nodeNameDisplay.Shown = btnEnterGame.Shown = stage == Stage.EnterGame;
        labelNameDisplay.Text = inputName.Text;
        labelBtnTips.Node.Shown = stage != Stage.EnterGame;
        labelBtnTips.Text = this.GetText(stage == Stage.SelectRace ? SelectRaceText : InputNameText);
        if (stage != Stage.InputName) return;
        Pointer.Selected = inputName.Node;
        SDKDataManager.choose_race();
    }
}
