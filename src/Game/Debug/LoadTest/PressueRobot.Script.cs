namespace Lantern.Game.Debug;

// What a robot does in the world: it dresses, strolls, and plays the campaign level by level, with a feature or two on the way.
public partial class PressueRobot
{
    private const int FirstLevel = 1001, IdleLevel = 2008, SoulWeaponLevel = 3006, LastTestLevel = 3008, LastChapter = 8;
    private const int SoulWeapon = 7001, FirstPool = 4, TenPool = 2, DailySignIn = 1, CommentsOfLevels = 101;
    private const int LineUpSource = 1, Slots = 5;

    private static readonly (int X, int Y)[] moveToparamArray = [(1040, 830), (840, 926), (1070, 750), (920, 792), (850, 761), (1280, 720)];

    /// <summary>The index of the point that ends a stroll.</summary>
    private static readonly int monsterMoveToIndex = moveToparamArray.Length - 1;

    private int currentLevelId, curChapterId;

    public enum RobotStatus { battle, stroll }

    public RobotStatus robotStatus { get; private set; } = RobotStatus.stroll;

    public int LevelsWon { get; private set; }

    /// <summary>Asks the server for a first outfit, which a developers' server sends by mail.</summary>
    private void Begin()
    {
        Send("CS_GetChapterData");
        AskInWorld(DebugEvents.CS_Shell_Command, "ITEM_SC_EMAILADD", TakeLetter, "RobotTest");
    }

    private void TakeLetter(Reply letter) =>
        AskInWorld("ITEM_CS_PICKEMAIL", "ITEM_SC_PICKEMAIL_RET", _ => Dress(), letter.Text(0).Split(' ')[0] + ",");

    /// <summary>Puts on what the letter brought.</summary>
    private void Dress()
    {
        if (Armour().LastOrDefault() is not { } piece)
        {
            SendMoveInfo();
            return;
        }
        PutOn(piece, isWorn =>
        {
            if (isWorn) Polish(piece);
            else SendMoveInfo();
        });
    }

    private IEnumerable<EquipInfo> Armour() => pressueRobotBagVo!.equipVoList.OfType<EquipInfo>()
        .Where(piece => piece is { goodsType: GoodsType.Defence, Row: not null });

    private void PutOn(EquipInfo piece, Action<bool> then) =>
        AskInWorld("CS_EQUIP_INSTALL", "SC_EQUIP_INSTALL", worn => then(worn.RetCode == 0), piece.Row!.PlaceType, piece.UUID);

    /// <summary>Spends goods on a worn piece, changes it for another, and sets out.</summary>
    private void Polish(EquipInfo piece)
    {
        const int Pause = 2, Rest = 7, Unprotected = 2;
        var (at, place) = (5f, piece.Row!.PlaceType);
        Repeat(Random.Shared.Next(3, 7), () => Send("CS_EQUIP_STRENGTHEN", place));
        Repeat(Random.Shared.Next(3, 5), () => Send("CS_EQUIP_FORGE", place, Unprotected));
        Repeat(Random.Shared.Next(3, 5), () => Send("CS_EQUIP_REBUILD", piece.UUID, ""));
        registerDelayFunc(at, () =>
        {
            if (Armour().FirstOrDefault(other => other != piece && other.Row!.PlaceType == place) is { } other)
                PutOn(other, _ => Send("CS_EQUIP_DECOMPOSE", piece.UUID));
        });
        registerDelayFunc(at + Rest, SendMoveInfo);

        void Repeat(int times, TimeFuncDelegate step)
        {
            for (; times > 0; times--, at += Pause) registerDelayFunc(at, step);
        }
    }

    /// <summary>Strolls from point to point; from the last it goes into the next level.</summary>
    private void SendMoveInfo()
    {
        var place = Random.Shared.Next(moveToparamArray.Length);
        var (x, y) = moveToparamArray[place];
        Send("CS_SetMonsterPos", (long)roleID, 0, 0, (double)x, (double)y, 0.0);
        registerDelayFunc(1, place == monsterMoveToIndex ? Advance : SendMoveInfo);
    }

    /// <summary>Goes into the next level, three seconds after a walk to the next land.</summary>
    private void Advance()
    {
        var chapter = curChapterId;
        if (!getNextLevelIdAndChapterId()) return;
        if (chapter > 0 && curChapterId > chapter) Send(WorldEvents.CS_GoToMap, MainSceneModel.startMapID + curChapterId);
        registerDelayFunc(chapter > 0 && curChapterId > chapter ? 3 : 0, SendCombat);
    }

    /// <summary>False after the last level of all.</summary>
    private bool getNextLevelIdAndChapterId()
    {
        var levels = LevelSelectModelVo.LevelsOf(curChapterId);
        var next = levels.IndexOf(currentLevelId) + 1;
        if (next > 0 && next < levels.Count) currentLevelId = levels[next];
        else if (curChapterId == LastChapter) return false;
        else currentLevelId = LevelSelectModelVo.LevelsOf(++curChapterId)[0];
        return true;
    }

