/*
 * Carries presence commands both ways between one battle and the server. The constructor wires
 * both directions before any connection is started: command handlers pass messages on to
 * ClientPlayerNetwork, and listeners on that object's events send what the local player does. Once
 * connected it logs in, keeps the id from the answer for the commands that follow, and asks to be
 * spawned. A failed attempt or a lost connection plans a deferred retry, unless the line is
 * suspended. Update passes the frame on to the client.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Company;

/// <summary>The line to the presence server from one place: what it tells goes to the views, what the player does goes to it.</summary>
public sealed class MultiplayerManager : BattleBehaviour
{
    private readonly ClientPlayerNetwork _vmManager;
    private readonly string _locationId;
    private readonly IWebsocketClient _client;
    /// <summary>
    /// Set while a deferred retry is waiting, so that several failures in a row plan only one.
    /// </summary>
    private bool _isReconnectScheduled;
    private bool _suspended;
    /// <summary>
    /// Set from the start of an attempt until the client reports its outcome, which keeps Connect
    /// from starting a second one meanwhile.
    /// </summary>
    private bool _connecting;
    /// <summary>
    /// A deferred retry isn't cancelled by Dispose and may still fire later; Connect then returns
    /// because of this flag.
    /// </summary>
    private bool _disposed;

    /// <summary>The player's id in this place, by the last login.</summary>
    private int _uniqueId;

    /// <param name="locationId">The room: who is in the same one sees each other.</param>
    public MultiplayerManager(BattleController battle, ClientPlayerNetwork vmManager, string address, string locationId) : base(battle)
    {
        (_vmManager, _locationId) = (vmManager, locationId);
        _client = WebsocketClientFactory.Create(
            battle.Stage, new MultiplayerCommandsRegistry(), address, Description.PingInterval, Description.ResponseTimeout,
            Description.SendBufferSize, battle.Manager.PageSockets);
        _client.OnConnectHandler += OnClientConnect;
        _client.OnDisconnect += OnClientDisconnect;
        ShowOthers();
        ReportPlayer();
    }

    public bool IsConnected { get; private set; }

    private MultiplayerDescription Description => World.References.Multiplayer;

    public void Update() => _client.Update();

    public void Connect()
    {
        // The deferred retry also comes through here, at a time when the state may have changed
        // since it was planned, so all conditions are checked at this point and not by the
        // callers.
        if (_suspended || IsConnected || _connecting || _disposed)
            return;

        _connecting = true;
        _client.StartConnection();
    }

    /// <summary>Nobody else is seen, and nobody sees the player, until <see cref="Resume"/>.</summary>
    public void Suspend()
    {
        if (_suspended)
            return;

        // Set before disconnecting: if that call raises OnDisconnect, Reconnect must already see
        // the flag, or it would plan a retry.
        _suspended = true;
        _client.Disconnect();
    }

    public void Resume()
    {
        if (!_suspended)
            return;

        // Cleared before Connect, which refuses while it is set.
        _suspended = false;
        Connect();
    }

    public override void Dispose()
    {
        _disposed = true;
        // Both handlers are taken off before the client is disposed, so that closing it can't come
        // back as a lost connection and plan a retry.
        _client.OnConnectHandler -= OnClientConnect;
        _client.OnDisconnect -= OnClientDisconnect;
        _client.Dispose();
        base.Dispose();
    }

    private static V3 ToV3(Vector3 position) => new() { X = position.X, Y = position.Y, Z = position.Z };

    /// <summary>
    /// Called with the outcome of an attempt, good or bad.
    /// </summary>
    private void OnClientConnect(bool isConnected)
    {
        _connecting = false;
        if (_suspended)
        {
            // The attempt began before Suspend. A line that opens now is closed again, without a
            // login and without setting IsConnected.
            if (isConnected)
                _client.Disconnect();
            return;
        }

        IsConnected = isConnected;
        if (!isConnected)
        {
            Reconnect();
            return;
        }

        // A retry that is still waiting isn't called off. When it fires, Connect finds the line
        // open and returns.
        _isReconnectScheduled = false;
        Login();
    }

    private void OnClientDisconnect()
    {
        // Both flags must be down before the retry, since Connect refuses while either is set.
        _connecting = IsConnected = false;
        _vmManager.ClearCharacters();
        Reconnect();
    }

    private void Reconnect()
    {
        // One break can be reported more than once, for example as a lost connection and then a
        // failed attempt. Only the first report plans a retry.
        if (_suspended || _isReconnectScheduled)
            return;

        Battle.Stage.Log.Warning($"[MultiplayerManager] Reconnecting after: {Description.ReconnectTime}");
        _isReconnectScheduled = true;
        Manager.DeferredCall(Description.ReconnectTime, ReconnectDeferred);
    }

    private void ReconnectDeferred()
    {
        // Cleared before connecting, so that a failure of this attempt can plan the next one.
        _isReconnectScheduled = false;
        Connect();
    }

    private void Login()
    {
        // Read afresh at each login, so what changed while the line was down reaches the server
        // here. The skin is null while the player has no view, the division is 0 without a clan
        // ladder, and VIP is told only if it is active and its badge is shown.
        var request = new ComRequestLogin
        {
            Uid = Player.Uid,
            Auth = Player.Auth,
            Name = Player.Name,
            Skin = _vmManager.LocalModelView is { } view ? MultiplayerDataHelper.GetSkin(view) : null,
            IsVip = Player.Vips.Global.IsActive && Player.Vips.Legacy.IsBadgeShown,
            LocationId = _locationId,
            Clan = _vmManager.ClanName,
            ClanDivision = Manager.LadderManager.ClanLadderModel?.Division ?? 0,
            Pet = MultiplayerDataHelper.GetPet(Player),
            Achievements = MultiplayerDataHelper.GetAchievement(Player),
        };
        _client.SendRequest<ComRequestLogin, ComAnswerLogin>(request, OnLoginSuccess, OnLoginFailed);
    }

    private void OnLoginSuccess(ComAnswerLogin answer)
    {
        // Stored before the spawn request, which already carries it. The listeners read the field
        // when they send and not when they are set up, so after another login they use the new id.
        _uniqueId = answer.UidHash;
        _client.SendCommand(new ComRequestSpawn
        {
            Position = ToV3(PlayerModel.Position),
            Rotation = PlayerModel.Rotation.Y,
            UidHash = _uniqueId,
        });
    }

    private void OnLoginFailed(WsClient.ResponseFailed failure)
    {
        Battle.Stage.Log.Error($"[MultiplayerManager] Login failed with code: {failure.ErrorCode} and message: {failure.Message}");
        Reconnect();
    }

    private void ShowOthers()
    {
        _client.SetCommandHandler<ComAnswerSpawn>(_vmManager.Spawn);
        // A move without a position has nowhere to lead and is dropped. The rotation that comes
        // with it isn't passed on.
        _client.SetCommandHandler<ComMove>(move =>
        {
            if (move.Position is { } place)
                _vmManager.Move(move.UidHash, new Vector3(place.X, place.Y, place.Z), move.Speed);
        });
        _client.SetCommandHandler<ComAnswerDisconnect>(left => _vmManager.Remove(left.UidHash));
        // A byte without a name becomes null, which Emotion ignores. With nine names that is 9 and
        // above.
        _client.SetCommandHandler<ComEmotion>(emotion =>
            _vmManager.Emotion(emotion.UidHash, MultiplayerDataHelper.ByteToEmotion.GetValueOrDefault(emotion.EmotionId)));
        _client.SetCommandHandler<ComSpeak>(speech => _vmManager.Speak(speech.UidHash, speech.Replica ?? ""));
        _client.SetCommandHandler<ComWeaponAttack>(attack => _vmManager.WeaponAttack(attack.UidHash));
        _client.SetCommandHandler<ComEquipChanged>(equip => _vmManager.Equip(equip.UidHash, equip.Skin));
        _client.SetCommandHandler<ComStealthChanged>(stealth => _vmManager.Stealth(stealth.UidHash, stealth.Active));
        _client.SetCommandHandler<ComDrunkChanged>(drunk => _vmManager.Drunk(drunk.UidHash, drunk.Active, drunk.Knockdown));
        _client.SetCommandHandler<ComUserInfo>(info => _vmManager.ChangeInfo(info.UidHash, info.Name, info.Clan, info.ClanDivision));
        _client.SetCommandHandler<ComPetChanged>(pet => _vmManager.ChangePet(pet.UidHash, pet.Pet));
    }

    private void ReportPlayer()
    {
        Listen(_vmManager, nameof(_vmManager.OnLocalPlayerMove), OnLocalPlayerMove);
        Listen(_vmManager, nameof(_vmManager.OnPlayerEmote), (string emotion) => _client.SendCommand(new ComEmotion
        {
            EmotionId = MultiplayerDataHelper.EmotionToByte.GetValueOrDefault(emotion), UidHash = _uniqueId,
        }));
        Listen(_vmManager, nameof(_vmManager.OnPlayerAttack), () => _client.SendCommand(new ComWeaponAttack { UidHash = _uniqueId }));
        Listen(_vmManager, nameof(_vmManager.OnPlayerSpeech), (string text) =>
            _client.SendCommand(new ComSpeak { Replica = text, UidHash = _uniqueId }));
        Listen(_vmManager, nameof(_vmManager.OnPlayerNameChanged), OnLocalPlayerInfoChanged);
        Listen(_vmManager, nameof(_vmManager.OnPlayerClanChanged), OnLocalPlayerInfoChanged);
        Listen(_vmManager, nameof(_vmManager.OnStealthChanged), (bool active) =>
            _client.SendCommand(new ComStealthChanged { Active = active, UidHash = _uniqueId }));
        Listen(_vmManager, nameof(_vmManager.OnDrunkChanged), (bool active, bool knockdown) =>
            _client.SendCommand(new ComDrunkChanged { Active = active, Knockdown = knockdown, UidHash = _uniqueId }));
        // The whole skin is sent, whichever piece changed, because Equip on the receiving side
        // works out looks, weapon and satellite together.
        Listen(_vmManager, nameof(_vmManager.OnEquipChanged), (CharacterModelView view) =>
            _client.SendCommand(new ComEquipChanged { Skin = MultiplayerDataHelper.GetSkin(view), UidHash = _uniqueId }));
        Listen(_vmManager, nameof(_vmManager.OnPetChanged), (PetCharacter? pet) =>
            _client.SendCommand(new ComPetChanged { Pet = pet, UidHash = _uniqueId }));
    }

    private void OnLocalPlayerMove(Vector3 position, float rotation, float speed) =>
        _client.SendCommand(new ComMove { Position = ToV3(position), Rotation = rotation, UidHash = _uniqueId, Speed = speed });

    /// <summary>
    /// Serves both the name and the clan event. The receiver sets all three values from one
    /// command, so the unchanged ones must be sent along.
    /// </summary>
    private void OnLocalPlayerInfoChanged() => _client.SendCommand(new ComUserInfo
    {
        Name = Player.Name, Clan = _vmManager.ClanName, ClanDivision = World.Ladders.GetClanLadderModel()?.Division ?? 0, UidHash = _uniqueId,
    });
}
