/*
 * Resolves the ability id in the reference data first, then reads the player's level for it; an
 * unknown id fails and leaves the result as it was.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores the level of an ability of the spirit cave.</summary>
public sealed class BrkSpiritCaveGetAbilityLevel : InstantAction
{
    public SharedString abilityId = new();
    public SharedInt result = new();

    protected override bool Try()
    {
        if (Context.References.SpiritCaveAbilities.Find(abilityId) is not { } ability)
            return false;
        result.Value = Context.Player.SpiritCaveModel.Abilities.Get(ability.Id).Level;
        return true;
    }
}
