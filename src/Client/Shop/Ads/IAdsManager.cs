using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>Shows adverts for rewards, or what stands in for them.</summary>
public interface IAdsManager
{
    /// <summary>A network's advert comes onto the screen.</summary>
    event Action? OnStartShow;

    /// <summary>Raised at the end of every show, whether it earned the reward or not.</summary>
    event Action<AdShowResult>? OnCompleteShow;

    bool CheckEnable(string placementId);

    bool ShowOnlyVideoOffers();

    /// <param name="actionId">The reward that the server grants, with <paramref name="serverValidate"/>.</param>
    /// <param name="onSuccess">Called only when the reward may be given.</param>
    void ShowAdOrOffer(string actionId, string placementId, ShopV2AnalyticsContext? analyticsContext, Action? onSuccess, bool serverValidate);

    void ShowInterstitial(string placementId, Action<AdShowResult>? onResult);

    void OnPause(bool isPause)
    {
    }

    /// <summary>The game ends, or another one begins.</summary>
    void Dispose()
    {
    }
}
