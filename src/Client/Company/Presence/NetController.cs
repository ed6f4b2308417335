/*
 * Builds the parts for other players when the location is multiplayer, isn't an enemy clan's base,
 * and both a server address and a room id exist. Otherwise the three fields stay null, and frames,
 * suspending and resuming do nothing. On a frame the line is updated first, and the player network
 * only while connected.
 */
using Murvel.Client.Places;
using Murvel.Shared.Data;

namespace Murvel.Client.Company;

/// <summary>Shows other players in the places that have them.</summary>
public sealed class NetController : BattleBehaviour, IBattlePart
{
    private readonly ClientPlayerNetwork? _vmManager;
    private readonly MultiplayerManager? _multiplayerManager;
    private readonly CanyonChallengeMultiplayerController? _canyonChallenge;

    public NetController(BattleController battle) : base(battle)
    {
        if (!battle.Location.Description.IsMultiplayer || battle.Location.IsEnemyClanBase
            || Manager.ServerConfig.MultiplayerAddr is not { } address || GetRoomId() is not { Length: > 0 } room)
            return;

        _vmManager = new ClientPlayerNetwork(battle);
        _multiplayerManager = new MultiplayerManager(battle, _vmManager, address, room);
        _canyonChallenge = new CanyonChallengeMultiplayerController(battle, this);
        _multiplayerManager.Connect();
    }

    public bool EndsBeforeCharacters => true;

    public bool IsConnected => _multiplayerManager is { IsConnected: true };

    public void OnFrame()
    {
        // IsConnected is read after this update, so a change of the line during it counts in the
        // same frame.
        _multiplayerManager?.Update();
        if (IsConnected)
            _vmManager?.Update();
    }

    public void Suspend() => _multiplayerManager?.Suspend();

    public void Resume() => _multiplayerManager?.Resume();

    public override void Dispose()
    {
        // Taken down in reverse order of creation: the line goes before the network it delivers
        // to, so no command can spawn somebody after the characters are cleared.
        _canyonChallenge?.Dispose();
        _multiplayerManager?.Dispose();
        _vmManager?.Dispose();
        base.Dispose();
    }

    /// <summary>The place, and in the clan's grounds the clan as well. None if those are nobody's.</summary>
    private string? GetRoomId()
    {
        var id = Battle.Location.Description.Id;
        // In the clan's own base, place "base" and clan "17" give "base,17", which keeps clans at
        // the same place apart. Without a clan the result is null, and the constructor builds
        // nothing.
        return !Battle.Location.IsMyClanBase ? id : Player.Clan.State == PlayerClanState.InClan ? $"{id},{Player.Clan.ClanUid}" : null;
    }
}
