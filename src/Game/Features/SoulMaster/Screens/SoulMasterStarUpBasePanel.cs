namespace Lantern.Game.Features.SoulMaster;

/// <summary>The base of the two pages that compare one rank with the next.</summary>
public abstract class SoulMasterStarUpBasePanel : GrowthPage
{
    private const int LinksText = 11000090, ConversionText = 11500023;

    [Bound] public Picture spriteRankOld = null!, spriteRankNew = null!;
    [Bound] public Label labelNameOld = null!, labelNameNew = null!;

    /// <summary>Fills the page and answers with the new rank's row; null when there is no such rank.</summary>
    /// <param name="isConfirm">The rank is still to come, so the player's points are those before it.</param>
    protected SoulMasterRankDBNode? Compare(int newRank, bool isConfirm)
    {
        var config = ConfigManager.Instance;
        if (config.GetSoulMasterRankDBNode(newRank - 1) is not { } old || config.GetSoulMasterRankDBNode(newRank) is not { } next)
            return null;
        RefreshBasic(old, next, isConfirm ? "Rank_" : "");
        AddLine(this.GetText(LinksText), old.linkNumber, next.linkNumber);
        RefreshAttrsBasic(old, next, isConfirm);
        RefreshAttrsOthers(old, next, isConfirm);
        Lines.LayOut();
        return next;
    }

    // The question shows the ranks' seals, the celebration their lamps.
    private void RefreshBasic(SoulMasterRankDBNode old, SoulMasterRankDBNode next, string look)
    {
        (spriteRankOld.Name, labelNameOld.Text) = (look + old.image, old.getRankName());
        (spriteRankNew.Name, labelNameNew.Text) = (look + next.image, next.getRankName());
    }

    private void RefreshAttrsBasic(SoulMasterRankDBNode old, SoulMasterRankDBNode next, bool isConfirm)
    {
        foreach (var (from, to) in ColumnText.Groups(old.attribute, "|", ",").Zip(ColumnText.Groups(next.attribute, "|", ",")))
        {
            var gain = to[1] - from[1];
            var before = SoulMasterVo.Instance.finalAttrPoints[from[0]] - (isConfirm ? 0 : gain);
            AddLine(SoulMasterView.NameOfAttribute(from[0]), before, before + gain);
        }
    }

    private void RefreshAttrsOthers(SoulMasterRankDBNode old, SoulMasterRankDBNode next, bool isConfirm)
    {
        AddLine(this.GetText(ConversionText), old.conversionRate / 100, next.conversionRate / 100, isPercentage: true);
        var gain = next.attributePoints - old.attributePoints;
        var free = SoulMasterVo.Instance.availabelPoint - (isConfirm ? 0 : gain);
        AddLine(this.GetText(SoulMasterVo.AttributePointsText), free, free + gain);
    }
}
