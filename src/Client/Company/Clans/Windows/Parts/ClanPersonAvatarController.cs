using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A person's picture, which is the same for all, with what is to be known at a glance.</summary>
public sealed class ClanPersonAvatarController : ControllerBase
{
    [Authored] private SceneObject _onlineRoot;
    [Authored] private SceneObject _onlineGo;
    [Authored] private SceneObject _offlineGo;
    [Authored] private SceneObject _notificationGo;

    public void SetOnlineStatus(bool isOnline)
    {
        _onlineGo.SetActive(isOnline);
        _offlineGo.SetActive(!isOnline);
    }

    /// <summary>Whoever is no member has no such status.</summary>
    public void SetEnableOnlineStatus(bool isEnabled) => _onlineRoot.SetActive(isEnabled);

    /// <summary>Marks who is new.</summary>
    public void SetNotification(bool isEnabled) => _notificationGo.SetActive(isEnabled);
}
