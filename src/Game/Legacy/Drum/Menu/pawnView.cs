namespace Lantern.Game.Legacy.Drum;

/// <summary>No soldier, a shield, a spear or a bow.</summary>
public enum E_PawnType { None, DunBing, QiangBing, GongBing }

/// <summary>An old photograph of a soldier: who he was, the figure that it shows, and what stands on its back.</summary>
public record PawnModelVO(E_PawnType pawnType, string pawnSprite, string pawnName, string pawnNameEN, int pawnGrade, int fighting,
    int expNow, int expFinal, int power, int defense, int mgic, int mgicDfense, int deadly, int dodge, int speed);

/// <summary>The soldiers of whom there are photographs.</summary>
public class PawnVoInfo
{
    public static readonly PawnVoInfo Insantace = new();

    public readonly PawnModelVO[] pawnInfoList =
    [
        new(E_PawnType.DunBing, "Player_3", "不拉不拉", "Bulabula", 87, 200, 500, 1000, 100, 600, 100, 200, 600, 700, 75),
        new(E_PawnType.QiangBing, "Player_1", "呼啦呼啦", "Hulahula", 67, 200, 530, 1010, 100, 623, 100, 204, 600, 705, 75),
        new(E_PawnType.GongBing, "Player_2", "乌拉乌拉", "Wulawula", 47, 230, 520, 1020, 100, 630, 100, 200, 600, 700, 75),
    ];
}

/// <summary>The album of the box: a strip of living photographs, three of each soldier. The middle one shows its back.</summary>
public class pawnView : Component
{
    private const float Big = 1.2f, SlideSeconds = 0.25f;

    private static readonly string[] Motions = ["Normal", "NormalMove", "Festivity", "Attack", "JumpMove", "Error"];

    [Bound] public Grid pawngrid = null!;
    [Bound] public Label goldLabel = null!, moneyLabel = null!, energyLabel = null!;
    [Bound] public Label pawnName = null!, pawnGrade = null!, eXPLabel = null!, pawnAttLabel = null!;

    /// <summary>Only for a class that has come, and has more to learn.</summary>
    [Bound] public Node pawnUpgradeBT = null!;

    /// <summary>The photograph in the middle, from 0.</summary>
    public int pawnID;

    private readonly Dictionary<int, PawnModelVO> dicInfo = [];
    private Node getCentered = null!;
    private int _motion;

    /// <summary>The soldier in the middle, by the number of his class.</summary>
    private int Class => dicInfo[pawnID].pawnType switch { E_PawnType.QiangBing => 1, E_PawnType.GongBing => 2, _ => 3 };

    [Op] public void OnLiftButton() => Centre(pawnID - 1);
    [Op] public void OnRightButton() => Centre(pawnID + 1);

    /// <summary>Gold and gems come from the purses in the shop.</summary>
    [Op] public void OnGoldButton() => DrumBox.Find<ZMenu>()?.GoldButton();

    /// <summary>Tells when the army will be rested.</summary>
    [Op]
    public void OnEnergyButton()
    {
        var lives = ReadEntity.getLife();
        if (lives is { minute: 0, second: 0 }) DrumText.Tell("大家都歇够了。", "Everybody is rested.");
        else DrumText.Tell($"再过 {lives.minute:00}:{lives.second:00} 多一点力气。",
            $"A little more strength in {lives.minute:00}:{lives.second:00}.");
    }

    /// <summary>To the shop, which trains this soldier's class.</summary>
    [Op]
    public void OnPawnUpgradeBT()
    {
        EndPrompt.toUpdatePlayer = Class - 1;
        DrumBox.Find<ZMenu>()?.ShopButton();
    }

    /// <summary>Another photograph of the same soldier.</summary>
    [Op] public void OnRenewBT() => ZGameClass.Play(getCentered.Below<Puppet>()[0], true, Motions[++_motion % Motions.Length]);

    /// <summary>Brings a photograph into the middle; the strip ends with its first and its last.</summary>
    [Op]
    public void Centre(int id)
    {
        pawnID = Math.Clamp(id, 0, dicInfo.Count - 1);
        getCentered = pawngrid.Node.Children[pawnID];
        pawngrid.Node.MoveTo(new Vector3(-pawnID * pawngrid.Cell.X, pawngrid.Node.Position.Y, 0), SlideSeconds);
        foreach (var photograph in pawngrid.Node.Children)
            photograph.ScaleTo(new Vector3(photograph == getCentered ? Big : 1), SlideSeconds);
        Show(dicInfo[pawnID]);
    }

    [Op] public void Close() => Node.Destroy();

    protected override void OnMade()
    {
        foreach (var soldier in PawnVoInfo.Insantace.pawnInfoList)
            foreach (var motion in Motions.Take(3))
            {
                pawnID = dicInfo.Count;
                dicInfo[pawnID] = soldier;
                var figure = Content.Make(soldier.pawnSprite, Content.Make("PawnItem@01", pawngrid.Node)!.Search("figure"))!;
                ZGameClass.Play(figure.Below<Puppet>()[0], true, motion);
            }
        pawngrid.LayOut();
        (goldLabel.Text, moneyLabel.Text, energyLabel.Text) =
            ($"{ZGameClass.GetGold()}", $"{ZGameClass.GetMoney()}", $"{ReadEntity.getLife().life}");
    }

    protected override void OnFirst() => Centre(dicInfo.Count / 2);

    private void Show(PawnModelVO vo)
    {
        pawnName.Text = DisplayLanguage.Pick(vo.pawnName, vo.pawnNameEN);
        pawnUpgradeBT.Shown = RoleSelectModel.OpeningPlay(Class) == 0 && ZGameClass.GetPlayerLevel(Class) < ZGameClass.TopUnitLevel;
        pawnGrade.Text = $"LV.{vo.pawnGrade}";
        eXPLabel.Text = DisplayLanguage.Pick($"战斗力: {vo.fighting}   经验值: {vo.expNow}/{vo.expFinal}",
            $"Might: {vo.fighting}   Experience: {vo.expNow}/{vo.expFinal}");
        pawnAttLabel.Text = DisplayLanguage.Pick(
            $"力量：{vo.power}   防御：{vo.defense}   魔法：{vo.mgic}   魔防：{vo.mgicDfense}\n致命：{vo.deadly}   闪避：{vo.dodge}   速度：{vo.speed}",
            $"Strength {vo.power}   Defence {vo.defense}   Magic {vo.mgic}   Warding {vo.mgicDfense}\nDeadly {vo.deadly}   Dodge {vo.dodge}   Speed {vo.speed}");
    }
}
