using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>On an offer that stands in for an advert: the seconds until it may be closed, and then the button that does it.</summary>
public sealed class ShopV2OfferAdsController : ControllerBase
{
    [Authored] private SceneObject _closeButton;
    [Authored] private SceneObject _timerRoot;
    [Authored] private Image _progress;
    [Authored] private Text _counter;

    public void SetActive(bool isActive) => Owner.SetActive(isActive);

    public void SetState(bool isTimerActive)
    {
        _closeButton.SetActive(!isTimerActive);
        _timerRoot.SetActive(isTimerActive);
    }

    public void SetTimer(float remaining, float total)
    {
        _progress.FillAmount = Math.Max(0, remaining) / total;
        _counter.SetNumber((int)Math.Max(0, remaining));
    }
}
