namespace Lantern.Game.Legacy.Drum;

/// <summary>An old photograph of a soldier, and what stands on its back. <paramref name="oc"/> is his class.</summary>
public record PawnModelVO(
    int oc, string pawnName, string pawnNameEN, int pawnGrade, int fighting, int expNow, int expFinal, int power, int defense, int mgic);

/// <summary>The album of the box: a strip of living photographs, three of each soldier. The middle one shows its back.</summary>
public class pawnView : Component
{
    private const float Big = 1.2f, SlideSeconds = 0.25f;

    private static readonly PawnModelVO[] pawnInfoList =
    [
        new(3, "不拉不拉", "Bulabula", 87, 200, 500, 1000, 100, 600, 100),
        new(1, "呼啦呼啦", "Hulahula", 67, 200, 530, 1010, 100, 623, 100),
        new(2, "乌拉乌拉", "Wulawula", 47, 230, 520, 1020, 100, 630, 100),
    ];

    private static readonly string[] Motions = ["Normal", "NormalMove", "Festivity"];

    [Bound] public Grid pawngrid = null!;
    [Bound] public Label pawnName = null!, pawnGrade = null!, eXPLabel = null!, pawnAttLabel = null!;

    /// <summary>The photograph in the middle, from 0.</summary>
    public int pawnID;

    [Op] public void OnLiftButton() => Centre(pawnID - 1);
    [Op] public void OnRightButton() => Centre(pawnID + 1);

    /// <summary>Brings a photograph into the middle; the strip ends with its first and its last.</summary>
    [Op]
    public void Centre(int id)
    {
        pawnID = Math.Clamp(id, 0, pawngrid.Node.Children.Count - 1);
        pawngrid.Node.MoveTo(new Vector3(-pawnID * pawngrid.Cell.X, pawngrid.Node.Position.Y, 0), SlideSeconds);
        foreach (var (i, photograph) in pawngrid.Node.Children.Index()) photograph.ScaleTo(new Vector3(i == pawnID ? Big : 1), SlideSeconds);
        Show(pawnInfoList[pawnID / Motions.Length]);
    }

    [Op] public void Close() => Node.Destroy();

    protected override void OnMade()
    {
        foreach (var soldier in pawnInfoList)
            foreach (var motion in Motions)
            {
                var photograph = Content.Make("PawnItem@01", pawngrid.Node)!;
                var figure = Content.Make($"Player_{soldier.oc}", photograph.Search("figure"))!;
                ZGameClass.Play(figure.Below<Puppet>()[0], true, motion);
            }
        pawngrid.LayOut();
    }

    protected override void OnFirst() => Centre(pawngrid.Node.Children.Count / 2);

    private void Show(PawnModelVO vo)
    {
        pawnName.Text = DisplayLanguage.Pick(vo.pawnName, vo.pawnNameEN);
        pawnGrade.Text = $"LV.{vo.pawnGrade}";
        eXPLabel.Text = DisplayLanguage.Pick($"战斗力: {vo.fighting}   经验值: {vo.expNow}/{vo.expFinal}",
            $"Might: {vo.fighting}   Experience: {vo.expNow}/{vo.expFinal}");
        pawnAttLabel.Text = DisplayLanguage.Pick($"力量：{vo.power}   防御：{vo.defense}   魔法：{vo.mgic}",
            $"Strength: {vo.power}   Defence: {vo.defense}   Magic: {vo.mgic}");
    }
}
