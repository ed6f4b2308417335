/*
 * Runs the window in which a jeweler model turns the placed pieces into a result and redraws that
 * result's stat. OnShow binds the model's cells, hands the model to each item view and installs
 * the drag handler; UpdateCellsInfo then derives hint, buttons and prices from the model, so the
 * dialog keeps no progress of its own. A click goes through Pay, which checks the action, asks its
 * price and leaves it to the DonutDealer to run Craft or Reroll. Both of these change the model
 * first and call UpdateCellsInfo at the end.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

using Murvel.Shared.Factories;

namespace Murvel.Client.Items;

/// <summary>Three pieces of jewellery of one level become a new one, whose stat can then be drawn again a few times.</summary>
[TypeKey<DialogController>(JewelerDialog.Id)]
public sealed class JewelerDialog : ArtisanDialog<JewelerDialogContext>
{
    public const string Id = "jeweler";

    /// <summary>Those for the pieces.</summary>
    [Authored] private JewelryItemController[] _priceItems;
    [Authored] private JewelryItemController _resultItem;

    [Authored] private Button _craftButton;
    [Authored] private SceneObject _craftPriceRoot;
    [Authored] private Text _craftPrice;
    [Authored] private Button _rerollButton;
    [Authored] private SceneObject _rerollPriceRoot;
    [Authored] private Text _rerollPrice;
    [Authored] private Text _rerollLabel;
    [Authored] private Animator _bonusAnimator;

    /// <summary>
    /// The result comes first, then the prices, and Cells keeps this order. Each read builds a new
    /// array around the same controllers.
    /// </summary>
    private JewelryItemController[] Items => [_resultItem, .. _priceItems];

    protected override IReadOnlyList<InventoryCellController> Cells => Array.ConvertAll(Items, static item => item.CellController);

    /// <summary>
    /// Looked up at each use, so one dialog serves rings and amulets, whichever the context asks
    /// for.
    /// </summary>
    private JewelerModel Model => Context.IsAmulet ? World.AmuletsJeweler : World.RingsJeweler;

    protected override DialogContext MakeDefaultContext() => new JewelerDialogContext();

    protected override void OnInit()
    {
        // Model is read inside the lambda, at the click, so the listener made once in OnInit still
        // acts on the jeweler of the current context.
        Listen(_craftButton, nameof(Button.Clicked), () => Pay("jeweler_craft", CanCraft, Model.GetCraftPrice, Craft));
        Listen(_rerollButton, nameof(Button.Clicked), () => Pay("jeweler_reroll", Model.IsRerollAvailable, Model.GetRerollPrice, Reroll));
    }

    protected override void OnShow()
    {
        ShowTitle(Model.Description.Header, Model.Description.Description, Model.Description.TitleSprite, Model.Description.PanelSprite);
        BindCells(Model.Inventories, cell => new JewelerStackValidator(Model, cell));
        // This has to follow BindCells: an item draws itself at once in Show, and draws nothing
        // while its cell controller has no cell.
        foreach (var item in Items)
            item.Show(Model);
        DragDropHandler = new JewelerDragDropHandler(_manager, Model);
        UpdateCellsInfo();
    }

    protected override void OnHide()
    {
        foreach (var item in Items)
            item.Hide();
        base.OnHide();
    }

    protected override void UpdateCellsInfo()
    {
        ShowReady(CanCraft());
        _hint.SetLocalizedText(GetHint());

        // Each has a place of its own, so that a second click on one never meets the other.
        _craftButton.Owner.SetActive(!Model.HasResult());
        _craftButton.SetBlocked(CanCraft() ? null : "ui_jeweler_blocked_pieces".ToLocalized());
        _craftPriceRoot.SetActive(CanCraft());
        // There may be no craft price, in which case 0 is written; the price root is hidden anyway
        // unless CanCraft holds.
        _craftPrice.SetNumber(Model.GetCraftPrice()?.Price ?? 0);

        var canReroll = Model.IsRerollAvailable();
        _rerollButton.Owner.SetActive(Model.HasResult());
        _rerollButton.SetBlocked(canReroll ? null : "ui_jeweler_blocked_rerolls".ToLocalized());
        _rerollPriceRoot.SetActive(canReroll);
        // The reroll price is asked for only while a reroll is available, as its result is used
        // here without a null check.
        _rerollPrice.SetNumber(canReroll ? Model.GetRerollPrice().Price : 0);
        // The label counts what is left: with 3 rerolls in the description and 1 made, it says 2.
        _rerollLabel.SetLocalizedText(canReroll
            ? "ui_jeweler_reroll_left".ToLocalized(Model.Description.RerollCount - Model.RerollCount)
            : "ui_jeweler_reroll".ToLocalized());
    }

    /// <summary>
    /// An uncollected result blocks the next craft, even if the price cells are complete.
    /// </summary>
    private bool CanCraft() => Model.IsCompletePrices() && !Model.HasResult();


    private string GetHint()
    {
        var texts = Model.Description;
        // A result outranks the count of filled cells, so its hint shows whatever else lies in the
        // cells.
        if (Model.GetResultStack() is { } result)
            return texts.CompleteHint.ToLocalized(FormatStat(result));

        var hints = Model.IsUpgradeMode() ? texts.UpgradeHints : texts.ConvertHints;
        // One piece takes hints[0], two take hints[1], and three or more take hints[2], so both
        // hint lists need at least three entries. The first two get the placed stat and the
        // resulting one, the last only the resulting one.
        return Model.GetNonEmptyCellsCount() switch
        {
            0 => texts.StartHint.ToLocalized(),
            < 3 and var count => hints[count - 1].ToLocalized(Model.GetAnyCellStat(), Model.GetResultCellStat()),
            _ => hints[2].ToLocalized(Model.GetResultCellStat()),
        };
    }

    /// <summary>
    /// Borrows the stat's text from the stack's tooltip: the first property row whose id the model
    /// accepts, or an empty string if there is none.
    /// </summary>
    private string FormatStat(IInventoryStack stack) => TooltipModel.BuildFromStack(stack, World).Items.Values.OfType<TooltipProperty>()
        .FirstOrDefault(row => Model.IsCorrectStat(row.Description.Id))?.FormatNameValue(bold: true, colorize: true) ?? "";

    /// <summary>
    /// The price is asked for only after the check has passed, and the work is handed over as a
    /// callback instead of being run here.
    /// </summary>
    private void Pay(string contextId, Func<bool> isPossible, Func<CoinDefinitionDescription?> getPrice, Action work)
    {
        if (isPossible())
            _manager.DialogsManager.DonutDealer.Handle(contextId, getPrice(), work);
    }

    private void Craft()
    {
        // Has to be read before Craft, as it is the stat promised for the result. If 4 was
        // announced and the result has 5, that is a bonus with its own sound and animation; 4
        // again is a plain success.
        var announced = Model.GetResultCellStat();
        Model.Craft();
        var isBonus = Model.GetResultCellStat() > announced;
        _manager.SoundManager.PlaySound(isBonus ? Model.Description.CompleteBonusSound : Model.Description.CompleteSound);
        if (isBonus)
            _bonusAnimator.SetTrigger("bonus");
        UpdateCellsInfo();
    }

    private void Reroll()
    {
        _manager.SoundManager.PlaySound(Model.Description.RerollSound);
        Model.Reroll();
        UpdateCellsInfo();
    }
}
