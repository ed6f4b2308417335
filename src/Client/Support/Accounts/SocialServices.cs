using Murvel.Client.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;
using Murvel.Shared.Data;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>The sign-in services of one game: the one that belongs to the platform, if it has one, and the messenger.</summary>
public sealed class SocialServices
{
    private readonly OrderedDictionary<TypeSocial, SocialService> _socials = [];
    private GameManager _manager = null!;
    private ProfileData _initialProfileData = null!;

    public event Action? OnChangeConnectionStatusForPlatformService;

    public event Action<ISocialService>? OnChangeConnectionStatus;

    /// <summary>None where the platform has no accounts of its own, as on a desktop.</summary>
    public ISocialService? PlatformService { get; private set; }

    public IEnumerable<TypeSocial> AvailableSocialTypes => _socials.Keys;

    public bool IsAnyServiceInProgress => _socials.Values.Any(static service => service.IsInProgress);

    public ISocialService? GetSocialService(TypeSocial type) => _socials.GetValueOrDefault(type);

    /// <param name="platform">The platform's provider.</param>
    public void Init(GameManager manager, ProfileData profile, AbstractSocialService? platform)
    {
        (_manager, _initialProfileData) = (manager, profile);
        if (platform is not null)
        {
            PlatformService = RegisterService(platform, crossPlatform: false);
            PlatformService.OnChangeConnectionStatus += () => OnChangeConnectionStatusForPlatformService?.Invoke();
        }

        RegisterCrossPlatformServices();
    }

    public ISocialService RegisterService(AbstractSocialService provider, bool crossPlatform) =>
        _socials[provider.Type] = new SocialService(
            new SocialServiceGameManager(provider.Type, _manager, _initialProfileData, crossPlatform), provider);

    public void Dispose()
    {
        (OnChangeConnectionStatus, OnChangeConnectionStatusForPlatformService, PlatformService) = (null, null, null);
        foreach (var service in _socials.Values)
            service.Dispose();
        _socials.Clear();
    }

    /// <summary>The messenger serves wherever the game server has a bot in it.</summary>
    private void RegisterCrossPlatformServices()
    {
        if (_manager.TelegramBotName.Length > 0 && !_socials.ContainsKey(TypeSocial.Telegram))
        {
            RegisterService(
                new TelegramSocialService(_manager, _manager.Stage.Preferences, new TelegramDialogPresenter(_manager)), crossPlatform: true);
        }

        foreach (var service in _socials.Values)
            service.OnChangeConnectionStatus += () => OnChangeConnectionStatus?.Invoke(service);
    }
}
