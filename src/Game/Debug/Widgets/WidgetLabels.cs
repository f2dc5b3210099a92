/*
 * Puts label and figure widgets through their paces by hand. Handlers either rebuild a widget from
 * nothing or change the value it shows, and OnFirst calls three of them so that the page opens
 * filled.
 */
namespace Lantern.Game.Debug;

/// <summary>The bench's page of labels and figures.</summary>
public class WidgetLabels : Component
{
    [Bound] public Node m_counts = null!, m_count = null!, m_digits = null!, m_old = null!, m_tip = null!, m_numbers = null!;

    private int _number = 7;

    [Op]
    public void OnCount()
    {
        foreach (var running in m_counts.Children) running.Destroy();
        m_count.Copy(m_counts).Shown = true;
    }

    [Op]
    public void OnDigits()
    {
        foreach (var shown in m_digits.Children) shown.Destroy();
        DigitTool.create(new DigitToolVo("battle_Common", $"{_number}", Vector3.Zero, m_digits, DigitLayoutDirection.CENTER, 2));
        // The step comes after the drawing, so 7 is drawn first, then 49, 343, 2401 and, since
        // 16807 is cut to four digits, 6807.
        _number = _number * 7 % 10_000;
    }

    [Op] public void OnNumbers() => m_numbers.Get<Numbers>()!.Value += 95;

    [Op]
    public void OnLanguage()
    {
        // The remainder wraps to 0 before None is reached, so None is never chosen.
        ZGameClass.gameLanguage = (GameLanguage)(((int)ZGameClass.gameLanguage + 1) % (int)GameLanguage.None);
        m_old.Get<LangungeText>()!.ChangeShow();
    }

    [Op]
    public void OnTip()
    {
        m_tip.Shown = false;
        m_tip.Shown = true;
    }

    protected override void OnFirst()
    {
        OnCount();
        OnDigits();
        OnNumbers();
    }
}
