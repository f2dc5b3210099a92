/*
 * Fills the input from the comment passed as the view's data, and on confirmation hands the new
 * text to AppraiseModule and closes.
 */
namespace Lantern.Game.Features.Videos;

/// <summary>Changes the text of one of the player's own comments.</summary>
public class AppraiseEdit : UIBaseView
{
    public const string Template = "AppraiseEdit@01";

    [Bound] public TextInput m_input = null!;

    private AppraiseInfo? appraiseInfo => _data as AppraiseInfo;

    [Op]
    public void OnConfirm()
    {
        // A press while the view is closing sends nothing more; a text that isn't accepted leaves
        // the view open.
        if (IsClosing || appraiseInfo == null || !AppraiseModule.Accepts(m_input.Text)) return;
        AppraiseModule.RequestEdit(appraiseInfo, m_input.Text);
        CloseView();
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake()
    {
        base.OnAwake();
        m_UIBaseType = UIBaseType.AppraiseView;
    }

    protected override void OnInit() => m_input.Text = appraiseInfo?.content ?? "";
}
