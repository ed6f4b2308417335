/*
 * Starts a real GameServer for a test, with its own temporary data folder, a fixed design and a
 * clock that stands still until the test advances it. StartAsync must run first, as it sets Server
 * and the address that Http sends to. JoinAsync then creates players, who talk to the server over
 * HTTP, while tests also reach into Server.Economy directly. Disposing ends all of it and removes
 * the data.
 */
using Microsoft.Extensions.Time.Testing;
using Murvel.Model.Core;
using Murvel.Worlds;

namespace Murvel.Server.Tests.Shop;

/// <summary>A server with the real design data and a clock that the test moves.</summary>
public sealed class TestEconomy : IAsyncDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;

    /// <summary>The game's own, with prices that the tests can name.</summary>
    public static References Design => TestContent.Load("""
        {
          "navigation_map_routes": { "forest_teleport": { "price": 7 } },
          "canyon_challenge_common": { "retry_prices": ["test_gold"] },
          "shop_v2_common": { "customization_gold_price": 3 },
          "shop_v2_wallet_amounts": { "test_gold": { "wallet_id": "gold", "amount": 6 } },
          "shop_v2_server_pay_items": {
            "test_gold": { "wallets": [{ "wallet_amount_id": "test_gold" }] },
            "test_vip": { "vips": [{ "vip_id": "global", "time": 100 }] }
          },
          "shop_v2_tabs": { "test": {} },
          "shop_v2_slots": { "test": { "tab_id": "test" } },
          "shop_v2_subscriptions": { "weekly": { "period_in_seconds": 604800 } },
          "shop_v2_packs": {
            "test_money": {
              "slot_id": "test", "payment": { "type": "transaction", "transaction_id": "murvel_small_a" }, "server_pay_items_id": "test_gold"
            },
            "test_daily": { "slot_id": "test", "payment": { "type": "daily_reward" }, "server_pay_items_id": "test_gold" },
            "test_vip": { "slot_id": "test", "payment": { "type": "server_wallets_shop", "coins": 30 }, "server_pay_items_id": "test_vip" }
          }
        }
        """);

    /// <summary>
    /// A fixed start at noon UTC keeps results free of the real date. The seasons named in
    /// WalletTests depend on it: one has begun by then, the next has not.
    /// </summary>
    public FakeTimeProvider Time { get; } = new(new DateTimeOffset(2027, 3, 30, 12, 0, 0, TimeSpan.Zero));

    public HttpClient Http { get; } = new();

    public GameServer Server { get; private set; } = null!;

    /// <summary>
    /// Whole seconds, so a test can compare times exactly although they are doubles.
    /// </summary>
    public double Now => Time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>
    /// The change gets the default options and returns the ones to use, so a test names only what
    /// differs. The limit on new accounts is lifted because some tests join many players at once.
    /// </summary>
    public static async Task<TestEconomy> StartAsync(Func<GameServerOptions, GameServerOptions>? change = null)
    {
        var test = new TestEconomy();
        var options = new GameServerOptions { DataFolder = test._folder, Design = Design, Time = test.Time, NewAccountsPerMinute = int.MaxValue };
        test.Server = await GameServer.StartAsync(change?.Invoke(options) ?? options);
        // The address can only be read once the server has started.
        test.Http.BaseAddress = test.Server.Address;
        return test;
    }

    /// <summary>
    /// The first command goes out with an empty token, and its reply brings the one for all later
    /// commands. The gold is booked through the wallet, so that the ledger's sum matches from the
    /// start.
    /// </summary>
    public async Task<TestPlayer> JoinAsync(int gold = 0)
    {
        var player = new TestPlayer(this);
        player.Token = (string)(await player.SendAsync("get_session_token"))["token"]!;
        await Server.Economy.RunAsync(player.Uid, account => account.Wallet.Book("test", "start", gold));
        return player;
    }

    /// <summary>
    /// The server goes first, since its data lies in the folder that is deleted last.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Http.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
