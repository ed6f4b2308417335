/*
 * Lends out characters by avatar id and takes them back, keeping those that wait hidden at the
 * spawn point. Preload fills the lists ahead of need, Spawn takes from them or creates one if
 * there is none, and Return puts a character back. One that is out stands in no list, so Preload
 * and Clear remove only those that wait.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Keeps enemies hidden in the location between waves, so that a wave needs no new bodies.</summary>
public sealed class ReusableCharactersPool(GameManager manager, BattleController battle, Vector3 spawnPointPosition)
{
    private const int MaxPreloadedCharactersInOneCall = 40;

    private readonly Dictionary<string, List<CharacterModel>> _items = [];

    /// <summary>Brings the pool towards these amounts by avatar id, and lets go of other kinds.</summary>
    /// <param name="limit">No more are made in one call.</param>
    public void Preload(IReadOnlyDictionary<string, int> amounts, int limit = MaxPreloadedCharactersInOneCall)
    {
        var characters = battle.Location.Characters;
        foreach (var (avatarId, pooled) in _items)
        {
            if (!amounts.ContainsKey(avatarId))
                pooled.ForEach(characters.RemoveCharacterFromLocation);

            // Drops whatever the location no longer knows, which covers the kinds let go above.
            // The emptied list stays under its key, so the dictionary isn't changed while it is
            // enumerated.
            pooled.RemoveAll(character => !characters.TryGetCharacterByInstanceId(character.InstanceId, out _));
        }

        var created = 0;
        foreach (var (avatarId, amount) in amounts)
        {
            // The count rises only when a kind is short, and the limit is shared by all kinds.
            // With a limit of 40 and empty lists, wants of 30 and 20 give 30 and 10, and the other
            // 10 wait for another call. A surplus is kept.
            while (ListOf(avatarId).Count < amount && created++ < limit)
            {
                var character = Create(avatarId);
                character.Immortal.SetImmortalReusableCharactersPool(true);
                Return(character);
            }
        }
    }

    /// <summary>The rotation is the yaw in degrees.</summary>
    public CharacterModel Spawn(string avatarId, int level, int rank, Vector3 position, float rotation)
    {
        var character = GetOrCreate(avatarId);
        character.SetPosition(position);
        character.Revive();
        character.SetLevel(level);
        character.SetRank(rank);
        // Comes after level and rank, so that health is filled to the maximum that stands once
        // both are set.
        character.Stats.Health.FullHeal(notify: false);
        character.SetRotation(new Vector3(0, rotation, 0));
        character.Immortal.SetImmortalReusableCharactersPool(false);
        character.Immune.SetImmuneBehavior(false);
        // Comes last, so that the body shows up with its place, level and health already set.
        SetCharacterGameObjectActive(character, true);
        return character;
    }

    /// <summary>Each spawned character comes back once.</summary>
    public void Return(CharacterModel character)
    {
        // A character added twice could be handed to two spawns at once, which is why it may come
        // back only once.
        ListOf(character.AvatarId).Add(character);
        character.SetPosition(spawnPointPosition);
        SetCharacterGameObjectActive(character, false);
    }

    public void Clear()
    {
        foreach (var pooled in _items.Values)
            pooled.ForEach(battle.Location.Characters.RemoveCharacterFromLocation);

        _items.Clear();
    }

    /// <summary>
    /// Stores an empty list at the first request for an id, so that callers can add to the result
    /// directly.
    /// </summary>
    private List<CharacterModel> ListOf(string avatarId) => _items.TryGetValue(avatarId, out var known) ? known : _items[avatarId] = [];

    private CharacterModel GetOrCreate(string avatarId)
    {
        // Matches a list with at least one entry and binds its last, which can be removed without
        // moving the others.
        if (ListOf(avatarId) is not [.., var last] pooled)
            return Create(avatarId);

        pooled.RemoveAt(pooled.Count - 1);
        return last;
    }

    private CharacterModel Create(string avatarId) => battle.Location.CreateCharacter(new CharacterSettingsProvider
    {
        World = manager.World!,
        Location = battle.Location,
        AvatarDescription = manager.World!.References.Avatars[avatarId],
        Position = spawnPointPosition,
    }) ?? throw new InvalidOperationException($"The location made no character of '{avatarId}'.");

    private void SetCharacterGameObjectActive(CharacterModel character, bool active)
    {
        // Without a controller there is no body to switch, and the model is left as it is.
        if (!battle.TryGetCharacterController(character, out var controller))
            return;

        controller.SetPetPooled(!active);
        controller.SetGameObjectActive(active);
    }
}
