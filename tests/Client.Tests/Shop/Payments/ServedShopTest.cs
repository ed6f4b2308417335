using Murvel.Client.Tests.Core;

namespace Murvel.Client.Tests.Shop;

/// <summary>Base of the tests that pay with real money and look into the inbox.</summary>
public abstract class ServedShopTest : ServedGameTest
{
    protected const string Ware = "mur_resourse_secondary_plank_3";

    protected static int Delivered(StartedGame game) => game.Game.Player!.ShopInbox.GetStackItems(Ware).Sum(item => item.Count);

    protected static void Save(StartedGame game)
    {
        var isSaved = false;
        game.Game.CryptoManager.WaitSaveComplete(() => isSaved = true);
        game.Until(() => isSaved);
    }
}
