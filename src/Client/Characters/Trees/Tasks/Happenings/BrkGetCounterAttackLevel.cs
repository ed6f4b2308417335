using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores how strongly the defenders of an enemy's base strike back.</summary>
public sealed class BrkGetCounterAttackLevel : InstantAction
{
    public SharedInt storeResult = new();

    protected override bool Try()
    {
        storeResult.Value = Context.BattleController.ClanPvPController?.CounterAttack?.CounterAttackLevel ?? 1;
        return true;
    }
}
