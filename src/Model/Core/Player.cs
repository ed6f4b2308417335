using Murvel.Model.Saves;
using Murvel.Shared.Data;

namespace Murvel.Model.Core;

/// <summary>The player: all models over the saved player record.</summary>
public sealed class Player(PlayerData data, PlayerDescription description)
{
    public PlayerDescription Description { get; } = description;

    public DemandingSaveModel DemandingSave { get; } = new(data, description.DemandingSave);

    public SignificantEventSystemModel SignificantEventSystem { get; } = new(data.SignificantEventSystem);

    /// <summary>By this number two states of a progress are compared: whole seconds of play.</summary>
    public static long GetProgressRevision(PlayerData data) => (long)data.PlayingTimeTs;

    /// <summary>Stores the account that the progress belongs to.</summary>
    public void SetAuth(string uid, string auth, List<string> uidHistory)
    {
        data.Uid = uid;
        data.Auth = auth;
        data.UidHistory = uidHistory;
    }
}
