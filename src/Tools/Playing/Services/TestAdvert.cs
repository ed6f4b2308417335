/*
 * Covers the game with a panel and reports its life through one callback: Displayed at once, and
 * on the close button Closed, with Rewarded before it if the time is up. Show makes the canvas and
 * the panel on it, OnUpdate counts down, and Close destroys both.
 */
using Murvel.Client.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Playing;

/// <summary>Covers the game for some seconds. Only whoever sees them out is rewarded.</summary>
public sealed class TestAdvert : Component
{
    private const double Length = 5;

    [Authored] private Text _text = null!;
    [Authored] private Button _closeButton = null!;

    private string _placement = "";
    private double _end;
    private Action<MediatedAdEvent> _onEvent = static _ => { };

    public static void Show(Stage stage, string placement, Action<MediatedAdEvent> onEvent)
    {
        var canvas = Canvas.Create(stage, "Advert", sortOrder: 29000);
        stage.Scenes.Keep(canvas.Owner);
        var advert = stage.Assets.Load<SceneObject>("panels/Advert")!.Copy(canvas.Owner).Get<TestAdvert>()!;
        (advert._placement, advert._onEvent, advert._end) = (placement, onEvent, stage.Time.RealNow + Length);
        advert._closeButton.Clicked += advert.Close;
        onEvent(new MediatedAdEvent(MediatedAdEventType.Displayed));
    }

    /// <summary>
    /// Rounds up, so that 4.2 seconds left read 5, and stays at 0 when the time is over.
    /// </summary>
    protected override void OnUpdate() =>
        _text.Value = $"An advert for \"{_placement}\"\n{Math.Max(0, Math.Ceiling(_end - Stage.Time.RealNow))}";

    private void Close()
    {
        // Rewarded must go out before Closed, so that a listener knows of the reward when it hears
        // of the end.
        if (Stage.Time.RealNow >= _end)
            _onEvent(new MediatedAdEvent(MediatedAdEventType.Rewarded));
        _onEvent(new MediatedAdEvent(MediatedAdEventType.Closed));
        Owner.Parent!.Destroy();
    }
}
