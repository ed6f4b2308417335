using Murvel.Model.Characters;

namespace Murvel.Client.Home;

/// <summary>It snaps once, and has to be repaired.</summary>
public sealed class MantrapDamageController : AbstractTrapDamageController
{
    protected override void OnCharacterEnter(CharacterModel character)
    {
        if (Building.IsBroken || character.IsDead)
            return;
        ApplyAllTrapEffects(character);
        BuildingController.BuilderController.SetBuildingBroken(Building, broken: true, blast: false, showEffects: true);
    }
}

/// <summary>Spikes hit whoever walks in, even when they are broken, and again for each blow that is dealt them from within.</summary>
public sealed class StacksTrapDamageController : AbstractTrapDamageController
{
    protected override void OnDamageToTrap(CharacterModel character)
    {
        if (CharactersIsIn.Contains(character))
            ApplyAllTrapEffects(character);
    }
}

/// <summary>Wire catches whoever is in it again, as soon as they have shaken off all effects.</summary>
public sealed class WireTrapDamageController : AbstractTrapDamageController
{
    protected override void OnUpdate()
    {
        CharactersIsIn.RemoveAll(static character => character.IsDead);
        if (CharactersIsIn.Count == 0 || Building.TrapDescription is { DotEffect: null, SlowdownEffect: null })
            return;

        // One that is immune to the effects would otherwise be hit in every frame.
        var types = BuildingController.BattleController.World.References.BuiltinStatusEffectTypes;
        var effect = Building.TrapDescription.SlowdownEffect is null ? types.DamageOverTime : types.Slowdown;
        for (var i = CharactersIsIn.Count - 1; i >= 0; i--)
        {
            if (CharactersIsIn[i].StatusEffects is { Count: 0 } effects && effects.CheckApplyStatusEffect(effect))
                ApplyAllTrapEffects(CharactersIsIn[i]);
        }
    }
}
