/*
 * Builds worlds for the shop tests and gives them short helpers. Open merges one slot, basket and
 * pack into the design tables, installs a store and lists the packs; the extension methods then
 * work on the world it returns. The packs are listed for the state at that moment, so tests that
 * change the level or the clock list or update them again.
 */
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Shop;

/// <summary>A world with one more slot and pack, both named "x", which cost nothing unless the test says otherwise.</summary>
internal static class ShopFixture
{
    /// <summary>One that no new player has been given.</summary>
    public const string Tonic = "mur_consumable_heal_tonic_2";
    public const string Tonics = $$"""{ "type": "stack", "stack_id": "{{Tonic}}", "stack_amount": 3 }""";
    public const string Money = """{ "type": "transaction", "transaction_id": "murvel_small_a" }""";

    /// <summary>
    /// The arguments are spliced into the JSON as raw text. What is given for tables or pack stands
    /// in front of other members, so it has to end with a comma, as in "limit": 2, while an empty
    /// item leaves the basket empty.
    /// </summary>
    public static TestWorld Open(string item = Tonics, string pack = "", string payment = """{ "type": "free" }""", string tables = "")
    {
        var test = new TestWorld(
            $$"""
            {
              {{tables}}
              "shop_v2_slots": { "x": { "tab_id": "supplies" } },
              "shop_v2_baskets": { "x": { "items": [{{item}}] } },
              "shop_v2_packs": { "x": { {{pack}} "slot_id": "x", "basket_ids": ["x"], "payment": {{payment}} } }
            }
            """,
            install: InstallStore);
        test.Shop.PopulatePacks();
        return test;
    }

    public static void InstallStore(World world) => world.Providers.Payments = new Store();

    public static ShopV2PackModel Pack(this TestWorld test, string id = "x") => Assert.IsType<ShopV2PackModel>(test.Shop.GetPack(id));

    public static int Delivered(this TestWorld test, string id = Tonic) => test.Player.ShopInbox.GetStackAmount(id);

    /// <summary>
    /// The amount becomes part of a definition's id, so only amounts that have an earn_coin_soft
    /// definition can be earned.
    /// </summary>
    public static void Earn(this TestWorld test, int donuts) =>
        test.References.CoinDefinitions.Get<DonutCoinDefinitionDescription>($"earn_coin_soft_{donuts}").Pay(test.Player);

    /// <summary>Delivers records as a purchase would.</summary>
    public static void Deliver(this TestWorld test, params List<ShopV2ItemData> items) =>
        ShopV2PackModel.ApplyItems(null, ShopV2ItemModelFactory.ValidateAndBuild(items, test.World), test.World);

    private sealed class Store : PaymentsProvider
    {
        public override bool HasStore => true;
    }
}
