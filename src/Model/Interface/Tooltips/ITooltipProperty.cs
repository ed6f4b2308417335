using Murvel.Model.Core;

namespace Murvel.Model.Interface;

/// <summary>A row of a tooltip.</summary>
public interface ITooltipProperty
{
    /// <summary>Selects the row's view.</summary>
    string Type { get; }

    int SortingOrder => 0;

    /// <summary>Gives it the world, which translates its texts.</summary>
    void SetWorld(World world)
    {
    }

    /// <summary>Whether the two tell of the same thing, so that their values can be compared.</summary>
    bool LooksEqual(ITooltipProperty? other) => false;

    void CalculateDiff(ITooltipProperty other)
    {
    }
}
