/*
 * Checks how AbTestsModel picks the active variations from the groups given by the server and the
 * variations saved earlier, and how the mutators tied to them alter the reference data. Both tests
 * lay the same Design over the test content. Groups are looked up by salt, so `Groups(a, b)` sets
 * the player's group for the salts "a" and "b".
 */
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Authoring;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Support;

public sealed class AbTestsModelTests
{
    /// <summary>
    /// "stuck" and "rival" share the salt "b" and so compete for one group number. The trailing
    /// commas are part of the text that the loader has to accept.
    /// </summary>
    private const string Design = """
        {
          "ab_variations": {
            "free": { "salt": "a", "group_range": [3, 7], "exit_policy": "free" },
            "stuck": { "salt": "b", "groups": [1], "exit_policy": "no_exit" },
            "rival": { "salt": "b", "groups": [2], "exit_policy": "free" },
          },
          "reference_mutators": {
            "broken": { "ab_variation_id": "free", "mods": [
              { "type": "set", "address": ["news_common", "min_level"], "value": 41 },
              { "type": "change", "address": ["news_common", "lost"], "value": 1 },
              { "type": "set", "address": ["news_common", "min_level"], "value": 42 },
            ] },
            "next": { "ab_variation_id": "free", "mods": [{ "type": "set", "address": ["news_common", "news_cdn_dir"], "value": "b" }] },
            "other": { "ab_variation_id": "rival", "mods": [{ "type": "set", "address": ["news_common", "news_cdn_dir"], "value": "c" }] },
          },
        }
        """;

    /// <summary>
    /// Both ends of the range 3 to 7 count as inside, and 8 is outside. In the third row "free" is
    /// left because its policy allows it, while "stuck" stays in spite of group 2 and keeps "rival"
    /// out. In the fourth, "rival" gives way to "stuck" once the group is 1. A saved id that the
    /// design lacks is dropped.
    /// </summary>
    [Theory]
    [InlineData("", 3, 1, "free stuck")]
    [InlineData("", 8, 2, "rival")]
    [InlineData("free stuck", 8, 2, "stuck")]
    [InlineData("rival", 7, 1, "free stuck")]
    [InlineData("of_an_old_version", 0, 0, "")]
    public void TheServersGroupsAndTheSavedVariationsDecide(string saved, int groupA, int groupB, string active)
    {
        var data = saved.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .ToDictionary(id => id, id => new AbVariationData { Salt = id == "free" ? "a" : "b" });

        var model = new AbTestsModel(data, TestContent.Load(Design), Groups(groupA, groupB));

        Assert.Equal(active, string.Join(' ', model.AbVariations));
        Assert.Equal($"[\"{active.Replace(" ", "\",\"")}\"]", model.AnalyticsAbVariations);
        Assert.Equal(active.Contains("stuck"), model.IsAbActive("stuck"));
    }

    [Fact]
    public void AFailingMutatorKeepsWhatItWroteAndTheNextOneRuns()
    {
        ExpectedLog.Error("mutator \"broken\" failed");
        var references = new References();
        references.InitRepositoryData((RawNode)new Origins().Copy(TestContent.LayOver(Design))!);

        references.InitReferencesFromRepository(new AbTestsModel([], references, Groups(5, 0)));

        // Group 5 makes "free" active. Its mutator "broken" writes 41, fails at the second mod and
        // never reaches 42, yet 41 isn't rolled back. "next" still writes "b"; "other" hangs on
        // the inactive "rival", so "c" is not written.
        Assert.Equal((41, "b"), (references.NewsCommon.MinLevel, references.NewsCommon.NewsCdnDir));
    }

    private static Dictionary<string, AbGroupData> Groups(int a, int b) => new() { ["a"] = new() { Group = a }, ["b"] = new() { Group = b } };
}
