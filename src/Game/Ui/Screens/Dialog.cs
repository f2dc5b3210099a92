namespace Lantern.Game.Ui;

/// <summary>The base of dialogs with a title, a question and two buttons.</summary>
public class Dialog : UIBaseView
{
    [Bound] public Label? m_LabelTitle, m_LabelDes, m_LabelYes, m_LabelNo;

    public event Action? onConfirm, onCancel;

    /// <summary>Sets the texts and adds the callbacks to those given before.</summary>
    public void SetData(string title, string des, string yes, string no, Action? yesCall = null, Action? noCall = null)
    {
        onConfirm += yesCall;
        onCancel += noCall;
        InitUI(title, des, yes, no);
    }

    public void InitUI(string title, string des, string yes, string no)
    {
        m_LabelTitle?.Text = title;
        m_LabelDes?.Text = des;
        m_LabelYes?.Text = yes;
        m_LabelNo?.Text = no;
    }

    [Op] public virtual void OnConfirm() => Answer(onConfirm);
    [Op] public virtual void OnCancel() => Answer(onCancel);
    [Op] public override void OnClose() => CloseView();

    protected override void OnGone()
    {
        base.OnGone();
        onConfirm = onCancel = null;
    }

    private void Answer(Action? callbacks)
    {
        callbacks?.Invoke();
        OnClose();
    }
}
