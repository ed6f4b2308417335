using Murvel.Client.Core;

namespace Murvel.Client.Shop;

/// <summary>Opens the offer for a first purchase, once in a player's life.</summary>
public static class ShopV2FboHelper
{
    // Awaits GlobalMapController: the same at the start of a movement and on load, by their own switches, and the call of
    // TutorialModel.UpdateOnEnterGlobalMap, before which a player who has played the tutorial gets no such offer.
    /// <returns>Whether it was opened.</returns>
    public static bool TryShowFboDialogOnExitFromLocationToGlobalMap(GameManager manager) =>
        manager.RunningWorld.References.ShopV2Common.ShowFboOnExitFromLocationToGlobalMap
        && TryShowFboDialog(manager, manager.RunningWorld.GlobalMapMovement.GlobalMapLocationDescription?.Id);

    private static bool TryShowFboDialog(GameManager manager, string? locationId)
    {
        var world = manager.RunningWorld;
        var rules = world.References.ShopV2Common;
        if (world.Tutorial is not { TutorialOfferShown: false, GlobalMapEnteredAfterHardTutorial: true }
            || rules.FirstBuyOfferPopupRequirement?.Check(world.Player, world) != true
            || (rules.ShowFboGlobalMapLocationId.Length > 0 && rules.ShowFboGlobalMapLocationId != locationId))
            return false;
        world.Tutorial.TutorialOfferShown = true;
        var pack = world.Player.ShopV2Model.GetFboPack();
        manager.ShowPack(pack, "special_offer", "context_offer_logic");
        return pack is not null;
    }
}
