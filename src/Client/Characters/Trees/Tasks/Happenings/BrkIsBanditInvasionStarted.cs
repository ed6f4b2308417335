namespace Murvel.Client.Characters;

/// <summary>The base is under attack.</summary>
public sealed class BrkIsBanditInvasionStarted : BrkConditional
{
    protected override bool Holds() => Context.Player.Invasion.IsUnderAttack;
}
