namespace Murvel.Client.Characters;

/// <summary>The player is in a fight.</summary>
public sealed class BrkIsPlayerCombatState : BrkConditional
{
    protected override bool Holds() => Context.Player.IsCombatState();
}
