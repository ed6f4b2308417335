using Murvel.Client.Core;

namespace Murvel.Client.Support;

/// <summary>Signs in to the social network, in a window if need be.</summary>
public sealed class FacebookDeviceSocialService(GameManager manager)
{
    private FacebookDeviceLoginManager Logins => manager.DeviceLogin;

    public void Login(Action<bool> onComplete)
    {
        if (IsLoggedIn())
            onComplete(true);
        else
            manager.DialogsManager.Get<FacebookDeviceAuthDialog>()!.Show(onComplete);
    }

    public void Logout() => Logins.Logout();

    public bool IsLoggedIn() => Logins.IsLoggedIn;

    public string GetSocialId() => Logins.UserId;

    public string GetToken() => Logins.Token;
}
