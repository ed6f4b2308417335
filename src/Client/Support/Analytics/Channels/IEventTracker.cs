namespace Murvel.Client.Support;

/// <summary>A service that counts events by tokens.</summary>
public interface IEventTracker
{
    void Start(string appToken);

    /// <param name="purchase">What the player paid, if it is about a purchase.</param>
    void TrackEvent(string token, TrackedPurchase? purchase = null);
}

public sealed record TrackedPurchase(double Revenue, string Currency, string OrderId);

/// <summary>The tokens that a build has been given. An event without one isn't counted.</summary>
public sealed record AdjustTokens
{
    public string App { get; init; } = string.Empty;

    public string Conversion { get; init; } = string.Empty;

    public string PlayerLevelup { get; init; } = string.Empty;

    public string TutorialStart { get; init; } = string.Empty;

    public string TutorialComplete { get; init; } = string.Empty;

    public string Purchase { get; init; } = string.Empty;

    /// <summary>Some levels have one of their own.</summary>
    public IReadOnlyDictionary<int, string> Levels { get; init; } = new Dictionary<int, string>();
}
