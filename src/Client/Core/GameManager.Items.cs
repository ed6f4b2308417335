using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Shop;

namespace Murvel.Client.Core;

/// <summary>For windows, which exist only while there is a world.</summary>
public sealed partial class GameManager
{
    public World RunningWorld => World ?? throw new InvalidOperationException("There is no world.");

    public Player RunningPlayer => RunningWorld.Player;

    /// <summary>Opens the window in which a pack is bought.</summary>
    /// <param name="pack">Null opens nothing.</param>
    /// <param name="via">What led the player there, for statistics.</param>
    /// <param name="subVia">The same in more detail.</param>
    public void ShowPack(ShopV2PackModel? pack, string via, string subVia)
    {
        if (pack is null)
            return;
        UiManager.TooltipsController.Hide();
        RunningWorld.Providers.Dialogs.ShowPackDialog(pack, via, subVia);
    }
}
