/*
 * Shows one top-up offer as a list of rewards with a progress counter, a timer and a button that
 * leads to the shop. Show(model) stores the offer before the window opens, because OnShow reads it
 * from _model and draws nothing without it. OnShow sets the pictures and texts that hold for the
 * whole showing, while Refresh redraws what can change. Refresh is driven both by the countdown,
 * once a second, and by the model's own change event. OnHide ends the countdown and lets go of the
 * offer.
 */
using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A ladder of rewards for all that the player has earned of a currency.</summary>
[TypeKey<DialogController>("top_up")]
public sealed class TopUpDialogController : ModalDialogController
{
    [Authored] private Image _background;
    [Authored] private Image _character;
    [Authored] private Text _headerLabel;
    [Authored] private Text _descriptionLabel;
    [Authored] private Text _progressLabel;
    [Authored] private Text _timerLabel;
    [Authored] private Text _warningLabel;
    [Authored] private Button _buyButton;
    [Authored] private Text _buttonLabel;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TopUpItemController _itemTemplate;

    private InstantiableUiList<TopUpItemController> _items = null!;
    private TopUpOfferModel? _model;

    public void Show(TopUpOfferModel model)
    {
        _model = model;
        Show();
    }

    /// <summary>The reward that waits, or else the next one to be earned, or else the last.</summary>
    public override void SelectDefaultControl()
    {
        // With states Claimed, Available, Closed this picks index 1; with Claimed, Claimed, Closed
        // it picks 2. When all are claimed, IndexOf gives -1 and the last is taken. The index fits
        // _items because Refresh fills that list in the order of model.Items.
        var states = _model?.Items.Select(static item => item.State).ToList() ?? [];
        var next = states.IndexOf(states.Contains(TopUpItemState.Available) ? TopUpItemState.Available : TopUpItemState.Closed);
        if (states.Count > 0)
            Stage.Ui.Select(_items[next >= 0 ? next : states.Count - 1].Owner);
        else
            base.SelectDefaultControl();
    }

    protected override void OnInit()
    {
        _items = new(_itemTemplate, _itemsRoot, _manager);
        Listen(_buyButton, nameof(Button.Clicked), RedirectToShop);
    }

    protected override void OnShow()
    {
        if (_model is not { } model)
            return;
        var design = model.GetDescription();
        _background.SetSprite(design.OfferBackgroundSprite);
        _character.SetSprite(design.OfferCharacterSprite);
        _headerLabel.SetTerm(design.HeaderLabel);
        _descriptionLabel.SetLocalizedText(design.DescriptionLabel.ToLocalized(model.CurrencyLimit));
        _warningLabel.ShowTerm(design.WarningLabel);
        _buttonLabel.SetTerm(design.ButtonLabel);
        ListenWhileShown(model, nameof(model.OnChanged), () => Refresh(model));
        Run(CountDown(model));
    }

    protected override void OnHide()
    {
        StopAll();
        _model = null;
    }

    private IEnumerator CountDown(TopUpOfferModel model)
    {
        while (true)
        {
            // An inactive offer is no longer recalculated but still redrawn, so one that ends
            // while the window is open changes to its expired look at the next pass.
            if (model.IsActive)
                model.Recalculate();
            Refresh(model);
            yield return Wait.Seconds(1);
        }
    }

    private void Refresh(TopUpOfferModel model)
    {
        var (design, left) = (model.GetDescription(), model.EndTs - _manager.TsNow.Now);
        // The reward's window receives this window's RedirectToShop, so buying from there hides
        // this one too.
        _items.Fill(model.Items, (view, item) =>
            view.Show(item, () => _manager.DialogsManager.Get<TopUpPackDialogController>()?.Show(item, design, RedirectToShop)));
        _progressLabel.SetLocalizedText("ui_slash_counter".ToLocalized(model.Currency, model.CurrencyLimit));
        _buyButton.SetBlocked(model.IsActive ? null : design.ExpiredLabel.ToLocalized());
        if (model.IsActive)
            _timerLabel.SetTimePeriod(left, design.TimerLabel);
        else
            _timerLabel.SetTerm(design.ExpiredLabel);
    }

    private void RedirectToShop()
    {
        // Read before Hide, since OnHide clears _model and the offer's own category would be lost
        // to the Bank fallback.
        var category = _model?.GetDescription().ShopCategoryId ?? ShopViews.Bank;
        Hide();
        _manager.DialogsManager.RedirectToShop("button_click", "top_up", category);
    }
}
