/*
 * Mirrors remote players as characters in the battle's location, keyed by the uid hash that comes
 * with each call. Spawn creates and registers a character and gives it skin, satellite and pet;
 * the other commands look it up and do nothing for an id that isn't registered. Remove takes away
 * one player and ClearCharacters everybody, with pets and satellites handled before the characters
 * they belong to. Update finishes pending pet despawns and syncs the local player, while the
 * following of pets runs on a separate metronome.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Company;

/// <summary>
/// The other players in the same place: ordinary characters that do what the server tells of them. The player's own side is in
/// <c>.Local</c>, the pets in <c>.Pets</c>.
/// </summary>
public sealed partial class ClientPlayerNetwork : BattleBehaviour
{
    /// <summary>By the ids that the server gives to the players in a place.</summary>
    private readonly Dictionary<int, CharacterModel> _characterCache = [];
    private readonly Dictionary<int, NetworkSatelliteBehaviour> _satelliteBehaviours = [];

    public ClientPlayerNetwork(BattleController battle) : base(battle)
    {
        _behavioursMetronomeItem = new NetworkBehavioursMetronomeItem(this);
        // Without an engine the metronome is null, the same value with which Dispose detaches the
        // item.
        _behavioursMetronomeItem.SetMetronome(Manager.Engine?.SlowMetronome);
        WatchPlayer();
    }

    private MultiplayerDescription Description => World.References.Multiplayer;

    public CharacterModel? GetCharacter(int uidHash) => _characterCache.GetValueOrDefault(uidHash);

    /// <summary>Once a frame while connected.</summary>
    public void Update()
    {
        UpdatePendingPetDespawns();
        SyncPlayer();
    }

    /// <summary>Shows somebody who has come, or was here before. Whoever is shown already stays as they are.</summary>
    public void Spawn(ComAnswerSpawn who)
    {
        // The lookup comes before the creation, so a repeated id can't leave a second character in
        // the location that no cache entry would lead to.
        if (_characterCache.ContainsKey(who.UidHash) || CreateCharacter(who) is not { } character)
            return;

        _characterCache.Add(who.UidHash, character);
        ApplySkin(character, who.Skin);
        ApplySatellite(who.UidHash, character, who.Skin);
        CreatePet(who.UidHash, character, who.Pet);
    }

    public void Move(int uidHash, Vector3 position, float speed)
    {
        // Both sides are squared distances, which saves a root: a setting of 0.25 ignores moves
        // shorter than 0.5.
        if (GetCharacter(uidHash) is not { } character || Vector3.DistanceSquared(character.Position, position) < Description.ThresholdRangeSqr)
            return;

        // Only a controller that exists and has no metronome leads to a jump. A character without
        // a controller gets a destination just like a walking one, and a speed of zero or less is
        // replaced by 1 so that it still arrives.
        if (Battle.TryGetCharacterController(character, out var view) && view.CurrentMetronome is null)
            PutAt(character, position);
        else
            character.Movement.SetDestination(position, speed > 0 ? speed : 1, range: 1);
    }

    /// <summary>
    /// An unknown id ends at the first check, so a repeated call changes nothing. The pet can
    /// outlast its owner here, because RemovePet only queues it until its despawn effect ends.
    /// </summary>
    public void Remove(int uidHash)
    {
        if (!_characterCache.Remove(uidHash, out var character))
            return;

        RemovePet(uidHash);
        RemoveSatellite(uidHash);
        RemoveFromLocation(character);
    }

    /// <param name="emotionId">None if it is one that this version doesn't know.</param>
    public void Emotion(int uidHash, string? emotionId)
    {
        // An emotion without an entry in the views still replaces the current action, with a time
        // of 0.
        if (GetCharacter(uidHash) is { } character && emotionId is not null)
            Replace(character, new EmotionAction(character, emotionId, World.References.EmotionViews.GetValueOrDefault(emotionId)?.Time ?? 0, World));
    }

    public void Speak(int uidHash, string text) => GetCharacter(uidHash)?.SpeechModel.SayWritten(text);

    public void WeaponAttack(int uidHash)
    {
        if (GetCharacter(uidHash) is not { } character)
            return;

        // Only the id is passed in, so the attack is worked out from this client's copy of the
        // character: its weapon, its combo, its position and the time now. It has no target.
        var attack = character.Weapon.Combo.ResolveAttackActionDescription(character.Weapon.Description, character.Position, World.TsNow.Now);
        Replace(character, WeaponAttackActionFactory.Create(character, Battle.Location, target: null, attack, World));
    }

    public void Drunk(int uidHash, bool active, bool knockdown)
    {
        if (GetCharacter(uidHash) is not { } character)
            return;

        character.Drunk.Set(active);
        character.States.Knockdown.Set(knockdown);
    }

    public void Stealth(int uidHash, bool active) => GetCharacter(uidHash)?.States.Stealth.Set(active);

    /// <summary>
    /// A null skin leaves looks and weapon as they are, because ApplySkin returns at once, but it
    /// does hide the satellite, because ApplySatellite passes the null on.
    /// </summary>
    public void Equip(int uidHash, SkinCharacter? skin)
    {
        if (GetCharacter(uidHash) is not { } character)
            return;

        ApplySkin(character, skin);
        ApplySatellite(uidHash, character, skin);
    }

    public void ChangeInfo(int uidHash, string? name, string? clan, int clanDivision)
    {
        if (GetCharacter(uidHash) is not { } character)
            return;

        character.SetName(name);
        character.NetworkModel.SetTitle(clan ?? "");
        character.NetworkModel.SetClanDivision(clanDivision);
    }

    /// <summary>Everybody goes at once: after the line has ended the server tells anew who is here.</summary>
    public void ClearCharacters()
    {
        ClearPets();
        foreach (var satellite in _satelliteBehaviours.Values)
            satellite.Dispose();
        _satelliteBehaviours.Clear();
        foreach (var character in _characterCache.Values)
            RemoveFromLocation(character);
        _characterCache.Clear();
    }

    public override void Dispose()
    {
        // Detached before the pets are cleared, so that no tick drives behaviours that are being
        // taken down.
        _behavioursMetronomeItem.SetMetronome(null);
        ClearCharacters();
        base.Dispose();
    }

    /// <summary>Nobody walks far from the player. Whoever was left where they went out of sight would stay there when they come back.</summary>
    internal static void PutAt(CharacterModel character, Vector3 position)
    {
        // Reset drops the old destination, which would otherwise lead the character away from its
        // new place. Turning has to come before the teleport, since afterwards the point to face
        // is the one it stands on.
        character.Movement.Reset();
        character.SetDirectionTo(position);
        character.Teleport(position);
    }

    /// <summary>Puts an action in the place of whatever the character is doing.</summary>
    private static void Replace(CharacterModel character, CharacterAction action)
    {
        action.Init();
        // Clearing has to come before Add, or it would take the new action away as well. The walk
        // is reset too, so that it doesn't go on under the new action.
        character.Actions.Clear();
        character.Movement.Reset();
        character.Actions.Add(action);
    }

    private CharacterModel? CreateCharacter(ComAnswerSpawn who)
    {
        // Without a position the character starts at the origin and waits there for its first
        // move.
        var character = Battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = World,
            Location = Battle.Location,
            AvatarDescription = Description.NetAvatar,
            Position = who.Position is { } place ? new Vector3(place.X, place.Y, place.Z) : Vector3.Zero,
            Rotation = who.Rotation,
            Name = who.Name,
            NetSerialization = true,
        });
        if (character is null)
            return null;

        // Later changes of these states come as commands of their own. For a player met midway the
        // spawn message is the one source of the current values.
        character.Drunk.Set(who.Drunk);
        character.States.Stealth.Set(who.Stealth);
        character.States.Knockdown.Set(who.Knockdown);
        var network = character.NetworkModel;
        network.SetPublicUid(who.PublicUid);
        network.SetTitle(who.Clan ?? "");
        network.SetVip(who.IsVip);
        network.SetClanDivision(who.ClanDivision);
        network.SetAchievements(who.Achievements ?? []);
        return character;
    }

    private void ApplySkin(CharacterModel character, SkinCharacter? skin)
    {
        if (skin is null)
            return;

        var (looks, known) = (character.Customization, World.References.Customization.Parts);
        // Ids that the references lack are dropped, since indexing with them would throw: of a, x
        // and b with x unknown, a and b remain. A null list counts as empty.
        var parts = (skin.Bodyparts ?? []).Where(known.ContainsKey).Select(id => known[id]).ToList();
        // A number outside the enum keeps the gender that the character already has.
        var gender = Enum.IsDefined((Gender)skin.Gender) ? (Gender)skin.Gender : looks.Gender;
        // Compared before ApplyV2, because afterwards the new looks would be compared with
        // themselves. The result also decides below whether the body is built anew.
        var differs = looks.CheckV2Differs(gender, skin.SkinColor, skin.HairColor, parts);
        if (differs)
            looks.ApplyV2(gender, skin.SkinColor, skin.HairColor, parts);

        var weapon = skin.Weapon is { Length: > 0 } id && World.References.InventoryStacks.TryGetValue(id, out var item) ? item : null;
        // Runs even when the looks are the same, since a new skin may differ in the weapon alone.
        // A missing, empty or unknown weapon id passes null.
        character.Weapon.Override(weapon?.WeaponDescription);
        if (differs && Battle.TryGetCharacterController(character, out var view))
            view.TODOHandleApplyCustomization(regenerateBody: true, changeGenderForCatchBall: true);
    }

    private void ApplySatellite(int uidHash, CharacterModel character, SkinCharacter? skin)
    {
        // One behaviour is kept per player through all changes of skin, because it remembers the
        // id it shows and skips work when that id comes again.
        if (!_satelliteBehaviours.TryGetValue(uidHash, out var satellite))
            _satelliteBehaviours.Add(uidHash, satellite = new NetworkSatelliteBehaviour(Battle, character));
        satellite.ApplyId(skin?.Satellite);
    }

    private void RemoveSatellite(int uidHash)
    {
        if (_satelliteBehaviours.Remove(uidHash, out var satellite))
            satellite.Dispose();
    }

    /// <summary>The scene may have taken it away already.</summary>
    private void RemoveFromLocation(CharacterModel character)
    {
        if (Battle.TryGetCharacterController(character, out _))
            Battle.Location.RemoveLocationObject(character);
    }
}
