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

    private GameManager _manager = null!;
    private TopUpOfferModel? _model;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_buyButton, nameof(Button.Clicked), () => manager.DialogsManager.Get<TopUpDialogController>()?.Show(_model!));
    }

    public void Show(TopUpOfferModel model)
    {
        _model = model;
        model.Recalculate();
        var (waiting, left) = (model.Items.Count(static item => item.State == TopUpItemState.Available), model.EndTs - _manager.TsNow.Now);
        _icon.SetSprite(model.GetDescription().GlobalMapSpriteId);
        Get<HoverName>()?.Term = model.GetDescription().HeaderLabel;
        _count.SetVisible(waiting > 0);
        _count.SetText(waiting.ToStringLookup());
        _timer.Owner.SetActive(left < ShopViews.LongestCountdown);
        _timer.SetTimePeriod(left, isShort: true);
    }
}
