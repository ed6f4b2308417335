/*
 * Turns a list of properties into row views under itemsRoot. BuildItems returns the views of the
 * last tooltip to the pool, then adds the stat rows block by block, followed by the work tasks and
 * the buffs. GetOrCreateItem takes a view from the pool or copies a template, and puts it last, so
 * the order of calls is the order on screen.
 */
using Murvel.Client.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using static Murvel.Model.Interface.TooltipStatPropertyType;

namespace Murvel.Client.Interface;

/// <summary>
/// Lays out the rows of a tooltip in blocks, with a line between each two. The view of a row is the template
/// <c>tooltips/rows/TYPE</c>; views are kept for the next tooltip.
/// </summary>
public sealed class TooltipPropertiesItems(SceneObject itemsRoot)
{
    /// <summary>
    /// The order here is the order on screen. A TooltipProperty whose StatType is in none of the
    /// blocks gets no row.
    /// </summary>
    private static readonly TooltipStatPropertyType[][] Blocks =
    [
        [TooltipStatPropertyType.Description, ProductionSource], [PermanentBonus], [TemporaryBonus], [Common, Weapon, Heal],
        [TooltipStatPropertyType.RepairWorkbench], [TooltipStatPropertyType.Amount], [Character], [Special], [Perk],
        [SourceWorkbench, ItemLevel], [Info],
    ];

    private readonly List<TooltipPropertyController> _items = [];
    private readonly List<TooltipPropertyController> _pool = [];

    public void BuildItems(IReadOnlyList<ITooltipProperty> properties)
    {
        // Views must be hidden before they go to the pool, since those not taken again stay under
        // itemsRoot.
        foreach (var item in _items)
            item.Owner.SetActive(false);
        _pool.AddRange(_items);
        _items.Clear();

        foreach (var block in Blocks)
            AddBlock(properties.OfType<TooltipProperty>().Where(row => block.Contains(row.StatType)), isSeparated: false);
        AddBlock(properties.OfType<WorkTaskTooltipProperty>(), isSeparated: true);
        AddBlock(properties.OfType<BuffTooltipProperty>(), isSeparated: true);
        itemsRoot.SetActive(_items.Count > 0);
    }

    /// <param name="isSeparated">There is a line between each two of its rows.</param>
    private void AddBlock(IEnumerable<ITooltipProperty> rows, bool isSeparated)
    {
        // The line is added only once a first row turns up, so an empty block leaves no line
        // behind.
        var separate = _items.Count > 0;
        foreach (var row in rows)
        {
            if (separate)
                AddSeparator();
            GetOrCreateItem(row.Type)?.Setup(row);
            if (row is TooltipProperty { ForceSeparate: true })
                AddSeparator();
            // After a description, two Common rows give one line and then both rows; two work
            // tasks give a line before each.
            separate = isSeparated;
        }
    }

    /// <summary>
    /// A line is an ordinary stat row view that shows only its separator, so it shares the pool
    /// with the stat rows.
    /// </summary>
    private void AddSeparator() => (GetOrCreateItem(TooltipProperty.RowType) as TooltipStatPropertyController)?.SetupSeparator();

    private TooltipPropertyController? GetOrCreateItem(string type)
    {
        var item = _pool.Find(candidate => candidate.PropertyType == type)
            ?? itemsRoot.Stage.Assets.Load<TooltipPropertyController>($"tooltips/rows/{type}")?.Owner.Copy(itemsRoot)
                .Get<TooltipPropertyController>();
        if (item is null)
            return null;

        _pool.Remove(item);
        _items.Add(item);
        // A pooled view still has its old place among the children, so it is moved to the end.
        item.Owner.Index = itemsRoot.Children.Count - 1;
        item.Owner.SetActive(true);
        return item;
    }
}
