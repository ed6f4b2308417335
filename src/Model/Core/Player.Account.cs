using Murvel.Shared.Migrations;

namespace Murvel.Model.Core;

/// <content>Who the player is, and how often and with which build the game was started.</content>
public sealed partial class Player
{
    public string Name => _data.Name.Value ?? string.Empty;

    /// <summary>The state of the last save.</summary>
    public long LastSaveRevision => _data.LastSaveRevision;

    /// <summary>Seconds of play.</summary>
    public double PlayingTimeTs => _data.PlayingTimeTs;

    /// <summary>By this number two states of a progress are compared: whole seconds of play.</summary>
    public static long GetProgressRevision(PlayerData data) => (long)data.PlayingTimeTs;

    public void AddPlayingTime(double dt)
    {
        _data.PlayingTimeTs += dt;
        // Awaits AfkModel: hand the time to the away simulation.
    }

    /// <summary>Stores the account that the progress belongs to.</summary>
    public void SetAuth(string uid, string auth, List<string> uidHistory)
    {
        _data.Uid = uid;
        _data.Auth = auth;
        _data.UidHistory = uidHistory;
    }

    private void CountLaunch()
    {
        _data.LaunchesCount++;
        _data.LaunchesCountCurrentVersion++;
        if (string.IsNullOrEmpty(_data.Name.Value))
            _data.Name.Value = $"Player{_world.Random.Next(5000, 10000)}";
        if (string.IsNullOrEmpty(_data.IdUser))
            _data.IdUser = Guid.NewGuid().ToString();
    }

    private void InitNewPlayer()
    {
        _data.FirstLaunchTs = _world.TsNow.StartTs;
        _data.DataVersion.Version = MigrationManager.GetLastVersion();
        _data.FirstLaunchDataVersion = new DataVersionData { Version = _data.DataVersion.Version };
        SetBuildInfo(_data.FirstLaunchDataVersion);
    }

    private void SetBuildInfo(DataVersionData record)
    {
        var build = _world.InstanceInfo;
        if (!string.IsNullOrEmpty(record.BuildVersion) && record.BuildVersion != build.BuildVersion)
            _data.LaunchesCountCurrentVersion = 1;
        record.BuildNumber = build.BuildNumber;
        record.BuildVersion = build.BuildVersion;
        record.Platform = build.CurrentPlatform;
        record.SocialType = build.ConfiguredSocialType.ToString();
    }
}
