namespace Murvel.Client.Characters;

/// <summary>The invaders have all that they came for.</summary>
public sealed class BrkIsBanditInvasionAllStacksStolen : BrkConditional
{
    protected override bool Holds() =>
        Context.Player.Invasion is { IsUnderAttack: true } invasion && invasion.StatisticsModel.IsAllTargetStacksStolen();
}
