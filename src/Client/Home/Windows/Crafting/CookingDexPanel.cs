/*
 * Lists the dishes with a permanent bonus, grouped by tier, and shows the recipe of the one
 * selected. OnShow builds the items anew from the reference data and the player, counts the
 * unlocked ones and hands the groups to the codex. The codex reports a selection through its
 * Selected event, and OnSelected passes that recipe on to the description panel.
 */
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Home;

/// <summary>The cookbook: the dishes whose first bite gives a lasting bonus, by tier, and the recipe of the selected one.</summary>
[TypeKey<DialogController>(CookingDexPanel.Id)]
public sealed class CookingDexPanel : DialogPanelController
{
    public const string Id = "cooking_dex";

    [Authored] private EmbeddedPanelTitleController _upgradePanel;
    [Authored] private Text _counter;
    [Authored] private CodexController _codex;
    [Authored] private RecipeController _descriptionPanel;

    private EncyclopediaDialogContext? _context;

    private World World => _manager.RunningWorld;

    /// <summary>
    /// A context of another type is refused, and the field becomes null.
    /// </summary>
    protected override bool TrySetContext(DialogContext context) => (_context = context as EncyclopediaDialogContext) is not null;

    protected override DialogContext MakeDefaultContext() => new EncyclopediaDialogContext(Id, null, null);

    protected override void OnInit()
    {
        _upgradePanel.Init(_manager);
        _descriptionPanel.Init(_manager);
        _codex.Init(_manager);
        Listen(_codex, nameof(_codex.Selected), OnSelected);
    }

    protected override void OnDispose() => _codex.Dispose();

    protected override void OnShow()
    {
        // Without a location in the context, the ingredients are those of the home location.
        var location = _context?.Location ?? World.GlobalMap.GetHomeLocation()!;
        if (_context?.Building is { } building)
            _upgradePanel.Show(location, building);
        else
            _upgradePanel.Show("ui_panel_cooking_dex".ToLocalized(), "icon/book");
        // The recipe panel gets its builder before the codex is filled, so a selection raised
        // during that finds it ready.
        _descriptionPanel.OnShow(location.Builder);

        // Sorting before ToLookup puts the groups in rising order, since a lookup keeps keys as
        // they first appear: tiers 2, 1, 2 give groups 1 and 2. The lookup is built at once, so
        // the counter and the categories share the same items.
        var dishes = World.References.InventoryStacks.Values
            .Where(static item => item is { FoodPermanentBonusDescription: not null, CraftRecipes.Count: > 0 })
            .OrderBy(static item => item.Tier).ToLookup(static item => item.Tier, item => new FoodCodexItem(item, World.Player));
        var all = dishes.SelectMany(static tier => tier).ToList();
        _counter.SetLocalizedText("ui_cooking_petodex_food_title".ToLocalized(all.Count(static dish => !dish.IsLocked), all.Count));
        _codex.Show([.. dishes.Select(CreateCategory)]);
    }

    protected override void OnHide()
    {
        _codex.Hide();
        _descriptionPanel.OnHide();
    }

    private CodexCategory CreateCategory(IGrouping<int, FoodCodexItem> dishes)
    {
        // Looked up by the tier itself, not by the group's position, so Tiers must cover each tier
        // that has such a dish.
        var view = World.References.Cooking.Codex.Tiers[dishes.Key];
        return new(view.Icon, view.Title, dishes.Count(static dish => !dish.IsLocked), dishes.Count(), [.. dishes]);
    }

    private void OnSelected(ICodexItem item) =>
        _descriptionPanel.SetRecipe(((FoodCodexItem)item).RecipeDescription, isLocked: item.IsLocked);
}
