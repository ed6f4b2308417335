using Murvel.Server.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Shop;

/// <summary>All that the server keeps of players apart from their saves: gold, VIP time, purchases, gifts and ladders.</summary>
public sealed class EconomyStore(Database database, ProfileStore profiles, DesignData design, TimeProvider time)
{
    /// <inheritdoc cref="RunAsync{T}(string, Func{PlayerAccount, T})"/>
    public Task<T> RunAsync<T>(CommandRequest request, Func<PlayerAccount, T> work) => RunAsync(request.Account.Uid, work);

    /// <summary>One transaction: if the work throws, none of it has happened.</summary>
    public async Task<T> RunAsync<T>(string uid, Func<PlayerAccount, T> work)
    {
        var references = await design.LoadAsync();
        return await database.RunAsync(sql =>
            work(new PlayerAccount(sql, uid, time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0, references)));
    }

    /// <summary>For work that lists deliveries: those that the player's stored save has received are closed first.</summary>
    public async Task<T> SettleAndRunAsync<T>(CommandRequest request, Func<PlayerAccount, T> work)
    {
        var receipts = await RunAsync(request, player => player.Deliveries.HasTaken)
            ? await profiles.ReadPlayerAsync(request.Account.Uid, static player => player.GetObjectList("deliveries").OfType<string>().ToHashSet(), "deliveries")
            : [];
        return await RunAsync(request, player =>
        {
            player.Deliveries.Close(receipts);
            return work(player);
        });
    }
}
