namespace Lantern.Game.Story;

/// <summary>Carries out one step of the tutorial.</summary>
public interface IGuideObserve
{
    /// <summary>The line to which the step reports; -1 for a step that was started outside any line.</summary>
    int GuideLineID { get; set; }

    void Setup(GuideDBNode guideNode);
    void StartGuide();

    /// <summary>Ends the step; with <paramref name="playNext"/> its line moves on.</summary>
    void EndGuide(bool playNext);

    /// <summary>Takes down what the step shows, and stops its waiting.</summary>
    void Pause();

    bool IsEnd();
    UIBaseView? GetGuideView();
}

/// <summary>A step that does nothing.</summary>
public class GuideObserveAdapter : IGuideObserve
{
    public int GuideLineID { get; set; } = -1;

    public virtual void Setup(GuideDBNode guideNode) { }
    public virtual void StartGuide() { }
    public virtual void EndGuide(bool playNext) { }
    public virtual void Pause() { }
    public virtual bool IsEnd() => false;
    public virtual UIBaseView? GetGuideView() => null;
}
