namespace Lantern.Game.Features.Campaign;

/// <summary>The stand-alone drum game's opening; it has no data.</summary>
public class BeginAnimVo;

/// <summary>Holds that opening while it plays. The online game never shows it.</summary>
public class BeginAnimModel : ModelBase<BeginAnimVo>
{
    public readonly BeginAnimView view = new(new BeginAnimVo());

    public override void dispose() => view.dispose();
}

/// <summary>Plays the opening until its time is up or it is skipped, and then leads to the city.</summary>
public class BeginAnimView(BeginAnimVo data) : ViewBase<BeginAnimVo>(data)
{
    private const float Seconds = 30;

    public Node view = null!;

    public override void create(BeginAnimVo data)
    {
        view = Content.Make("BeginAnimView", UIManager.Instance.UIRoot)!;
        base.create(data);
        AudioManager.Instance.PauseSound(AudioType.Music_BGM, true);
    }

    public override void addEvents()
    {
        var skip = view.Find("NextBtn")!.Need<Listener>();
        skip.onClick = clickHander;
        skip.Later(delay, Seconds);
    }

    public override void removeEvents() => view.Find("NextBtn")?.Get<Listener>()?.Destroy();

    public override void dispose() => view.Destroy();

    private void clickHander(Node _) => delay();

    public void delay()
    {
        removeEvents();
        AudioManager.Instance.PauseSound(AudioType.Music_BGM, false);
        DispatchMethod.dispatchEvent(CampaignEvents.BEGIN_ANIM_VIEW_REMOVE);
        DispatchMethod.dispatchEvent(CoreEvents.CHAPTER_MODEL_ADD);
    }
}
