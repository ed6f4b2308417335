/*
 * Gives character models their views and takes them away again. PlacePlayer makes the player's
 * view and subscribes to the location's created and removed events, while SpawnCharacters goes
 * through the characters already listed, over several frames if needed. A view has two separate
 * states: it is registered in _characters, and it takes part once Join has entered it in _joined.
 * CharacterLeaveBattle undoes both for one character and DisposeCharacters does so for the whole
 * scene. Characters that the live pool places are left alone by the event handlers and by
 * SpawnCharacters.
 */
using System.Collections;
using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>Keeps a view for every character of the location.</content>
public sealed partial class BattleController
{
    /// <summary>
    /// Views that take part now. Join and Leave act only when this set changes, so the drop handler
    /// is attached once and detached once.
    /// </summary>
    private readonly HashSet<GameCharacterController> _joined = [];
    /// <summary>
    /// Null until PlacePlayer makes it; Join and Leave then skip the zones.
    /// </summary>
    private LocationZoneTriggerController? _locationZones;

    [Authored] public PlayerCharacterAttachmentController PlayerCharacterAttachment { get; private set; }

    [NotAuthored] public PlayerController PlayerController { get; private set; } = null!;

    [NotAuthored] public TeleportController TeleportController { get; private set; } = null!;

    /// <summary>The views of all characters but those that wait in the live pool. Only this class changes it.</summary>
    public Dictionary<CharacterModel, GameCharacterController> Characters => _characters;

    /// <summary>It exists from the moment at which the location is built.</summary>
    public GameCharacterController PlayerCharacter => _characters[Player.Character];

    private CrossSceneResourcesCache Instances => Manager.AssetManager.CrossSceneResourcesCache;

    private SceneObject WorldRoot => LocationController.LocationContainer.LocationTransform.Owner;

    private SceneObject LivePoolRoot => LocationController.LocationContainer.LivePoolTransform.Owner;

    /// <summary>
    /// The player and the pet are compared before the location is asked, so an id of theirs never
    /// reaches that lookup. A null, empty or unknown id gives null.
    /// </summary>
    public CharacterModel? GetCharacter(string? instanceId)
    {
        if (string.IsNullOrEmpty(instanceId))
            return null;
        if (Player.Character.InstanceId == instanceId)
            return Player.Character;
        if (Player.Pets.Pets.PetCharacter is { } pet && pet.InstanceId == instanceId)
            return pet;
        return Location.Characters.TryGetCharacterByInstanceId(instanceId, out var character) ? character : null;
    }

    /// <summary>A pet that is put away has a view, but no active one.</summary>
    public bool TryGetActiveCharacterController(CharacterModel? character, [NotNullWhen(true)] out GameCharacterController? controller)
    {
        // A character parked in the live pool fails here too, because GenerateAvatarView gives it
        // no entry.
        controller = character is not null && _characters.TryGetValue(character, out var view) && !view.IsCharacterInPetPool ? view : null;
        return controller is not null;
    }

    public bool CheckCharacterIsActiveInBattle(CharacterModel? character) => TryGetActiveCharacterController(character, out _);

    /// <summary>
    /// For a character attached to the live pool, the first step has already registered and joined
    /// the view, so the second changes nothing.
    /// </summary>
    public void PlaceCharacter(CharacterModel character) => PlaceCharacterViewToBattle(AddCharacterView(character));

    /// <summary>Makes a view; one that belongs to the live pool and stands in the world takes part at once.</summary>
    public GameCharacterController AddCharacterView(CharacterModel character)
    {
        var view = GenerateAvatarView(character);
        if (character.CheckLivePoolAttached())
            Join(view);
        return view;
    }

    public void PlaceCharacterViewToBattle(GameCharacterController view)
    {
        // TryAdd succeeds for a view that was made while its character was parked: it is entered
        // now, moved from the pool's root into the world and given the location's effects. A view
        // with an entry already goes straight on to Join.
        if (view.Model.CheckLivePoolAttached() && _characters.TryAdd(view.Model, view))
        {
            view.Owner.SetParent(WorldRoot);
            ApplyGlobalLocationStatusEffects(view.Model);
        }

        Join(view);
    }

