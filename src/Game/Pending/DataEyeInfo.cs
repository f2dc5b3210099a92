namespace Lantern.Game.Pending;

public partial class DataEyeInfo { public void SetReason(DataEyeReasonType reason) { } public void TriggerTimes(TriggerType trigger) { } public void LoginInit() { } }
