namespace Murvel.Client.Shop;

/// <summary>An ad network that sells adverts for zones. It may answer on any thread.</summary>
public interface IZonedAds
{
    /// <param name="onAdFinished">Hears of every advert that was shown, and whether it was watched to its end.</param>
    void Initialize(string appKey, Action<(ZonedAd Ad, bool IsCompleted)> onAdFinished);

    /// <param name="onAnswer">Gets none if there is no advert.</param>
    /// <param name="onError">Called in place of <paramref name="onAnswer"/>, with none if there is no connection.</param>
    /// <param name="onExpiring">Called when the advert can't be shown any more.</param>
    void RequestAd(string zoneId, Action<ZonedAd?> onAnswer, Action<string?> onError, Action<ZonedAd> onExpiring);

    void ShowAd(ZonedAd ad);
}

public sealed record ZonedAd(string Id, string ZoneId);
