namespace Murvel.Client.Characters;

/// <summary>Notes for the report of the visit that the stalker has met the player.</summary>
public sealed class BrkSendAnalyticsWendigoMetPlayer : SimpleAction
{
    protected override void Apply() => Context.BattleController.BattleAnalytics?.SetWendigoMetPlayer();
}
