namespace Murvel.Client.Characters;

/// <summary>The player fell in the last raid on the base.</summary>
public sealed class BrkIsBanditInvasionLost : BrkConditional
{
    protected override bool Holds() => Context.Player.Invasion.NextDifficultyOffset > 0;
}
