using Murvel.Model.Core;

namespace Murvel.Model.Interface;

/// <summary>The rows of one tooltip.</summary>
public sealed class TooltipPropertyList(World world)
{
    public List<ITooltipProperty> Values { get; private set; } = [];

    public void Add(ITooltipProperty row)
    {
        row.SetWorld(world);
        Values.Add(row);
    }

    /// <summary>Adds a row of a kind in the design data.</summary>
    public void Add(string kind, float value = 0, float? secondValue = null) =>
        Add(new TooltipProperty(world.References.TooltipProperties[kind], value, secondValue));

    /// <inheritdoc cref="Add(string, float, float?)"/>
    public void Add(string kind, string localizedValue) =>
        Add(new TooltipProperty(world.References.TooltipProperties[kind], localizedValue));

    /// <summary>Rows of one kind keep their order.</summary>
    public void SortBySortOrder() => Values = [.. Values.OrderBy(row => row.SortingOrder)];
}
