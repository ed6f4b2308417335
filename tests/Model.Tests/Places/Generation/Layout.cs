/*
 * Generates one location twice from the same seed and conditions, first for its ordinary items and
 * then for its live population. Context, Items, Ground and the two filters tell of the first run
 * only, so a test that must see everything joins Items with Live.ItemsList.
 */
using Murvel.Model.Places;

namespace Murvel.Model.Tests.Places;

/// <summary>Both runs of the generator over a location of the real content, as the location's model makes them.</summary>
internal sealed class Layout
{
    /// <param name="met">The requirements that the player has met.</param>
    public Layout(LocationDescription location, int seed, LocationDifficultyDescription? difficulty = null, params string[] met)
    {
        var conditions = new GenConditionValues();
        conditions.SetSeed(seed);
        conditions.SetRequirements(met);
        conditions.SetLocationConstProperties(location.ConstProperties);
        conditions.SetDifficultyConstProperties(difficulty?.ConstProperties);
        conditions.SetGeneratePlacers(generatePlacers: false, additionalNormalGeneration: true);
        Context = location.Generate(conditions, TestContent.References);
        Ground = new GroundMap(Context.Result, location.ChunksGrid);

        // Built from the first run's conditions, so that only the mode differs and both runs agree
        // on seed, requirements and properties.
        var placers = new GenConditionValues(conditions);
        placers.SetGeneratePlacers(generatePlacers: true, additionalNormalGeneration: false);
        // A location without a live population gets an empty result, which spares callers a null
        // check.
        Live = location.Live == null ? new LocationGenResult() : location.Generate(placers, TestContent.References).Result;
    }

    /// <summary>
    /// Each version counts as a location of its own, and Find throws unless exactly one of them
    /// bears the name.
    /// </summary>
    public static IEnumerable<LocationDescription> Locations =>
        TestContent.References.LocationsHistories.Values.SelectMany(history => history.Locations.Values);

    public LocationGenContext Context { get; }

    public List<ItemGenResult> Items => Context.Result.ItemsList;

    public LocationGenResult Live { get; }

    public GroundMap Ground { get; }

    public static string NameOf(LocationDescription location) => location.GenRootNode?.Name ?? location.Id;

    /// <summary>By the name of its layout, such as "field".</summary>
    public static LocationDescription Find(string name) => Locations.Single(location => NameOf(location) == name);

    public IEnumerable<ItemGenResult> OfType(ItemType type) => Items.Where(item => item.GenItem.ItemType == type);

    public IEnumerable<(ItemGenResult Item, T Kind)> With<T>()
        where T : GenItem => Items.Where(item => item.GenItem is T).Select(item => (item, (T)item.GenItem));
}
