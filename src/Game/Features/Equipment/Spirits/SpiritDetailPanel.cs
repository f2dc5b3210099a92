namespace Lantern.Game.Features.Equipment;

/// <summary>What a spirit gives, and what its quality adds. It slides in below the places.</summary>
public class SpiritDetailPanel : Component
{
    private const int TitleText = 60011, FirstGiftQuality = 3;

    [Bound] public Label m_LabelSpiritTitle = null!, m_LabelSpiritDes = null!;
    [Bound] public Picture m_qualitySp = null!;
    [Bound] public SkillItem m_SkillItem = null!;

    /// <summary>For the third, the fourth and the fifth quality.</summary>
    [Bound] public Label m_oneStarEffect = null!, m_threeStarEffect = null!, m_fiveStarEffect = null!;

    public SpiritVO? spiritVO { get; private set; }

    public bool isShow { get; private set; }

    private Tween Slide => Node.Get<Tween>()!;

    /// <summary>Shows a spirit. If the panel is open already, it closes instead.</summary>
    public void SetData(SpiritVO spirit)
    {
        if (isShow)
        {
            HideDes();
            return;
        }
        Node.Shown = isShow = true;
        Slide.Restart();
        spiritVO = spirit;
        Write(spirit);
    }

    /// <summary>Writes an open panel anew.</summary>
    public void Refresh()
    {
        if (isShow) Write(spiritVO!);
    }

    /// <summary>Slides the panel out of sight.</summary>
    public void HideDes()
    {
        isShow = false;
        Slide.Back();
    }

    protected override void OnMade()
    {
        Slide.Done.Add(_ => Node.Shown = isShow);
        Node.Need<Listener>().onDragStart = _ => HideDes();
    }

    protected override void OnHidden() => Node.Shown = isShow = false;

    private void Write(SpiritVO spirit)
    {
        var row = spirit.spiritDBNode!;
        (m_LabelSpiritTitle.Text, m_LabelSpiritDes.Text) =
            ($"{this.GetText(TitleText)}{DisplayLanguage.Pick("：", ": ")}{GoodsLook.Name(spirit)}", spirit.Gift);
        m_qualitySp.Name = RizizModelVo.getQualityNameByQulity(row.quality);
        m_SkillItem.SetData(row.skillId);
        string[] gifts = Content.English
            ? [row.extraEffectEN, row.epicEffectEN, row.mythEffectEN] : [row.extraEffect, row.epicEffect, row.mythEffect];
        foreach (var (step, label) in new[] { m_oneStarEffect, m_threeStarEffect, m_fiveStarEffect }.Index())
            (label.Text, label.Color) = (gifts[step], row.quality >= FirstGiftQuality + step ? EquipSetList.Reached : EquipSetList.Waiting);
    }
}
