namespace Lantern.Game.Features.Videos;

/// <summary>Bullet comments: sends the level's comments across the battle in turn, each on its slip, and has their switch.</summary>
public class DanMu : Component
{
    private const float FirstAfter = 2, Every = 8, LookAgainAfter = 0.5f, Margin = 16, HushSeconds = 0.3f;

    /// <summary>Where a slip comes in.</summary>
    private static readonly Vector3 textpositon = new(290, 0, 0);

    [Bound] public Node textsdanmu = null!, Danmu_parents = null!;
    [Bound] public Picture DanMuBtnSprite = null!;
    [Bound] public DanMuPool pool = null!;

    public readonly List<string> AppraiseContentList = [];

    /// <summary>Despite its name, true while the comments are on.</summary>
    public bool IsStopDanMu;

    public float production_timer = FirstAfter;

    private BattleGuideHide? _hud;
    private LevelDBNode? _level;
    private int _sent;

    /// <summary>Whether a comment may cross the battle: no bare numbers, no links, and no text with signs that advertisers use.</summary>
    public static bool MayFly(string text) =>
        !text.All(char.IsAsciiDigit) && !text.Contains("http://") && !text.Any("@#$^*&".Contains);

    [Op]
    public void ClickDanMuBtn()
    {
        Switch(!IsStopDanMu);
        LocalDateManager.SetBool(LocalKey.DanMu, IsStopDanMu);
    }

    protected override void OnFirst()
    {
        _level = LevelSelectModelVo.Instance.GetCurrentLevelDBNode();
        Node.Shown = _level != null;
        Switch(_level is { IsOpenDanMu: true } && LocalDateManager.GetBool(LocalKey.DanMu, true));
    }

    protected override void OnFrame()
    {
        // Comments give way to anything else to read: speech, a request, a new note over the stage, or the chart in their lane.
        var hush = StoryDialogueBubble.IsAnyoneSpeaking || Prompter.IsAsking || StageNotes.IsNew
            || (_hud ??= Node.Above<BattleGuideHide>()) is { m_hints.Shown: true };
        Danmu_parents.Alpha = Math.Clamp(Danmu_parents.Alpha + (hush ? -1 : 1) * Now.RealStep / HushSeconds, 0, 1);
        if (!IsStopDanMu || (production_timer -= FightTime.ReadingStep) > 0 || hush) return;
        if (AppraiseContentList.Count == 0) ReadComments();
        production_timer = AppraiseContentList.Count == 0 ? LookAgainAfter : Every;
        if (AppraiseContentList.Count == 0) return;

        var bullet = pool.CreateObj(textsdanmu, Danmu_parents, textpositon);
        var words = bullet.Below<Label>().First();
        words.Text = AppraiseContentList[_sent++ % AppraiseContentList.Count];
        var width = bullet.Get<Picture>()!.Width = words.TextWidth + 2 * Margin;

        // There is one lane, so the next slip waits until a long one has come in completely.
        production_timer = Math.Max(Every, (width + Margin) / Math.Max(1, DanMuMove.Speed));
    }

    private void ReadComments()
    {
        AppraiseVO.Instance.curEvaluateId = _level!.evaluate;
        AppraiseContentList.AddRange(AppraiseVO.Instance.GetCurAppraises().Select(info => info.Words).Where(MayFly));
    }

    private void Switch(bool on)
    {
        IsStopDanMu = Danmu_parents.Shown = on;
        DanMuBtnSprite.Name = on ? "round" : "round_disabled";
    }
}
