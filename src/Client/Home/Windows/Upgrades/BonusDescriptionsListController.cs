/*
 * Lists the properties of a building, a module or a defence slot, and for an upgrade sets those of
 * the next tier against the present ones. The overloads for each kind build tooltip rows and pass
 * them to the general Setup, which pairs new with old, drops what reads the same and fills the
 * item list. OnInit creates that list, so it must run before any Setup.
 */
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>What a building gives; before an upgrade, what that changes of it.</summary>
public sealed class BonusDescriptionsListController : HudPart
{
    [Authored] private BonusDescriptionItemController _itemPrefab;
    [Authored] private SceneObject _itemsRoot;

    private InstantiableUiList<BonusDescriptionItemController> _items = null!;

    public void Setup(BuildingModel building)
    {
        var now = RowsOf(building.Description);
        // A next tier of another description type is not compared; the building then lists just
        // what it gives now.
        if (building.Description.GetNextTierAfterConstruction() is { } next && next.GetType() == building.Description.GetType())
            Setup(RowsOf(next), now, isUpgrade: true);
        else
            Setup(now, [], isUpgrade: false);

        List<ITooltipProperty> RowsOf(BuildingDescription tier) =>
            TooltipModel.BuildFromBuildingDescription(tier, World, building).Items.Values;
    }

    /// <param name="isDefence">Only what it does for the defence.</param>
    public void Setup(ClanBuildingModel building, bool isUpgrade, bool isDefence)
    {
        var now = RowsOf(building.Description);
        // At tier 0 the former rows are left empty, so nothing is dropped as unchanged and the
        // next tier is listed in full.
        if (isUpgrade && building.Description.NextTier is ClanBuildingDescription next)
            Setup(RowsOf(next), building.Description.Tier > 0 ? now : [], isUpgrade: true);
        else
            Setup(now, [], isUpgrade);

        List<ITooltipProperty> RowsOf(ClanBuildingDescription tier) =>
            TooltipModel.BuildFromClanBuilding(tier, isUpgrade, isDefence, World).Items.Values;
    }

    public void Setup(BuildingModuleDescription module, bool isUpgrade = false)
    {
        // The next tier is the module with the same SubType and a Tier one higher, so tier 2 looks
        // for tier 3. If none is found, the module's own rows are listed.
        var next = isUpgrade
            ? World.References.BuildingModules.Values.FirstOrDefault(other => other.SubType == module.SubType && other.Tier == module.Tier + 1)
            : null;
        Setup(RowsOf(next ?? module), next is null ? [] : RowsOf(module), isUpgrade);

        List<ITooltipProperty> RowsOf(BuildingModuleDescription tier) => TooltipModel.BuildFromBuildingModule(tier, World).Items.Values;
    }

    public void Setup(BuildingDefenceSlotDescription slot) =>
        Setup(TooltipModel.BuildFromDefenceSlotDescription(slot, World).Items.Values, [], isUpgrade: false);

    /// <summary>Leaves out the rows that read as they did before.</summary>
    public void Setup(IEnumerable<ITooltipProperty> items, IEnumerable<ITooltipProperty> prevItems, bool isUpgrade)
    {
        // Rows are matched by IsPropertyEqual and then compared as text: 10 against 10 is dropped,
        // 10 against 12 stays, and so does a row with no match. A change too small to alter the
        // text is dropped as well. Properties found only in prevItems are not listed.
        var rows = items.OfType<TooltipProperty>()
            .Select(row => (Row: row, Before: prevItems.OfType<TooltipProperty>().FirstOrDefault(row.IsPropertyEqual)))
            .Where(static pair => pair.Before is null || TextOf(pair.Before) != TextOf(pair.Row))
            .ToList();
        _items.Fill(rows, (view, pair) => view.Setup(pair.Row, pair.Before, isUpgrade));
        // With no rows left the whole list is hidden.
        Owner.SetActive(rows.Count > 0);
    }

    /// <summary>
    /// The item rows use this same plain form, so what is compared here is what the player reads.
    /// </summary>
    internal static string TextOf(TooltipProperty row) => row.FormatValue(bold: false, colorize: false, withDiff: false);

    protected override void OnInit() => _items = new(_itemPrefab, _itemsRoot, Manager);
}
