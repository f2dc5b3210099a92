namespace Lantern.Game.Pending;

public partial class LevelSelectModelVo : Singleton<LevelSelectModelVo> { public void SetTargetLevelId(int id) { } public bool IsLevelOpen(int id) => true; public int getCurChapterId(bool main) => 1; public bool isWonLevelByChapterIDAndLevelID(int chapter, int level) => false; }
