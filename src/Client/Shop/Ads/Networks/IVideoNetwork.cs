using Murvel.Model.Shop;

namespace Murvel.Client.Shop;

/// <summary>A small ad network for weak devices, which loads an advert only when it is wanted. It may answer on any thread.</summary>
public interface IVideoNetwork
{
    bool IsInitialized { get; }

    bool IsSupported { get; }

    /// <param name="onEnd">Gets none if it has started, else the error.</param>
    void Initialize(string appKey, bool testMode, Action<VideoNetworkError?> onEnd);

    /// <param name="onEnd">Gets none if the advert can be shown, else the error.</param>
    void Load(string placement, Action<VideoNetworkError?> onEnd);

    /// <param name="onEvent">Hears that it "started", and of every time it is "clicked".</param>
    /// <param name="onEnd">Gets an error, too, if it couldn't be shown.</param>
    void Show(string placement, Action<string> onEvent, Action<(AdShowResultType State, VideoNetworkError? Error)> onEnd);
}

/// <summary>Why the network couldn't do it: its kind of error, and its own words.</summary>
public sealed record VideoNetworkError(string Error, string Message)
{
    public override string ToString() => $"{Error}, message:{Message}";
}
