/*
 * Passes the game's requests to the phone's plug-in and turns its answers into events. The
 * constructor registers this object as the receiver, and the plug-in then answers through the
 * IAndroidPluginReceiver methods. These do their work by way of DispatchToMainThreadIfNeeded,
 * because an answer may come on any thread. Subscribe before asking, since an answer isn't kept
 * for later subscribers. A permission's status and rationale are read directly instead.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Asks a phone's system for what the game can't do by itself.</summary>
public sealed class AndroidBuddy : INativeAlert, IAndroidPluginReceiver
{
    /// <summary>The status of a permission that the game has.</summary>
    public const int Granted = 0;


    private readonly GameManager _manager;
    private readonly IAndroidPlugin _plugin;

    public AndroidBuddy(GameManager manager, IAndroidPlugin plugin)
    {
        (_manager, _plugin) = (manager, plugin);
        // Comes after the fields are set, because an answer needs _manager.
        plugin.SetReceiver(this);
    }

    /// <summary>
    /// ShowToast casts the value to a number, and the plug-in takes 0 for short and 1 for long, so
    /// the order of the members counts.
    /// </summary>
    public enum ToastDuration
    {
        Short,
        Long,
    }

    public event Action<bool>? OnAlertCallback;

    public event Action<IReadOnlyList<AndroidPermissionRequestResult>>? OnAndroidPermissionCallback;

    public event Action<string>? OnRegisteredWithGcm;

    /// <summary>Where messages for this device are sent; empty until it is registered.</summary>
    public string GcmRegistrationId { get; private set; } = string.Empty;

    /// <returns><see cref="Granted"/> or another number.</returns>
    public int GetAndroidPermissionStatus(string permission) => _plugin.GetPermissionStatus(permission);

    public bool GetAndroidShouldShowPermissionRationale(string permission) => _plugin.ShouldShowRequestPermissionRationale(permission);

    public void RequestAndroidPermissions(params IReadOnlyList<string> permissions) => _plugin.RequestPermission(permissions);

    public void GotoAppSettings() => _plugin.GotoAppSettings();

    public void ShowToast(string message, ToastDuration duration) => _plugin.ShowToast(message, (int)duration);

    public string GetPlatformInfo() => _plugin.GetPlatformInfo();

    public void ShowNativeAlert(DialogConfig config) => _plugin.ShowAlert(JSONUtil.ToJsonText(
        new Dictionary<string, object>
        {
            ["state"] = config.State,
            ["title"] = config.Title,
            ["message"] = config.Message,
            ["pos_btn_label"] = config.PositiveButtonLabel,
            ["neg_btn_label"] = config.NegativeButtonLabel,
            ["neutral_btn_label"] = string.Empty,
            ["days_before_prompt"] = 0,
            ["launches_before_prompt"] = 0,
        },
        minify: true));

    void IAndroidPluginReceiver.AndroidPermissionCallback(string jsonMsg) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        _manager.LogInfo("AndroidBuddyPermissions - Response received from requesting native permissions: " + jsonMsg);
        // Each part between the "|" signs is read as JSON by itself, so an answer about two
        // permissions gives a list of two. Without a subscriber nothing is parsed.
        OnAndroidPermissionCallback?.Invoke([.. jsonMsg.Split('|').Select(part => Read(JSONUtil.ReadJsonText(part)))]);
    });

    void IAndroidPluginReceiver.AlertCallback(string selectedButton) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        // A text other than "positive" or "negative" raises no event.
        if (OnAlertCallback is null)
            _manager.LogInfo("No callback set for Alert responses");
        else if (selectedButton is "positive" or "negative")
            OnAlertCallback.Invoke(selectedButton == "positive");
    });

    void IAndroidPluginReceiver.GCMRegistrationCallback(string registrationId) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        // Set before the event, so that a subscriber finds the new id in the property, too.
        GcmRegistrationId = registrationId;
        OnRegisteredWithGcm?.Invoke(registrationId);
    });

    private AndroidPermissionRequestResult Read(RawNode answer)
    {
        // An answer without RawStatus counts as -1, which isn't Granted, and so as a refusal.
        var (permission, isGranted) = (answer.Text("Permission"), answer.GetInt("RawStatus", -1) == Granted);
        // The system is asked for its rationale only after a refusal. If it wants none then, the
        // refusal is taken as final.
        return new(permission, isGranted, NeverAskAgain: !isGranted && !GetAndroidShouldShowPermissionRationale(permission));
    }
}

public sealed record AndroidPermissionRequestResult(string Permission, bool IsGranted, bool NeverAskAgain);
