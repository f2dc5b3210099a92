namespace Lantern.Game.BattleUi;

/// <summary>One floating number, laid out from pictures of figures. The tweens of its template move it.</summary>
public class PlayTips : UIBasePanel
{
    public const string VALUE_ITEM_PATH = "UI_PlayTips@01", LAN_ITEM_PATH = "UI_PlayTips@02", RECOVER_ITEM_PATH = "UI_PlayTips@03";
    public const string PURE_COMMON_ITEM_PATH = "UI_PlayTips@04", PARRY_HURT_ITEM_PATH = "UI_PlayTips@05";

    private const float Line = 38, WordLine = 32, Reach = 90, HighestHead = 140;
    private static readonly Color OwnLoss = new(1, 0.62f, 0.52f);

    [Bound] public FigureRow m_tabel = null!;
    [Bound] public Picture? m_language, m_cri_bg;

    /// <summary>The sign of the element, after the figures.</summary>
    [Bound] public Picture m_mark = null!;

    /// <summary>When it ends, the number is done.</summary>
    [Bound] public FadeTween m_TweemAlpha = null!;

    /// <summary>The offset from the top of the head or, on a tall unit, from its chest.</summary>
    public Vector3 offest;

    public int randomBornRadiusX = 68;
    public PlayTipsInfo? m_Info;

    public bool isFinished => !Node.Shown;

    /// <summary>The figures of a value. Where it is long, Chinese has W for ten thousands or Y for hundred millions.</summary>
    public static string Figures(int value) => value switch
    {
        _ when Content.English => value.ToString(),
        > 1_000_000_000 => value / 100_000_000 + "Y",
        > 100_000 => value / 10_000 + "W",
        _ => value.ToString(),
    };

    /// <summary>Moves up until it is clear of a newer number. False if it is not in the way.</summary>
    public bool MakeRoomFor(PlayTips newer)
    {
        var way = Node.Position - newer.Node.Position;
        if (Math.Abs(way.X) > Reach || way.Y < -2 * Line) return false;
        Node.Position += Vector3.UnitY * Math.Max(0, Line + (newer.m_language != null ? WordLine : 0) - way.Y);
        return true;
    }

    public void SetValue(PlayTipsInfo info)
    {
        m_Info = info;
        Node.Shown = true;
        foreach (var tween in Node.Below<Tween>()) tween.Restart();
        if (info.targe is { } unit) SetlocalPosition(unit);
        ShowFigures(info);
        ShowWord((PlayTipsType)info.specialType);
        Report(info);
    }

    /// <summary>Adds a heal of the same unit until this one fades, as several at once would hide the unit. False if it needs a number of its own.</summary>
    public bool Gathers(PlayTipsInfo heal)
    {
        var isSame = heal.damageType == (int)PlayTipsDamageType.recover
            && m_Info is { } own && (own.targe, own.damageType, own.specialType) == (heal.targe, heal.damageType, heal.specialType);
        if (!isSame || isFinished || m_TweemAlpha.Progress > 0) return false;
        m_Info = heal with { value = m_Info!.value + heal.value };
        ShowFigures(m_Info);
        return true;
    }

    public void ReSet() => Node.Shown = false;

    protected override void OnAwake() => m_TweemAlpha.Done.Add(_ => ReSet());

    private static void Report(PlayTipsInfo info)
    {
        if (info.targe is not { } target || info.damageType == (int)PlayTipsDamageType.recover) return;
        var feats = VictoryModuleVo.Instance;
        if (info.specialType != (int)PlayTipsType.miss)
        {
            feats.Cheak001(target, info);
            feats.Cheak013(target, info);
            feats.Cheak014(target, info);
            feats.Cheak022(target, info);
        }
        feats.Cheak042Add(target, info);
        if (target.foeControl is not { } unit) return;
        PVEObjectsManager.Instance.CountStruck(target);
        // A hit is shown before it is taken.
        if (unit.Row()?.Hp <= info.value)
        {
            feats.Cheak025(target, info);
            feats.Cheak029(target, info);
        }
        unit.AttackedTimer();
    }

    private void SetlocalPosition(Role unit)
    {
        var head = unit.HeadIn(Node.Parent) with { Z = 0 } - Vector3.UnitY * Math.Max(0, unit.Height - HighestHead);
        Node.Position = head + offest + new Vector3(Chance.Int(-randomBornRadiusX, randomBornRadiusX), 0, 0);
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
        if (m_mark.Node.Shown)
            (m_mark.Name, m_mark.Node.Position) = ($"kind_{kind}", Vector3.UnitX * m_tabel.step * (text.Length + 1.4f) / 2);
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
