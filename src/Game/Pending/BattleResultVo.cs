namespace Lantern.Game.Pending;

public partial class BattleResultVo : Singleton<BattleResultVo> { public int currentPlayerExp, currentPlayerLevel; public PveRewardInfo? pveRewardInfo; }

public partial class NPCExpInfo { public int UUID, soldierExp, soldierLevel; public void SetData() { } }
