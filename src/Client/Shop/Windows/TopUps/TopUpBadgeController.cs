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
    /// <summary>Seconds. Nobody counts the days of an offer that stays for most of a year.</summary>
    private const double LongestCountdown = 60 * 24 * 3600;

    [Authored] private Button _buyButton;
    [Authored] private Image _icon;
    [Authored] private NotifyIconController _count;
    [Authored] private Text _timer;

    private GameManager _manager = null!;
    private TopUpOfferModel? _model;
    private double _nextRefreshTs;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_buyButton, nameof(Button.Clicked), () => manager.DialogsManager.Get<TopUpDialogController>()?.Show(_model!));
    }

    /// <summary>It follows the offer until that ends.</summary>
    public void Show(TopUpOfferModel model)
    {
        _model = model;
        _icon.SetSprite(model.GetDescription().GlobalMapSpriteId);
        Get<HoverName>()?.Term = model.GetDescription().HeaderLabel;
        Listen(model, nameof(model.OnChanged), () => UpdateCounter(model));
        UpdateCounter(model);
    }

    protected override void OnUpdate()
    {
        if (_model is not { } model || _manager.TsNow.Now is var now && now < _nextRefreshTs)
            return;

        _nextRefreshTs = now + 1;
        model.Recalculate();
        _timer.SetTimePeriod(model.EndTs - now);
        _timer.Owner.SetActive(model.EndTs - now < LongestCountdown);
        Owner.SetActive(model.IsViewActive);
    }

    private void UpdateCounter(TopUpOfferModel model)
    {
        var waiting = model.Items.Count(static item => item.State == TopUpItemState.Available);
        _count.SetVisible(waiting > 0);
        _count.SetText(waiting.ToStringLookup());
    }
}
