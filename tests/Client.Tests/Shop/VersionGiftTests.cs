/*
 * Checks that a version gift, defined here by a small design whose version range is very wide, is
 * put in the inbox and announced at the first start only.
 */
using Murvel.Client.Shop;

namespace Murvel.Client.Tests.Shop;

public sealed class VersionGiftTests
{
    private const string Design = """
        { "version_gifts": { "thanks": { "start_gift_version": "0.0.1", "end_gift_version": "99.0.0", "gift_variants": {
          "any": { "gifts_batch": { "batch": [{ "gifts": [{ "itemid": "mur_lootbox_resourse_craft_1", "count": 2 }] }] } }
        } } } }
        """;

    [Fact]
    public void TheGiftOfAVersionIsAnnouncedOnce()
    {
        using var play = PlaySession.AtHome(options: new() { Design = Design });
        play.Window<ShopV2ResultDialogController>();
        Assert.Equal(2, play.Player.ShopInbox.GetStackAmount("mur_lootbox_resourse_craft_1"));

        play.Game.DialogsManager.CloseAllDialogs();
        // The gift must be neither announced nor added again after a restart, so the count stays
        // at 2 and doesn't become 4.
        play.Pass(2).Restart().Pass(5);
        Assert.IsNotType<ShopV2ResultDialogController>(play.TopWindow);
        Assert.Equal(2, play.Player.ShopInbox.GetStackAmount("mur_lootbox_resourse_craft_1"));
    }
}
