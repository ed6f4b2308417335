/*
 * Shows one top-up offer as a button with a countdown and a count of rewards. Show stores the
 * offer and Follow listens for its changes to keep the count right, while OnUpdate refreshes the
 * timer and the badge's visibility about once a second. Init comes before Show, because OnUpdate
 * takes the time from the manager.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>Opens a top-up offer, and counts the rewards that wait there.</summary>
public sealed class TopUpBadgeController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _buyButton;
    [Authored] private Image _icon;
    [Authored] private NotifyIconController _count;
    [Authored] private Text _timer;

    /// <summary>Seconds; where there is little room, offers that stay for longer have no timer.</summary>
    [Authored] private float _longestCountdown = float.MaxValue;

    private GameManager _manager = null!;
    private TopUpOfferModel? _model;
    private double _nextRefreshTs;

    public void Init(GameManager manager)
    {
        _manager = manager;
        // Reads _model at the click, so that a view given another offer opens the new one.
        Listen(_buyButton, nameof(Button.Clicked), () => manager.DialogsManager.Get<TopUpDialogController>()?.Show(_model!));
    }

    /// <summary>It follows the offer until that ends.</summary>
    public void Show(TopUpOfferModel model)
    {
        _model = model;
        _icon.SetSprite(model.GetDescription().GlobalMapSpriteId);
        Get<HoverName>()?.Term = model.GetDescription().HeaderLabel;
        Follow(model);
    }

    protected override void OnEnable()
    {
        // Follow listens only while the badge is shown, so being enabled again means subscribing
        // anew and counting what changed meanwhile. Before the first Show there is nothing to
        // follow.
        if (_model is { } model)
            Follow(model);
    }

    protected override void OnUpdate()
    {
        if (_model is not { } model || _manager.TsNow.Now is var now && now < _nextRefreshTs)
            return;

        // A refresh at 100.3 puts the next one at 101.3 or later.
        _nextRefreshTs = now + 1;
        // Comes before EndTs and IsViewActive are read, so that both reflect the recalculated
        // offer.
        model.Recalculate();
        _timer.SetTimePeriod(model.EndTs - now);
        _timer.Owner.SetActive(model.EndTs - now < _longestCountdown);
        Owner.SetActive(model.IsViewActive);
    }

    private void Follow(TopUpOfferModel model)
    {
        // Show and OnEnable both lead here; without this, handlers would pile up, and that of an
        // earlier offer could overwrite the count.
        EndListeningWhileShown();
        ListenWhileShown(model, nameof(model.OnChanged), () => UpdateCounter(model));
        UpdateCounter(model);
    }

    private void UpdateCounter(TopUpOfferModel model)
    {
        var waiting = model.Items.Count(static item => item.State == TopUpItemState.Available);
        _count.SetVisible(waiting > 0);
        _count.SetText(waiting.ToStringLookup());
    }
}
