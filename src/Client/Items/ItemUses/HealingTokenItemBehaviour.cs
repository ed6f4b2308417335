/*
 * Ties a visual effect to the timed use of the base class: it appears when the use starts, plays
 * its healing animation on success and is terminated on failure. The base class ends an earlier
 * use before it calls `OnUsed`, so `_effect` is free to take the new effect.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Heals the pets in the pocket; at home, some tokens heal all.</summary>
[TypeKey<InventoryItemBehaviour>("healing_token")]
public sealed class HealingTokenItemBehaviour(GameManager manager)
    : ActionProgressInventoryItemBehaviour<HealingTokenItemInventoryItemBehaviourDescription>(manager)
{
    /// <summary>Metres between the user and the effect.</summary>
    private const float EffectGap = 0.65f;

    private MurHealingFxComponent? _effect;

    /// <summary>
    /// Stands in front of the user and faces the same way. With a radius of 0.35 it is 1 metre from
    /// the user's position; a forward of (1, 0, 0) gives a turn of 90 degrees about the vertical
    /// axis.
    /// </summary>
    protected override void OnUsed(CharacterModel user) => _effect = FxManager.Instance?.Spawn(new FxSpawnArgs
    {
        PrefabPath = "@MurHealingVfx",
        Position = user.Position + user.Forward * (user.Radius + EffectGap),
        Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(user.Forward.X, user.Forward.Z)),
    })?.Get<MurHealingFxComponent>();

    protected override void OnSuccess(ItemUse use)
    {
        var pets = use.HealPets(isHome: Battle is { IsHome: true }, World);
        if (_effect.Alive())
            _effect.PlayHealingAnim(pets);
        _effect = null;
    }

    protected override void OnFail()
    {
        if (_effect.Alive())
            _effect.Terminate();
        _effect = null;
    }
}
