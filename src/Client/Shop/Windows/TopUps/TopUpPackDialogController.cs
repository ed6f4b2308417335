/*
 * Shows what one top-up reward contains, with a button either to claim it or to go and buy. Show
 * fills the window, opens it and then follows the model's state, from which ShowButtons chooses
 * the button. Take and Buy both end by hiding the window, and OnHide clears the reward and the
 * caller's action.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>The reward of one rung of a top-up offer: to take, or still to be earned.</summary>
[TypeKey<DialogController>("top_up_pack")]
public sealed class TopUpPackDialogController : ModalDialogController
{
    [Authored] private Text _headerLabel;
    [Authored] private Image _image;
    [Authored] private Text _warningLabel;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;
    [Authored] private Button _takeButton;
    [Authored] private Button _buyButton;

    private InstantiableUiList<TooltipItemCell> _items = null!;
    private TopUpOfferItemModel? _model;
    private Action? _onBuyClick;

    public void Show(TopUpOfferItemModel model, TopUpOfferDescription offer, Action onBuyClick)
    {
        (_model, _onBuyClick) = (model, onBuyClick);
        var lines = model.Reward.Preview(_manager.RunningWorld);
        _headerLabel.SetTerm(lines[0].Name);
        _image.SetSprite(lines[0].SpriteId);
        _items.Fill(lines, static (cell, line) => cell.Show(line));
        Show();
        // The listener answers only to later changes, so the direct call after it sets the buttons
        // for the present state.
        ListenWhileShown(model, nameof(model.OnStateChanged), (TopUpOfferItemModel _) => ShowButtons(model, offer));
        ShowButtons(model, offer);
    }

    protected override void OnInit()
    {
        _items = new(_itemTemplate, _itemsRoot, _manager);
        Listen(_takeButton, nameof(Button.Clicked), Take);
        Listen(_buyButton, nameof(Button.Clicked), Buy);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide() => (_model, _onBuyClick) = (null, null);

    private void ShowButtons(TopUpOfferItemModel model, TopUpOfferDescription offer)
    {
        // Closed offers buying and Available offers taking; a claimed reward shows neither button
        // and keeps the offer's own warning.
        _buyButton.Owner.SetActive(model.State == TopUpItemState.Closed);
        _takeButton.Owner.SetActive(model.State == TopUpItemState.Available);
        _warningLabel.SetTerm(model.State == TopUpItemState.Available ? "ui_roulette_win_description" : offer.WarningLabel);
    }

    private void Take()
    {
        _model?.Claim();
        Hide();
    }

    private void Buy()
    {
        // Copied first because OnHide clears the field. The action runs after hiding, so this
        // window is told to close before the caller redirects.
        var buy = _onBuyClick;
        Hide();
        buy?.Invoke();
    }
}
