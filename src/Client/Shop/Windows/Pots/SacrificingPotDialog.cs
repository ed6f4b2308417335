/*
 * Picks the one panel that fits the requested pot and shows it beside the backpack. The context
 * brings the pot's id, OnShow finds its description and then the panel with the matching panel id.
 * The panels do the rest themselves; hiding the dialog hides them all.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A pot beside the backpack: it is filled with things of some kinds, and gives a reward when it is full.</summary>
[TypeKey<DialogController>(SacrificingPotDialog.Id)]
public sealed class SacrificingPotDialog : DialogPanelController
{
    public const string Id = "xmas_pot";

    [Authored] private SacrificingPotPanel[] _panels = [];

    private string? _potId;

    public override bool RequireBackpack => true;

    /// <summary>Keys begin at something that may go in.</summary>
    public override void SelectDefaultControl()
    {
        // The shown panel is the active one, and it has been given its pot, which Accepts needs.
        // If none is active, no cell fits and the focus falls back to the backpack.
        var pot = Array.Find(_panels, static panel => panel.Owner.ActiveSelf);
        if (Backpack.InventorySlots.Cells.FirstOrDefault(view => view.IsSelectionAllowed() && pot?.Accepts(view.Cell?.Stack) == true) is { } fitting)
            InventorySlotsController.Focus(fitting);
        else
            SelectInBackpack();
    }

    protected override bool TrySetContext(DialogContext context)
    {
        _potId = (context as SacrificingPotDialogContext)?.PotId;
        // Contexts of another type are refused, and the id is cleared to null.
        return context is SacrificingPotDialogContext;
    }

    protected override DialogContext MakeDefaultContext() => new SacrificingPotDialogContext(null);

    protected override void OnInit() => Array.ForEach(_panels, panel => panel.Init(_manager));

    protected override void OnShow()
    {
        // An id without a description, or a panel id that no panel carries, leaves all panels
        // hidden.
        if (_manager.RunningWorld.References.PotDescriptions.GetValueOrDefault(_potId ?? "") is { } pot)
            Array.Find(_panels, panel => panel.SacrificingPotPanelId == pot.PanelId)?.Show(pot);
    }

    protected override void OnHide() => Array.ForEach(_panels, static panel => panel.Hide());
}
