using Murvel.Model.Saves;
using Murvel.Shared.Data;
using Murvel.Shared.Data.Saves;

namespace Murvel.Model.Core;

/// <summary>The player: all models over the saved player record.</summary>
public sealed class Player(PlayerData data, PlayerDescription description)
{
    public PlayerDescription Description { get; } = description;

    public DemandingSaveModel DemandingSave { get; } = new(data, description.DemandingSave);

    public SignificantEventSystemModel SignificantEventSystem { get; } = new(data.SignificantEventSystem);

    public string Name => data.Name.Value ?? string.Empty;

    /// <summary>The state of the last save.</summary>
    public long SaveRevision => data.LastSaveRevision;

    /// <summary>Seconds of play.</summary>
    public double PlayingTime
    {
        get => data.PlayingTimeTs;
        set => data.PlayingTimeTs = value;
    }

    /// <summary>By this number two states of a progress are compared: whole seconds of play.</summary>
    public static long GetProgressRevision(PlayerData data) => (long)data.PlayingTimeTs;

    /// <summary>Counts a launch of the game, and makes a fresh record a player.</summary>
    /// <param name="build">The running build.</param>
    /// <param name="startTs">When this run began, in seconds since the Unix epoch.</param>
    public void Launch(DataVersionData build, double startTs, Random random)
    {
        data.LaunchesCount++;
        data.LaunchesCountCurrentVersion = data.DataVersion.BuildVersion == build.BuildVersion ? data.LaunchesCountCurrentVersion + 1 : 1;
        if (string.IsNullOrEmpty(data.Name.Value))
            data.Name.Value = $"Player{random.Next(5000, 10000)}";
        if (string.IsNullOrEmpty(data.IdUser))
            data.IdUser = Guid.NewGuid().ToString();
        if (data.FirstLaunchTs == 0)
        {
            data.FirstLaunchTs = startTs;
            data.FirstLaunchDataVersion = build;
        }

        data.DataVersion = build;
    }

    /// <summary>Stores the account that the progress belongs to.</summary>
    public void SetAuth(string uid, string auth, List<string> uidHistory)
    {
        data.Uid = uid;
        data.Auth = auth;
        data.UidHistory = uidHistory;
    }
}