    /// <summary>Has the server count the present land as won.</summary>
    public void GMOverChapter()
    {
        if (curChapterId > 0) Send(DebugEvents.CS_Shell_Command, $"setMaxLevelID {curChapterId} -1");
    }

    private void SendCombat()
    {
        robotStatus = RobotStatus.battle;
        waitEvent("SC_EntityLoadFinish", _ => registerDelayFunc(2, ReportWin));
        AskInWorld("CS_EnterCopy", "SC_EnterCopyRet", _ => Send("CS_GetOpinionInfo", CommentsOfLevels, 0), currentLevelId, curChapterId);
    }

    private void ReportWin() => AskInWorld("CS_GetReward", "SC_GetRewardRet", _ =>
    {
        LevelsWon++;
        robotStatus = RobotStatus.stroll;
        AskInWorld("CS_LeaveCopy", "SC_EntityLoadFinish", _ => registerDelayFunc(3, VisitFeatures), currentLevelId, curChapterId, false);
    }, currentLevelId, curChapterId, true, 1, "1|0,31|0", 0);

    private void VisitFeatures()
    {
        var pause = 0f;
        switch (currentLevelId)
        {
            case FirstLevel:
                LineUp();
                At(3, "CS_LEVEL_UP_RESONANCE_SLOT", 1);
                At(5, "CS_LEVEL_UP_RESONANCE_SLOT", 1);
                At(7, "CS_PICKCARD", FirstPool, 1);
                pause = 9;
                break;
            case IdleLevel:
                At(0, "CS_ADVENTURE_GET_INFO");
                registerDelayFunc(2, () => AskInWorld("CS_ADVENTURE_SETTLEMENT", "SC_ADVENTURE_SETTLEMENT", chest =>
                {
                    if (chest.RetCode == 0 && chest.Int("rewardItemNum") > 0) Send("CS_ADVENTURE_GET_REWARD");
                }));
                registerDelayFunc(10, () =>
                    AskInWorld("CS_Type_Req", "SC_Type_ReqRet", _ => Send("CS_Type_Reward", DailySignIn, 1), DailySignIn));
                At(23, "CS_PICKCARD", TenPool, 10);
                foreach (var (at, points) in new[] { "0,0,0,0,0", "1,2,3,4,0", "2,1,4,0,0", "0,0,4,0,0" }.Index())
                    At(30 + at, "CS_SAVE_ASSIGN", string.Join('|', points.Split(',').Select((count, index) => $"{index + 1},{count}")));
                At(34, "CS_UP_CLASS");
                At(35, "CS_UP_CLASS");
                pause = 40;
                break;
            case SoulWeaponLevel:
                AskInWorld("CS_SOUL_WEAPON_MAKE", "SC_SOUL_WEAPON_MAKE", made =>
                {
                    if (made.RetCode != 0 || pressueRobotBagVo!.GetGoodsVOList(BagType.WeaponSoul) is not [var weapon, ..]) return;
                    At(1, "CS_SOUL_WEAPON_UP_STAR", weapon.UUID);
                    At(2, "CS_SOUL_WEAPON_UP_STAR", weapon.UUID);
                }, SoulWeapon);
                pause = 12;
                break;
            case LastTestLevel:
                overFlag = true;
                At(1, "CS_SAVE_BUILD_CONFIG", 1);
                foreach (var (at, name) in new[] { (5, "方案 2"), (7, "方案 3") })
                {
                    At(at - 1, "CS_ENLARGE_BUILD_CONFIG");
                    At(at, "CS_ADD_BUILD_CONFIG", name);
                }
                At(9, "CS_SWITCH_BUILD_CONFIG", 2);
                At(11, "CS_DEL_BUILD_CONFIG", 2);
                pause = 13;
                break;
        }
        registerDelayFunc(pause, Advance);

        void At(float seconds, string request, params object[] values) => registerDelayFunc(seconds, () => Send(request, values));
    }

    /// <summary>Links the first partner that it has, and stands in the second place itself.</summary>
    private void LineUp()
    {
        if (pressueRobotBagVo!.GetGoodsVOList(BagType.Partner) is not [var partner, ..]) return;
        var rows = new[] { Row(slot => slot == 1 ? partner.UUID : "0"), Row(slot => slot == 2 ? "2,player" : "1,0"), Row(_ => "1,0") };
        AskInWorld("CS_SYNC_DATA", "SC_SYNC_DATA", _ => { }, LineUpSource, string.Join(';', rows));

        static string Row(Func<int, string> content) =>
            string.Join('|', Enumerable.Range(1, Slots).Select(slot => $"{slot},{content(slot)}"));
    }
}
