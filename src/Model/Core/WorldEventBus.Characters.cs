using Murvel.Model.Characters;
using Murvel.Model.Items;

namespace Murvel.Model.Core;

/// <summary>Tells of a hit of the player's, with the damage that its target really lost.</summary>
public delegate void CharacterModelDealDamageHandler(CharacterModel target, int damage, WeaponDescription? weapon, bool isMiss);

/// <content>The events of characters.</content>
public sealed partial class WorldEventBus
{
    /// <summary>With the victim, the weapon, and the id of the creature type that hit it last.</summary>
    public event Action<CharacterModel, WeaponDescription?, string?>? OnKill;

    /// <inheritdoc cref="OnKill"/>
    public event Action<CharacterModel, WeaponDescription?, string?>? OnHit;

    /// <summary>With a worker, and whether the planner of work now directs it.</summary>
    public event Action<CharacterModel, bool>? OnMasterMindEnabled;

    /// <summary>With the gatherer, the id of the resource object, and the yield.</summary>
    public event Action<CharacterModel, string, IRewardResult>? OnGather;

    public event CharacterModelDealDamageHandler? OnPlayerDealDamage;

    /// <summary>With the pet and the damage.</summary>
    public event Action<CharacterModel, int>? OnPetDealDamage;

    public void SendKill(CharacterModel victim, WeaponDescription? weapon, string? lastAvatarId) =>
        OnKill?.Invoke(victim, weapon, lastAvatarId);

    public void SendHit(CharacterModel victim, WeaponDescription? weapon, string? lastAvatarId) =>
        OnHit?.Invoke(victim, weapon, lastAvatarId);

    public void SendMasterMindEnabled(CharacterModel character, bool enabled) => OnMasterMindEnabled?.Invoke(character, enabled);
    public void SendGather(CharacterModel target, string resourceId, IRewardResult reward) => OnGather?.Invoke(target, resourceId, reward);

    public void SendOnPlayerDealDamage(CharacterModel target, int damage, WeaponDescription? weapon, bool isMiss) =>
        OnPlayerDealDamage?.Invoke(target, damage, weapon, isMiss);

    public void SendOnPetDealDamage(CharacterModel attacker, int damage) => OnPetDealDamage?.Invoke(attacker, damage);
}
