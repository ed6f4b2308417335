using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Network;

namespace Murvel.Client.Shop;

/// <summary>Chooses what shows the adverts of one game. A player in the first tutorial sees none.</summary>
public sealed class AdsManager : IGamePart
{
    private const double SecondsPerDay = 24 * 60 * 60;

    private readonly GameManager _manager;
    private readonly World _world;

    public AdsManager(GameManager manager, World world)
    {
        (_manager, _world) = (manager, world);
        Current = new UnavailableAdsManager(manager);
        if (world.Tutorial.HardTutorialComplete)
            CreateAdsManager();
        else
            world.Tutorial.OnHardTutorialFinish += CreateAdsManager;
    }

    public IAdsManager Current { get; private set; }

    private TypeSocial Social => _manager.Settings.ConfiguredSocialType;

    private AdsSystemDescription Design => _world.References.AdsSystem;

    public void Dispose() => Current.Dispose();

    private void CreateAdsManager()
    {
        Current = Choose();
        Current.OnStartShow += () => _manager.BattleController?.BattleAnalytics?.SetLeaveContext("watch_ads");
    }

    private IAdsManager Choose()
    {
        var (isEnabled, personalMode) = (_manager.ServerConfig.AdsEnabled, _world.UserPersonalConfig.AdsMode);
        if (!isEnabled || Design.GetAdsMode(personalMode).ShowOnlyOfferAds)
            return OffersOnly($"ads enabled by server:{isEnabled}, personal ads mode:{personalMode}");

        var networks = _manager.Settings.Outside;
        if (Social == TypeSocial.CafeBazaar && networks.ZonedAds is { } zoned)
            return new IranAdsManager(_manager, _world, zoned);

        var isWeak = IsGpgsPerformanceModeActive();
        var lateInit = isWeak ? Design.LateInit : _manager.Settings.Development.TestAdsLateInit;
        return Social switch
        {
            TypeSocial.WinStore or TypeSocial.CafeBazaar => OffersOnly($"store:{Social}"),
            _ when isWeak && !lateInit => OffersOnly("gpgs performance mode enabled"),
            _ when IsPerformanceModeActive() && networks.VideoAds is { } videos => new VideoNetworkAdsManager(_manager, _world, videos),
            _ when networks.AdMediation is { } mediation => new IronsourceAdsManager(_manager, _world, mediation, lateInit),
            _ => OffersOnly("no network"),
        };
    }

    private VideoOfferAdsManager OffersOnly(string reason)
    {
        _manager.LogInfo("[Ads] Offers only. " + reason);
        return new VideoOfferAdsManager(_manager, _world);
    }

    /// <summary>How much memory adverts need depends on how long the player has been here: newcomers are spared them first.</summary>
    private bool IsGpgsPerformanceModeActive()
    {
        var mode = Design.GpgsAdsPerformanceMode;
        var limit = (int)((_world.TsNow.Now - _world.Player.FirstLaunchTs) / SecondsPerDay) switch
        {
            <= 0 => mode.Day1MemoryLimit,
            1 => mode.Day2MemoryLimit,
            _ => mode.PermanentMemoryLimit,
        };
        return Social == TypeSocial.GPGS && mode.IsEnabled && DeviceFacts.MemoryMegabytes <= limit;
    }

    private bool IsPerformanceModeActive() =>
        Design.GetAndroidPerformanceMode(AdsSystemDescription.AdsPerformanceDescriptionId) is { IsEnabled: true } mode
        && mode.ActiveSocials.Contains(Social) && mode.IsWeak(NativeUtils.GetOsLevel(), DeviceFacts.MemoryMegabytes);
}
