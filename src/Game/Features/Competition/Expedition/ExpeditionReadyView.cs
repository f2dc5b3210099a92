namespace Lantern.Game.Features.Competition;

/// <summary>The ready screen of an expedition: it shows the two sides' power.</summary>
public class ExpeditionReadyView : ArenaReadyPanel
{
    public new const string Template = "ExpeditionReadyView@01";

    protected override string EntryEvent => CompetitionEvents.ExpeditionReadyViewUPDATE_READYVIEW;
    protected override string QueueEvent => BattleUiEvents.BattleUIExpeditionUpdateQueue;
    protected override (string Caption, string Property) Figure => (DisplayLanguage.Pick("战力", "Power"), "ROLE_FIGHT");

    protected override void Finish() => UIManager.Instance.ClosePanel(Template);
}
