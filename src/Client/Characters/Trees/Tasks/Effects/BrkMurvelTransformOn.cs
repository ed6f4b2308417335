/*
 * Builds the ability step by step from its id, as description, model and client ability, then
 * casts it on the tree's own character. A step that gives nothing, or a refusal by CanCast, fails
 * the task before anything is cast.
 */
using Murvel.Client.Pets;
using Murvel.Model.Pets;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets the tree's own character take the form of a transforming ability.</summary>
public sealed class BrkMurvelTransformOn : InstantAction
{
    public SharedString abilityId = new();

    protected override bool Try()
    {
        // An id that leads to an ability of another kind fails here too, by the type test.
        if (Context.CharacterController is not { } self
            || Context.References.MurvelAbilities.Find(abilityId) is not TransformMurvelAbilityDescription description
            || MurvelAbilitiesFactory.Create(description, Context.World) is not { } model
            || CharacterMurvelAbilitiesFactory.Create(Context.BattleController, model) is not { } ability
            || !ability.CanCast(self.Model, null))
            return false;

        ability.Cast(self.Model, null);
        ability.PlaySummonFx(self.Model, null);
        self.StartMurvelAbility(ability);
        return true;
    }
}
