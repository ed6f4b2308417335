/*
 * Grants a timed invincibility effect to the player and the spawned pet when the player comes in
 * by an entrance that asks for it. The granted effects are kept in a list, so that the player's
 * next action or a change of the spawned pet can take them away before their time is up.
 * Everything runs on events; there is no work per tick.
 */
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>Shields the player and the pet for a moment after an arrival, or until the player does something.</summary>
public sealed class PlayerCharacterInvincibilityBehaviour : PlayerBehaviour
{
    /// <summary>
    /// Each effect is stored with its bearer, because removal goes through that character, who may
    /// no longer be the spawned pet.
    /// </summary>
    private readonly List<(CharacterModel Character, StatusEffect Effect)> _teleportStatusEffects = [];

    public PlayerCharacterInvincibilityBehaviour(BattleController battle) : base(battle)
    {
        Listen(PlayerModel.Actions, nameof(CharacterActions.Added), (CharacterActions _, CharacterAction _) => InterruptEffect());
        Listen(Player.Pets.Pets, nameof(PetsModel.SpawnedPetChanged), InterruptEffect);
        Listen(Player.NavigationMap, nameof(NavigationMapModel.OnPlayerEntranceEntered), HandlePlayerEntranceEntered);
    }

    private void HandlePlayerEntranceEntered(NavigationMapEntranceDescription entrance)
    {
        // Effects that ran out by themselves are still listed here. They have to go first, or the
        // count below would refuse the next grant; while one is still active, a new entrance adds
        // nothing.
        _teleportStatusEffects.RemoveAll(static granted => !granted.Character.StatusEffects.Effects.Contains(granted.Effect));
        if (!entrance.WithInvincibility || _teleportStatusEffects.Count > 0)
            return;

        CreateEffects(PlayerModel);
        if (Player.Pets.Pets.SpawnedPet is { } pet)
            CreateEffects(pet.CharacterModel);
    }

    private void CreateEffects(CharacterModel character)
    {
        var effect = character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = World.References.BuiltinStatusEffectTypes.TeleportInvincibility,
            Duration = Player.Description.InvincibilityDurationAfterTeleport,
        });
        _teleportStatusEffects.Add((character, effect));
        if (Battle.TryGetActiveCharacterController(character, out var view))
            Battle.TeleportController.PlayEndFx(view.Transform);
    }

    private void InterruptEffect()
    {
        foreach (var (character, effect) in _teleportStatusEffects)
            character.StatusEffects.RemoveStatusEffect(effect);
        _teleportStatusEffects.Clear();
    }
}
