using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Support;

/// <summary>
/// The A/B variations that the player is in. They are decided once at each start, from the groups that the server tells, and
/// kept in the profile, so that a variation can outlive its group.
/// </summary>
public sealed class AbTestsModel
{
    private readonly Dictionary<string, AbVariationData> _data;

    public AbTestsModel(Dictionary<string, AbVariationData> data, References references, IReadOnlyDictionary<string, AbGroupData> abGroups)
    {
        _data = data;
        Descriptions = references.AbVariations;
        ResolveAbVariationsForProfile(abGroups);
        CacheVariables();
    }

    public Descriptions<AbVariationDescription> Descriptions { get; }

    public BuiltinAbTests Builtin { get; } = new();

    /// <summary>The ids of the active variations.</summary>
    public IReadOnlyList<string> AbVariations { get; private set; }

    /// <summary>The salts of the active variations, as the text of a JSON array.</summary>
    public string AnalyticsAbTests { get; private set; }

    public string AnalyticsAbVariations { get; private set; }

    /// <summary>For crash reports.</summary>
    public IReadOnlyDictionary<string, string> SaltToVariation { get; private set; }

    public static OrderedDictionary<string, AbVariationData> MatchAbVariations(
        Descriptions<AbVariationDescription> descriptions, IReadOnlyDictionary<string, AbGroupData> abGroups)
    {
        var matched = new OrderedDictionary<string, AbVariationData>();
        foreach (var variation in descriptions.Values.Where(variation => variation.Check(abGroups)))
            matched.Add(variation.Id, new AbVariationData { Salt = variation.Salt, Group = abGroups[variation.Salt].Group });
        return matched;
    }

    public bool IsAbActive(string abVariationId) => Descriptions.TryGetValue(abVariationId, out var variation) && IsAbActive(variation);

    public bool IsAbActive(AbVariationDescription variation) => _data.ContainsKey(variation.Id);

    [MemberNotNull(nameof(AbVariations), nameof(AnalyticsAbTests), nameof(AnalyticsAbVariations), nameof(SaltToVariation))]
    private void CacheVariables()
    {
        AbVariations = [.. _data.Keys];
        AnalyticsAbTests = AsArrayText(_data.Values.Select(variation => variation.Salt));
        AnalyticsAbVariations = AsArrayText(_data.Keys);
        SaltToVariation = _data.DistinctBy(entry => entry.Value.Salt).ToDictionary(entry => "brk_ab-" + entry.Value.Salt, entry => entry.Key);
    }

    private void ResolveAbVariationsForProfile(IReadOnlyDictionary<string, AbGroupData> abGroups)
    {
        var matched = MatchAbVariations(Descriptions, abGroups);
        var saved = _data.ToList();

        // Filled anew, since a dictionary would put later entries into the places of those that leave.
        _data.Clear();
        foreach (var (id, variation) in saved)
        {
            if (matched.ContainsKey(id) || Descriptions.TryGetValue(id, out var description) && !description.RemoveOnExit)
                _data.Add(id, variation);
            else
                GameLog.Info($"AbVariations: disable \"{id}\"");
        }

        foreach (var (id, variation) in matched.Where(entry => !_data.ContainsKey(entry.Key)))
            Join(id, variation);
    }

    /// <summary>A player is in one variation of a test at most.</summary>
    private void Join(string id, AbVariationData variation)
    {
        var rivals = _data.Where(entry => entry.Value.Salt == variation.Salt).ToList();
        foreach (var (savedId, _) in rivals)
        {
            GameLog.Info(
                $"AbVariations: ab variation salt already exists, salt: {variation.Salt}, client ab_variation_id: {savedId}, " +
                $"server ab_variation_id: {id}");
        }

        if (rivals.Count > 0)
            return;

        GameLog.Info($"AbVariations: enable \"{id}\"");
        _data.Add(id, variation);
    }

    private static string AsArrayText(IEnumerable<string?> texts) => $"[\"{string.Join("\",\"", texts)}\"]";
}
