/*
 * Checks that saved profiles survive writing and reading. Sample profiles are written by
 * DataToJsonGen and read back along two paths: Deserealize works on a parsed node tree,
 * DeserealizeText on the text itself. Both paths must agree, for good saves as well as for odd or
 * broken ones. One test also takes the compressed route through SaveBuffer.
 */
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Shared.Tests.Serialization;

namespace Murvel.Shared.Tests.Data;

public class ProfileTests
{
    /// <summary>
    /// InlineData can hold only constants, so the theory passes a name and looks up the function
    /// here.
    /// </summary>
    private static readonly Dictionary<string, Func<int, ProfileData>> Samples = new()
    {
        ["new"] = SampleProfiles.NewPlayer,
        ["one week"] = SampleProfiles.AfterOneWeek,
        ["two years"] = SampleProfiles.AfterTwoYears,
    };

    [Theory]
    [InlineData("new")]
    [InlineData("one week")]
    [InlineData("two years")]
    public void SavesComeBackFieldByField(string sample)
    {
        var profile = Samples[sample](3);
        string text = Write(profile);

        RecordComparer.AssertEqual(profile, JsonToData.Deserealize<ProfileData>(JSONUtil.ReadJsonUnwrap(text)));
        var read = JsonToData.DeserealizeText<ProfileData>(text);
        RecordComparer.AssertEqual(profile, read);
        // Comparing with == keeps a failure to this short message instead of printing parts of two
        // very long texts.
        Assert.True(text == Write(read), "The text changed on its way.");
    }

    [Fact]
    public void TheLargestSampleFitsIntoASaveString()
    {
        var profile = SampleProfiles.AfterTwoYears();
        // The order counts: the JSON is written and its syntax checked before Compress, and the
        // reader gets the compressed buffer.
        var buffer = SaveBuffer.AsJsonBuffer();
        DataToJsonGen.SerializeProfileData(buffer.Writer!, profile);
        buffer.ValidateSyntax();
        buffer.Compress();

        RecordComparer.AssertEqual(profile, ProfileDataHelper.ConvertSdatToProfileData(buffer.GetBufferAlloc()));
    }

    [Fact]
    public void SamplesRepeatAndTheLargestIsLarge()
    {
        string text = Write(SampleProfiles.AfterTwoYears(seed: 5));

        Assert.True(text == Write(SampleProfiles.AfterTwoYears(seed: 5)));
        Assert.InRange(text.Length, 2_500_000, 3_500_000);
    }

    /// <summary>What other builds wrote, and what is left of it after reading and writing.</summary>
    [Theory]
    [InlineData("""{"exp":5,"feature_of_tomorrow":{"a":[1]}}""", """{"exp":5}""")]
    [InlineData("""{"exp":"12","is_revived":"true","playing_time_ts":"1.5"}""",
        """{"playing_time_ts":1.5,"is_revived":true,"exp":12}""")]
    [InlineData("""{"uid":77,"uid_history":[1,"b"]}""", """{"uid":"77","uid_history":["1","b"]}""")]
    [InlineData("""{"uid_history":null,"traders":null,"exp":null,"uid":null,"name":null}""", "{}")]
    [InlineData("""{"uid_history":{"0":"a"},"traders":[{"id":"a"}],"visited_locations":7}""", "{}")]
    [InlineData("""{"resources":{"donut":{"_t":"bank_resource","amount":9},"energy":{"_t":"static_resource","amount":9}}}""",
        """{"resources":{"donut":{},"energy":{"_t":"static_resource","amount":9}}}""")]
    [InlineData("""{"persistent_inventories":{"a":{"inventories":[{"cells":{"0":{"stack":{"_t":"cursed","id":"axe","is_loot":true}}}}]}}}""",
        """{"persistent_inventories":{"a":{"inventories":[{"cells":{"0":{"stack":{"id":"axe","is_loot":true}}}}]}}}""")]
    public void SavesOfOtherBuildsKeepWhatIsKnown(string json, string expected)
    {
        // A blank player already writes some keys, so the expected JSON names just the
        // differences. An expected {} means that nothing of the input was kept.
        var expectedNode = Write(new PlayerData());
        // This replaces the whole value under a top-level key; it does not merge into nested
        // records.
        foreach (var (key, value) in JSONUtil.ReadJsonUnwrap(expected))
            expectedNode[key] = value;

        // Keys added above may stand in another place than the writer puts them, so sorted lines
        // are compared.
        Assert.Equal(Lines(expectedNode), Lines(Write(JsonToData.Deserealize<PlayerData>(JSONUtil.ReadJsonUnwrap(json)))));
        Assert.Equal(Lines(expectedNode), Lines(Write(JsonToData.DeserealizeText<PlayerData>(json))));
    }

    /// <summary>
    /// A word that is no number, an object in place of a number and a number in place of a map all
    /// throw. Assert.Throws wants the exact type, not a derived one.
    /// </summary>
    [Theory]
    [InlineData("""{"exp":"many"}""", typeof(FormatException))]
    [InlineData("""{"exp":{"a":1}}""", typeof(InvalidCastException))]
    [InlineData("""{"navigation_map":{"fog_of_war":{"home":{"revealed_map":5}}}}""", typeof(NotSupportedException))]
    public void WhatNobodyCanReadIsAnErrorRatherThanALoss(string json, Type error)
    {
        Assert.Throws(error, () => JsonToData.Deserealize<PlayerData>(JSONUtil.ReadJsonUnwrap(json)));
        Assert.Throws(error, () => JsonToData.DeserealizeText<PlayerData>(json));
    }

    private static string Write(ProfileData profile) => DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, profile);

    /// <summary>
    /// Unlike the overload for profiles, this parses the text again so that single keys can be
    /// replaced and compared.
    /// </summary>
    private static RawNode Write(PlayerData player) =>
        JSONUtil.ReadJsonUnwrap(DataUtil.DataToJsonStr(DataToJsonGen.SerializePlayerData, player));

    /// <summary>
    /// Only the top-level entries are sorted. Within a value the order of keys still counts, as it
    /// is compared as text.
    /// </summary>
    private static IEnumerable<string> Lines(RawNode node) =>
        node.Select(entry => $"{entry.Key}: {JSONUtil.ToJsonText(entry.Value, minify: true)}").Order(StringComparer.Ordinal);
}
