/*
 * Holds one set of conditions: the seed, two mode flags, the ids of the requirements that are met,
 * and const properties from four sources. Each setter replaces its whole part rather than adding
 * to it. The Check overloads change nothing: they all come down to one test for a requirement and
 * one for a property, join them with "and", and stop at the first that fails. Whoever shares an
 * instance sees later setter calls, and the copying constructor gives a separate one.
 */
namespace Murvel.Model.Places;

/// <summary>The circumstances that a location is generated under, and that its live population is checked against later.</summary>
public sealed class GenConditionValues
{
    /// <summary>
    /// Holds met requirements only, so one that failed and one that nobody has heard of look the
    /// same.
    /// </summary>
    private readonly HashSet<string> _requirementValues = [];
    /// <summary>
    /// The four maps don't override one another: if the location and the weather give the same key
    /// different values, both values count as present.
    /// </summary>
    private readonly Dictionary<string, string> _locationConstProperties = [];
    private readonly Dictionary<string, string> _weatherConstProperties = [];
    private readonly Dictionary<string, string> _dayNightConstProperties = [];
    private readonly Dictionary<string, string> _difficultyConstProperties = [];

    public GenConditionValues()
    {
    }

    /// <summary>Copies everything but <see cref="IsAdditionalNormalGeneration"/>.</summary>
    public GenConditionValues(GenConditionValues cloneFrom)
    {
        Seed = cloneFrom.Seed;
        IsPlacerGeneration = cloneFrom.IsPlacerGeneration;
        // The setters copy the entries into this instance's own collections, so later changes to
        // either object don't reach the other.
        SetRequirements(cloneFrom._requirementValues);
        SetLocationConstProperties(cloneFrom._locationConstProperties);
        SetWeatherConstProperties(cloneFrom._weatherConstProperties);
        SetDayNightConstProperties(cloneFrom._dayNightConstProperties);
        SetDifficultyConstProperties(cloneFrom._difficultyConstProperties);
    }

    public int Seed { get; private set; }

    /// <summary>The run records what lies under placer managers, and nothing else.</summary>
    public bool IsPlacerGeneration { get; private set; }

    /// <summary>The run leaves out what lies under placer managers.</summary>
    public bool IsAdditionalNormalGeneration { get; private set; }

    /// <summary>
    /// Brings back the state of a new instance but keeps the collections, so the object can serve
    /// another run.
    /// </summary>
    public void Reset()
    {
        SetSeed(0);
        SetGeneratePlacers(false, false);
        _requirementValues.Clear();
        _locationConstProperties.Clear();
        _weatherConstProperties.Clear();
        _dayNightConstProperties.Clear();
        _difficultyConstProperties.Clear();
    }

    public void SetSeed(int seed) => Seed = seed;

    /// <summary>
    /// Takes both flags together, so neither can linger from an earlier run.
    /// </summary>
    public void SetGeneratePlacers(bool generatePlacers, bool additionalNormalGeneration) =>
        (IsPlacerGeneration, IsAdditionalNormalGeneration) = (generatePlacers, additionalNormalGeneration);

    /// <summary>
    /// Entries that are false are dropped, which makes them equal to absent ones.
    /// </summary>
    public void SetRequirements(IEnumerable<KeyValuePair<string, bool>> cachedRequirementsForGeneration) =>
        SetRequirements(cachedRequirementsForGeneration.Where(entry => entry.Value).Select(entry => entry.Key));

    /// <summary>
    /// The lists are paired by index, so there must be a result for each id; surplus results are
    /// ignored.
    /// </summary>
    public void SetRequirements(IReadOnlyList<string> requirementsId, IReadOnlyList<bool> requirementsResult) =>
        SetRequirements(requirementsId.Where((_, index) => requirementsResult[index]));

    /// <summary>
    /// Null means that no requirement is met. The source is read after the clearing, so it must not
    /// be a view of this same set.
    /// </summary>
    public void SetRequirements(IEnumerable<string>? requirementValues)
    {
        _requirementValues.Clear();
        _requirementValues.UnionWith(requirementValues ?? []);
    }

    public void SetLocationConstProperties(IEnumerable<KeyValuePair<string, string>> constProperties) =>
        Replace(_locationConstProperties, constProperties);

    public void SetDayNightConstProperties(IEnumerable<KeyValuePair<string, string>> constProperties) =>
        Replace(_dayNightConstProperties, constProperties);

    public void SetWeatherConstProperties(IEnumerable<KeyValuePair<string, string>>? constProperties) =>
        Replace(_weatherConstProperties, constProperties);

