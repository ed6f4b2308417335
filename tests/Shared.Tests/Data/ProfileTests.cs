using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Shared.Tests.Serialization;

namespace Murvel.Shared.Tests.Data;

public class ProfileTests
{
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
        Assert.True(text == Write(read), "The text changed on its way.");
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
    [InlineData("""{"exp":"12","is_revived":"true","playing_time_ts":"1.5"}""", """{"playing_time_ts":1.5,"is_revived":true,"exp":12}""")]
    [InlineData("""{"uid":77,"uid_history":[1,"b"]}""", """{"uid":"77","uid_history":["1","b"]}""")]
    [InlineData("""{"uid_history":null,"traders":null,"exp":null,"uid":null,"name":null}""", "{}")]
    [InlineData("""{"uid_history":{"0":"a"},"traders":[{"id":"a"}],"visited_locations":7}""", "{}")]
    [InlineData("""{"resources":{"donut":{"_t":"bank_resource","amount":9},"energy":{"_t":"static_resource","amount":9}}}""",
        """{"resources":{"donut":{},"energy":{"_t":"static_resource","amount":9}}}""")]
    [InlineData("""{"persistent_inventories":{"a":{"inventories":[{"cells":{"0":{"stack":{"_t":"cursed","id":"axe","is_loot":true}}}}]}}}""",
        """{"persistent_inventories":{"a":{"inventories":[{"cells":{"0":{"stack":{"id":"axe","is_loot":true}}}}]}}}""")]
    public void SavesOfOtherBuildsKeepWhatIsKnown(string json, string expected)
    {
        string untouched = DataUtil.DataToJsonStr(DataToJsonGen.SerializePlayerData, new PlayerData());
        RawNode Expected() => Merge(JSONUtil.ReadJsonUnwrap(untouched), JSONUtil.ReadJsonUnwrap(expected));

        foreach (var player in new[] { JsonToData.Deserealize<PlayerData>(JSONUtil.ReadJsonUnwrap(json)), JsonToData.DeserealizeText<PlayerData>(json) })
        {
            RawNode actual = JSONUtil.ReadJsonUnwrap(DataUtil.DataToJsonStr(DataToJsonGen.SerializePlayerData, player));
            Assert.Equal(Sorted(Expected()), Sorted(actual));
        }
    }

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

    private static RawNode Merge(RawNode target, RawNode source)
    {
        foreach ((string key, object? value) in source)
            target[key] = value;
        return target;
    }

    private static string Sorted(RawNode node) =>
        string.Join('\n', node.Select(entry => $"{entry.Key}: {JSONUtil.ToJsonText(entry.Value, minify: true)}").Order(StringComparer.Ordinal));
}
