namespace Murvel.Model.Places;

/// <summary>The way from the root to an item or a point, as it was when that was placed.</summary>
public sealed class PlacingGenResult(
    PlacerManagerItem? placerManagerItem, List<PlacingConditions> conditions, List<PlacingInstructions> instructions)
{
    /// <summary>Every item has one; the way to a point has none.</summary>
    public PlacerManagerItem? PlacerManagerItem { get; } = placerManagerItem;

    public List<PlacingConditions> Conditions { get; } = conditions;

    public List<PlacingInstructions> Instructions { get; } = instructions;
}