    public void SetDifficultyConstProperties(IEnumerable<KeyValuePair<string, string>>? constProperties) =>
        Replace(_difficultyConstProperties, constProperties);

    /// <summary>
    /// With contains false the test is turned round: it passes when the requirement is not met.
    /// </summary>
    public bool Check(string requirementId, bool contains) => _requirementValues.Contains(requirementId) == contains;

    /// <summary>Whether it is as expected that the location, the weather, the time of day or the difficulty has that value.</summary>
    public bool Check(string key, string value, bool result) => result == (
        Has(_locationConstProperties, key, value) || Has(_weatherConstProperties, key, value)
        || Has(_dayNightConstProperties, key, value) || Has(_difficultyConstProperties, key, value));

    // The checks of lists loop by index: the live population runs them for every candidate and must not allocate.
    public bool Check(IReadOnlyList<ConstPropertyResult>? constPropertyResults)
    {
        // For a null list the comparison with a null count is false, so the loop doesn't run and
        // the check passes, as it does for an empty list.
        for (var i = 0; i < constPropertyResults?.Count; i++)
        {
            var (key, value, expected) = constPropertyResults[i];
            if (!Check(key, value, expected))
                return false;
        }

        return true;
    }

    /// <summary>
    /// Each pair must be present. Unlike the list of results, a dictionary can't ask for a value to
    /// be absent; an empty one passes.
    /// </summary>
    public bool Check(Dictionary<string, string> constProperties)
    {
        foreach (var (key, value) in constProperties)
        {
            if (!Check(key, value, true))
                return false;
        }

        return true;
    }

    /// <summary>
    /// An empty id means that no requirement is asked for: contains is then ignored and the
    /// properties alone decide.
    /// </summary>
    public bool Check(string requirementId, bool contains, IReadOnlyList<ConstPropertyResult>? constPropertyResults) =>
        (requirementId == "" || Check(requirementId, contains)) && Check(constPropertyResults);

    public bool Check(string requirementId, bool contains, Dictionary<string, string> constProperties) =>
        (requirementId == "" || Check(requirementId, contains)) && Check(constProperties);

    /// <summary>
    /// Ids are looked up as they stand here, even an empty one, unlike in the overloads for a
    /// single requirement.
    /// </summary>
    public bool Check(IReadOnlyList<RequirementResult> requirementResults, IReadOnlyList<ConstPropertyResult>? constPropertyResults)
    {
        for (var i = 0; i < requirementResults.Count; i++)
        {
            if (!Check(requirementResults[i].RequirementId, requirementResults[i].ExceptedRequirementResult))
                return false;
        }

        return Check(constPropertyResults);
    }

    /// <summary>Checks the requirements on an item's way; the checks for free space are the caller's.</summary>
    public bool Check(PlacingGenResult placingGenResult)
    {
        foreach (var condition in placingGenResult.Conditions)
        {
            // Conditions without a requirements check are passed over, so a path that has none of
            // them passes.
            if (condition.RequirementsCheck is { } check && !Check(check.RequirementId, check.Contains, check.ConstProperties))
                return false;
        }

        return true;
    }

    /// <summary>Whether the property can ever have that value here: only the location's own properties never change.</summary>
    public bool CheckPotential(string key, string value) => !_locationConstProperties.TryGetValue(key, out var own) || own == value;

    /// <summary>
    /// Hands out the live set, which changes with the next setter call or reset, whereas the
    /// properties below are gathered into a new collection.
    /// </summary>
    public IReadOnlyCollection<string> RequirementsForLog() => _requirementValues;

    /// <summary>
    /// A key can turn up once for each map that has it, so the result can't be taken for a
    /// dictionary.
    /// </summary>
    public IEnumerable<KeyValuePair<string, string>> ConstPropertiesForLog() =>
        [.. _locationConstProperties, .. _weatherConstProperties, .. _dayNightConstProperties, .. _difficultyConstProperties];

    /// <summary>
    /// Values are compared exactly, including case, and a missing key counts as a different value.
    /// </summary>
    private static bool Has(Dictionary<string, string> properties, string key, string value) =>
        properties.TryGetValue(key, out var found) && found == value;

    private static void Replace(Dictionary<string, string> properties, IEnumerable<KeyValuePair<string, string>>? source)
    {
        properties.Clear();
        // Assigning by key lets the last duplicate win, where Add would throw: k=1 followed by k=2
        // leaves 2. A null source just empties the map.
        foreach (var (key, value) in source ?? [])
            properties[key] = value;
    }
}
