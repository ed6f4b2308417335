namespace Murvel.Shared.Selection;

/// <summary>
/// Matches items to places, one pair a step: the best pair within the few heaviest places. The caller takes out what is
/// matched or cut off, and asks again.
/// </summary>
public sealed class GreedyDynamicWeight(int placesPoolComplexity = 5)
{
    private const int None = -1;

    private readonly List<int> _itemIndices = [];
    private readonly List<int> _placeIndices = [];
    private readonly AiLastSelection<int> _greedyBestPlaces = new(placesPoolComplexity);
    private readonly AiLastSelection<(int Item, int Place)> _greedyBestPairs = new();

    /// <summary>The items that are not matched yet.</summary>
    public IReadOnlyList<int> ItemIndices => _itemIndices;

    public IReadOnlyList<int> PlaceIndices => _placeIndices;

    public void Setup(int items, int places)
    {
        Fill(_itemIndices, items);
        Fill(_placeIndices, places);
        _greedyBestPlaces.Clear();
        _greedyBestPairs.Clear();
    }

    public void RemoveItem(int itemIndex) => _itemIndices.Remove(itemIndex);

    public void RemovePlace(int placeIndex) => _placeIndices.Remove(placeIndex);

    /// <summary>
    /// Finds the next pair. True without a pair (all -1) means that there are only places to take out: those that no
    /// item may go to, which <paramref name="cutOffPlaces"/> receives.
    /// </summary>
    public bool SelectNextPair(
        IGreedyDynamicWeightSource source, List<int>? cutOffPlaces, out int itemIndex, out int placeIndex, out float pairWeight)
    {
        cutOffPlaces?.Clear();
        itemIndex = placeIndex = None;
        pairWeight = None;
        if (_itemIndices.Count == 0 || _placeIndices.Count == 0)
            return false;

        _greedyBestPlaces.Clear();
        foreach (var place in _placeIndices)
            _greedyBestPlaces.Add(place, source.PlaceWeight(place));
        _greedyBestPlaces.SortItems();

        _greedyBestPairs.Clear();
        foreach (var place in _greedyBestPlaces.Items)
        {
            if (!OfferPairs(source, place.Data))
                cutOffPlaces?.Add(place.Data);
        }

        if (_greedyBestPairs.Count == 0)
            return cutOffPlaces?.Count > 0;

        var best = _greedyBestPairs.Max;
        (itemIndex, placeIndex) = best.Data;
        pairWeight = best.Weight;
        return true;
    }

    private bool OfferPairs(IGreedyDynamicWeightSource source, int place)
    {
        var accepted = false;
        foreach (var item in _itemIndices)
        {
            if (!source.TryGetPairWeight(item, place, out var weight))
                continue;
            accepted = true;
            _greedyBestPairs.Add((item, place), weight);
        }

        return accepted;
    }

    private static void Fill(List<int> indices, int count)
    {
        indices.Clear();
        for (var i = 0; i < count; i++)
            indices.Add(i);
    }
}
