namespace Lantern.Game.BattleUi;

/// <summary>One floating number, laid out from pictures of figures. The tweens of its template move it.</summary>
public class PlayTips : UIBasePanel
{
    public const string VALUE_ITEM_PATH = "UI_PlayTips@01", LAN_ITEM_PATH = "UI_PlayTips@02", RECOVER_ITEM_PATH = "UI_PlayTips@03";
    public const string PURE_COMMON_ITEM_PATH = "UI_PlayTips@04", PARRY_HURT_ITEM_PATH = "UI_PlayTips@05";

    private const float Line = 32, WordLine = 28, GrownSize = 0.85f, SlightSize = 0.7f;

    /// <summary>Between two numbers side by side, so that they don't read as one.</summary>
    private const float Gap = 26;

    private static readonly Color OwnLoss = new(1, 0.62f, 0.52f);

    [Bound] public FigureRow m_tabel = null!;
    [Bound] public Picture? m_language, m_cri_bg;

    [Bound] public Floating m_place = null!;

    /// <summary>The sign of the element, after the figures.</summary>
    [Bound] public Picture m_mark = null!;

    /// <summary>When it ends, the number is done.</summary>
    [Bound] public FadeTween m_TweemAlpha = null!;

    /// <summary>The offset from the top of the head.</summary>
    public Vector3 offest;

    public int randomBornRadiusX = 68;
    public PlayTipsInfo? m_Info;

    private Vector3 _wish;

    public bool isFinished => !Node.Shown;

    public bool IsFading => m_TweemAlpha.Progress > 0;

    /// <summary>Whether a later hit takes this number's place: by adding to it or, once it fades, with its own.</summary>
    public bool GivesWayTo(PlayTipsInfo hit) => !isFinished && m_Info!.IsLike(hit) && (IsFading || m_Info.CanGrow);

    /// <summary>The figures of a value. Where it is long, Chinese has W for ten thousands or Y for hundred millions.</summary>
    public static string Figures(int value) => value switch
    {
        _ when Content.English => value.ToString(),
        > 1_000_000_000 => value / 100_000_000 + "Y",
        > 100_000 => value / 10_000 + "W",
        _ => value.ToString(),
    };

    /// <param name="aside">The place of the number that has grown into this one, so that it doesn't hop.</param>
    public void SetValue(PlayTipsInfo info, Vector2? aside = null)
    {
        HangUpTest.Static_是否进入断点();
        m_Info = info;
        Node.Shown = true;
        m_place.Aside = aside;
        foreach (var tween in Node.Below<Tween>()) tween.Restart();
        ShowFigures(info);
        ShowWord((PlayTipsType)info.specialType);
        _wish = offest + new Vector3(Chance.Int(-randomBornRadiusX, randomBornRadiusX), 0, 0);
        Follow();
    }

    public void ReSet() => Node.Shown = false;

    protected override void OnLate() => Follow();

    protected override void OnAwake() => m_TweemAlpha.Done.Add(_ => ReSet());

    /// <summary>Stays beside its unit.</summary>
    private void Follow()
    {
        if (m_Info?.targe is { } unit && unit.Alive()) Node.Position = m_place.Near(unit.HeadIn(Node.Parent) with { Z = 0 } + _wish);
    }

    private void ShowFigures(PlayTipsInfo info)
    {
        var kind = (PlayTipsDamageType)info.damageType;
        var color = kind != PlayTipsDamageType.recover && info.specialType == (int)PlayTipsType.parry ? "parry"
            : kind == PlayTipsDamageType.none ? nameof(PlayTipsDamageType.phyDamage)
            : kind.ToString();
        var sign = kind == PlayTipsDamageType.recover ? "+" : info.isPlayer ? "-" : "";
        var text = info.value > 0 ? sign + Figures(info.value) : "";
        m_tabel.Show(text, color);
        m_mark.Node.Shown = text != "" && kind is > PlayTipsDamageType.phyDamage and < PlayTipsDamageType.recover;
        TakeRoom(text.Length, info);
        if (m_mark.Node.Shown)
            (m_mark.Name, m_mark.Node.Position) = ($"kind_{kind}", Vector3.UnitX * m_tabel.step * (text.Length + 1.4f) / 2);
        foreach (var figure in m_tabel.Node.Below<Picture>()) figure.Color = sign == "-" ? OwnLoss : Color.White;
    }

    private void TakeRoom(int figures, PlayTipsInfo info)
    {
        var (word, mark) = (m_language == null ? 0 : WordLine, m_mark.Node.Shown ? m_mark.Width : 0);
        var room = new Rect(mark / 2, word / 2, Math.Max(figures, 3) * m_tabel.step * GrownSize + Gap + mark, Line + word);
        if (info.specialType == (int)PlayTipsType.Cri && m_cri_bg is { } burst)
            room = room.With(new Rect(0, 0, burst.Width * GrownSize, burst.Height * GrownSize));
        var size = info.IsSlight ? SlightSize : 1;
        Node.Scale = new Vector3(size);
        m_place.room = new Rect(room.X * size, room.Y * size, room.Width * size, room.Height * size);
    }

    private void ShowWord(PlayTipsType special)
    {
        m_cri_bg?.Node.Shown = special == PlayTipsType.Cri;
        var word = special switch { PlayTipsType.parry => "Parry", PlayTipsType.miss => "Miss", _ => special.ToString() };
        m_language?.Name = DisplayLanguage.Pick(word + "_cn", word);
        m_language?.NativeSize();
    }
}
