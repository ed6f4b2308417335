/*
 * Follows one cursed nexus at a time and shows its remaining amount. A vision change picks the
 * beacon, and OnUpdate then polls its amount and distance, redraws on a change and hides the bar
 * once it is spent or too far away. Beacon being null is what marks the bar as hidden.
 */
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>What is left of the company's beacon that the player breaks, and how often it can still call for help.</summary>
public sealed class BeaconBarController : BattleHudPart
{
    /// <summary>Metres from which it still shows.</summary>
    private const float Range = 16;

    [Authored] private SceneObject _view;
    [Authored] private Text _name;
    [Authored] private Text _amount;
    [Authored] private Image _bar;
    [Authored] private Image _barBack;
    [Authored] private Color _damageColor;

    private TrailingBar _layers = null!;
    private int _shownAmount;

    /// <summary>None while the bar is hidden.</summary>
    [NotAuthored]
    public ResourceObjectModel? Beacon { get; private set; }

    protected override void OnInit()
    {
        _layers = new TrailingBar(_bar, _barBack, _damageColor, _damageColor);
        Listen(Targets, nameof(PlayerTargetDetection.OnUseVisionChange), OnUseVisionChange);
        Hide();
    }

    protected override void OnDispose() => Hide();

    protected override void OnUpdate()
    {
        if (Beacon is not { } beacon)
            return;
        // The distance ignores height.
        if (beacon.Amount < 1 || !beacon.Position.IsInRangeXZ(Hero.Position, Range))
            Hide();
        else if (beacon.Amount != _shownAmount)
            Show(beacon);
        _layers.Step(Stage.Time.Delta);
    }

    private void OnUseVisionChange(IUseTargetController? target)
    {
        // Looking away or at something else keeps the current beacon, and seeing the same one
        // again doesn't restart the bar.
        if (target is not LocationResourceController { ResourceModel: { Description.CursedNexus: true } beacon } || beacon == Beacon)
            return;
        Beacon = beacon;
        Show(beacon);
        // Has to follow Show, which animates from whatever the bar held: a newly chosen beacon
        // starts at its own share instead of sliding there from the last one's.
        _layers.Set(ShareOf(beacon));
    }

    private void Hide()
    {
        // Clearing it also lets the same beacon be chosen again when the player returns.
        Beacon = null;
        _view.SetActive(false);
    }

    /// <summary>
    /// The cast avoids integer division, so 45 of 60 gives 0.75 and not 0.
    /// </summary>
    private static float ShareOf(ResourceObjectModel beacon) => (float)beacon.Amount / beacon.Description.InitialAmount;

    private void Show(ResourceObjectModel beacon)
    {
        _shownAmount = beacon.Amount;
        // Stage amounts are percentages, and those below the current share are still to come: with
        // stages at 75, 50 and 25 and a share of 0.6, two calls are left.
        var calls = References.CursedNexus.Stages.Values.Count(stage => ShareOf(beacon) > stage.Amount / 100f);
        _view.SetActive(true);
        _name.SetLocalizedText(calls > 0 ? "ui_beacon_calls".ToLocalized(calls) : "ui_beacon_silent".ToLocalized());
        _amount.ShowNumber(_shownAmount);
        _layers.Animate(ShareOf(beacon));
    }
}
