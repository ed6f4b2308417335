/*
 * Changes the player's look through CharacterShapeShift and the weapon through a status effect,
 * both from UpdateState once the ability is learned.
 */
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>The player takes a creature's shape and weapon, and keeps them until the scene ends.</summary>
[TypeKey<SpiritCaveAbility>("shape_shift")]
public sealed class ShapeShiftSpiritCaveAbility(BattleController battle, ShapeShiftSpiritCaveAbilityModel model)
    : SpiritCaveAbility(battle, model)
{
    private readonly CharacterShapeShift _shapeShift = new(battle.PlayerCharacter, model.Description.AvatarView.Id);

    public override void UpdateState()
    {
        // A view already changed ends the call here, so further levels neither repeat the shift
        // nor apply another weapon override.
        if (!model.IsLearned || _shapeShift.ViewWasChanged)
            return;

        // While the scene is still being set up the shape is swapped at once; an ability learned
        // during play gets the animated change.
        if (Battle.Inited)
            _shapeShift.AnimatedReplaceAvatarViewByDst();
        else
            _shapeShift.InstantReplaceAvatarViewByDst();
        PlayerModel.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = World.References.BuiltinStatusEffectTypes.OverrideWeapon,
            Duration = -1,
            WeaponDescription = model.Description.Weapon,
        });
    }

    public override void Dispose()
    {
        _shapeShift.Dispose();
        base.Dispose();
    }
}
