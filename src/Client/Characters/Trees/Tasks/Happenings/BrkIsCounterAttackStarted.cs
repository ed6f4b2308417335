using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The defenders of an enemy's base have left their posts.</summary>
public sealed class BrkIsCounterAttackStarted : BrkConditional
{
    public SharedString recipeId = new();

    protected override bool Holds() => Context.BattleController.ClanPvPController?.CounterAttack?.IsStarted == true;
}
