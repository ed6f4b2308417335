/*
 * Holds the IAdsManager through which a game shows adverts, and decides when and with what to
 * replace it. Current starts as an UnavailableAdsManager; once the hard tutorial is complete, at
 * once or on its event, CreateAdsManager puts the result of Choose in its place. Choose goes from
 * the server switch and personal mode to store, device and networks, and the first branch that
 * returns decides. Because Current is replaced, handlers added to the earlier instance don't move
 * to the new one.
 */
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

    public void Dispose()
    {
        // Removing a handler that was never added does nothing, so this also holds if the tutorial
        // was complete at the start.
        _world.Tutorial.OnHardTutorialFinish -= CreateAdsManager;
        Current.Dispose();
    }

    private void CreateAdsManager()
    {
        Current = Choose();
        Current.OnStartShow += () => _manager.BattleController?.BattleAnalytics?.SetLeaveContext("watch_ads");
    }

    private IAdsManager Choose()
    {
        var (isEnabled, personalMode) = (_manager.ServerConfig.AdsEnabled, _world.UserPersonalConfig.AdsMode);
        if (!isEnabled || Design.GetAdsMode(personalMode).ShowOnlyOfferAds)
            return OffersOnly($"Offers only. ads enabled by server:{isEnabled}, personal ads mode:{personalMode}");

        var networks = _manager.Settings.Outside;
        if (Social == TypeSocial.CafeBazaar && networks.ZonedAds is { } zoned)
        {
            Log("Tapsell manager");
            return new IranAdsManager(_manager, _world, zoned);
        }

        // Cafe Bazaar gets this far only without a zoned network.
        if (Social is TypeSocial.WinStore or TypeSocial.CafeBazaar)
            return OffersOnly("Offers only");
        if (Social == TypeSocial.Huawei)
            Log("huawei ads manager");

        var isWeak = IsGpgsPerformanceModeActive();
        // On a weak GPGS device late initialisation decides: with it a network can still be
        // chosen, without it there are offers only. TestAdsLateInit turns it on whatever the
        // device.
        var lateInit = (isWeak && Design.LateInit) || _manager.Settings.Development.TestAdsLateInit;
        if (isWeak && !lateInit)
            return OffersOnly("gpgs performance mode enabled. Offers only.");
        if (networks.VideoAds is { } videos && IsPerformanceModeActive())
        {
            Log("performance mode enabled. Video network manager");
            return new VideoNetworkAdsManager(_manager, _world, videos);
        }

        if (networks.AdMediation is not { } mediation)
            return OffersOnly("no network. Offers only.");

        Log("default mode enabled. Ironsource manager");
        return new IronsourceAdsManager(_manager, _world, mediation, lateInit);
    }

    private VideoOfferAdsManager OffersOnly(string reason)
    {
        Log(reason);
        return new VideoOfferAdsManager(_manager, _world);
    }

    private void Log(string text) => _manager.LogInfo("[Ads] " + text);

    /// <summary>How much memory adverts need depends on how long the player has been here: newcomers are spared them first.</summary>
    private bool IsGpgsPerformanceModeActive()
    {
        var mode = Design.GpgsAdsPerformanceMode;
        // The cast drops the fraction: 23 hours give 0 and the first limit, 30 hours give 1 and
        // the second, 48 hours give 2 and the permanent one.
        var limit = (int)((_world.TsNow.Now - _world.Player.FirstLaunchTs) / SecondsPerDay) switch
        {
            <= 0 => mode.Day1MemoryLimit,
            1 => mode.Day2MemoryLimit,
            _ => mode.PermanentMemoryLimit,
        };
        return Social == TypeSocial.GPGS && mode.IsEnabled && DeviceFacts.MemoryMegabytes <= limit;
    }

    /// <summary>
    /// No description of the mode counts as not active; otherwise it must be enabled, list this
    /// store and find the device weak.
    /// </summary>
    private bool IsPerformanceModeActive() =>
        Design.GetAndroidPerformanceMode(AdsSystemDescription.AdsPerformanceDescriptionId) is { IsEnabled: true } mode
        && mode.ActiveSocials.Contains(Social) && mode.IsWeak(NativeUtils.GetOsLevel(), DeviceFacts.MemoryMegabytes);
}