    /// <summary>
    /// The pet's actions and the defender role are cleared before the view is looked up, so that
    /// happens even for a character without one.
    /// </summary>
    public void CharacterLeaveBattle(CharacterModel character)
    {
        if (character.IsPet)
            character.Actions.Clear();
        if (Player.Character.Taming.IsCharacterDefender(character))
            Player.Character.Taming.RemoveDefender(character);
        // A character that has left already stops here, so its view isn't released twice.
        if (!_characters.Remove(character, out var view))
            return;

        Leave(view);
        // A parked character keeps its view, which only moves under the pool's root.
        // PlaceCharacterViewToBattle can bring it back without making a new one.
        if (character.CheckLivePoolDetached())
        {
            view.Owner.SetParent(LivePoolRoot);
            return;
        }

        view.Dispose();
        Instances.DestroyInstanceUsingCache(view.Owner);
    }

    /// <summary>For a view whose object goes when the scene is unloaded. One that nobody disposes is reported then.</summary>
    public void DisposeWithScene(GameCharacterController view)
    {
        // A view that is no longer alive isn't disposed again, but the cache is still told about
        // its object.
        if (view.Alive())
            view.Dispose();
        Instances.FastForgetInstanceWithSceneUnloading(view.Owner);
    }

    public void ApplyGlobalLocationStatusEffects(CharacterModel character)
    {
        // The weapon that the last place gave stays there.
        character.StatusEffects.RemoveStatusEffect<OverrideWeaponStatusEffect>();
        // The removal above comes before this check, so a location that names no weapon, null or
        // empty, also ends an earlier override.
        if (Location.Description.PlayerWeaponOverride is not { Length: > 0 } weaponId)
            return;

        character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = World.References.BuiltinStatusEffectTypes.OverrideWeapon,
            Duration = -1,
            WeaponDescription = World.References.Weapons[weaponId],
        });
    }

    private GameCharacterController GenerateAvatarView(CharacterModel character)
    {
        // Read once, before the view exists, so that the parent chosen below and the decision to
        // register it agree even if Init changes the model.
        var isParked = character.CheckLivePoolDetached();
        GameCharacterController view;
        try
        {
            view = Instantiate(character, isParked ? LivePoolRoot : WorldRoot);
            if (!character.IsPet) // Pets come out of the pocket later, if at all.
                Player.Replay.AssaultRecorder?.WriteCharacterSpawn(character);
            view.Init(Manager, this, character);
        }
        catch (Exception error)
        {
            // Wraps a missing template, a wrong one or a failing Init alike, so the error names
            // the avatar and the location; the cause stays as the inner exception.
            throw new InvalidOperationException(
                $"BattleController: failed to create CharacterController for AvatarId({character.AvatarId}) at Location({Location.Id})",
                error);
        }

        if (!isParked)
        {
            // Reached only after Init has succeeded, so a view that failed is never registered.
            // Add throws if the model already has a view, so callers must check first.
            _characters.Add(character, view);
            ApplyGlobalLocationStatusEffects(character);
        }

        return view;
    }

    private GameCharacterController Instantiate(CharacterModel character, SceneObject parent)
    {
        var templates = character.AvatarView.Prefabs;
        // An index out of range takes the nearest template: of three, 5 gives the last and -1 the
        // first. An empty list makes Clamp throw, since its upper bound of -1 is below 0.
        var address = templates[Math.Clamp(character.PrefabIndex, 0, templates.Count - 1)];
        var copy = Instances.CreateInstanceUsingCache(address, character.Position, Angles.FromEuler(character.Rotation), parent);
        return copy?.Get<GameCharacterController>() ?? throw new InvalidDataException($"{address} is no character");
    }

    /// <summary>Joining twice is joining once.</summary>
    private void Join(GameCharacterController view)
    {
        if (!_joined.Add(view))
            return;

        view.Model.OnMakeDrop += Undertaker.Handle;
        _locationZones?.ProcessCharacterTrigger(view, enter: true);
        // Only a view that joins a running scene gets its marker here; one that joins before
        // Inited is set doesn't.
        if (Inited)
            view.InitMarkerDeferred();
    }

    /// <summary>
    /// Undoes Join in reverse order. A view that never joined, or has left already, is passed over.
    /// </summary>
    private void Leave(GameCharacterController view)
    {
        if (!_joined.Remove(view))
            return;

        _locationZones?.ProcessCharacterTrigger(view, enter: false);
        view.Model.OnMakeDrop -= Undertaker.Handle;
    }

    /// <summary>
    /// True only where the location has a live pool and the character is attached to it. Callers
    /// use it to keep their hands off such characters.
    /// </summary>
    private bool IsPlacedByLivePool(CharacterModel character) => Location.Live is not null && character.CheckLivePoolAttached();

    private void HandleCharacterCreated(CharacterModel character)
    {
        if (!IsPlacedByLivePool(character))
            PlaceCharacter(character);
    }

    private void HandleCharacterRemoved(CharacterModel character)
    {
        if (!IsPlacedByLivePool(character))
            CharacterLeaveBattle(character);
    }

    private void PlacePlayer()
    {
        PlayerLocationEntrance = ChooseEntrance();
        PlayerController.SyncModelAfterLoad();
        // The view is made directly instead of through PlaceCharacter, because the attachment and
        // the zones have to be set up between making it and joining it.
        var view = GenerateAvatarView(Player.Character);
        PlayerController.InitPlayerCharacterAttachment();
        // This must come before Join: with the two swapped, the null check there would silently
        // skip the player's entry into the zones.
        _locationZones = new LocationZoneTriggerController(this);
        Join(view);
        Listen(view, nameof(view.OnDead), HandlePlayerDead);
        Listen(view.Command, nameof(view.Command.OnAction), RelayInteraction);
        // From here on a newly created character gets its view from the event, which is why
        // SpawnCharacters skips those that have one.
        Listen(Location.Characters, nameof(Location.Characters.OnCreatedInLocation), HandleCharacterCreated);
        Listen(Location.Characters, nameof(Location.Characters.OnPreRemoved), HandleCharacterRemoved);
    }

    private IEnumerator SpawnCharacters()
    {
        var watch = Stopwatch.StartNew();
        // The count is read again on each pass, because the list can change while the coroutine
        // waits.
        for (var i = 0; i < Location.Characters.GetCount(); i++)
        {
            // The wait comes before the character is fetched, so none is held across a frame in
            // which it might be removed.
            if (LocationController.AcquireExecutionYield())
                yield return null;

            var character = Location.Characters.GetValue(i);
            if (IsPlacedByLivePool(character) || _characters.ContainsKey(character))
                continue;

            // The model is moved before the view is made, since Instantiate takes the position
            // from it. The dead stay where they are.
            if (character is { IsDead: false, InitedPosition: true })
                character.SetPosition(character.InitialPosition);
            PlaceCharacter(character);
        }

        Stage.Log.Info($"Battle: {Location.Characters.GetCount()} characters placed in {watch.ElapsedMilliseconds} ms");
    }

    private void StopCharacters()
    {
        // The keys are copied, so a character that comes or goes as its actions are cleared can't
        // disturb the loop.
        foreach (var character in _characters.Keys.ToArray())
        {
            character.Actions.Clear();
            character.Movement.Reset();
        }
    }

    private void DisposeCharacters()
    {
        foreach (var view in _characters.Values.ToArray())
        {
            // Leaving comes first, so the zones hear of it and the drop handler is detached before
            // the view is disposed.
            Leave(view);
            DisposeWithScene(view);
        }

        _characters.Clear();
    }
}
