/*
 * Checks that a payment of the test store, sent twice with the same order number, is answered
 * alike both times but delivered once, and refused where the option is off.
 */
namespace Murvel.Server.Tests.Core;

public class TestPaymentTests
{
    [Theory]
    [InlineData(false, "error", "error", 0)]
    [InlineData(true, "ok", "ok", 1)]
    public async Task AnOrderOfTheTestStoreIsGrantedOnceAndOnlyWhereAllowed(bool isAllowed, string first, string second, int deliveries)
    {
        await using var server = await TestServer.StartAsync(options => options with
        {
            AcceptsTestPayments = isAllowed,
            Design = Worlds.TestContent.Load(null),
        });
        var account = await server.LoginAsync();

        Assert.Equal((first, second), (await PayAsync(), await PayAsync()));
        var unused = await server.PostAsync(account + "transactions_unused_get");
        // Splitting at the item's name gives one piece more than it occurs, so no delivery is 1 -
        // 1 = 0.
        Assert.Equal(deliveries, unused.ToJsonString().Split("murvel_small_a").Length - 1);

        async Task<string?> PayAsync() => (string?)(await server.PostAsync(
            account + "transaction_diag_pay", new FormUrlEncodedContent([new("order", "1"), new("item", "murvel_small_a")])))["result"];
    }
}
