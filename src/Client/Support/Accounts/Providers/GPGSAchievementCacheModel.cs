using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Remembers how far one player's achievements were reported, so that each step is reported once.</summary>
public sealed class GPGSAchievementCacheModel
{
    private const string PrefsKey = "gpgs_achievements_cache";

    private readonly Preferences _preferences;
    private readonly Dictionary<string, double> _progress = [];
    private string _playerId = string.Empty;

    public GPGSAchievementCacheModel(Preferences preferences)
    {
        _preferences = preferences;
        try
        {
            var saved = JSONUtil.ReadJsonText(preferences.GetString(PrefsKey));
            var playerId = saved.GetString("player_id", string.Empty);
            if (saved.TryGetNode("achievements") is { } achievements)
                _progress = achievements.Keys.ToDictionary(id => id, id => achievements.GetDouble(id));
            _playerId = playerId;
        }
        catch (Exception)
        {
            // What can't be read is reported once more.
        }
    }

    /// <summary>What another player has reached counts for nothing.</summary>
    public void SetPlayerId(string id)
    {
        if (id == _playerId)
            return;
        _playerId = id;
        _progress.Clear();
        _preferences.Delete(PrefsKey);
    }

    public double GetProgress(string achievementId) => _progress.GetValueOrDefault(achievementId);

    public void SetProgress(string achievementId, double progress)
    {
        _progress[achievementId] = progress;
        _preferences.Set(PrefsKey, JSONUtil.ToJsonText(
            new Dictionary<string, object> { ["player_id"] = _playerId, ["achievements"] = _progress.ToDictionary(one => one.Key, object (one) => one.Value) },
            minify: true));
        _preferences.Save();
    }
}
