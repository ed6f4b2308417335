/*
 * Damages the stored rows of one clan by raw SQL while the server is down, then checks what still
 * works once it is up again. Each test founds clans through TestClans, hands Run to RestartAsync
 * as the step between stop and start, and then speaks to the server as a member of the damaged
 * clan or as somebody else. Failures gather in _test.Failures, where a test that expects one
 * asserts it and clears the list.
 */
using Microsoft.Data.Sqlite;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Network.Clans.PvP;

namespace Murvel.Server.Tests.Company;

/// <summary>A text of one clan's that can't be read, in a database that is whole, harms nobody else, and lets its members go.</summary>
public sealed class DamagedRowTests : IAsyncLifetime
{
    private const string Design = """{ "buildings": { "clan_hq_0": { "matchmaking_points": 5 } } }""";

    private TestClans _test = null!;

    public async ValueTask InitializeAsync() => _test = await TestClans.StartAsync(Design);

    public ValueTask DisposeAsync() => _test.DisposeAsync();

    [Theory]
    [InlineData("UPDATE clan_grounds SET state = '{broken' WHERE clan_id = $clan")]
    [InlineData("""UPDATE clan_grounds SET state = '{"buildings":{"1":null}}' WHERE clan_id = $clan""")]
    [InlineData("UPDATE raids SET state = '{broken' WHERE clan_id = $clan")]
    [InlineData("UPDATE raid_news SET metadata = '{broken' WHERE clan_id = $clan")]
    public async Task OneClansDamageIsNobodyElses(string damage)
    {
        var ann = _test.Enter("ann").Hear<AssaultChanged>();
        var clan = ann.Found("The Rooks").ClanUid!;
        _test.Enter("bob").Found("The Gulls");
        // Run insists that its statement changes a row, so by the restart the clan must have
        // grounds, a raid and raid news. Hence one raid is played to its end and another is left
        // running.
        ann.Ask<StartAssaultRequest, StartAssaultResponse>(new());
        var raid = ann.Next<AssaultChanged>().Assault!.Id;
        ann.Ask<EnterAssaultRequest, EnterAssaultResponse>(new() { AssaultId = raid });
        ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(new() { AssaultId = raid });
        ann.Ask<StartAssaultRequest, StartAssaultResponse>(new());
        await _test.RestartAsync(whileDown: () => Run(damage, clan));

        ann.Connect();
        Assert.Equal("The Rooks", ann.Info.ClanInfo!.ClanName);
        ann.Ask<ClanPvPStateRequest, ClanPvPStateResponse>(new());
        var eve = _test.Enter("eve");
        eve.Found("The Magpies");
        // Eve's clan was founded after the damage. Raiding twice gives the search for an opponent
        // more chances to meet the damaged clan, and neither start may fail for it.
        for (var i = 0; i < 2; i++)
            Assert.True(eve.Ask<StartAssaultRequest, StartAssaultResponse>(new()).Success);
        _test.Time.Advance(TimeSpan.FromMinutes(2));
        ann.Ask<LeaveClanRequest, SuccessResponse>(new());
    }

    /// <summary>They may still be repaired.</summary>
    [Fact]
    public async Task NobodyBuildsOnWhatIsLeftOfDamagedGrounds()
    {
        var ann = _test.Enter("ann");
        var clan = ann.Found("The Rooks").ClanUid!;
        await _test.RestartAsync(whileDown: () => Run("UPDATE clan_grounds SET state = '{broken' WHERE clan_id = $clan", clan));

        // The request must fail instead of being answered with new, empty grounds, and the one
        // recorded failure names the request.
        Assert.Equal(ResponseCode.InternalError, ann.Connect().Refuse(new StateRequest()));
        Assert.Contains("StateRequest", Assert.Single(_test.Failures));
        _test.Failures.Clear();
    }

    [Fact]
    public async Task AnAccountThatCannotBeEndedKeepsNobodyElseOut()
    {
        var ann = _test.Enter("ann");
        var clan = ann.Found("The Rooks").ClanUid!;
        await ann.EndAccountAsync();
        _test.Time.Advance(TimeSpan.FromDays(31));
        // SQLite keeps integers of 64 bits, so it stores 9999999999, but a 32-bit int ends at
        // 2147483647.
        await _test.RestartAsync(whileDown: () => Run("UPDATE clans SET score = 9999999999 WHERE id = $clan", clan));

        _test.Enter("bob").Found("The Gulls");
        Assert.Contains("can't be ended", Assert.Single(_test.Failures));
        _test.Failures.Clear();
    }

    private void Run(string statement, string clan)
    {
        // A pooled connection would keep the database file open after it is disposed, while the
        // server is about to start on it again.
        using var connection = new SqliteConnection($"Data Source={Path.Combine(_test.Folder, "server.db")};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = statement;
        command.Parameters.AddWithValue("$clan", clan);
        // A statement that matches no row would damage nothing, and the test would pass without
        // having tested anything.
        Assert.NotEqual(0, command.ExecuteNonQuery());
    }
}
