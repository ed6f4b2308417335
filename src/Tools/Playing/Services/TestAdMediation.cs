using Murvel.Client.Shop;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Playing;

/// <summary>A network whose one advert is always there.</summary>
public sealed class TestAdMediation(Stage stage) : IAdMediation
{
    private Stage Stage => stage;

    /// <summary>Nobody pays for an advert now, so the game shows what it has in place of one.</summary>
    public bool IsEmpty { get; set; }

    public void Init(string appKey, string userId, Action<string?> onEnd) => onEnd(null);

    public void ValidateIntegration()
    {
    }

    public void SetPauseGame(bool isPaused)
    {
    }

    public IMediatedAd CreateAd(string adUnitId, bool isRewarded, Action<MediatedAdEvent> onEvent) => new Ad(this, onEvent);

    private sealed class Ad(TestAdMediation network, Action<MediatedAdEvent> onEvent) : IMediatedAd
    {
        public void LoadAd() => onEvent(new MediatedAdEvent(network.IsEmpty ? MediatedAdEventType.LoadFailed : MediatedAdEventType.Loaded));

        public bool IsAdReady() => !network.IsEmpty;

        public void ShowAd(string placementName) => TestAdvert.Show(network.Stage, placementName, onEvent);

        public bool IsPlacementCapped(string placementName) => false;
    }
}
