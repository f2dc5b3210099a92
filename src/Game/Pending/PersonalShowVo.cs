namespace Lantern.Game.Pending;

public partial class PersonalShowVo : Singleton<PersonalShowVo> { public string UserID = ""; public long roleCTime; public DataEyeInfo m_DataEyeInfo = new(); }
