/*
 * Turns an event name into a pattern of the design data and sends it to the plug-in as JSON. The
 * base class checks the switches and support first, then calls OnVibrate, which goes from event to
 * pattern id to pattern. A step that finds nothing ends in a log line, not an exception.
 */
using Murvel.Client.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Plays the patterns of the design data through the device's haptics plug-in.</summary>
public sealed class AndroidVibrationManager : VibrationManager
{
    private readonly IHapticPlugin _plugin;
    /// <summary>
    /// JSON by pattern id, filled when a pattern first plays, so repeats skip the conversion.
    /// </summary>
    private readonly Dictionary<string, string> _configCache = [];

    public AndroidVibrationManager(GameManager manager, IHapticPlugin plugin) : base(manager)
    {
        _plugin = plugin;
        manager.LogInfo("[AndroidHapticWrapper] device info:" + plugin.GetDeviceInfo());
    }

    public override void Dispose()
    {
        // The texts come from this game's design data, and another game may bring different
        // patterns under the same ids.
        _configCache.Clear();
        base.Dispose();
    }

    public override bool IsSupported() => _plugin.IsSupported();

    public override void StopVibration() => _plugin.StopHaptic();

    protected override void OnVibrate(VibrationSystemDescription description, string eventName)
    {
        // Null means that no event or no id was found; an empty id is told apart below, so the log
        // shows which entry to look at.
        var patternId = description.GetEventById(eventName)?.AndroidHapticRefId;
        if (patternId is null)
            Log("no event " + eventName);
        else if (patternId.Length == 0)
            Log("ref id is empty for event " + eventName);
        else if (!Manager.References!.AndroidVibrationPatterns.TryGetValue(patternId, out var pattern))
            Log("no pattern for ref id " + patternId);
        else
            _plugin.PlayHaptic(_configCache.TryGetValue(patternId, out var json) ? json : _configCache[patternId] = ToJson(pattern));
    }

    private static string ToJson(AndroidVibrationPatternDescription pattern) =>
        new AndroidHapticConfig(1, pattern.Duration, pattern.Intensity).ToJson();

    private void Log(string text)
    {
        // Writes only while the design data asks for it; without a Description, as after Dispose,
        // it stays silent.
        if (Description is { IsLogEnabled: true })
            Manager.Stage.Log.Info("#AndroidVibrationManager# " + text);
    }
}
