namespace Lantern.Game.Features.Partners;

public enum PartnerIconType { Square, Rectangle }

// Puts a partner's pictures and signs on widgets. A missing widget or row changes nothing.
public static partial class PartnerViewUtility
{
    public const int MythicQualityStart = 2010;

    private const int LastQualityWithoutPips = 2011, VocationText = 11520082, RaceText = 11520086;

    public static void LoadIcon(int partnerId, Picture? texture, PartnerIconType iconType)
    {
        var pack = iconType == PartnerIconType.Rectangle ? UIConfig.PartnerIconBS : UIConfig.PartnerIcon;
        if (Tables.GetMonsterDBNode(partnerId) is { } row) texture?.Image = ResourcesManager.LoadTexture(pack, $"{row.iconID}");
    }

    public static void LoadPortrait(int partnerId, Picture? texture, string folder)
    {
        if (Tables.GetMonsterDBNode(partnerId) is { } row) texture?.Image = ResourcesManager.LoadTexture(folder, $"{row.portraitID}");
    }

    public static void LoadFrame(int qualityId, Picture? sprite, PartnerIconType iconType = default) =>
        Show(sprite, Tables.GetDescQualityDBNode(qualityId)?.frame);

    public static void LoadBackground(int qualityId, Picture? sprite, PartnerIconType iconType = default) =>
        Show(sprite, Tables.GetDescQualityDBNode(qualityId)?.background);

    public static void LoadFrame(int partnerId, int star, Picture? sprite, PartnerIconType iconType = default) =>
        Show(sprite, LookOf(partnerId, star)?.frame);

    public static void LoadBackground(int partnerId, int star, Picture? sprite, PartnerIconType iconType = default) =>
        Show(sprite, LookOf(partnerId, star)?.background);

    public static void LoadQuality(int partnerId, int star, Picture? sprite) => Show(sprite, LookOf(partnerId, star)?.icon);

    public static Color ColourOf(int qualityId) => Color.Parse(Tables.GetDescQualityDBNode(qualityId)?.fontColor ?? "FFFFFF");

    /// <summary>Soldiers have no race, so no sign is shown for them.</summary>
    public static void LoadRaceByID(int race, Picture? sprite) => Show(sprite, race > 0 ? $"Race_{race:D3}" : "");

    public static void LoadRaceByPartnerID(int partnerId, Picture? sprite)
    {
        if (Tables.GetMonsterDBNode(partnerId) is { } row) LoadRaceByID(row.race, sprite);
    }

    public static void LoadRaceByPartnerID(int partnerId, Label? label)
    {
        if (Tables.GetMonsterDBNode(partnerId) is { } row) label?.Text = row.race > 0 ? row.GetText(RaceText + row.race) : "";
    }

    public static void LoadVocationByPartnerId(int partnerId, Picture? sprite)
    {
        if (Tables.GetMonsterDBNode(partnerId) is { } row) Show(sprite, $"Profession_{row.vocationType:D3}");
    }

    public static void LoadVocationByPartnerId(int partnerId, Label? label)
    {
        if (Tables.GetMonsterDBNode(partnerId) is { } row) label?.Text = row.GetText(VocationText + row.vocationType);
    }

    /// <summary>
    /// Shows a pip for each star, or for each step of a quality beyond the mythic ones, and answers whether there is any.
    /// When the row of pips is full, they start over with the next picture.
    /// </summary>
    public static bool LoadStar(int partnerId, int star, Node? starRoot)
    {
        if (starRoot == null || Tables.GetUpStarPartnerDBNode(partnerId * 100 + star) is not { } row) return false;
        var pips = row.qualityID > LastQualityWithoutPips ? row.qualityID - LastQualityWithoutPips : star;
        var (rounds, rest) = Math.DivRem(pips, starRoot.Children.Count);
        foreach (var (place, pip) in starRoot.Children.Index())
        {
            var round = place < rest ? rounds + 1 : rounds;
            pip.Shown = round > 0;
            if (pip.Shown) Show(pip.Get<Picture>(), $"Star_{round:D3}");
        }
        starRoot.Shown = pips > 0;
        starRoot.Get<Grid>()?.LayOut();
        return pips > 0;
    }

    public static void LoadSkillIcon(int skillId, Picture? texture) => BattleViewUtility.LoadSkillIcon(skillId, texture);

    public static void LoadSkillIcon(string iconName, Picture? texture) =>
        texture?.Image = ResourcesManager.LoadTexture("skill_Common", iconName);

    public static void LoadSkillFrame(int skillType, Picture? sprite) => Show(sprite, SkillIcon.FrameOf(skillType));

    private static DescQualityDBNode? LookOf(int partnerId, int star) =>
        Tables.GetUpStarPartnerDBNode(partnerId * 100 + star) is { } row ? Tables.GetDescQualityDBNode(row.qualityID) : null;

    private static void Show(Picture? sprite, string? name)
    {
        if (name != null) sprite?.Name = name;
    }
}
