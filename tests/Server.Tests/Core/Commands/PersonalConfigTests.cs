/*
 * Checks how a server sorts players into A/B test groups and what the groups do to the design data
 * a game reads. The server runs without a port on a small design of two tests, told apart by their
 * salts, and each player is asked for through get_personal_config. One test compares the groups of
 * many players before and after a restart, the other applies one player's groups on the game's
 * side.
 */
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Shared.Authoring;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Core;

public sealed class PersonalConfigTests : IAsyncLifetime
{
    /// <summary>
    /// Both halves share salt a and so split one set of groups, while salt b makes a set of its
    /// own.
    /// </summary>
    private const string Design = """
        {
          "ab_variations": {
            "first_half": { "salt": "a", "group_range": [0, 49], "exit_policy": "free" },
            "second_half": { "salt": "a", "group_range": [50, 99], "exit_policy": "free" },
            "other_test": { "salt": "b", "group_range": [0, 49], "exit_policy": "free" },
          },
          "reference_mutators": {
            "first": { "ab_variation_id": "first_half", "mods": [{ "type": "set", "address": ["news_common", "min_level"], "value": 41 }] },
            "second": { "ab_variation_id": "second_half", "mods": [{ "type": "set", "address": ["news_common", "min_level"], "value": 42 }] },
          },
        }
        """;

    private TestServer _server = null!;

    public async ValueTask InitializeAsync() =>
        _server = await TestServer.StartAsync(options => options with { Design = TestContent.Load(Design) }, hasPort: false);

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task APlayerKeepsTheGroupsAndTwoTestsAreIndependent()
    {
        var accounts = new List<string>();
        for (var i = 0; i < 60; i++)
            accounts.Add(await _server.LoginAsync());
        var groups = await AskAllAsync();
        await _server.RestartAsync();

        Assert.Equal(groups, await AskAllAsync());
        Assert.All(groups, pair => Assert.True(pair is { A: >= 0 and < 100, B: >= 0 and < 100 }));
        // With groups drawn evenly, the chance that 60 players miss one of the four mixtures is
        // about 4 * 0.75^60, one in eight million. If both salts gave the same group, there would
        // be only two mixtures.
        Assert.Equal(4, groups.Select(pair => (pair.A < 50, pair.B < 50)).Distinct().Count()); // Every mixture of halves.

        async Task<List<(int A, int B)>> AskAllAsync()
        {
            var all = new List<(int, int)>();
            foreach (var account in accounts)
            {
                var config = await AskAsync(account);
                all.Add((config.AbGroups["a"].Group, config.AbGroups["b"].Group));
            }

            return all;
        }
    }

    [Fact]
    public async Task AVariationChangesThePlayersDesignData()
    {
        var config = await AskAsync(await _server.LoginAsync());
        var references = new References();
        references.InitRepositoryData((RawNode)new Origins().Copy(TestContent.LayOver(Design))!);
        references.InitReferencesFromRepository(new AbTestsModel([], references, config.AbGroups));

        // Group 49 falls in first_half and gives 41, group 50 in second_half and gives 42.
        Assert.Equal(config.AbGroups["a"].Group < 50 ? 41 : 42, references.NewsCommon.MinLevel);
    }

    /// <summary>As the game reads it.</summary>
    private async Task<UserPersonalConfigData> AskAsync(string account)
    {
        var reply = await _server.PostAsync(account + "get_personal_config");
        return JsonToData.DeserealizeText<UserPersonalConfigData>(reply["user_personal_config"]!.ToJsonString());
    }
}
