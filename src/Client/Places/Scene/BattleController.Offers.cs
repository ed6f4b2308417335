using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>What the shop does in a location.</content>
public sealed partial class BattleController
{
    /// <summary>Null until the location's characters are there.</summary>
    [NotAuthored] public BattleContextOffersController? ContextOffersController { get; private set; }

    /// <returns>Whether an offer holds the player back.</returns>
    public bool ShowOfferOnLocationLeave()
    {
        if (ContextOffersController is null)
            Stage.Log.Error($"BattleController.ShowOfferOnLocationLeave: fatal error, ContextOffersController is null. Inited:{Inited}", this);
        ContextOffersController?.OnLocationLeave();
        if (ContextOffersController?.ShowOfferOnLocationLeave() != true)
            return ShopV2FboHelper.TryShowFboDialogOnExitFromLocationToGlobalMap(Manager);
        Player.Character.Actions.Clear();
        Player.Character.Movement.Reset();
        return true;
    }
}
