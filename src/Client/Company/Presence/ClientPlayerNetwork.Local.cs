/*
 * Turns changes in the player's model into events that tell others about them. WatchPlayer
 * subscribes to rare changes, most of which are passed on at once. SyncPlayer is for frequent
 * calls and, at most once per TickDelay, compares position and action with what was last reported.
 * Looks take both ways: an event only sets a mark, and the next sync reports it.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Company;

/// <content>Watches what the player does that others have to see.</content>
public sealed partial class ClientPlayerNetwork
{
    private double _lastUpdateTime;
    /// <summary>
    /// The position last reported, not the one at the last sync, so that small steps add up until
    /// they pass the threshold.
    /// </summary>
    private Vector3 _oldPlayerPos;
    private bool _emoteReported;
    private WeaponAttackAction? _weaponActionReported;
    private bool _isLookChanged;

    /// <summary>Where, the turn in degrees, and the share of the full speed.</summary>
    public event Action<Vector3, float, float>? OnLocalPlayerMove;

    public event Action<string>? OnPlayerEmote;

    public event Action? OnPlayerAttack;

    public event Action<string>? OnPlayerSpeech;

    public event Action? OnPlayerNameChanged;

    public event Action? OnPlayerClanChanged;

    /// <summary>Drunk, and knocked down.</summary>
    public event Action<bool, bool>? OnDrunkChanged;

    public event Action<bool>? OnStealthChanged;

    public event Action<CharacterModelView>? OnEquipChanged;

    /// <summary>None: the pet was put away.</summary>
    public event Action<PetCharacter?>? OnPetChanged;

    /// <summary>None while the scene has no body for the player.</summary>
    public CharacterModelView? LocalModelView => Battle.TryGetCharacterController(PlayerModel, out var view) ? view.ModelView : null;

    public string? ClanName => World.Clans.MyClan?.ClanName;

    private void WatchPlayer()
    {
        var (states, pets, clans) = (PlayerModel.States, Player.Pets.Pets, Manager.ClanManager);
        Listen(PlayerModel.SpeechModel, nameof(CharacterSpeechModel.OnBroadcastMessageAdded), (string text) => OnPlayerSpeech?.Invoke(text));
        Listen(Player, nameof(Player.OnSetPlayerName), (string _) => OnPlayerNameChanged?.Invoke());
        Listen(states.Stealth, nameof(State.Changed), (State stealth) => OnStealthChanged?.Invoke(stealth.Activated));
        // Drunkenness and knockdown share one event that carries both values, so a change of
        // either reports the pair.
        Listen(PlayerModel.Drunk, nameof(DrunkModel.Changed), ReportDrunk);
        Listen(states.Knockdown, nameof(State.Changed), (State _) => ReportDrunk());
        Listen(PlayerModel.Equip, nameof(IInventories.InventoryChanged), (IInventories _) => MarkLook());
        Listen(PlayerModel.Customization, nameof(CustomizationModel.OnChange), MarkLook);
        // The event brings no pet along, so the current one is looked up when it comes.
        Listen(pets, nameof(pets.SpawnedPetChanged), () => OnPetChanged?.Invoke(MultiplayerDataHelper.GetPet(Player)));
        Listen(clans, nameof(clans.OnClanCreated), ReportClan);
        Listen(clans, nameof(clans.OnClanEdited), ReportClan);
        Listen(clans, nameof(clans.OnPlayerKicked), ReportClan);
        Listen(clans, nameof(clans.OnPlayerLeaveClan), ReportClan);
    }

    private void ReportClan() => OnPlayerClanChanged?.Invoke();

    private void MarkLook() => _isLookChanged = true;

    private void ReportDrunk() => OnDrunkChanged?.Invoke(PlayerModel.Drunk.IsActive, PlayerModel.States.Knockdown.Activated);

    /// <summary>Everything that can change often is looked at a few times a second.</summary>
    private void SyncPlayer()
    {
        // With a delay of 0.2 and a last sync at 10.0, calls before 10.2 do nothing.
        if (Battle.Stage.Time.Now < _lastUpdateTime + Description.TickDelay)
            return;

        _lastUpdateTime = Battle.Stage.Time.Now;
        ReportMove();
        ReportAction();
        ReportLook();
    }

    private void ReportMove()
    {
        var position = PlayerModel.Position;
        // Both sides are squared, which spares the root. The turn is sent only along with a move:
        // turning on the spot reports nothing.
        if (Vector3.DistanceSquared(position, _oldPlayerPos) <= Description.ThresholdRangeSqr)
            return;

        _oldPlayerPos = position;
        // Without a desired speed the share is 0.
        OnLocalPlayerMove?.Invoke(position, PlayerModel.Rotation.Y, PlayerModel.Movement.DesiredSpeed?.GetSpeedModifier() ?? 0);
    }

    private void ReportAction()
    {
        var action = PlayerModel.Actions.Peek();
        // An emote stays on top for several syncs but is reported at the first only. The flag
        // falls once a sync finds another action or none, and then the next emote counts as new.
        if (action is EmotionAction emotion && !_emoteReported)
            OnPlayerEmote?.Invoke(emotion.EmotionId);
        _emoteReported = action is EmotionAction;

        // Attacks are compared with the one last reported, not by a flag, so a new attack that
        // directly follows another is still reported.
        if (action is not WeaponAttackAction attack || attack == _weaponActionReported)
            return;

        _weaponActionReported = attack;
        OnPlayerAttack?.Invoke();
    }

    /// <summary>One change of clothes raises several events, and the body has changed only after them.</summary>
    private void ReportLook()
    {
        // While the scene has no body for the player the mark stays set, and the look is reported
        // by a later sync.
        if (!_isLookChanged || LocalModelView is not { } view)
            return;

        // Cleared before the event, so that a change made by a listener is kept for the next sync.
        _isLookChanged = false;
        OnEquipChanged?.Invoke(view);
    }
}
