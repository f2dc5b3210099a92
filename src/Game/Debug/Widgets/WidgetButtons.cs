/*
 * Lets a tester try buttons, toggles, bubbles, hints and the drum combo by hand. OnFirst hooks up
 * the callbacks and fills the widgets with sample data; from then on the taps either work on a
 * widget directly or dispatch an event. Plain counters that are not reset choose the next place,
 * drum or side by remainder.
 */
namespace Lantern.Game.Debug;

/// <summary>The bench's page of buttons and bubbles.</summary>
public class WidgetButtons : Component
{
    [Bound] public Node m_resting = null!, m_held = null!, m_choice = null!, m_coded = null!, m_bubbles = null!,
        m_bubble = null!, m_lamp = null!, m_signed = null!, m_gains = null!, m_piece = null!;
    [Bound] public Label m_taps = null!, m_seconds = null!, m_pressed = null!;
    [Bound] public List<Node> m_marks = [];
    [Bound] public BattleSingleSkillCombo m_comboSkillList = null!;

    private const int Sword = 100013;

    private GuideArrow? _sign;
    private Node? _gains;
    private int _taps, _presses, _bubbles, _drums, _side;

    [Op] public void OnSwitch() => m_coded.Get<UIToggle2>()!.Value ^= true;
    [Op] public void OnPressed() => m_pressed.Text = $"{++_presses}";

    [Op]
    public void OnLamp(bool shown)
    {
        var lamp = m_lamp.Get<GameObjectCommonOperate>()!;
        if (shown) lamp.setVisible();
        else lamp.setHide();
    }

    [Op] public void OnMark(string index) => DispatchMethod.dispatchEvent(UiEvents.ToggleItemEvent, index);
    [Op] public void OnInput() => GameData.inputType = GameData.inputType == InputType.touch ? InputType.piano : InputType.touch;

    [Op] public void OnGuide() => ResourcesManager.Load(TipsGuideClick.ITEM_PATH)?.Put(UIManager.Instance.UIRoot);

    /// <summary>Shows what the sword adds; a second tap puts that away.</summary>
    [Op]
    public void OnGains()
    {
        // The node may have gone by other means, so Alive() decides here and not a test for null.
        if (_gains.Alive()) _gains.Destroy();
        else _gains = Tips.CreateTipsMini(m_gains, 0, 25, 10, 120);
    }

    /// <summary>Each bubble lies on the one before, and is gone after two seconds.</summary>
    [Op]
    public void OnBubble()
    {
        // The remainder moves the copies through (-22, 18), (0, -4) and (22, -26), then back to
        // the first. The count goes up only in the text below, so the bubble at the first place
        // says 1.
        var bubble = m_bubble.Copy(m_bubbles);
        (bubble.Shown, bubble.Position) = (true, new Vector3(_bubbles % 3 * 22 - 22, 18 - _bubbles % 3 * 22, 0));
        bubble.Get<TipDialogueBox>()!.label.Text = $"{++_bubbles}";
    }

    /// <summary>The next drum is heard, as if a voice had said it.</summary>
    [Op]
    public void OnVoice()
    {
        m_comboSkillList.Node.Shown = true;
        // The count rises between the two remainders: the first four taps send 1, 0, 1, 0 and the
        // fifth ends the row. The next row starts from 5 and so sends 0, 1, 0, 1.
        if (_drums++ % 5 < 4) DispatchMethod.dispatchEvent(RhythmEvents.AudioMatch, _drums % 2);
        else DispatchMethod.dispatchEvent(RhythmEvents.UI_SUCCESS_PIANO_END);
    }

    protected override void OnFirst()
    {
        m_resting.Get<UIButton2>()!.Clicks.Add(_ => m_taps.Text = $"{++_taps}");
        m_held.Get<UILongPressButton>()!.PressEvent = (_, seconds) => m_seconds.Text = $"{seconds:0.0}";
        m_signed.Get<GuideOnClick>()!.m_OnClickTarget = HangSign;
        m_comboSkillList.Open(0);
        m_piece.Get<GoodsConfigItem>()!.InitConfigItem(Sword, 2);
        ReadEntity._herotip = DisplayLanguage.Pick("一位拿鼓的英雄", "A hero with a drum");
        foreach (var name in (string[])["一", "二", "三"]) m_choice.Get<UIPopupListNew>()!.AddItem(name);
        m_choice.Get<UIPopupListNew>()!.Value = "一";
    }

    // On each side of the lamp in turn.
    private void HangSign()
    {
        // The arrow is made at the first call and kept, so Setup runs once and later calls only
        // change its data.
        if (_sign == null) (_sign = ResourcesManager.Load(GuideArrow.Template)!.Get<GuideArrow>()!).Setup(m_signed);
        _sign.SetData(new GuideDBNode { arrowType = _side++ % 4 + 1, descripe = "看灯", descripeEN = "Look" });
    }

    protected override void OnFrame()
    {
        // Read anew in each frame, so the light follows isState however it was changed. Each mark
        // needs a child named "lit" and a ToggleItem.
        foreach (var mark in m_marks) mark.Find("lit")!.Shown = mark.Get<ToggleItem>()!.isState;
    }
}
