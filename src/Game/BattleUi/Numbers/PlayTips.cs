namespace Lantern.Game.BattleUi;

/// <summary>One floating number, laid out from pictures of figures. The tweens of its template move it.</summary>
public class PlayTips : UIBasePanel
{
    public const string VALUE_ITEM_PATH = "UI_PlayTips@01", LAN_ITEM_PATH = "UI_PlayTips@02", RECOVER_ITEM_PATH = "UI_PlayTips@03";
    public const string PURE_COMMON_ITEM_PATH = "UI_PlayTips@04", PARRY_HURT_ITEM_PATH = "UI_PlayTips@05";

    private const float FreshSeconds = 0.3f, Line = 46;
    private static readonly Color OwnLoss = new(1, 0.45f, 0.4f);

    [Bound] public FigureRow m_tabel = null!;
    [Bound] public Picture? m_language, m_cri_bg;

    /// <summary>Its end is the end of the number.</summary>
    [Bound] public FadeTween m_TweemAlpha = null!;

    /// <summary>From the middle of the unit.</summary>
    public Vector3 offest;

    public int randomBornRadiusX = 68;
    public PlayTipsInfo? m_Info;

    private float _shownAt;

    public bool isFinished => !Node.Shown;

    /// <summary>The figures of a value, with W for ten thousands or Y for hundred millions where it is long.</summary>
    public static string Figures(int value) => value switch
    {
        > 1_000_000_000 => value / 100_000_000 + "Y",
        > 100_000 => value / 10_000 + "W",
        _ => value.ToString(),
    };

    /// <summary>The number has only just appeared over that unit, so another would cover it.</summary>
    public bool IsFreshOver(Role? unit) => Node.Shown && m_Info?.targe == unit && Now.Game - _shownAt < FreshSeconds;

    /// <summary>Shows a hit, below so many <paramref name="others"/>.</summary>
    public void SetValue(PlayTipsInfo info, int others = 0)
    {
        (m_Info, _shownAt) = (info, Now.Game);
        Node.Shown = true;
        foreach (var tween in Node.Below<Tween>()) tween.Restart();
        if (info.targe is { } unit)
        {
            var middle = unit.HeadIn(Node.Parent) with { Z = 0 } - Vector3.UnitY * unit.Height / 2;
            Node.Position = middle + offest + new Vector3(Chance.Int(-randomBornRadiusX, randomBornRadiusX), -others * Line, 0);
        }
        ShowFigures(info);
        ShowWord((PlayTipsType)info.specialType);
        Report(info);
    }

    public void ReSet() => Node.Shown = false;

    protected override void OnAwake() => m_TweemAlpha.Done.Add(_ => ReSet());

    private static void Report(PlayTipsInfo info)
    {
        if (info.targe is not { } target) return;
        var feats = VictoryModuleVo.Instance;
        feats.Cheak001(target, info);
        feats.Cheak013(target, info);
        feats.Cheak014(target, info);
        feats.Cheak022(target, info);
        feats.Cheak042Add(target, info);
        if (target.foeControl is not { } unit || info.damageType == (int)PlayTipsDamageType.recover) return;
        // A hit is shown before it is taken.
        if (unit.Row()?.Hp <= info.value)
        {
            feats.Cheak025(target, info);
            feats.Cheak029(target, info);
        }
        unit.AttackedTimer();
    }

    private void ShowFigures(PlayTipsInfo info)
    {
        var kind = (PlayTipsDamageType)info.damageType;
        var color = kind != PlayTipsDamageType.recover && info.specialType == (int)PlayTipsType.parry ? "parry"
            : kind == PlayTipsDamageType.none ? nameof(PlayTipsDamageType.phyDamage)
            : kind.ToString();
        var sign = kind == PlayTipsDamageType.recover ? "+" : info.isPlayer ? "-" : "";
        m_tabel.Show(info.value > 0 ? sign + Figures(info.value) : "", color);
        foreach (var figure in m_tabel.Node.Below<Picture>()) figure.Color = sign == "-" ? OwnLoss : Color.White;
    }

    private void ShowWord(PlayTipsType special)
    {
        m_cri_bg?.Node.Shown = special == PlayTipsType.Cri;
        var word = special switch { PlayTipsType.parry => "Parry", PlayTipsType.miss => "Miss", _ => special.ToString() };
        m_language?.Name = DisplayLanguage.Pick(word + "_cn", word);
        m_language?.NativeSize();
    }
}
