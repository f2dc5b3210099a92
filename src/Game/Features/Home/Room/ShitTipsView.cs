namespace Lantern.Game.Features.Home;

/// <summary>A dropping. A tap tells what it says about the companion's health.</summary>
public class CShitInfo : HomePiece
{
    /// <summary>The constant that describes it.</summary>
    public int configID;

    /// <summary>The constant that describes it while the companion is sick.</summary>
    public int sickID;

    private ShitTipsView? Item;

    [Op]
    public void openShitInfo()
    {
        if (StudyModule.inStudyHouse || Item.Alive()) return;
        Sound("sound_Shit");
        Item = UIManager.Instance.Open<ShitTipsView>(ShitTipsView.Template);
        Item?.Init(Companion.IsSick ? sickID : configID);
    }
}

/// <summary>What a dropping says: a text in two languages with its voice, and the medicine that helps.</summary>
public class ShitTipsView : UIBaseView
{
    public const string Template = "ShitTipsView@01";

    [Bound] public Label name = null!, body = null!;
    [Bound] public Node goodsItem = null!, ItemBg = null!;
    [Bound] public Picture drug = null!;

    private int m_configID;
    private bool isZhcn = TipLanguage.IsChinese;

    private ConfigureDBNode? Row => ConfigManager.Instance.GetConfigureNode(m_configID);

    public ShitTipsView() => m_UIBaseType = UIBaseType.TipsChapter;

    public void Init(int configID)
    {
        m_configID = configID;
        goodsItem.Shown = Row?.drugID > 0;
        if (goodsItem.Shown) drug.Name = $"{ConfigManager.Instance.GetItemDBNodeByID(Row!.drugID)?.iconID}";
        ShowText();
    }

    [Op]
    public void changeLanguageOnClick()
    {
        TipLanguage.IsChinese = isZhcn = !isZhcn;
        ShowText();
    }

    /// <summary>Opens the shelf with the medicine.</summary>
    [Op]
    public void OnClickDrug()
    {
        OnClose();
        CompanionFigure.Current?.Node.Above<COption>()?.OnClickMedicine();
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnShown() => ShieldRay.isShield = true;

    protected override void OnHidden()
    {
        ShieldRay.isShield = false;
        GameMusicSpace.Static_StopAudioByType(MusicSpaceType.commonTipsAudioClip);
    }

    private void ShowText()
    {
        TipLanguage.MoveKnob(ItemBg, isZhcn);
        if (Row is not { } row) return;
        (name.Text, body.Text) = (DisplayLanguage.Half(row.parameter), isZhcn ? row.remarks : row.engremarks);
        GameMusicSpace.Static_PlayAudioByName(isZhcn ? row.cnAudio : row.enAudio, MusicSpaceType.commonTipsAudioClip);
    }
}
