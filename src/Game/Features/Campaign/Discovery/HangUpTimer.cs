namespace Lantern.Game.Features.Campaign;

/// <summary>Chooses how long a party stays away: a button that opens the four choices above it.</summary>
public class HangUpTimer : UIBasePanel
{
    /// <summary>The hours of the next discovery.</summary>
    [Lasts(One.Login)] public static int m_index = 2;

    [Bound] public Label m_des = null!;
    [Bound] public Node m_State0 = null!, m_State1 = null!;
    [Bound] public Node m_menu = null!;

    private bool isState;

    [Op] public void OpenShow() => Show(!isState);
    [Op] public void OnChooseTimer0() => Choose(2);
    [Op] public void OnChooseTimer1() => Choose(4);
    [Op] public void OnChooseTimer2() => Choose(6);
    [Op] public void OnChooseTimer3() => Choose(8);

    protected override void OnInit() => Show(false);

    private void Choose(int hours)
    {
        m_index = hours;
        OnColse();
    }

    private void OnColse() => Show(false);

    private void Show(bool isOpen)
    {
        isState = isOpen;
        m_des.Text = DisplayLanguage.Pick($"{m_index}小时", $"{m_index} h");
        (m_State0.Shown, m_State1.Shown, m_menu.Shown) = (!isOpen, isOpen, isOpen);
    }
}
