using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>The player's own standing with clans, which is all of a clan that is saved.</summary>
public sealed class ClanPlayerModel(ClanPlayerData data, bool clanPermissionDenied)
{
    public event Action? OnChange;

    /// <summary>Its listeners still see the previous clan and role.</summary>
    public event Action? OnStateChange;

    public event Action? OnRoleChange;

    public event Action? OnPermissionChange;

    /// <summary>The server keeps the player out of the clan base.</summary>
    public bool ClanPermissionDenied { get; set; } = clanPermissionDenied;

    /// <summary>Empty without a clan.</summary>
    public string ClanUid
    {
        get => data.ClanUid ?? string.Empty;
        set => data.ClanUid = value;
    }

    public PlayerClanState State
    {
        get => (PlayerClanState)data.ClanState;
        set
        {
            if (value == State)
                return;

            data.ClanState = (int)value;
            OnStateChange?.Invoke();
            data.IsNotified = false;
        }
    }

    public ClanRole PlayerRole
    {
        get => (ClanRole)data.Role;
        set
        {
            if (value == PlayerRole)
                return;

            data.Role = (int)value;
            OnRoleChange?.Invoke();
        }
    }

    /// <summary>When the player last threw a member out.</summary>
    public double LastKickTs
    {
        get => data.LastKickTs;
        set
        {
            data.LastKickTs = value;
            OnChange?.Invoke();
        }
    }

    /// <summary>The notice about the clan base was shown for the present state.</summary>
    public bool IsNotified => data.IsNotified;

    /// <summary>The player is in a clan, or has asked to join one.</summary>
    public bool HasActivity => State != PlayerClanState.NoClan;

    public void SetNotified() => data.IsNotified = true;

    public void Set(PlayerClanState state, string clanUid, ClanRole role)
    {
        State = state;
        ClanUid = clanUid;
        PlayerRole = role;
        OnChange?.Invoke();
    }

    /// <summary>The player, as leader, has looked at this request to join.</summary>
    public void AddCandidateRequest(string? requestId)
    {
        if (string.IsNullOrEmpty(requestId))
            return;

        data.WatchedCandidatesRequests.Add(requestId);
        OnChange?.Invoke();
    }

    public void RemoveCandidateRequest(string? requestId)
    {
        if (string.IsNullOrEmpty(requestId))
            return;

        data.WatchedCandidatesRequests.Remove(requestId);
        OnChange?.Invoke();
    }

    public bool HasCandidateRequest(string requestId) => data.WatchedCandidatesRequests.Contains(requestId);

    /// <summary>Forgets the requests that are no longer open.</summary>
    public void ValidateCandidatesRequests(IReadOnlySet<string> open) => data.WatchedCandidatesRequests.RemoveAll(id => !open.Contains(id));

    public void SetClanAccessPermission(bool isDenied)
    {
        ClanPermissionDenied = isDenied;
        OnPermissionChange?.Invoke();
    }
}
