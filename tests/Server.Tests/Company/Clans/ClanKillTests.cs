/*
 * Kills a server process again and again while three clan members bring items and take gold, then
 * checks that the totals still add up. Join founds the clan over the network, Raise prepares its
 * hall in the database, and each round runs a ClanGame per player, kills the server, puts new gold
 * into the safe and starts the server again. The database is opened only while the server is down.
 * At the end the games settle, and Count's sums are compared with what went in.
 */
using Murvel.Model.Company;
using Murvel.Server.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Company;

/// <summary>Players bring things and take gold while they and the server are killed. MURVEL_KILLS=100 does it so often.</summary>
public sealed class ClanKillTests
{
    private const string Hall = ClanBuilderDescription.HqIndex;
    private const int GoldOfEach = 1000;

    /// <summary>What the hall takes beyond its need, so that there is something to lose until the last kill.</summary>
    private const int Room = 1_000_000;

    private static readonly string[] Names = ["ann", "bob", "eve"];

    [Fact]
    public async Task NothingIsLostOrDoubledWhoeverIsKilled()
    {
        var kills = int.Parse(Environment.GetEnvironmentVariable("MURVEL_KILLS") ?? "4");
        using var server = new ServerProcess();
        server.Start();
        var clan = Join(server);
        server.Kill();
        await using (var database = Database.Open(server.Folder))
            await database.RunAsync(sql => Change(sql, clan, Raise));
        server.Start();

        // The fixed seed repeats the delays and the games' own seeds; the timing of the threads
        // still varies.
        var random = new Random(7);
        ClanGame[] games = [.. Names.Select((name, i) => new ClanGame(() => server.Address, name, clan, random.Next()))];
        for (var kill = 0; kill < kills; kill++)
        {
            using var stop = new CancellationTokenSource();
            var before = games.Sum(static game => game.Acts);
            var playing = games.Select(game => Task.Run(() => game.PlayAsync(stop.Token))).ToArray();
            // Waits for the first answer of this round, so that the kill interrupts real play. The
            // second condition ends the wait if all games have stopped by themselves.
            while (games.Sum(static game => game.Acts) == before && !Array.TrueForAll(playing, static game => game.IsCompleted))
                await Task.Delay(20);
            await Task.Delay(random.Next(1000));
            server.Kill();
            // For up to 200 ms the players go on against a dead server before they are told to
            // stop.
            await Task.Delay(random.Next(200));
            await stop.CancelAsync();
            await Task.WhenAll(playing);
            await using (var database = Database.Open(server.Folder))
                await database.RunAsync(sql => Change(sql, clan, FillSafe));
            server.Start();
        }

        foreach (var game in games)
            await game.SettleAsync();
        server.Kill();
        await using (var database = Database.Open(server.Folder))
        {
            var (brought, gold) = await database.RunAsync(Count);
            Assert.Equal(games.Length * ClanGame.ItemsAtStart, games.Sum(game => game.Items) + brought);
            // With 4 kills and 3 players, 4 * 3 * 1000 = 12000 gold must lie in the safe and the
            // wallets together.
            Assert.Equal(kills * games.Length * GoldOfEach, gold);
            Assert.True(brought > 0 && games.Sum(game => game.GoldTaken) > 0, "nothing has happened");
            TestContext.Current.TestOutputHelper!.WriteLine(
                $"{kills} kills, {games.Sum(game => game.Acts)} answers, {brought} items brought, {games.Sum(game => game.GoldTaken)} of {gold} gold taken");
        }
    }

    private static string Join(ServerProcess server)
    {
        var leader = new ClanPlayer(() => server.Address, Names[0]).Connect();
        var clan = leader.Found("The Rooks").ClanUid!;
        foreach (var name in Names.Skip(1))
        {
            var request = new ClanPlayer(() => server.Address, name).Connect().Ask<JoinClanRequest, JoinClanResponse>(new() { ClanId = clan });
            leader.Ask<AcceptJoinRequest, AcceptJoinResponse>(new() { RequestId = request.RequestId });
        }

        return clan;
    }

    private static ClanGroundsData Read(Sql sql) =>
        JsonToData.DeserealizeText<ClanGroundsData>(sql.Value<string>($"SELECT state FROM clan_grounds")!);

    private static void Raise(ClanGroundsData grounds)
    {
        foreach (var (id, amount) in TestContent.References.Buildings["clan_hq_0"].Collection!.Collections)
            grounds.Buildings[Hall].Ingredients[id] = amount;
        new ClanGroundsRules(TestContent.References, grounds, 0).UpgradeBuilding(Hall);
        // Starting at -1,000,000 leaves room for a million items. Count adds Room again, so
        // -999,990 means that 10 were brought.
        grounds.Buildings[Hall].Ingredients[ClanGame.Item] = -Room;
    }

    private static void FillSafe(ClanGroundsData grounds)
    {
        var gold = grounds.Buildings[Hall].Modules["safe"].ActiveBonus!.ByMemberValues ??= [];
        // Adds to what a member hasn't taken yet, so gold left over from earlier rounds still
        // counts.
        foreach (var member in Names.Select(Account.PublicUidOf))
            gold[member] = gold.GetValueOrDefault(member) + GoldOfEach;
    }

    private static void Change(Sql sql, string clan, Action<ClanGroundsData> change)
    {
        var grounds = Read(sql);
        change(grounds);
        sql.Execute($"UPDATE clan_grounds SET state = {DataUtil.DataToJsonStr(DataToJsonGen.SerializeClanGroundsData, grounds)} WHERE clan_id = {clan}");
    }

    private static (int Brought, int Gold) Count(Sql sql)
    {
        var hall = Read(sql).Buildings[Hall];
        // Sums all ingredients of the hall, so anything the upgrade left there would count as
        // brought.
        return (hall.Ingredients.Values.Sum() + Room, (hall.Modules["safe"].ActiveBonus?.ByMemberValues?.Values.Sum() ?? 0) + sql.Value<int>($"SELECT sum(gold) FROM wallets"));
    }
}
