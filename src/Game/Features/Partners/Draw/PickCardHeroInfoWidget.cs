namespace Lantern.Game.Features.Partners;

/// <summary>A partner's full picture in the light of its quality, with its name, its race and its skills at their highest level.</summary>
public class PickCardHeroInfoWidget : Component
{
    public const float TweenDuration = 0.35f, TweenDelay = 0.2f;

    private const float Offstage = 2000;

    /// <summary>The pack with a partner's large pictures.</summary>
    private const string Texture_PickCardPartner = "PickCardPartner_{0}_Common";

    [Bound] public Picture texturePortrait = null!, textureShadow = null!, textureName = null!;
    [Bound] public Picture spriteQuality = null!, spriteRace = null!, spriteVocation = null!;
    [Bound] public Label labelRace = null!, labelVocation = null!;
    [Bound] public List<SkillIcon> skills = [];

    /// <summary>The lights, which take the colour of the quality.</summary>
    [Bound] public List<Picture> lights = [];

    /// <summary>What shows only when the entrance is over.</summary>
    [Bound] public List<Node> details = [];

    [Bound] public Node nodeNew = null!, confetti = null!;

    private int _partnerId;

    public bool isPlayingTween { get; private set; }

    public void Init(int partnerId, bool playTween)
    {
        _partnerId = partnerId;
        var best = PartnerInfo.Preview(partnerId, PartnerBagVo.Instance.GetPartnerMaxLevel());
        if (best.Row is not { } row) return;
        foreach (var (picture, part) in new[] { (texturePortrait, "Portrait"), (textureShadow, "Shadow"), (textureName, "Name") })
            (picture.Pack, picture.Name) = (string.Format(Texture_PickCardPartner, partnerId), $"{part}_{row.portraitID}");
        foreach (var light in lights) light.Color = PartnerViewUtility.ColourOf(row.initQuality);
        nodeNew.Shown = PartnerBagVo.Instance.IsNewPartner(partnerId);
        PartnerViewUtility.LoadQuality(partnerId, 0, spriteQuality);
        PartnerViewUtility.LoadRaceByPartnerID(partnerId, spriteRace);
        PartnerViewUtility.LoadRaceByPartnerID(partnerId, labelRace);
        PartnerViewUtility.LoadVocationByPartnerId(partnerId, spriteVocation);
        PartnerViewUtility.LoadVocationByPartnerId(partnerId, labelVocation);
        RefreshSkills(skills, Node, best);
        if (playTween) Run(PlayTween());
    }

    [Op] public void OnClickStory() => UIManager.Instance.OpenPanel(UIConfig.PartnerStoryPanel, _partnerId);
    [Op] public void OnClickSkill1() => OpenSkillDetailPanel(0);
    [Op] public void OnClickSkill2() => OpenSkillDetailPanel(1);

    private void OpenSkillDetailPanel(int skillIndex) => UIManager.Instance.OpenPanel(UIConfig.SoulMasterSkillPanel,
        new SkillDetailParam(_partnerId, PartnerBagVo.Instance.GetPartnerMaxLevel(), skillIndex));

    /// <summary>Shows a partner's skills; a tap on one calls "OnClickSkill1" or "OnClickSkill2" of the receiver.</summary>
    internal static void RefreshSkills(List<SkillIcon> skills, Node receiver, PartnerInfo partner)
    {
        if (partner.LevelRow() is not { } row)
        {
            Log.Write(Log.Error, "RefreshSkills failed " + partner.GetLevelConfigID());
            return;
        }
        foreach (var (index, icon) in skills.Index())
        {
            var skillId = ColumnText.Ints(row.skillIds, ",").ElementAtOrDefault(index);
            (icon.Node.Shown, icon.ClickReceiver, icon.ClickEvent) = (skillId > 0, receiver, $"OnClickSkill{index + 1}");
            if (skillId > 0) icon.Init(skillId);
        }
    }

    private IEnumerator<Rest> PlayTween()
    {
        isPlayingTween = true;
        details.ForEach(detail => detail.Shown = false);
        SlideIn(texturePortrait.Node, -Offstage, 0);
        SlideIn(textureShadow.Node, -Offstage, TweenDelay);
        SlideIn(textureName.Node, Offstage, TweenDelay);
        yield return Rest.Seconds(TweenDelay + TweenDuration);
        details.ForEach(detail => detail.Shown = true);
        (confetti.Shown, isPlayingTween) = (true, false);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "partner_up_01_002");

        static void SlideIn(Node part, float from, float wait)
        {
            var home = part.Position;
            part.Position = home with { X = from };
            part.MoveTo(home, TweenDuration, Ease.OutCubic).Wait = wait;
        }
    }
}
