/*
 * Sells the instant end of the current production. Production events refresh the button's
 * visibility, each update writes the price anew, and a click hands the purchase to the DonutDealer
 * as a callback. Visibility, price and click all ask Skippable, so they agree on when there is
 * something to skip.
 */
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>Finishes what is being made at once, for donuts, where the workbench allows that and the bank has opened.</summary>
public sealed class WorkbenchSkipProductionController : WorkbenchPart
{
    [Authored] private Button _button;
    [Authored] private Text _price;

    private BaseWorkbench? Skippable =>
        Building?.Workbench is { HasCustomSkipControl: false, Description.IdleBehaviour: false } workbench && workbench.CanSkipProduction()
            ? workbench
            : null;

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), Buy);

    protected override void OnBind() => FollowProduction();

    protected override void Refresh()
    {
        Owner.SetActive(Skippable is not null && IsNear);
        OnUpdate();
    }

    protected override void OnUpdate() => _price.SetNumber(Skippable?.GetSkipProductionPriceAmount(World.Player) ?? 0);

    private void Buy()
    {
        if (Skippable is not { } workbench)
            return;
        // Kept in locals because the callbacks can run after this part has moved to another
        // workbench. They hold on to the storage and price of the click, and the entry's hash lets
        // IsStillWanted turn false once a different item is being made.
        var (entry, storage) = (workbench.GetSkipProductionItemHash(), Storage);
        var (price, seconds) = (workbench.GetSkipProductionPrice(World.Player), workbench.GetTimeToFinishSkipProduction());
        Manager.DialogsManager.DonutDealer.Handle(
            "skip_production", price, () => workbench.SkipProduction(World.Player, storage, price, (int)seconds), new()
            {
                IsStillWanted = () => workbench.CanSkipProduction() && workbench.GetSkipProductionItemHash() == entry,
                Seconds = seconds,
                AnalyticsSubVia = workbench.Id,
                AnalyticsSubItem = workbench.GetFirstItemRecipeId(),
            });
    }
}
