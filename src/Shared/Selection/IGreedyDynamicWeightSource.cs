namespace Murvel.Shared.Selection;

/// <summary>Weighs places, and items in them, for <see cref="GreedyDynamicWeight"/>; weights may change between steps.</summary>
public interface IGreedyDynamicWeightSource
{
    float PlaceWeight(int placeIndex);

    /// <summary>Whether the item may go to the place, and how good a match that is.</summary>
    bool TryGetPairWeight(int itemIndex, int placeIndex, out float weight);
}
