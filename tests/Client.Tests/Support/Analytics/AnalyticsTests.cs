/*
 * Follows analytics events from the game to the server's event files and checks what fields they
 * carry. Events are packed into "*.ctec" files in the client's data folder, and ClientToEtl
 * uploads these and deletes them once they are taken. The first two tests look at both ends of
 * that path; the others listen to Channel.EventSent and need no upload. UpdateStates has to be
 * called repeatedly for the upload to move on.
 */
using Murvel.Client.Shop;
using Murvel.Client.Support;
using Murvel.Client.Tests.Core;
using Murvel.Model.Core;

namespace Murvel.Client.Tests.Support;

public sealed class AnalyticsTests : ServedGameTest
{
    /// <summary>
    /// The folder may not exist before the first upload, which counts as no events.
    /// </summary>
    private string StoredEvents => Directory.Exists(Path.Combine(ServerData, "events"))
        ? string.Concat(Directory.GetFiles(Path.Combine(ServerData, "events")).Select(File.ReadAllText))
        : string.Empty;

    [Fact]
    public void EventsOutliveARestartAndReachTheServerOnceWithAHashedUid()
    {
        string uid;
        // The block ends the first game before the second starts, so the event can only reach it
        // through the pack on disk.
        using (var first = Play())
        {
            uid = first.Game.PlayerUid;
            first.Game.World!.Providers.Analytics.SendResourceGained("marked_item", 3, "test", null);
        }

        Assert.NotEmpty(Directory.GetFiles(Data, "*.ctec"));
        using var second = Play();
        second.Until(() =>
        {
            second.Game.AnalyticsManager.ClientToEtl.UpdateStates();
            return Directory.GetFiles(Data, "*.ctec").Length == 0;
        });

        // Single fails on a second copy too, so the pack was neither lost nor stored twice.
        var line = Assert.Single(StoredEvents.Split('\n'), line => line.Contains("marked_item"));
        Assert.Contains(AppsflyerAnalytics.HashUid(uid), line);
        Assert.Contains("\"area\":\"home\"", line);
        Assert.DoesNotContain(uid, StoredEvents);
    }

    [Fact]
    public void APackIsRetriedUntilTheServerTakesIt()
    {
        using var game = Play();
        var upload = game.Game.AnalyticsManager.ClientToEtl;
        // Only the upload fails; null lets other commands through.
        game.Road.Troubles = command => command.Contains("cte_upload") ? new Trouble(TroubleKind.Away) : null;
        game.Game.AnalyticsManager.SendProduction("marked_recipe");
        upload.Flush();

        // Pass is true each time and stands first, so every round moves the upload on before the
        // files are looked at. The pack must stay on disk while the server is away.
        game.Until(() => Pass() && Directory.GetFiles(Data, "*.ctec").Length > 0);
        Assert.DoesNotContain("marked_recipe", StoredEvents);
        game.Road.Troubles = _ => null;
        game.Until(() => Pass() && StoredEvents.Contains("marked_recipe") && Directory.GetFiles(Data, "*.ctec").Length == 0);

        bool Pass()
        {
            upload.UpdateStates();
            return true;
        }
    }

    [Fact]
    public void AnEventKeepsItsOwnFieldsAndGetsTheCommonOnes()
    {
        using var game = Play();
        var analytics = game.Game.AnalyticsManager;
        var events = new List<Dictionary<string, string>>();
        analytics.Channel.EventSent += (_, fields) => events.Add(new(fields));

        analytics.HeroLevelUp(4, 6);
        var reward = new CompositeRewardResult("composite", [new LimitedInventoryStackRewardResult("stack", "wood", 10, 3)]);
        analytics.SendResourceGained(reward, "quest", "");
        analytics.SendFullEquip(); // Outside the canyon.

        // Going from level 4 to 6 sends one event for 5 and one for 6; the third is the resource
        // event with the hero's real level.
        Assert.Equal(["5", "6", "1"], events.Select(fields => fields["level"]));
        // Three events in unbroken numbering, so SendFullEquip has sent nothing and used no
        // number.
        Assert.Equal(int.Parse(events[0]["event_number"]) + 2, int.Parse(events[2]["event_number"]));
        // Of the stack's 10 and 3, the event reports the difference, 7.
        Assert.Equal(("7", "0"), (events[2]["count"], events[2]["durability_in"]));
        Assert.Empty(events[2].Keys.Intersect(["sub_source", "blueprint_level", "alliance_id", "game_event_guid"]));
    }

    [Fact]
    public void APurchaseTakesTwoNumbersAndLeavesOutWhatIsNotKnown()
    {
        using var game = Play();
        var analytics = game.Game.AnalyticsManager;
        var events = new List<(string Name, Dictionary<string, string> Fields)>();
        analytics.Channel.EventSent += (name, fields) => events.Add((name, new(fields)));
        var product = new BrkStoreProduct("small", BrkStoreProductType.Consumable) { Purchase = new("order", "transaction", "{}", "{}") };
        var purchase = new StoreProductState(new PlatformStore(new TestStoreImpl(), [], []), "small", null);
        BrkBaseStore.UpdatePurchaseRequest(purchase, product);

        analytics.SendPurchaseAnalytics(purchase, sendAfPurchase: true);

        Assert.Equal(["af_purchase", "paying_conversion"], events.Select(sent => sent.Name));
        var bought = events[0].Fields;
        // The numbers lie two apart though the events follow each other: if af_purchase has 8,
        // paying_conversion has 10.
        Assert.Equal(int.Parse(bought["event_number"]) + 2, int.Parse(events[1].Fields["event_number"]));
        Assert.Equal(("order", "small", "unknown"), (bought["af_receipt_id"], bought["payment_id"], bought["via"]));
        Assert.Empty(bought.Keys.Intersect(["af_content", "sub_via", "offer_id", "place"]));
    }
}
