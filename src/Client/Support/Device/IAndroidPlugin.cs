namespace Murvel.Client.Support;

/// <summary>The game's own plug-in for a phone's system. Its answers come later, by name and with one text, on any thread.</summary>
public interface IAndroidPlugin
{
    void SetReceiver(IAndroidPluginReceiver receiver);

    /// <returns>0 if it is granted, -1 if not.</returns>
    int GetPermissionStatus(string permission);

    /// <summary>False also after the player has chosen never to be asked again.</summary>
    bool ShouldShowRequestPermissionRationale(string permission);

    void RequestPermission(IReadOnlyList<string> permissions);

    void GotoAppSettings();

    /// <param name="duration">0 for a short one, 1 for a long one.</param>
    void ShowToast(string message, int duration);

    /// <param name="config">A JSON object.</param>
    void ShowAlert(string config);

    string GetPlatformInfo();
}

public interface IAndroidPluginReceiver
{
    /// <param name="jsonMsg">A JSON object for each permission, separated by "|".</param>
    void AndroidPermissionCallback(string jsonMsg);

    /// <param name="selectedButton">"positive" or "negative".</param>
    void AlertCallback(string selectedButton);

    /// <param name="registrationId">The address to which messages for this device are sent.</param>
    void GCMRegistrationCallback(string registrationId);
}
