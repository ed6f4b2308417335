using Murvel.Client.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Shop;

/// <summary>Chooses what shows the adverts of one game. A player in the first tutorial sees none.</summary>
public sealed class AdsManager : IGamePart
{
    public AdsManager(GameManager manager, World world)
    {
        Current = new UnavailableAdsManager(manager);
        if (world.Tutorial.HardTutorialComplete)
            Choose();
        else
            world.Tutorial.OnHardTutorialFinish += Choose;

        void Choose()
        {
            // Awaits IronsourceAdsManager: with adverts enabled by the server and the ads mode, choose among the networks.
            // Awaits IronsourceAdsManager: OnStartShow, at which BattleAnalytics.SetLeaveContext gets "watch_ads".
            var (isEnabled, mode) = (manager.ServerConfig.AdsEnabled, world.UserPersonalConfig.AdsMode);
            manager.LogInfo($"[Ads] Offers only. ads enabled by server:{isEnabled}, personal ads mode:{mode}");
            Current = new VideoOfferAdsManager(manager, world);
        }
    }

    public IAdsManager Current { get; private set; }
}
